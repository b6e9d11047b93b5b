/*
 * Checks that LoopHelper spreads a loop over frames when its steps outlast the time allowed, by
 * using steps that busy-wait.
 */
using System.Diagnostics;
using Velmarin.Game.Tournaments;

namespace Velmarin.Game.Tests.Foundation;

public sealed class SmallPartsTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_long_loop_is_spread_over_frames()
    {
        var helper = driver.World.Scene.Create("Loops").Add(new LoopHelper());
        var (steps, ends) = (0, 0);
        Assert.False(helper.TryLoop("long", Work, 4, 1, () => ends++));
        Assert.InRange(helper.GetNumerator("long"), 0, 1);
        // FinishLoop does not run the rest on the spot: at most 2 of the 4 steps are done right
        // after it.
        helper.FinishLoop("long");
        Assert.InRange(steps, 0, 2);
        var before = steps;
        driver.RunUntil(() => steps > before);
        Assert.Equal(before + 1, steps); // the extra portion was a single one
        driver.RunUntil(() => ends > 0).Run(10);
        // The end callback has run once even after ten further frames, and a finished loop's
        // numerator reads int.MinValue.
        Assert.Equal((4, 1, int.MinValue), (steps, ends, helper.GetNumerator("long")));
        // With this much time allowed the loop ends within the call, taking steps from 4 to 7.
        Assert.True(helper.TryLoop("short", () => steps++, 3, 600_000));
        Assert.Equal(7, steps);

        void Work()
        {
            steps++;
            var start = Stopwatch.GetTimestamp();
            while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < 2)
                Thread.SpinWait(100); // longer than a portion
        }
    }
}
