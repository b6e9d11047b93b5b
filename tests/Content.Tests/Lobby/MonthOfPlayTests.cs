/*
 * Plays sixty short visits, two a day for thirty days, and watches which popups open by
 * themselves. Each visit starts a new game on the same folder, so progress carries over from one
 * to the next. Play sets the current moment, and Note, called for each new screen, logs popups
 * under it and fails at once when an offer comes at a bad time. After the last visit the log is
 * grouped by day and the offers are counted.
 */
using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Content.Tests.Lobby;

/// <summary>A player comes twice a day for a month. What opens before him by itself, and when, is written down.</summary>
public sealed class MonthOfPlayTests
{
    private const int Spins = 5;

    private readonly List<string> log = [];
    /// <summary>
    /// Set by Play before each stage and read by Note, which puts it into the log line.
    /// </summary>
    private string moment = "";

    [Fact]
    public void A_month_brings_no_two_offers_at_once_and_none_over_turning_reels()
    {
        using var folder = new TestFolder();
        var start = new DateTime(2026, 3, 2, 9, 0, 0, DateTimeKind.Utc);
        for (var day = 0; day < 30; day++)
        {
            foreach (var hour in (int[])[0, 10])
                Play(folder, start.AddDays(day).AddHours(hour), day, isEvening: hour > 0);
        }

        TestContext.Current.TestOutputHelper?.WriteLine(string.Join('\n', log));
        // The first six characters, such as "03-02 ", are the date, so both visits of a day fall
        // into one group.
        var perDay = log.GroupBy(line => line[..6]).Select(lines => lines.Count(line => line.Contains("SpecialOffer/") || line.Contains("DealOfFun"))).ToList();
        Assert.True(perDay.Sum() > 15, "the month brought hardly an offer");
        Assert.True(perDay.Max() <= 4, "a day brought more than four offers");
    }

    private void Play(TestFolder folder, DateTime now, int day, bool isEvening)
    {
        // Each visit has its own fixed seed, 6 on the morning of day 3 and 7 in its evening, so a
        // run can be repeated.
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue, Data = folder.Folders, Seed = (ulong)(2 * day + (isEvening ? 1 : 0)) });
        driver.Now = now;
        // Only the very first visit sets a level; the later ones go on with the saved player.
        driver.World.Set(new StartOptions { Level = day == 0 && !isEvening ? 12 : null });
        StandInDialogs.AddTo(driver.World);
        driver.World.Resources.Load<Template>("Game")!.Create();
        moment = "start";
        driver.RunUntil(() => MainContextBootstrap.Instance.IsBootstrapInicialized);
        // Added after the bootstrap, so screens from before it are not in the log.
        ScreenHolder.Instance.SIGNAL_SCREEN_ALOCATED.Add(item => Note(item, now));
        if (day == 12 && !isEvening)
            PlayerProfile.Current.PlayerLevel = 20;
        Answer(driver, 3);

        if (LuckySpin.IsReady())
            LuckySpin.Take();
        PlayerProfile.Current.ShopBonusCollected = 1;

        moment = "machine";
        driver.Tap("mystic-book").RunUntil(() => MasterEngine.Instance is { State: SpinState.Start });
        // Days 2, 5, 8 and so on end poor: with 5000 coins, -4990 are added and 10 remain. On
        // other visits, fewer than ten bets are topped up by a hundred.
        if (isEvening && day % 3 == 2)
            ProfileHelper.AddSoftCurrency(10 - ProfileHelper.GetSoftCurrency(), CurrencyDispatcher.DEFAULT);
        else if (ProfileHelper.GetSoftCurrency() < MasterEngine.Instance!.Bet * Spins * 2)
            ProfileHelper.AddSoftCurrency(MasterEngine.Instance.Bet * Spins * 20, CurrencyDispatcher.DEFAULT);
        for (var spin = 0; spin < Spins && MasterEngine.Instance is { } engine; spin++)
        {
            moment = ProfileHelper.GetSoftCurrency() < engine.Bet ? "no coins" : "spin";
            engine.SpinButtonClick();
            // Second 0 always waits once, as the engine may not have left its start state right
            // after the click. Sixty seconds are the limit for a spin and its popups.
            for (var second = 0; second < 60 && (engine.IsBusy() || engine.State != SpinState.Start || second == 0 || ScreenHolder.Instance.openedPopups.Count > 0); second++)
                Answer(driver, 1);
            // Without coins on the first spin the button is pressed once more before the player
            // gives up.
            if (moment == "no coins" && spin > 0) // pressed again
                break;
        }

        moment = "lobby";
        ScreenHolder.Instance.CloseAllPopups();
        if (ScreenHolder.Instance.currentScreenItem!.GetPathId() != ScreenPaths.Lobby)
            ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
        Answer(driver, 3);
        if (isEvening)
        {
            moment = "city";
            ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
            Answer(driver, 3);
        }

        driver.World.Quit();
        driver.Run();
    }

    private void Note(ScreenItem item, DateTime now)
    {
        if (!item.IsPopup)
            return;
        var path = item.GetPathId();
        // Logged before the checks, because their messages quote the last line. The time is that
        // of the visit's start.
        log.Add($"{now:MM-dd HH}h {moment}: {path}");
        if (path.Contains("Offer") || path.Contains("DealOfFun"))
        {
            // With no machine open the comparison is false, so offers in the lobby or city pass.
            Assert.False(MasterEngine.Instance?.IsBusy() == true, $"{log[^1]} over turning reels");
            Assert.True(ScreenHolder.Instance.openedPopups.Count(open => open.GetPathId().Contains("Offer") || open.GetPathId().Contains("DealOfFun")) <= 1, $"{log[^1]} over another one");
        }
    }

    /// <summary>Reads what opens for a moment, then leaves it with the back key.</summary>
    private static void Answer(Driver driver, double seconds)
    {
        // The wait comes first, so that popups have time to open before they are left.
        driver.RunSeconds(seconds);
        LobbyGame.LeavePopups(driver);
    }
}
