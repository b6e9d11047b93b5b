/*
 * Checks the animators that turn time into position, rotation, scale or a plain value. Shapes are
 * tested directly as functions of progress; the other tests put an animator into a running world
 * and compare its object after a number of frames. Linear gives them even time settings, so
 * expected values follow from the frame count, and Probe records what the base engine reports.
 */
using System.Numerics;
using Velmarin.Game.Foundation;

namespace Velmarin.Game.Tests.Foundation;

public sealed class AnimatorTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    /// <summary>
    /// Each row holds a shape, the progress from 0 to 1 and the place expected there. For circle
    /// and rectangles the range is the full size, so 100 by 50 has corners 50 and 25 from the
    /// middle. Position goes straight from zero: a quarter of the way to (8, 4) is (2, 1). The row
    /// by transform sets only a start and expects zero.
    /// </summary>
    public static TheoryData<PositionSettings, float, Vector2> Shapes => new()
    {
        { new() { _Shape = PositionSettings.Shape.Range, Range = new(100, 0) }, 0, new(-100, 0) },
        { new() { _Shape = PositionSettings.Shape.Range, Range = new(100, 0) }, 1, new(50, 0) },
        { new() { _Shape = PositionSettings.Shape.Circle, Range = new(100, 40) }, 0, new(0, 20) },
        { new() { _Shape = PositionSettings.Shape.Rectangle, Range = new(100, 50) }, 0.5f, new(50, -25) },
        { new() { _Shape = PositionSettings.Shape.RectangleUniform, Range = new(100, 50) }, 0.25f, new(50, 25) },
        { new() { _Shape = PositionSettings.Shape.Position, _EndPosition = new(8, 4) }, 0.25f, new(2, 1) },
        { new() { _Shape = PositionSettings.Shape.PositionByTransform, StartTransform = new("a") }, 1, Vector2.Zero },
        { new() { _Shape = PositionSettings.Shape.Path, _PathEditor = new() { Path = [default, new(8, 0, 0)] } }, 0.5f, new(4, 0) },
    };

    [Theory, MemberData(nameof(Shapes))]
    public void Shapes_give_places(PositionSettings settings, float t, Vector2 expected) =>
        Assert.True(Vector2.Distance(expected, settings.PointAt(t)) < 0.001f, $"{settings._Shape} {settings.PointAt(t)}");

    [Fact]
    public void Channels_start_at_once_and_turn_and_grow()
    {
        var item = new SceneObject("Item");
        item.Add(new TransformAnimatorUltimate { Rotation = true, Scale = true, GlobalTimeSettings = Linear() });
        driver.World.Scene.Join(item);
        // Joining the scene applies the first pose at once, before any frame has run.
        Assert.Equal((0, 1), (item.Angle, item.LocalScale.X));
        driver.Run(30);
        // Thirty frames are half a cycle and so half a turn. A frame turns 6 degrees, so the
        // tolerance of 1 does not forgive a missing or extra frame.
        Assert.Equal(-180, item.Angle, 1f);
        Assert.Equal(1.125f, item.LocalScale.Z, 0.01);
    }

    [Fact]
    public void Short_ways_add_up_before_the_target_turns()
    {
        var item = new SceneObject("Item");
        var animator = item.Add(new TransformAnimatorUltimate { Position = true, GlobalTimeSettings = Linear() });
        animator.PositionSettings = new()
        {
            _Shape = PositionSettings.Shape.Position,
            _EndPosition = new(0, -6),
            _RotationByDirection = true,
            RotationSetting = new() { MinimalDistance = 0.35f, FlipScaleY = true, InverseFlip = true },
        };
        driver.World.Scene.Join(item);
        // The way of 6 in one second makes 0.1 a frame. Three frames give 0.3, below the minimal
        // distance of 0.35, so nothing turns; five give 0.5, and the item points down with its Y
        // scale flipped.
        driver.Run(3);
        Assert.Equal(0, item.Angle);
        driver.Run(2);
        Assert.Equal((-90, -1), (item.Angle, item.LocalScale.Y));
    }

    [Fact]
    public void Actions_run_at_their_moments_last_first()
    {
        var item = new SceneObject("Item");
        var target = new SceneObject("Target");
        var animator = item.Add(new TransformAnimatorUltimate { Target = target, Rotation = true, GlobalTimeSettings = Linear(loops: 2) });
        // Both starting actions for Rotation set the position, and x ends as 1 because the list
        // runs backwards and its first entry has the last word. The third belongs to Scale, a
        // channel not switched on here. The actions move the animator's own item, although the
        // rotation goes to Target.
        animator.Actions =
        [
            new() { Target = TransformAction.Targets.Rotation, ActionType = TransformAction.ActionTypes.Position, Position = new(1, 0) },
            new() { Target = TransformAction.Targets.Rotation, ActionType = TransformAction.ActionTypes.Position, Position = new(2, 0) },
            new() { Target = TransformAction.Targets.Scale, ActionType = TransformAction.ActionTypes.Position, Position = new(3, 0) },
            new()
            {
                Event = TransformAction.Events.End, Target = TransformAction.Targets.Rotation,
                ActionType = TransformAction.ActionTypes.Position, Position = new(4, 0),
            },
        ];
        driver.World.Scene.Join(target);
        driver.World.Scene.Join(item);
        Assert.Equal(1, item.LocalPosition.X);
        // Two loops of one second: at 1.5 s the second is still running, so the End action has to
        // wait; at 2.5 s both are over.
        driver.RunSeconds(1.5);
        Assert.Equal(1, item.LocalPosition.X);
        driver.RunSeconds(1);
        Assert.Equal(4, item.LocalPosition.X);
    }

    [Fact]
    public void A_disabled_animator_that_is_restarted_moves_on_until_enabled()
    {
        var item = driver.World.Scene.Create("Item");
        var animator = item.Add(new TransformAnimatorUltimate { Rotation = true, GlobalTimeSettings = Linear() });
        animator.Enabled = false;
        driver.Run(5);
        Assert.Equal(0, item.Angle);
        // Restarting makes the animator move although it stays disabled; before this call it stood
        // still for five frames.
        animator.ResetTimers();
        driver.Run(30);
        Assert.Equal(-180, item.Angle, 10f);
        // Enabling begins the turn anew, so 30 frames again give half a turn. Going on from
        // before, or stepping twice a frame, would bring it to a full one.
        animator.Enabled = true;
        driver.Run(30);
        Assert.Equal(-180, item.Angle, 10f); // one step a frame, not two
    }

    [Fact]
    public void Value_animators_say_when_they_stand_still_and_restart_together()
    {
        var root = driver.World.Scene.Create("Root");
        var first = driver.World.Scene.Create("A", root).Add(new Probe { GlobalTimeSettings = Linear(loops: 1, firstDelay: 1) });
        var second = driver.World.Scene.Create("B", root).Add(new Probe { Optimalization = false, GlobalTimeSettings = Linear(loops: 1) });
        Assert.Equal((0, false), first.Last);
        driver.RunSeconds(0.5);
        // Still within the first delay of one second, the value stands at 0 and is reported as
        // off.
        Assert.Equal((0, true), first.Last);
        driver.RunSeconds(1);
        // After 1.5 s, one of which was the delay, half of the cycle is done.
        Assert.Equal((0.5f, false), (MathF.Round(first.Last.Value, 1), first.Last.IsOff));
        driver.RunSeconds(1);
        Assert.Equal((1, true), first.Last);
        // Both have finished, but with Optimalization false the engine does not report standing
        // still as off.
        Assert.Equal((1, false), second.Last);
        // Called on the first, this also resets the second, which shares only the root with it,
        // and does so before another frame runs.
        first.ResetAllTimers();
        Assert.Equal((0, false), second.Last);
        // Deactivating reports a last value of 0 and off immediately, so a listener is not left
        // with the old one.
        first.Object.Active = false;
        Assert.Equal((0, true), first.Last);
    }

    [Fact]
    public void Many_animators_allocate_nothing()
    {
        for (var i = 0; i < 200; i++)
        {
            var animator = new TransformAnimatorUltimate { Position = true, Rotation = true, Scale = true };
            // Gives the values 1 to 7 in turn: item 0 gets 1, item 6 gets 7 and item 7 gets 1
            // again. Range and path are set on all items, so each shape finds what it needs.
            animator.PositionSettings._Shape = (PositionSettings.Shape)(1 + i % 7);
            animator.PositionSettings.Range = new(50, 30);
            animator.PositionSettings._PathEditor.Path = [default, new(10, 0, 0), new(10, 10, 0)];
            animator.PositionSettings._RotationByDirection = true;
            driver.World.Scene.Create("Item").Add(animator);
        }

        // These frames run before the measurement, so whatever is allocated once at the start is
        // not counted.
        driver.Run(100);
        Assert.Equal(0, Allocations.InFrames(driver.World, 100));
    }

    /// <summary>
    /// The length of a cycle is not set here, and the tests rely on its being one second. Those
    /// that need an end pass a number of loops.
    /// </summary>
    private static TimeControler Linear(int loops = -1, float firstDelay = 0) =>
        new() { EaseFunction = TimeControler.EaseFunctions.Linear, Loops = loops, FirstDelay = firstDelay };

    /// <summary>
    /// Keeps only the latest report, so a test must read it before the next frame or change
    /// replaces it.
    /// </summary>
    private sealed class Probe : TimeAnimatorEngine
    {
        public (float Value, bool IsOff) Last { get; private set; }

        protected override void UpdateProgress(float progressValue, bool turnOff) => Last = (progressValue, turnOff);
    }
}
