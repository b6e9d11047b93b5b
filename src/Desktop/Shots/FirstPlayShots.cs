/*
 * Scripts what a new player meets: the tutorial, running out of coins, new levels, unlocked
 * machines and gifts. Simple pop-ups are shown through stage.Show, with a Present overload to fill
 * those that need data. The others play their way there, and SpinPoor is the shared step for a
 * spin the player can't pay for. Profile values are set just before the step that reads them, so
 * the order within a script matters.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Desktop.Shots;

/// <summary>What a new player meets: the first steps, new levels and gifts.</summary>
internal static class FirstPlayShots
{
    /// <summary>
    /// AtLevel is part of the set-up of a shot: the new-machine shots show what is unlocked at
    /// exactly that level, while new-machines joins the lists of levels 20 and 30 in one pop-up.
    /// </summary>
    public static IReadOnlyList<Shot> All { get; } =
    [
        new("tutorial-tile", stage => Tutorial(stage, isInMachine: false)),
        new Shot("no-coins", stage => Spend(stage, session: 1)).AtLevel(12),
        new Shot("no-coins-later", stage => Spend(stage, session: 2)).AtLevel(12),
        new Shot("bet-too-high", stage => SpinPoor(stage, hasSmallestBet: true)).AtLevel(30),
        new("tutorial-spin", stage => Tutorial(stage, isInMachine: true)),
        new Shot("level-up", LevelUp).AtLevel(1),
        new Shot("level-up-high", LevelUp).AtLevel(799),
        new Shot("level-up-claimed", Claim).AtLevel(1),
        .. new[] { 10, 20, 30, 40 }.Select(level => new Shot($"new-machine-{level}", stage => stage.Show<LevelUpUnlockSlotView>(1.5, Present)).AtLevel(level)),
        new Shot("new-machine-160", stage => stage.Show<LevelUpUnlockSlotView>(1.5, Present)).AtLevel(160).WithAllMachines(),
        new Shot("new-machines", stage => stage.Show<LevelUpUnlockSlotView>(
            1.5, view => view.SetParams([.. SlotsFactory.GetUnlockedSlotsByLevel(20), .. SlotsFactory.GetUnlockedSlotsByLevel(30)]))).AtLevel(31),
        new Shot("welcome", stage => stage.Show<WelcomeBonusPopupView>(2)).AtLevel(1),
        new Shot("free-spins-reward", stage => stage.Show<FreeSpinsRewardPopupView>(3, Present)).AtLevel(24),
        new Shot("free-coins", stage => stage.Show<CollectFreeCoinsView>(1.5)).AtLevel(1),
        new Shot("free-coins-lower-bet", ShowFreeCoins).AtLevel(30),
        new Shot("rating", stage => stage.Show<RateUsPopupView>(1.5)).AtLevel(1),
        new Shot("rating-chosen", Rate).AtLevel(1),
    ];

    /// <summary>
    /// Both tutorial shots share the way through the consent window. The one for the tile stops in
    /// the lobby, and the other taps on into the machine to the hint for the first spin.
    /// </summary>
    private static IEnumerator<Wait> Tutorial(Stage stage, bool isInMachine)
    {
        yield return stage.Appears("Consent/Panel/Accept");
        yield return Wait.Seconds(0.5f);
        stage.Record(2.6);
        yield return stage.Tap("Accept");
        yield return stage.Appears("SelectGame");
        yield return Wait.Seconds(1.5f);
        if (!isInMachine)
            yield break;
        stage.Record(2);
        yield return stage.Tap("SelectGame/ClickAbleArea");
        yield return stage.Appears("FirstSpin");
        yield return Wait.Seconds(1.5f);
    }

    /// <summary>A spin without any coins, and what follows the first answer.</summary>
    private static IEnumerator<Wait> Spend(Stage stage, int session)
    {
        yield return stage.Appears("Lobby");
        // The lucky spin is taken and the session number set before the spin fails, so that they
        // are in place when the hint is closed. The number is the only difference between no-coins
        // and no-coins-later.
        LuckySpin.Take();
        PlayerProfile.Current.SessionCounter = session;
        yield return Wait.For(stage.Run(SpinPoor(stage, hasSmallestBet: false)));
        stage.Record(2);
        yield return stage.Tap("RepairHint/Panel/Close");
        yield return Wait.Seconds(2);
    }

    /// <summary>A spin without the coins for it.</summary>
    private static IEnumerator<Wait> SpinPoor(Stage stage, bool hasSmallestBet)
    {
        yield return stage.Appears("Lobby");
        yield return stage.Tap("mystic-book");
        // The machine must be at rest in its Start state before the bet is changed. The pattern
        // also waits while there is no instance yet.
        yield return Wait.Until(() => MasterEngine.Instance is { State: SpinState.Start });
        yield return Wait.Seconds(1);
        // The highest bet makes sure that even a balance of the smallest bet is too little for the
        // spin.
        MasterEngine.Instance!.SelectBet(ProfileHelper.BetInfo.MaxBet);
        // Adds the difference to the wanted balance, which is mostly negative. With 10,000 coins
        // and a smallest bet of 50 it adds -9,950 and leaves 50; without hasSmallestBet it adds
        // -10,000 and leaves 0.
        ProfileHelper.AddSoftCurrency((hasSmallestBet ? ProfileHelper.BetInfo.MinBet : 0) - ProfileHelper.GetSoftCurrency());
        yield return stage.Tap("Spin");
        yield return Wait.Seconds(1);
    }

    private static IEnumerator<Wait> ShowFreeCoins(Stage stage)
    {
        yield return Wait.For(stage.Run(SpinPoor(stage, hasSmallestBet: true)));
        // Clears away what the refused spin brought up, so that the free coins stand alone. The
        // bet is still the highest and the balance the smallest bet.
        ScreenHolder.Instance.CloseAllPopups();
        ScreenHolder.Instance.ShowScreen<CollectFreeCoinsView>();
        yield return Wait.Seconds(1.5f);
    }

    private static IEnumerator<Wait> LevelUp(Stage stage)
    {
        yield return stage.Appears("Lobby");
        // Adds the experience that the current level asks for, so the pop-up is shown after the
        // level has gone up.
        ProfileHelper.AddExperience(ProfileHelper.GetExperienceNeedForNextLevel(ProfileHelper.GetPlayerLevel()), "Books");
        yield return Wait.For(stage.Run(stage.Show<LevelUpPopupView>(2.4)));
    }

    private static IEnumerator<Wait> Rate(Stage stage)
    {
        yield return Wait.For(stage.Run(stage.Show<RateUsPopupView>(1.5)));
        yield return stage.Tap("RateUs/Panel/Star4");
        yield return Wait.Seconds(0.4);
    }

    private static IEnumerator<Wait> Claim(Stage stage)
    {
        yield return Wait.For(stage.Run(LevelUp(stage)));
        stage.Record(2);
        yield return stage.Tap("LevelUp/Panel/Claim/Collect");
        yield return Wait.Seconds(0.3);
    }

    /// <summary>
    /// The compiler picks the overload by the type of the view. The stats are read after
    /// FreeSpinsSet and under the same id, so the view gets these numbers: no spins left and a win
    /// of 212,500, which is 42.5 bets of 5,000.
    /// </summary>
    private static void Present(FreeSpinsRewardPopupView view)
    {
        ProfileHelper.FreeSpinsSet("SlotDefBooks", spinsToSet: 0, bet: 5_000, totalWin: 212_500);
        view.SetParams(ProfileHelper.GetSlotsStats("SlotDefBooks"));
    }

    private static void Present(LevelUpUnlockSlotView view) => view.SetParams(SlotsFactory.GetUnlockedSlotsByLevel(ProfileHelper.GetPlayerLevel()));
}
