/*
 * Checks where objects and their rectangles end up in the world: anchors and pivots, nested scale
 * and turn, changes of parent, tilt and the folding of angles. Tests build small trees in the
 * driver's scene and compare places by hand-worked numbers. No frame is run, so places must be
 * right as soon as they are read. Near allows for rounding where turns and scales are multiplied,
 * and the other comparisons are mostly exact.
 */
using System.Numerics;

namespace Velmarin.Platform.Tests;

public sealed class PlacementTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    /// <summary>
    /// Third row: anchors across the whole parent give 200 x 100, and the delta takes off 20 and
    /// 10, leaving 180 x 90. The pivot is the upper left corner, at -100 + 5 = -95 and 50 - 5 = 45,
    /// so the lower edge is at 45 - 90 = -45.
    /// </summary>
    [Theory]
    // anchors min, max, pivot, anchored, delta -> lower left corner in the parent's 200 x 100 with its pivot in the middle, size
    [InlineData(.5f, .5f, .5f, .5f, .5f, .5f, 0, 0, 40, 20, -20, -10, 40, 20)]
    [InlineData(0, 0, 1, 1, .5f, .5f, 0, 0, 0, 0, -100, -50, 200, 100)]
    [InlineData(0, 0, 1, 1, 0, 1, 5, -5, -20, -10, -95, -45, 180, 90)]
    [InlineData(0, 1, 0, 1, .5f, .5f, 30, -20, 60, 40, -100, 10, 60, 40)]
    [InlineData(.25f, 0, .75f, 0, 1, 0, -10, 8, 20, 30, -80, -42, 120, 30)]
    public void Corners_follow_anchors_pivot_and_size(
        float minX, float minY, float maxX, float maxY, float pivotX, float pivotY, float x, float y, float w, float h, float left, float bottom, float width, float height)
    {
        var parent = driver.World.Scene.Create("Parent");
        parent.AddRect().SetSize(200, 100);
        var child = parent.Child("Child");
        var rect = child.AddRect();
        rect.AnchorMin = new(minX, minY);
        rect.AnchorMax = new(maxX, maxY);
        rect.Pivot = new(pivotX, pivotY);
        rect.AnchoredPosition = new(x, y);
        rect.SizeDelta = new(w, h);

        Assert.Equal((width, height), (rect.Width, rect.Height));
        // Area is in the child's own space, measured from its pivot, so it has to go through
        // ToWorld before it can be compared.
        var corner = child.ToWorld(new(rect.Area.X, rect.Area.Y, 0));
        Assert.Equal((left, bottom), (corner.X, corner.Y));

        // The two ways to write a place stay in step.
        var anchored = rect.AnchoredPosition;
        child.LocalPosition += new Vector3(3, 4, 0);
        Assert.Equal(anchored + new Vector2(3, 4), rect.AnchoredPosition);
        parent.Rect!.SetSize(400, 300);
        // Sets the final size whatever the anchors are. In the second row the parent is now 400
        // wide, so a width of 17 needs a delta of -383.
        rect.SetSize(17, 19);
        Assert.Equal((17f, 19f), (rect.Width, rect.Height));
        Assert.Equal(anchored + new Vector2(3, 4), rect.AnchoredPosition);
    }

    [Fact]
    public void A_root_fills_the_screen_and_a_parent_without_rectangle_is_a_point()
    {
        var root = driver.World.Scene.Create("Root");
        root.AddRect().Fill();
        // The screen is 540 x 960 with its middle at the origin, so the lower left corner is at
        // minus half of each.
        Assert.Equal(new RectF(-270, -480, 540, 960), root.Rect!.Area);
        // The parent has no rectangle, so there is nothing for the anchors to span, and filling it
        // gives a size of 0.
        var child = driver.World.Scene.Create("Plain").Child("Child");
        child.LocalPosition = new(7, 8, 9);
        child.AddRect().Fill();
        Assert.Equal((0f, 0f), (child.Rect!.Width, child.Rect.Height));
    }

    [Fact]
    public void An_inactive_grandchild_knows_its_place_under_a_scaled_turned_parent()
    {
        var top = driver.World.Scene.Create("Top");
        top.Active = false;
        top.LocalPosition = new(100, 50, -3);
        top.LocalAngle = 90;
        top.LocalScale = new(2, 3, 0);
        var end = top.Child("Middle").Child("End");
        end.LocalPosition = new(10, 20, 0.0001f);
        // Scale comes first, then turn, then place: (10, 20) becomes (20, 60), a quarter turn
        // makes it (-60, 20), and the parent's (100, 50) is added.
        Assert.Equal(new Vector3(100 - 60, 50 + 20, -3 + 0.0001f), end.Position, Near);
        // The place of End was read just before, so moving its grandparent must also be seen by
        // the next reading.
        top.LocalPosition = default;
        Assert.Equal(new Vector3(-60, 20, 0.0001f), end.Position, Near);
        Assert.Equal(end.LocalPosition, end.Parent!.ToLocal(end.Position), Near);

        // Writing the world place works back through both parents. The z scale of 0 does not
        // swallow the depth: 5 comes back.
        end.Position = new(30, 40, 5);
        Assert.Equal(new Vector3(30, 40, 5), end.Position, Near);
        // Whole turns are kept and not folded, so an object can spin three times round: 1080 plus
        // the parent's 90 is 1170.
        end.LocalAngle = 1080;
        Assert.Equal((1080f, 1170f), (end.LocalAngle, end.Angle));
    }

    [Fact]
    public void Parents_change_with_and_without_the_place_in_the_world()
    {
        var from = driver.World.Scene.Create("From");
        (from.LocalPosition, from.LocalScale, from.LocalAngle) = (new(10, 20, 1), new(2, 2, 1), 30);
        var to = driver.World.Scene.Create("To");
        (to.LocalPosition, to.LocalScale, to.LocalAngle) = (new(-5, 0, 4), new(0.5f, 4, 1), -45);
        var item = from.Child("Item");
        item.LocalPosition = new(3, 4, 5);

        var (place, angle, scale) = (item.Position, item.Angle, item.WorldScale);
        // With keepWorld the local values are worked out anew under the other parent; without it,
        // further down, they stay and the object moves in the world.
        item.SetParent(to, keepWorld: true);
        Assert.Equal(place, item.Position, Near);
        Assert.Equal((angle, scale), (item.Angle, item.WorldScale));

        var local = item.LocalPosition;
        item.SetParent(from);
        Assert.Equal(local, item.LocalPosition);

        // A collapsed axis inverts to 0, the other one stays right.
        var flat = driver.World.Scene.Create("Flat");
        flat.LocalScale = new(0, 2, 0);
        item.LocalPosition = default;
        var height = item.Position.Y;
        // The height is 20, from the old parent's place, and becomes a local 10 under the scale of
        // 2. The x scale of 0 can't be divided by, so x and its scale become 0 and not infinite.
        item.SetParent(flat, keepWorld: true);
        Assert.Equal(0, item.LocalPosition.X);
        Assert.Equal(height, item.Position.Y, 0.001f);
        Assert.Equal(0, item.LocalScale.X);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(60, 0.5f)]
    [InlineData(90, 0)]
    [InlineData(180, -1)]
    public void Tilting_about_y_squashes_the_width(float degrees, float expected)
    {
        var item = driver.World.Scene.Create("Card");
        item.LocalTilt = new(0, degrees);
        // The width shrinks with the cosine of the tilt: 10 becomes 5 at 60 degrees and -10 at
        // 180, where the card is mirrored. Rounding is needed because the cosine of 90 degrees is
        // not quite 0 in floats.
        var corner = item.ToWorld(new(10, 10, 0));
        Assert.Equal((expected * 10, 10f), (MathF.Round(corner.X, 4), corner.Y));
    }

    /// <summary>
    /// To360 gives 0 up to but not including 360; To180 keeps 180 and turns -180 into it. The last
    /// row is a rounding trap: 360 - 0.000001 is 360 again as a float and must still come out as 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(-90, 270, -90)]
    [InlineData(1080, 0, 0)]
    [InlineData(-180, 180, 180)]
    [InlineData(-1e-6f, 0, 0)]
    public void Angles_fold(float degrees, float to360, float to180)
    {
        Assert.Equal(to360, Angles.To360(degrees));
        Assert.Equal(to180, Angles.To180(degrees));
    }

    private static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 1e-3f;
}
