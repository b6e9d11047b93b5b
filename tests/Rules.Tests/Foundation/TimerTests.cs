/*
 * Exercises the TimeManager singleton against a Driver whose time the tests move by hand. The
 * constructor starts the manager with a fresh record at a fixed moment; from then on the tests
 * create timers through Timers, let time pass and look at the state or at the ids that callbacks
 * wrote to the log. Restart starts the manager again on whatever record the field holds, which is
 * how a closed and reopened game is played through.
 */
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tests.Foundation;

public sealed class TimerTests : IDisposable
{
    private static readonly DateTime Start = new(2026, 5, 1, 12, 0, 0);

    private readonly Driver driver = new();
    private readonly List<string> log = [];
    /// <summary>
    /// Not readonly, because the restart test replaces it with a copy read back from JSON before it
    /// calls Restart.
    /// </summary>
    private TimeManagerVO record = new();

    public TimerTests() => Restart(Start);

    private static TimeManager Timers => TimeManager.Instance;

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_timer_runs_out_and_stays_expired_until_restarted()
    {
        // The answer tells whether the id was already known: false for the first creation, true
        // below, where the expired timer is started over.
        Assert.False(Timers.CreateTimer("wheel", 10));
        driver.RunSeconds(9);
        Assert.True(Timers.IsRunning("wheel"));
        Assert.Equal("1s", Timers.GetTimerInfoExpireteTimeFormat("wheel", FormatType.SIMPLE));
        driver.RunSeconds(2);
        Assert.True(Timers.IsExpired("wheel"));
        // Eleven seconds have passed on a timer of ten, so the remaining time goes on below zero
        // instead of stopping there.
        Assert.Equal(-1, Timers.GetTimerInfoExpireteTimeFormatFloat("wheel"), 0.05);
        Assert.True(Timers.CreateTimer("wheel", 10));
        Assert.True(Timers.IsRunning("wheel"));
        Assert.False(Timers.IsExpired("wheel"));
        Assert.Equal("n/a", Timers.GetTimerInfoExpireteTimeFormat("none", FormatType.SIMPLE));
    }

    [Fact]
    public void Timers_run_while_the_game_stands_still()
    {
        // A scale of 0 stops game time, so only a timer that follows real time can run out here.
        driver.World.Clock.Scale = 0;
        Timers.CreateTimer("wheel", 10);
        driver.RunSeconds(11);
        Assert.True(Timers.Refresh(immediately: true));
    }

    [Theory]
    [InlineData(-30)]
    [InlineData(30)]
    public void Skipping_always_shortens(float seconds)
    {
        // The sign of the skip is ignored: 50 less 30 leaves 20 for both inputs. The second skip
        // goes past the end, and the third finds nothing running and answers false.
        Timers.CreateTimer("income", 50);
        Timers.UpdateTimerIfRunning("income", seconds);
        Assert.Equal(20, Timers.GetTimerInfoExpireteTimeFormatFloat("income"), 0.01);
        Timers.UpdateTimerIfRunning("income", seconds);
        Assert.False(Timers.IsRunning("income"));
        Assert.False(Timers.UpdateTimerIfRunning("income", seconds));
    }

    [Fact]
    public void A_timer_that_ran_out_while_the_game_was_closed_is_announced_after_the_restart()
    {
        Timers.CreateTimer("event", 3600);
        Timers.CreateTimeStamp("login");
        var saved = SavedJson.Write(record);

        using var later = new Driver();
        record = SavedJson.Read<TimeManagerVO>(saved)!;
        Restart(Start.AddDays(1));
        // Callbacks are not part of the saved record, so this one is added after the restart, and
        // the expiry must not have been announced before that.
        Timers.AddSignalExpired("event", timer => log.Add(timer._Id));
        Assert.Equal(86_400, Timers.GetTimeStampTime("login", absoluteTimeStamp: false));
        later.RunSeconds(5.1);
        Assert.Equal(["event"], log);
    }

    [Fact]
    public void A_clock_that_once_stood_a_year_ahead_locks_nothing()
    {
        // Both entries are made under the wrong clock. Once it is set back, the timer must show
        // its full hour, not a year more, and the stamp an age of 0, not a negative one.
        Timers.SynchServerTime(Start.AddYears(1));
        Timers.CreateTimer("wheel", 3600);
        Timers.CreateTimeStamp("spin");
        Timers.SynchServerTime(Start);
        Assert.Equal(3600, Timers.GetTimerInfoExpireteTimeFormatFloat("wheel"), 0.01);
        Assert.Equal(0, Timers.GetTimeStampTime("spin", absoluteTimeStamp: false));
    }

    [Fact]
    public void Timers_catch_up_when_the_computer_has_slept()
    {
        Timers.CreateTimer("wheel", 3600);
        // The skipped time counts as well as the time run: 3600 - 3000 - 6 = 594.
        driver.Skip(TimeSpan.FromSeconds(3000)).RunSeconds(6);
        Assert.Equal(594, Timers.GetTimerInfoExpireteTimeFormatFloat("wheel"), 0.1);
        driver.Skip(TimeSpan.FromHours(1)).RunSeconds(6);
        Assert.True(Timers.IsExpired("wheel"));
    }

    [Fact]
    public void Callbacks_may_fail_and_change_other_timers()
    {
        // The order of creation matters: "first" has to be announced before the others, so that
        // its callback can still change them.
        foreach (var id in new[] { "first", "restarted", "removed", "last" })
        {
            Timers.CreateTimer(id, 1);
            Timers.AddSignalExpired(id, timer => log.Add(timer._Id));
        }

        // Added after the logging callback, so "first" is in the log before this one throws. The
        // failure must not keep "last" from being announced, while the restarted and the removed
        // timer, though also run out, must stay silent.
        Timers.AddSignalExpired("first", _ =>
        {
            Timers.CreateTimer("restarted", 100);
            Timers.RemoveTimer("removed");
            throw new InvalidOperationException("broken");
        });
        var changes = 0;
        driver.Expect("broken").RunSeconds(1.1);
        // Counting begins after the timers have run out but before the refresh that announces
        // them, so it sees what the callbacks cause.
        Timers.SignalTimeManagerChanged.Add(() => changes++);
        Assert.True(Timers.Refresh(immediately: true));

        Assert.Equal(["first", "last"], log);
        Assert.Equal(["restarted"], Timers.GetRunningIds().Select(timer => timer._Id));
        Assert.Equal(["first", "last"], Timers.GetExpiredIds().Select(timer => timer._Id));
        Assert.False(Timers.Refresh(immediately: true)); // nothing is left over
        Assert.Equal(3, changes); // the restart, the removal, and one for all that expired
    }

    [Fact]
    public void A_second_start_takes_the_callbacks_over()
    {
        // Registered before the second Init and before any timer has this id; it must still be
        // called for a timer made in the new record.
        Timers.AddSignalExpired("event", timer => log.Add(timer._Id));
        driver.Expect("Instancia");
        TimeManager.Init(record = new TimeManagerVO(), Start);
        Timers.CreateTimer("event", 1);
        driver.RunSeconds(5.1);
        Assert.Equal(["event"], log);
    }

    private void Restart(DateTime now) => TimeManager.Init(record, now);
}
