/*
 * Checks the rewards for returning: sign-in days, time in the game, hourly coins and daily
 * missions. Each test acts, moves the driver's clock with Skip and acts again, so the amounts
 * skipped are chosen to fall just before or after a limit. Calling a reward more often than it is
 * due shows that it cannot be taken twice.
 */
using Velmarin.Rules.Cashout;

namespace Velmarin.Rules.Tests.Cashout;

/// <summary>What a player gets for coming back.</summary>
public sealed class DailyTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Days_can_be_signed_late_until_the_week_is_over()
    {
        Assert.True(SignInDays.Sign());
        Assert.False(SignInDays.Sign());
        driver.Skip(TimeSpan.FromDays(4));
        // Each call signs one day. Four days have passed since the first, so four of the nine
        // calls succeed.
        Assert.Equal(4, Enumerable.Range(0, 9).Count(_ => SignInDays.Sign()));
        driver.Skip(TimeSpan.FromDays(4));
        Assert.Equal(SignInDay.Ready, SignInDays.Check()[0]);
        Assert.Equal(SignInDay.NotYet, SignInDays.Check()[1]);
    }

    /// <summary>
    /// At 17 minutes the marks 5, 10 and 15 are reached. At 27 the tiles have moved on to the next
    /// four, of which only 25 is due.
    /// </summary>
    [Theory]
    [InlineData(4, new[] { 5, 10, 15, 20 }, 0)]
    [InlineData(17, new[] { 5, 10, 15, 20 }, 3)]
    [InlineData(22, new[] { 5, 10, 15, 20 }, 4)] // the last ones wait a little
    [InlineData(27, new[] { 25, 30, 35, 40 }, 1)]
    public void Time_in_the_game_makes_a_reward_ready_every_five_minutes(int minutes, int[] marks, int ready)
    {
        var time = OnlineTime.Instance;
        time.Begin();
        driver.Skip(TimeSpan.FromMinutes(minutes));
        // The marks are read before anything is collected.
        Assert.Equal(marks, Enumerable.Range(0, OnlineTime.Tiles).Select(time.MinutesOf));
        Assert.Equal(ready, Enumerable.Range(0, 9).Count(_ => time.Collect()));
    }

    [Fact]
    public void Coins_of_the_hour_take_longer_each_time_unless_the_player_comes_back()
    {
        var data = QelDataManager.Instance;
        // The wait grows from 2 to 6 hours, drops to 1 and begins to grow again. Each is tried one
        // second early and then exactly on time.
        foreach (var hours in (int[])[2, 3, 4, 5, 6, 1, 2])
        {
            Assert.True(data.TakeHourReward());
            Assert.False(data.TakeHourReward());
            Assert.Equal(hours * 3600, data.SecondsLeft);
            driver.Skip(TimeSpan.FromHours(hours) - TimeSpan.FromSeconds(1));
            data.UpdateHourRewardCountRealtime(comesBack: false);
            Assert.False(data.HourReward);
            driver.Skip(TimeSpan.FromSeconds(1));
            data.UpdateHourRewardCountRealtime(comesBack: false);
        }

        data.TakeHourReward();
        driver.Skip(TimeSpan.FromMinutes(61));
        // The next wait would be 3 hours, but a player who comes back gets the coins after 61
        // minutes.
        data.UpdateHourRewardCountRealtime(comesBack: true);
        Assert.True(data.TakeHourReward());
    }

    [Theory]
    [InlineData("abc")]
    [InlineData("999999999999999999")] // a clock that was ahead
    public void A_lost_start_of_the_hour_begins_anew(string start)
    {
        var data = QelDataManager.Instance;
        data.TakeHourReward();
        // Written after TakeHourReward, so that it replaces the start just stored. Neither text is
        // usable, and the full first wait of 2 hours begins again.
        driver.World.Storage.Settings.Set("TIME_HOUR_REWARD", start);
        Assert.Equal(7200, data.SecondsLeft);
        driver.Skip(TimeSpan.FromHours(2));
        data.UpdateHourRewardCountRealtime(comesBack: false);
        Assert.True(data.HourReward);
    }

    [Fact]
    public void Missions_count_on_their_day_and_a_missed_one_can_come_back()
    {
        MissionDays.Begin();
        Count(4);
        MissionDays.SetMissionWinDay(2); // its day is tomorrow
        Assert.Equal((4, 0, 4), (MissionDays.Wins(1), MissionDays.Wins(2), MissionDays.Piggies(1)));

        driver.Skip(TimeSpan.FromHours(25));
        // Day 1 is over, so these wins and piggy banks change nothing until RestoreMission.
        Count(4);
        Assert.Equal((4, 4, true), (MissionDays.Wins(1), MissionDays.Piggies(1), MissionDays.IsMissed));
        MissionDays.RestoreMission();
        MissionDays.SetMissionWinDay(1);
        MissionDays.SetMissionLevelDay(1);
        Assert.Equal((5, 4, false), (MissionDays.Wins(1), MissionDays.Piggies(1), MissionDays.IsCompleted(1))); // a piggy bank is left to break
        // Wins stop at 5 although four more come in, and one of the four piggy banks fills the
        // last place.
        Count(4);
        Assert.Equal((5, 5, false), (MissionDays.Wins(1), MissionDays.Piggies(1), MissionDays.IsMissed));
        Assert.Equal(2, MissionDays.GetPiggyValue());
    }

    private static void Count(int times)
    {
        for (var i = 0; i < times; i++)
        {
            MissionDays.SetMissionWinDay(1);
            MissionDays.SetMissionPiggyDay();
        }
    }
}
