/*
 * Drives single tweens through a world's frames and checks values, callbacks and handles. A tween
 * is created on a panel or through Tweens.To and does its work only when frames run, apart from
 * From and a finishing Kill, which set the value at once. Tests then stop, pause or count tweens
 * by handle, by target or by a text key.
 */
using System.Numerics;

namespace Velmarin.Platform.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly Driver driver = new();
    private readonly SceneObject panel;

    public TweenTests() => panel = driver.World.Scene.Create("Panel");

    public void Dispose() => driver.Dispose();

    private void Run(double seconds) => driver.Run((int)Math.Round(seconds * 20), 0.05);

    [Fact]
    public void Moves_from_the_next_frame_and_ends_exactly_in_time()
    {
        var ends = 0;
        // Half of 0.3 is reached after one frame. The end is compared without tolerance, and the
        // further second shows that the callback does not repeat.
        var tween = panel.LocalXTo(0.3f, 0.1f).Ease(Ease.Linear).OnEnd(() => ends++);
        Assert.Equal(0, panel.LocalPosition.X);
        driver.Run(1, 0.05);
        Assert.Equal(0.15f, panel.LocalPosition.X, 5);
        Assert.True(tween.IsAlive);
        driver.Run(1, 0.05);
        Assert.Equal(0.3f, panel.LocalPosition.X);
        Assert.False(tween.IsAlive);
        Run(1);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void Reads_the_start_when_the_delay_is_over()
    {
        panel.LocalXTo(100, 0.1f).Ease(Ease.Linear).Delay(0.2f);
        Run(0.1);
        // Moved during the delay: at 0.2 the tween reads 50 as its start, and at 0.25 it is
        // halfway to 100, at 75. Y keeps its 7 because only X is written.
        panel.LocalPosition = new(50, 7, 0);
        Run(0.15);
        Assert.Equal(new Vector3(75, 7, 0), panel.LocalPosition);
    }

    [Fact]
    public void A_panel_reopened_quickly_returns_to_its_own_place()
    {
        panel.LocalPosition = new(0, 40, 0);
        panel.LocalYTo(800, 0.5f).From().Delay(0.1f);
        Assert.Equal(800, panel.LocalPosition.Y);
        Run(0.3);
        // The first tween is still on its way from 800 to 40. The second has to take 40 as its
        // goal, not the height in between, and only one tween may remain.
        panel.LocalYTo(800, 0.5f).From();
        Assert.Equal(1, Tweens.Kill(panel, finish: true));
        Assert.Equal(40, panel.LocalPosition.Y);
    }

    /// <summary>
    /// Back and forth, an even number of legs ends at the start and an odd one at 90; without it
    /// the last leg ends at 90 too. Eighteen legs and the delay take 38 frames, whose summed
    /// rounding must not shift the end by a frame.
    /// </summary>
    [Theory]
    [InlineData(2, true, 0)]
    [InlineData(3, true, 90)]
    [InlineData(18, true, 0)]
    [InlineData(4, false, 90)]
    public void Legs_end_where_the_last_one_leads(int legs, bool backAndForth, float expected)
    {
        var ends = 0;
        panel.AngleTo(90, 0.1f).Loops(legs, backAndForth).Delay(0.1f).OnEnd(() => ends++);
        Run(0.1 + 0.1 * legs - 0.05);
        Assert.Equal(0, ends);
        Run(0.05);
        Assert.Equal((1, expected), (ends, panel.LocalAngle));
    }

    [Fact]
    public void Killing_leaves_the_value_and_finishing_jumps_to_the_end()
    {
        var ends = 0;
        var left = panel.LocalXTo(10, 1).Ease(Ease.Linear).OnEnd(() => ends++);
        Run(0.5);
        left.Kill();
        Assert.Equal((5f, 0), (MathF.Round(panel.LocalPosition.X, 3), ends));

        Tween next = default;
        var done = panel.LocalXTo(10, 1).OnEnd(() =>
        {
            ends++;
            // A tween started inside a callback waits for the next frame even with no duration, so
            // X is still 10 right after the kill.
            next = panel.LocalXTo(20, 0);
        });
        done.Kill(finish: true);
        Assert.Equal((10f, 1), (panel.LocalPosition.X, ends));
        Run(0.05);
        Assert.Equal(20, panel.LocalPosition.X);
        Assert.False(next.IsAlive);

        var endless = panel.AngleBy(360, 1).Loops(-1).OnEnd(() => ends++);
        Run(0.5);
        // An endless tween has no end to jump to, so finishing it leaves the count at 1.
        endless.Kill(finish: true);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void An_old_handle_does_not_touch_the_next_user_of_its_slot()
    {
        // With no duration this tween is over after the first frame and its slot is free again.
        // The 300 that follow are enough to take it, and the old handle must not pause, kill or
        // change any of them.
        var old = panel.LocalXTo(1, 0);
        Run(0.1);
        var all = Enumerable.Range(0, 300).Select(i => panel.ScaleXTo(2, 1)).ToArray();
        old.Pause();
        old.Kill();
        old.OnEnd(() => Assert.Fail("not mine"));
        Assert.All(all, tween => Assert.True(tween is { IsAlive: true, IsPaused: false }));
        Run(1);
    }

    [Fact]
    public void Keys_find_texts_by_value_and_targets_by_reference()
    {
        var other = driver.World.Scene.Create("Other");
        var key = "Engine";
        panel.LocalXTo(1, 0.1f).Id(key);
        panel.AddRect().SizeTo(new(5, 5), 0.1f);
        // Joined at run time, this is another string object with the same text, so only a
        // comparison by value finds the tween.
        Tweens.Pause(string.Concat("Eng", "ine"));
        other.LocalXTo(1, 0.1f).Id(key);
        Run(0.2);
        Assert.Equal((0f, 1f), (panel.LocalPosition.X, other.LocalPosition.X)); // a pause touches existing ones only
        Tweens.Resume(key);
        Assert.Equal(1, Tweens.Kill(panel));
        panel.Rect!.SizeTo(new(9, 9), 0.1f);
        // The size tween has the rect as its target, so the rect is the key that finds it.
        Assert.Equal(1, Tweens.Kill(panel.Rect!));
    }

    [Fact]
    public void Whole_numbers_beyond_double_precision_end_exact()
    {
        var coins = 0L;
        var steps = new List<long>();
        // The goal has no exact double; the nearest is 2^63, which no long can hold. Sorted steps
        // show that no value overflowed to a negative one, and four steps that nothing runs after
        // 0.2.
        Tweens.To(() => coins, value => coins = value, long.MaxValue - 1, 0.2f).Ease(Ease.Linear).OnStep(() => steps.Add(coins));
        Run(0.3);
        Assert.Equal(long.MaxValue - 1, coins);
        Assert.Equal(steps.Order(), steps);
        Assert.Equal(4, steps.Count);
    }

    [Fact]
    public void Follows_game_time_unless_unscaled()
    {
        var other = driver.World.Scene.Create("Other");
        panel.LocalXTo(10, 0.1f);
        other.LocalXTo(10, 0.1f).Unscaled();
        driver.World.Clock.Scale = 0;
        Run(0.5);
        Assert.Equal((0f, 10f), (panel.LocalPosition.X, other.LocalPosition.X));
    }

    [Fact]
    public void Dies_silently_with_its_object_but_outlives_its_hiding()
    {
        var ends = 0;
        var other = driver.World.Scene.Create("Other");
        // Adding 100 here and 1 below lets the sum tell which callback ran.
        other.LocalXTo(10, 0.2f).OnEnd(() => ends += 100);
        panel.LocalXTo(10, 0.2f).OnEnd(() => ends++);
        Run(0.1);
        other.Destroy();
        panel.Active = false;
        Run(0.5);
        Assert.Equal((1, 10f), (ends, panel.LocalPosition.X));
    }

    [Fact]
    public void An_error_in_a_callback_is_reported_and_stops_nobody()
    {
        // The throwing callback belongs to the tween created first, and the second on the same
        // panel must still reach 10 in that frame.
        panel.LocalXTo(10, 0.1f).OnEnd(() => throw new InvalidOperationException("lost"));
        panel.LocalYTo(10, 0.1f);
        driver.World.Frame(0.1);
        Assert.Equal(new Vector3(10, 10, 0), panel.LocalPosition);
        Assert.Contains("lost", Assert.Single(driver.World.Log.Errors));
        driver.World.Log.ClearErrors();
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        for (var i = 0; i < 250; i++)
        {
            panel.LocalTo(new(1, 2, 3), 100);
            // Durations of 50 and more keep these tweens running throughout, so the measured
            // frames contain neither starts nor ends.
            Tweens.Sequence().Append(panel.ScaleTo(2, 50)).Join(panel.AngleBy(720, 100));
        }
        Run(2);
        Assert.Equal(0, Allocations.In(() =>
        {
            for (var i = 0; i < 20; i++)
                driver.World.Tweens.Frame(driver.World.Clock);
        }));
    }
}
