using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Game.Store;

namespace Velmarin.Desktop.Shots;

/// <summary>What a new player meets: the first steps, new levels and gifts.</summary>
internal static class FirstPlayShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new("tutorial-tile", stage => Tutorial(stage, isInMachine: false)),
        new("tutorial-spin", stage => Tutorial(stage, isInMachine: true)),
        new Shot("level-up", stage => Popup<LevelUpPopupView>(stage, 2.4f, LevelUp)).AtLevel(1),
        .. new[] { 10, 20, 30, 40 }.Select(level => new Shot($"new-machine-{level}", stage => Popup<LevelUpUnlockSlotView>(stage, 1.5f, setUp: Present)).AtLevel(level)),
        new Shot("welcome", stage => Popup<WelcomeBonusPopupView>(stage, 2)).AtLevel(1),
        new Shot("free-spins-reward", stage => Popup<FreeSpinsRewardPopupView>(stage, 3, setUp: Present)).AtLevel(24),
        new Shot("free-coins", stage => Popup<CollectFreeCoinsView>(stage, 1.5f)).AtLevel(1),
        new Shot("rating", stage => Popup<RateUsPopupView>(stage, 1.5f)).AtLevel(1),
    ];

    private static IEnumerator<Wait> Tutorial(Stage stage, bool isInMachine)
    {
        yield return stage.Appears("Consent/Panel/Accept");
        yield return Wait.Seconds(0.5f);
        yield return stage.Tap("Accept");
        yield return stage.Appears("SelectGame");
        yield return Wait.Seconds(1.5f);
        if (!isInMachine)
            yield break;
        yield return stage.Tap("SelectGame/ClickAbleArea");
        yield return stage.Appears("FirstSpin");
        yield return Wait.Seconds(1.5f);
    }

    /// <summary>Over the lobby of a player who knows the game.</summary>
    private static IEnumerator<Wait> Popup<T>(Stage stage, float seconds, Action? before = null, Action<T>? setUp = null)
        where T : ScreenView
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(0.5f);
        before?.Invoke();
        ScreenHolder.Instance.ShowScreen(setUp);
        yield return Wait.Seconds(seconds);
    }

    private static void LevelUp() => ProfileHelper.AddExperience(ProfileHelper.GetExperienceNeedForNextLevel(1), "Books");

    private static void Present(FreeSpinsRewardPopupView view)
    {
        ProfileHelper.FreeSpinsSet("SlotDefBooks", spinsToSet: 0, bet: 5_000, totalWin: 212_500);
        view.SetParams(ProfileHelper.GetSlotsStats("SlotDefBooks"));
    }

    private static void Present(LevelUpUnlockSlotView view) => view.SetParams(SlotsFactory.GetUnlockedSlotsByLevel(ProfileHelper.GetPlayerLevel()));
}
