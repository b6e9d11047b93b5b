/*
 * Stages the lucky wheel, its win and the joker friend as coroutines that yield their waits to the
 * stage. Longer scenes build on shorter ones: Win runs Spin, which runs Open, and each goes on
 * from the screen that the inner one left. Where a scene needs a certain city status or a used-up
 * spin, it sets this after the lobby has appeared and before it taps the wheel's button.
 */
using Velmarin.Game.Lobby;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Desktop.Shots;

/// <summary>The lucky wheel, the bought one, and the joker friend.</summary>
internal static class WheelShots
{
    /// <summary>
    /// The turning and the stopped wheel are one scene, ended 2.2 and 7.4 seconds after the tap on
    /// Spin.
    /// </summary>
    public static IReadOnlyList<Shot> All { get; } =
    [
        new Shot("lucky-wheel", stage => Open(stage, 17)).AtLevel(24),
        new Shot("lucky-wheel-opening", stage => Open(stage, 17, record: true)).AtLevel(24),
        new Shot("lucky-wheel-first", stage => Open(stage, 1)).AtLevel(2),
        new Shot("lucky-wheel-turning", stage => Spin(stage, 2.2)).AtLevel(24),
        new Shot("lucky-wheel-stopped", stage => Spin(stage, 7.4)).AtLevel(24),
        new Shot("lucky-wheel-paid", stage => Pay(stage)).AtLevel(24),
        new Shot("lucky-wheel-upgrade", stage => Upgrade(stage)).AtLevel(24),
        new Shot("wheel-win", stage => Win(stage)).AtLevel(24),
        new Shot("deal-of-fun", stage => stage.Show<DealOfFunPopUpView>(3)).AtLevel(24),
        new Shot("joker-friend", stage => Joker(stage)).AtLevel(24),
        new Shot("joker-friend-gift", stage => stage.Show<JokerFriendFreeActionView>(1.5)).AtLevel(24),
        new Shot("joker-friend-pays", stage => JokerPays(stage)).AtLevel(24),
        new Shot("lobby-waiting", stage => Wait24(stage)).AtLevel(24),
    ];

    /// <summary>
    /// Spends just enough for one status after another until the wanted one is reached, then 45% of
    /// the way to the next. With 1000 spent and 2000 needed next, it ends at 1450. It never lowers
    /// a status, and the wanted one must be reachable, as the loop has no other way out.
    /// </summary>
    private static void SetStatus(int status)
    {
        var profile = PlayerProfile.Current;
        while (ProfileHelper.GetCityStatus()._Status < status)
            profile.ExtraCurrency1Spent = ProfileHelper.GetCityStatus()._RequiredCurrencyForNextCityStatus;
        var spent = profile.ExtraCurrency1Spent;
        profile.ExtraCurrency1Spent += (ProfileHelper.GetCityStatus()._RequiredCurrencyForNextCityStatus - spent) * 0.45f;
    }

    private static IEnumerator<Wait> Open(Stage stage, int status, bool record = false)
    {
        yield return stage.Appears("Lobby");
        LobbyShots.MakeRich();
        yield return Wait.Seconds(1);
        SetStatus(status);
        // Notes this status and its wheel level as the last ones seen, so the wheel opens without
        // the growth that Upgrade shows by leaving this step out.
        var city = Rules.City.BuildingFactory.GetStorage();
        (city.LastCityLvl, city.LastWheelLvl) = (status, Rules.Foundation.IntervalHelper.GetBaseValue(status, Rules.Balance.AllDefinitions.Economy.GetCityStatusLayoutIndex()));
        // Starts before the tap, so that the opening itself is in the recording.
        if (record)
            stage.Record(3.5);
        yield return stage.Tap("FreeSpin");
        yield return Wait.Seconds(4);
    }

    private static IEnumerator<Wait> Spin(Stage stage, double seconds)
    {
        yield return Wait.For(stage.Run(Open(stage, 17)));
        // Eight seconds cover the longest wait that All asks for, 7.4.
        stage.Record(8);
        yield return stage.Tap("LuckyWheelPopup/Content/Spin");
        yield return Wait.Seconds(seconds);
    }

    private static IEnumerator<Wait> Win(Stage stage)
    {
        yield return Wait.For(stage.Run(Spin(stage, 1)));
        // Spin returns after one second, with the wheel still turning; this waits for the window
        // however long that takes.
        yield return stage.Appears("WheelWin");
        stage.Record(2);
        yield return Wait.Seconds(2.4);
    }

    private static IEnumerator<Wait> Pay(Stage stage)
    {
        yield return stage.Appears("Lobby");
        // Uses up the free spin first: the lobby's button to tap is then Respin, not FreeSpin.
        LuckySpin.Take();
        SetStatus(9);
        yield return Wait.Seconds(1);
        yield return stage.Tap("Respin");
        yield return Wait.Seconds(7);
    }

    /// <summary>The city has grown since the wheel was seen last.</summary>
    private static IEnumerator<Wait> Upgrade(Stage stage)
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(1);
        SetStatus(7);
        yield return stage.Tap("FreeSpin");
        yield return Wait.Seconds(1.8);
        stage.Record(3);
        yield return Wait.Seconds(1.2);
    }

    private static IEnumerator<Wait> Joker(Stage stage)
    {
        yield return stage.Appears("Lobby");
        JokerFriend.Activate();
        yield return Wait.Seconds(1);
        yield return stage.Tap("Joker");
        yield return Wait.Seconds(1.5);
    }

    private static IEnumerator<Wait> JokerPays(Stage stage)
    {
        yield return stage.Appears("Lobby");
        JokerFriend.Activate();
        PlayerProfile.MarkChanged();
        yield return Wait.Seconds(1);
        stage.Record(5);
        // Called directly, so the joker acts without a machine being opened or a spin played.
        JokerFriendScript.Instance!.ActionAfterSpin();
        yield return Wait.Seconds(4);
    }

    private static IEnumerator<Wait> Wait24(Stage stage)
    {
        yield return stage.Appears("Lobby");
        LobbyShots.MakeRich();
        // With the joker active and the free spin taken, the lobby shows both in their waiting
        // state.
        JokerFriend.Activate();
        LuckySpin.Take();
        yield return Wait.Seconds(3);
    }
}
