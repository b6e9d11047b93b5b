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
        Assert.Equal(4, Enumerable.Range(0, 9).Count(_ => SignInDays.Sign()));
        driver.Skip(TimeSpan.FromDays(4));
        Assert.Equal(SignInDay.Ready, SignInDays.Check()[0]);
        Assert.Equal(SignInDay.NotYet, SignInDays.Check()[1]);
    }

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
        Assert.Equal(marks, Enumerable.Range(0, OnlineTime.Tiles).Select(time.MinutesOf));
        Assert.Equal(ready, Enumerable.Range(0, 9).Count(_ => time.Collect()));
    }

    [Fact]
    public void Missions_count_on_their_day_and_a_missed_one_can_come_back()
    {
        MissionDays.Begin();
        Count(4);
        MissionDays.SetMissionWinDay(2); // its day is tomorrow
        Assert.Equal((4, 0, 4), (MissionDays.Wins(1), MissionDays.Wins(2), MissionDays.Piggies(1)));

        driver.Skip(TimeSpan.FromHours(25));
        Count(4);
        Assert.Equal((4, 4, true), (MissionDays.Wins(1), MissionDays.Piggies(1), MissionDays.IsMissed));
        MissionDays.RestoreMission();
        Count(4);
        MissionDays.SetMissionLevelDay(1);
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
