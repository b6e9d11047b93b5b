/*
 * Checks how AnimationBasic plays, ends, stops, loops and pauses clips. All tests share one item
 * with two clips of one second, which move x from 0 to 10 or to -10. They start a clip by index,
 * run the clock, and compare the position, the number of completion signals and whether a
 * ClipPlayer is still attached.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Game.Tests.Foundation;

public sealed class AnimationBasicTests : IDisposable
{
    private readonly Driver driver = new();
    private readonly SceneObject item;
    private readonly AnimationBasic animation;
    private int completed;

    public AnimationBasicTests()
    {
        item = driver.World.Scene.Create("Item");
        animation = item.Add(new AnimationBasic { Animations = [Move("right", 10), Move("left", -10)] });
        animation.SIGNAL_ANIMATION_COMPLETED += (_, _) => completed++;
    }

    public void Dispose() => driver.Dispose();

    [Theory]
    [InlineData(false, 10)]
    [InlineData(true, 0)]
    public void A_clip_ends_once_on_its_last_or_first_pose(bool backToStart, float x)
    {
        animation.OnComepleteAnimationDefault = backToStart;
        animation.PlayOnIndex(0, forcePlay: true);
        driver.RunSeconds(0.5);
        // Half of the way is 5; a frame moves about 0.17, so the tolerance allows two frames.
        Assert.Equal(5, item.LocalPosition.X, 0.4f);
        driver.RunSeconds(2);
        Assert.Equal((1, x), (completed, item.LocalPosition.X));
        Assert.Null(item.Get<ClipPlayer>());
    }

    [Fact]
    public void A_listener_may_play_the_next_clip()
    {
        // The counter was attached first and has already risen: the first end gives 1 and plays
        // "left", the second gives 2, which is past the last clip, so x stays at -10.
        animation.SIGNAL_ANIMATION_COMPLETED += (_, _) => animation.PlayOnIndex(completed, forcePlay: false);
        animation.PlayOnIndex();
        driver.RunSeconds(3);
        Assert.Equal((2, -10), (completed, item.LocalPosition.X));
    }

    [Theory]
    [InlineData(false, 10, 1)]
    [InlineData(true, 0, 0)] // back at its start, which is no end
    public void Stopping_jumps_to_where_the_clip_would_end(bool backToStart, float x, int signals)
    {
        animation.OnComepleteAnimationDefault = backToStart;
        animation.PlayOnIndex(0, forcePlay: false);
        driver.RunSeconds(0.5);
        // Stopped halfway, the clip jumps to 10 and signals, or returns to 0 and stays silent.
        animation.StopCurrentAnimation();
        driver.Run(3);
        Assert.Equal((signals, x), (completed, MathF.Round(item.LocalPosition.X)));
        Assert.Null(item.Get<ClipPlayer>());
    }

    [Fact]
    public void Loops_end_only_when_stopped()
    {
        animation._WrapMode = WrapMode.Loop;
        animation.PlayOnIndex(0, forcePlay: false);
        // There are only two clips, so index 2 names none; even when forced, the call must not end
        // the running loop.
        animation.PlayOnIndex(2, forcePlay: true);
        // The clip passes its end three times in 3.5 s, and none of these counts as a completion.
        driver.RunSeconds(3.5);
        Assert.Equal(0, completed);
        animation.StopCurrentAnimation();
        driver.RunSeconds(1);
        Assert.Equal(1, completed);
        Assert.Null(item.Get<ClipPlayer>());
    }

    [Fact]
    public void A_hidden_object_waits_and_goes_on()
    {
        animation.PlayOnIndex(0, forcePlay: false);
        driver.RunSeconds(0.5);
        item.Active = false;
        // Two seconds would be enough to finish, but the clip's time stands still while the item
        // is hidden. It resumes near 5 and needs only the remaining half second.
        driver.RunSeconds(2);
        Assert.Equal(0, completed);
        item.Active = true;
        driver.Run();
        Assert.Equal(5, item.LocalPosition.X, 0.4f);
        driver.RunSeconds(0.6);
        Assert.Equal(1, completed);
    }

    private static Clip Move(string name, float x) =>
        new() { Name = name, Length = 1, Tracks = [Track.LocalPosition("", x: Curve.Linear(0, x))] };
}
