/*
 * Feeds pointer and key events to a world and checks which click areas hear of them. Events queue
 * in the driver until a frame runs, so the place of each Run decides what falls into the same
 * frame. Areas made by Area write their presses and releases to the shared list of calls, whose
 * order is then compared; pictures made by Picture write nothing and only cover or pass on. Areas
 * reach 50 to each side of their centre.
 */
using System.Numerics;

namespace Velmarin.Platform.Tests;

public sealed class PointerTests : IDisposable
{
    private static readonly Vector2 Outside = new(200, 400);
    private readonly Driver driver = new();
    private readonly List<string> calls = [];

    private PointerInput Input => driver.World.Input;

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_short_click_has_both_edges_in_one_frame()
    {
        var area = Area("Area");
        // Both events are fed before the one Run, so press and release fall into a single frame
        // and Down is already false at its end.
        driver.Press(default).Release(default).Run();
        Assert.Equal(["Area down", "Area up"], calls);
        Assert.True(Input is { Pressed: true, Released: true, Down: false });
        driver.Run();
        Assert.True(Input is { Pressed: false, Released: false });
        Assert.True(area.Contains(default));
    }

    [Fact]
    public void The_release_goes_to_the_target_of_the_press()
    {
        var area = Area("Area");
        // The release is made far from the area and still reports to it, because the press chose
        // the target.
        driver.Press(default).Run().Release(Outside).Run();
        Assert.Equal(["Area down", "Area up"], calls);

        driver.Press(default).Run();
        area.Object.Active = false;
        area.Object.Active = true; // on again, but it has lost the press
        driver.Release(default).Run();
        Assert.Equal(["Area down", "Area up", "Area down"], calls);
    }

    [Fact]
    public void The_second_of_two_fast_taps_reaches_nothing_below_what_went()
    {
        driver.Tap(Vector2.Zero);
        Area("Behind");
        // Ignores a second tap near the last one for a short while, so that a double tap on
        // something that closes does not hit what lies behind it.
        Input.IgnoreEcho();
        driver.Run(1, delta: 0.4); // one long frame: the tap was made within it
        driver.Press(new(10, 0)).Run();
        Assert.False(Input.Pressed);
        driver.Release(new(10, 0)).Run();
        Assert.Empty(calls);

        // Still on the area, which ends at 50, but far enough from the tap before to count as
        // meant.
        driver.Tap(new Vector2(49, 0)); // another place
        Assert.Equal(["Behind down", "Behind up"], calls);
        driver.RunSeconds(0.25).Tap(Vector2.Zero);
        Assert.Equal(["Behind down", "Behind up", "Behind down", "Behind up"], calls);

        driver.RunSeconds(0.3);
        // The last tap is 0.3 seconds old by now, so there is no echo left to ignore and the press
        // counts.
        Input.IgnoreEcho(); // not closed by a tap
        driver.Press(Vector2.Zero).Run();
        Assert.True(Input.Pressed);
    }

    [Fact]
    public void Only_the_target_in_front_is_pressed()
    {
        Area("Behind");
        var popup = driver.World.Scene.Create("Popup");
        popup.Add(new SortGroup { Order = 1 });
        // Has no click area in itself or above it, so it swallows the press: nothing behind hears
        // of it.
        var ground = Picture(popup, "Ground", stops: true);
        driver.Tap(Vector2.Zero);
        Assert.Empty(calls);
        Assert.True(Input.OverInterface);

        ground.StopsPointer = false;
        // Answers for the changed picture at once, without a frame between.
        Assert.False(Input.OverInterface);
        driver.Tap(Vector2.Zero);
        Assert.Equal(["Behind down", "Behind up"], calls);
    }

    [Fact]
    public void A_stopping_picture_passes_the_press_to_its_nearest_parent()
    {
        var area = Area("Area");
        Picture(Picture(area.Object, "Picture", stops: false).Object, "Inner", stops: true).Object.LocalPosition = new(100, 0, 0);
        // The inner picture covers x from 50 to 150. Its press climbs past the picture between,
        // which has no click area, to the area, whose own rectangle ends at 50.
        driver.Tap(new Vector2(140, 0)); // beyond the area's own rectangle
        Assert.Equal(["Area down", "Area up"], calls);
        Assert.False(Input.OverInterface);
    }

    [Fact]
    public void Clips_and_scales_count()
    {
        var view = driver.World.Scene.Create("View");
        view.AddRect().SetSize(40, 40);
        var clip = view.Add<ClipRect>();
        var area = Area("Area", view);
        // Inside the area, which ends at 50, but outside the view, which ends at 20.
        driver.Tap(new Vector2(30, 0));
        Assert.Empty(calls);
        clip.Enabled = false;
        driver.Tap(new Vector2(30, 0));
        Assert.Equal(2, calls.Count);
        // Without width the area can't be hit, not even at its centre.
        area.Object.LocalScale = new(0, 1, 1);
        driver.Tap(Vector2.Zero);
        Assert.Equal(2, calls.Count);
    }

    [Fact]
    public void Blocking_stops_presses_but_no_release()
    {
        Area("Area");
        var owner = driver.World.Scene.Create("Owner");
        driver.Press(default).Run();
        // The press was made before the block, so its release must still arrive or the area would
        // stay pressed.
        Input.Block(owner);
        driver.Release(default).Run();
        Assert.Equal(["Area down", "Area up"], calls);

        driver.Press(default).Feed(new(InputKind.Wheel, Amount: 1)).Feed(new(InputKind.KeyDown, Key: Key.Back)).Run();
        // A block holds back presses and the wheel, but not the back key.
        Assert.True(Input is { Pressed: false, Wheel: 0, BackPressed: true });
        driver.Feed(new(InputKind.KeyDown, Key: Key.Back)).Run();
        Assert.False(Input.BackPressed); // only repeated
        driver.Release(default).Run();

        // The block lasts as long as its owner, so nobody has to lift it when the owner is
        // destroyed.
        owner.Destroy();
        Assert.False(Input.IsBlocked);
        driver.Feed(new(InputKind.Wheel, Amount: -2)).Tap(Vector2.Zero);
        Assert.Equal(4, calls.Count);
    }

    [Fact]
    public void One_listeners_error_stops_no_other()
    {
        driver.Expect("broken listener");
        var area = Area("Area");
        area.Released.Clear();
        area.Released.Add(() => throw new InvalidOperationException("broken listener"));
        area.Released.Add(() => calls.Add("next"));
        driver.Tap(Vector2.Zero);
        // Signal.Dispatch ends at the first exception; pointer input instead reports it and goes
        // on to the next listener.
        Assert.Equal(["Area down", "next"], calls);
    }

    private ClickArea Area(string name, SceneObject? parent = null)
    {
        // Needs no rectangle, because the area carries its own size.
        var area = driver.World.Scene.Create(name, parent).Add(new ClickArea { Size = new(100, 100) });
        area.Pressed.Add(() => calls.Add($"{name} down"));
        area.Released.Add(() => calls.Add($"{name} up"));
        return area;
    }

    private ImageGraphic Picture(SceneObject parent, string name, bool stops)
    {
        var picture = driver.World.Scene.Create(name, parent);
        picture.AddRect().SetSize(100, 100);
        return picture.Add(new ImageGraphic { StopsPointer = stops });
    }
}
