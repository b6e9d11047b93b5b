/*
 * Plays machines in a simulated game and checks when notices of jackpot wins appear, where they
 * stand and how long they are kept. A test opens a MachineGame, fills the queue of the
 * NotificationManager through a jackpot win, TellWin or QueueNotification, and lets time pass
 * through the driver. Notices and Places then read the queue of the manager that is current at
 * that moment, so they are of use only while a game is open. The last test opens three games in
 * turn on one folder to follow a stored notice.
 */
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.Player;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Balance;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content.Tests.SlotFeatures;

public sealed class NotificationTests
{
    private static NotificationManager Notices => NotificationManager.Instance!;

    /// <summary>
    /// Heights of the active notices, in the order of the queue and not from top to bottom. A
    /// notice that still waits is in NotificationList but adds nothing here, which is how the tests
    /// tell queued from shown.
    /// </summary>
    private static List<float> Places => Notices.NotificationList.FindAll(notice => notice.IsActive).ConvertAll(notice => notice.TargetGo!.LocalPosition.Y);

    [Fact]
    public void Restarted_jackpots_are_told_one_a_second_each_once_and_not_over_windows()
    {
        using var game = new MachineGame("vampire");
        // Five wins leave four notices: the second JACKPOT_MINOR adds none, while each of the
        // other jackpots has its own.
        foreach (var jackpot in new[] { JackpotManazer.JACKPOT_MINOR, JackpotManazer.JACKPOT_MINOR, JackpotManazer.JACKPOT_MAJOR, JackpotManazer.JACKPOT_GRAND, JackpotManazer.JackpotAphrodite })
            JackpotManazer.Instance.JackpotWin(jackpot, jackpot == JackpotManazer.JackpotAphrodite ? "SlotDefAphrodite" : "SlotDefSizzlingJackpotSmallNew", withNotification: true);
        Assert.Equal(4, Notices.NotificationList.Count);

        // An open window holds all four back for three seconds, and the first comes up once the
        // popups are closed.
        ScreenHolder.Instance.ShowScreen<OptionsPopupView>();
        game.Driver.RunSeconds(3);
        Assert.Empty(Places);
        ScreenHolder.Instance.CloseAllPopups();
        game.Driver.RunUntil(() => Places.Count > 0, atMost: 3);
        Assert.Equal([145], Places);
        game.Driver.RunSeconds(0.1);
        Assert.Contains("PLAYER win:", game.Driver.Texts());
        AssertCoveredByNextWindow();
        // Each further notice stands 120 below the one before: 145, 25, -95.
        game.Driver.RunUntil(() => Places.Count == 3, atMost: 2.5);
        Assert.Equal([145, 25, -95], Places); // the fourth waits for room
        game.Driver.RunUntil(() => Notices.NotificationList.TrueForAll(notice => notice.IsActive), atMost: 4);
        Assert.Equal(145, Places[^1]); // in the place of the first
        // Both checks are needed: the list could be empty while the object of a notice was left
        // behind in the scene.
        game.Driver.RunSeconds(12);
        Assert.Empty(Notices.NotificationList);
        Assert.Null(game.Driver.Find("JackpotNotice"));
    }

    [Fact]
    public void An_events_machine_is_left_alone()
    {
        using var game = new MachineGame(SlotsFactory.SlotDefDevil);
        // The win comes from another machine than the one being played. Its notice may wait but
        // not show here, and the wait after Back proves that it was held and not lost.
        JackpotManazer.Instance.JackpotWin(JackpotManazer.JACKPOT_GRAND, SlotsFactory.SlotDefSizzlingJackpotSmallNew, withNotification: true);
        game.Driver.RunSeconds(3);
        Assert.Empty(Places);
        game.Driver.Tap("Back").RunUntil(() => Places.Count > 0);
    }

    /// <summary>
    /// Opens a window while a notice is up and compares which is drawn later. The tuple compares
    /// the sort order first and the sibling index second, so (5, 2) lies over (5, 1) and (6, 0)
    /// over both. Indices say something only among children of one parent, hence the check before.
    /// An active notice must exist, and the popups are closed again so that the caller's queue can
    /// go on.
    /// </summary>
    private static void AssertCoveredByNextWindow()
    {
        var window = ScreenHolder.Instance.ShowScreen<OptionsPopupView>()!.Object;
        var notice = Notices.NotificationList.Find(notice => notice.IsActive)!.TargetGo!;
        Assert.Same(window.Parent, notice.Parent);
        Assert.True((window.Get<SortGroup>()!.Order, window.SiblingIndex).CompareTo((notice.Get<SortGroup>()!.Order, notice.SiblingIndex)) > 0);
        ScreenHolder.Instance.CloseAllPopups();
    }

    [Fact]
    public void A_win_that_waits_for_no_condition_shows_alone_and_over_windows()
    {
        using var game = new MachineGame("vampire");
        ScreenHolder.Instance.ShowScreen<OptionsPopupView>();
        for (var i = 0; i < 2; i++)
        {
            // The empty list of conditions lets the notice show although a window is open. Nothing
            // limits the queue, so both get in, but maxPerScreen 1 makes the second wait for the
            // first.
            Notices.QueueNotification(
                new NotificationVo.JackpotNotificationVo { JackpotID = JackpotManazer.JACKPOT_GRAND, IsExpired = true }, [], int.MaxValue, maxPerScreen: 1, stayTime: -1, saveToProfile: false);
        }

        game.Driver.RunSeconds(2.5);
        Assert.Equal([145], Places);
        Assert.Equal(2, Notices.NotificationList.Count);
        // The first test finds this line on a fresh jackpot notice; with IsExpired set it must be
        // missing.
        Assert.DoesNotContain("PLAYER win:", game.Driver.Texts());
        // After 4.5 seconds in all the first has left, so a stayTime of -1 does not keep a notice
        // up without end.
        game.Driver.RunSeconds(2);
        Assert.Single(Notices.NotificationList);
    }

    /// <summary>
    /// Sums below a billion are written out, larger ones get three decimals that are cut and not
    /// rounded: 1,458,999,999 shows 1.458, where rounding would give 1.459.
    /// </summary>
    [Theory]
    [InlineData(999_999_999, "$999,999,999")]
    [InlineData(1_458_999_999, "$1.458B")]
    [InlineData(19_377_845_210_300, "$19.377T")]
    public void The_players_own_win_is_told_with_its_sum(long coins, string shown)
    {
        using var game = new MachineGame("vampire");
        Notices.TellWin(JackpotManazer.JACKPOT_GRAND, coins);
        game.Driver.RunUntil(() => Places.Count > 0, atMost: 3).RunSeconds(0.1);
        Assert.Contains(shown, game.Driver.Texts());
    }

    [Fact]
    public void A_notice_is_not_drawn_over_a_features_window()
    {
        using var game = new MachineGame("vampire");
        Notices.TellWin(JackpotManazer.JACKPOT_GRAND, 7_000_000);
        // Waits until the notice is up, so that its sum is missing later because of the switch and
        // not because it never came.
        game.Driver.RunUntil(() => Places.Count > 0, atMost: 3).RunSeconds(0.1);
        MasterEngine.Instance!.ListaBot.Object.Active = false; // as each feature does while its window is open
        game.Driver.RunSeconds(0.1);
        Assert.DoesNotContain("$7,000,000", game.Driver.Texts());
    }

    [Theory]
    [InlineData(JackpotManazer.JACKPOT_MINOR)]
    [InlineData(JackpotManazer.JackpotAphrodite)] // no machine of the others shows it
    public void Every_jackpot_is_told_with_what_it_is_worth(string jackpot)
    {
        using var game = new MachineGame("vampire");
        // With a played bet of zero the amount must still reach a million, so it may not hang on
        // the bet alone.
        Assert.InRange(JackpotNoticeRules.GetAmount(jackpot, playedBet: 0, new(1)), 1_000_000, double.MaxValue);
    }

    [Fact]
    public void A_stored_notice_outlives_a_restart_but_not_its_player()
    {
        using var folder = new TestFolder();
        using (new MachineGame("vampire", folder.Folders))
        {
            // WinBase 7 and the condition's value are marks: the next game must find both, so the
            // conditions have to be stored along with the notice.
            Notices.QueueNotification(
                new NotificationVo.JackpotNotificationVo { JackpotID = JackpotManazer.JACKPOT_MAJOR, WinBase = 7 },
                [new() { Type = EConditionType.IsScreen, Value = "Nowhere" }], maxQueued: 1, maxPerScreen: 1, stayTime: -1, saveToProfile: true);
        }

        using (new MachineGame("vampire", folder.Folders))
        {
            var kept = Assert.IsType<NotificationVo.JackpotNotificationVo>(Assert.Single(Notices.NotificationList));
            Assert.Equal((JackpotManazer.JACKPOT_MAJOR, 7, "Nowhere"), (kept.JackpotID, kept.WinBase, kept.Conditions[0].Value));
            // Clearing the profile empties the queue of the running game at once; the third game
            // shows that the stored notice went with it.
            UserModel.Instance.ClearProfile();
            Assert.Empty(Notices.NotificationList);
        }

        using (new MachineGame("vampire", folder.Folders))
            Assert.Empty(Notices.NotificationList);
    }
}
