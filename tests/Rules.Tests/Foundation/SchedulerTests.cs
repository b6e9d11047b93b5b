/*
 * Checks CallBackManager, which runs delayed, repeated and periodic actions on the world's clock.
 * Each test schedules something, steps frames through the driver, then reads the log or the
 * counter. The field initializer makes the driver before the constructor asks for the manager's
 * Instance, and that order must stay.
 */
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tests.Foundation;

public sealed class SchedulerTests : IDisposable
{
    private readonly Driver driver = new();
    private readonly CallBackManager manager;
    private readonly List<string> log = [];
    private int count;

    public SchedulerTests() => manager = CallBackManager.Instance;

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Earliest_first_and_at_equal_times_the_latest_scheduled()
    {
        manager.AddCallBack(2, () => log.Add("a"));
        manager.AddCallBack(2, () => log.Add("b"));
        manager.AddCallBack(1, () => log.Add("c"));
        // The 70 frames alone cover 3.5 seconds, well past the last due time of 2.
        driver.Run(delta: 0.05).Run(70, 0.05);
        Assert.Equal(["c", "b", "a"], log);
    }

    [Fact]
    public void Repeats_run_once_a_frame_and_can_be_cancelled_by_their_first_handle()
    {
        // Five runs without delay still take five frames. The handle from the first scheduling
        // also stops the two that are left.
        var handle = manager.AddCallBack(0, Count, 5);
        driver.Run(3);
        Assert.Equal(3, count);
        handle.Remove();
        driver.Run(3);
        Assert.Equal(3, count);
    }

    [Fact]
    public void A_callback_scheduled_in_a_tick_waits_for_the_next_one()
    {
        // Again schedules itself without delay. If a tick also took what was added during it, the
        // first frame would never end.
        manager.AddCallBack(0, Again);
        driver.Run(3);
        Assert.Equal(3, count);

        void Again()
        {
            count++;
            manager.AddCallBack(0, Again);
        }
    }

    [Fact]
    public void Periodic_actions_go_first_so_what_they_schedule_runs_in_the_same_frame()
    {
        manager.AddUpdate(Schedule, 0.5f);
        // Eight frames of 0.0625 are exactly 0.5 seconds, with no rounding, so the action falls
        // due in the last one. A count of 1 means its callback ran in that same frame.
        driver.Run(8, 0.0625);
        Assert.Equal(1, count);

        void Schedule() => manager.AddCallBack(0, Count);
    }

    [Fact]
    public void A_periodic_action_is_registered_once_until_removed()
    {
        manager.AddUpdate(Count, 5);
        // The second registration is ignored, interval included; at 0.01 the count would not be 0
        // after 4.9 seconds.
        manager.AddUpdate(Count, 0.01f);
        driver.RunSeconds(4.9);
        Assert.Equal(0, count);
        driver.RunSeconds(5.2);
        Assert.Equal(2, count);
        manager.RemoveUpdate(Count);
        // Removing what is no longer registered does nothing.
        manager.RemoveUpdate(Count);
        driver.RunSeconds(6);
        Assert.Equal(2, count);
        manager.AddUpdate(Count, 1);
        driver.RunSeconds(1.1);
        Assert.Equal(3, count);
    }

    [Fact]
    public void Cancelling_by_action_takes_the_one_due_last()
    {
        manager.AddCallBack(1, Count);
        manager.AddCallBack(3, Count);
        // Drops the entry due at 3 and keeps the one at 1, so the count reaches 1 and stays there.
        manager.RemoveCallBack(Count);
        driver.RunSeconds(1.1);
        Assert.Equal(1, count);
        driver.RunSeconds(3);
        Assert.Equal(1, count);
    }

    [Fact]
    public void A_callback_cancelled_by_another_in_the_same_frame_does_not_run()
    {
        var first = manager.AddCallBack(1, Count);
        // Scheduled later for the same time, so it runs first and can still cancel the other.
        manager.AddCallBack(1, () => first.Remove());
        driver.RunSeconds(2);
        Assert.Equal(0, count);
    }

    [Fact]
    public void After_a_failing_callback_the_rest_runs_in_the_next_frame()
    {
        manager.AddCallBack(0, Count);
        // Runs before Count, being scheduled later. Its exception ends the tick, but Count stays
        // queued for the next frame.
        manager.AddCallBack(0, () => throw new InvalidOperationException("broken"));
        driver.Expect("broken").Run();
        Assert.Equal(0, count);
        driver.Run();
        Assert.Equal(1, count);
    }

    /// <summary>
    /// Delays are measured in scaled time: at scale 0 the clock stands still and the callback never
    /// falls due.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 0)]
    [InlineData(1, 1, 0)]
    [InlineData(5, 0.5, 1)] // two seconds pass in 0.4
    public void Time_follows_the_scale(double scale, double seconds, int expected)
    {
        driver.World.Clock.Scale = scale;
        driver.Run();
        manager.AddCallBack(2, Count);
        driver.RunSeconds(seconds);
        Assert.Equal(expected, count);
    }

    private void Count() => count++;
}
