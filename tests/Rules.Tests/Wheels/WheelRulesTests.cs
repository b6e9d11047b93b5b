/*
 * Plays the free wheel spin, the joker and the wins of the wheel over long spans of time and over
 * restarts. Driver.Skip moves the clock, and a second of frames after it lets timers and reminders
 * act. Tests of what survives use one folder for several runs and flush the storage before the
 * crash, so that the next start reads what was owed or taken.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Gifts;
using Velmarin.Rules.Player;
using Velmarin.Rules.Tests.Wallet;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Rules.Tests.Wheels;

public sealed class WheelRulesTests
{
    /// <summary>
    /// The first hour is when the spin is back, 20 or, with the joker, 2.5; the rest are reminders
    /// that follow while nobody takes it.
    /// </summary>
    [Theory]
    [InlineData(1, false, new[] { 20.0, 23, 29, 53, 56, 80, 83, 107, 131, 167, 215 })]
    [InlineData(3, false, new[] { 20.0, 25, 49, 54, 78, 83, 107, 131, 167, 215, 263 })]
    [InlineData(3, true, new[] { 2.5, 7.5, 31.5, 36.5, 60.5, 65.5, 89.5, 113.5, 149.5, 197.5, 245.5 })]
    public void The_free_spin_comes_back_and_calls_the_player(int session, bool hasJoker, double[] hours)
    {
        using var run = new EconomyRun();
        var driver = run.Driver;
        LuckySpin.Start();
        Assert.True(LuckySpin.IsReady());
        PlayerProfile.Current.SessionCounter = session;
        LuckySpin.Take(); // its reminders give way to those of the next
        driver.Skip(TimeSpan.FromHours(1)).RunSeconds(1);
        if (hasJoker)
            JokerFriend.Activate();
        Assert.Equal(hasJoker, LuckySpin.IsReady()); // he brings a spin along

        var called = new List<double>();
        var start = driver.Now;
        // Rounds to half hours, the step of the loop below, so the seconds run in each step do not
        // show.
        driver.World.Outside.StandIns!.Notifications.Due = _ => called.Add(Math.Round((driver.Now - start).TotalHours * 2) / 2);
        LuckySpin.Take();
        var back = 0.0;
        // 530 half hours are 265 hours, just past the last reminder expected, at 263.
        for (var half = 1; half <= 530; half++)
        {
            driver.Skip(TimeSpan.FromHours(0.5)).RunSeconds(1);
            back = back == 0 && LuckySpin.IsReady() ? half / 2.0 : back;
        }

        Assert.Equal(hours, called);
        Assert.Equal(hours[0], back);
    }

    [Theory]
    [InlineData(false, 168, 204)]
    [InlineData(true, 72, 144)]
    public void The_joker_stays_for_days_and_can_be_called_again_for_a_while(bool isGift, int goes, int isForgotten)
    {
        using var run = new EconomyRun();
        var start = run.Driver.Now;
        if (isGift)
            JokerFriend.FreeActivation();
        else
            JokerFriend.Activate();
        Assert.Equal(isGift ? 1 : 0, PlayerProfile.Current.JokerFriendFreeActivations);
        foreach (var (hour, isActive, canReturn) in new[] { (goes - 1, true, true), (goes + 1, false, true), (isForgotten - 1, false, true), (isForgotten + 1, false, false) })
        {
            // Skips to a time counted from the start, so the seconds run earlier do not add up.
            // Each limit is tested one hour before and one hour after it.
            run.Driver.Skip(start.AddHours(hour) - run.Driver.Now).RunSeconds(1);
            Assert.Equal((hour, isActive, canReturn), (hour, JokerFriend.IsActive, JokerFriend.CanReturn));
        }
    }

    [Fact]
    public void A_paid_win_is_credited_once_whether_it_is_collected_or_the_game_is_killed()
    {
        using var folder = new TestFolder();
        long before;
        using (var run = new EconomyRun(folder))
        {
            before = ProfileHelper.GetSoftCurrency();
            var vip = new WheelMultiplierVipModificator();
            // The 500 is taken before the crash and the 7,000 is still owed; both must be in the
            // balance after the next start, and no more after the one that follows.
            WheelWins.Owe(500, vip, isFree: false);
            WheelWins.Owe(7_000, vip, isFree: true);
            Assert.Equal((500, 2), (GiftBook.TakeWheelWin(500), PlayerProfile.Current.SpinCollected));
            run.Driver.RunSeconds(1.1);
            run.Driver.World.Storage.Flush();
        }

        for (var start = 0; start < 2; start++)
        {
            using (new EconomyRun(folder))
                Assert.Equal(before + 7_500, ProfileHelper.GetSoftCurrency());
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_free_spin_that_was_taken_but_not_turned_is_there_again(bool turned)
    {
        using var folder = new TestFolder();
        using (var run = new EconomyRun(folder))
        {
            LuckySpin.Start();
            // Taking a spin does not use it up for good: until MarkTurned is called, a restart
            // gives it back.
            LuckySpin.Take();
            if (turned)
                LuckySpin.MarkTurned();
            run.Driver.RunSeconds(1.1);
            run.Driver.World.Storage.Flush();
        }

        using (new EconomyRun(folder))
        {
            LuckySpin.Start();
            Assert.Equal(!turned, LuckySpin.IsReady());
        }
    }
}
