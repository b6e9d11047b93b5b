/*
 * Checks in which order graphics are drawn, how clips cut them and that listing them is cheap and
 * robust. Image and Group build small trees in the driver's scene; AssertDrawn compares the names
 * in drawing order, and ClipOf looks up the clip that applies to one graphic. Most checks follow a
 * change without running a frame, so the order must take changes in when it is asked for.
 */
using System.Numerics;

namespace Velmarin.Platform.Tests;

public sealed class DrawOrderTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Each_sort_group_is_one_piece_with_an_order_of_its_own()
    {
        var machine = Group("machine");
        Image("reels", machine);
        // A high order counts only inside its group: "line" still comes before all of the popup.
        Image("line", machine).Order = 999;
        var popup = Group("popup");
        Image("panel", popup);
        Image("background", popup).Order = -1;
        AssertDrawn("reels line background panel");

        popup.Get<SortGroup>()!.Order = -5;
        AssertDrawn("background panel reels line");
    }

    [Fact]
    public void Far_ones_come_first_also_when_they_move_later()
    {
        var a = Image("a");
        // A greater Z is farther away and drawn first, even by 0.0001. At equal Z the order of
        // making decides, so "a" returns to its place before "c" below.
        Image("b").Object.LocalPosition = new Vector3(0, 0, 0.0001f);
        Image("c");
        AssertDrawn("b a c");
        a.Object.LocalPosition = new Vector3(0, 0, -0.0001f);
        AssertDrawn("b c a");
        a.Object.LocalPosition = default;
        AssertDrawn("b a c");
    }

    [Fact]
    public void Changes_of_the_tree_count_at_once()
    {
        var parent = driver.World.Scene.Create("parent");
        var (a, b, c) = (Image("a", parent), Image("b", parent), Image("c"));
        AssertDrawn("a b c");
        b.Object.ToBack();
        AssertDrawn("b a c");
        // As a child of c, "a" is drawn after it and no longer with its former parent.
        a.Object.SetParent(c.Object);
        AssertDrawn("b c a");
        // Switching off the graphic alone leaves the child "a" visible; switching off an object,
        // as with parent below, hides its children too.
        c.Enabled = false;
        AssertDrawn("b a");
        a.Destroy();
        AssertDrawn("b");
        c.Enabled = true;
        parent.Active = false;
        AssertDrawn("c");
        c.Object.Destroy();
        AssertDrawn("");
    }

    [Fact]
    public void Clips_nest_by_intersection_and_end_when_disabled()
    {
        var outer = Image("outer").Object;
        outer.Rect!.SetSize(100, 100);
        outer.Add<ClipRect>();
        var inner = Image("inner", outer).Object;
        inner.Rect!.SetSize(100, 40);
        inner.Rect.AnchoredPosition = new Vector2(30, 0);
        var clip = inner.Add<ClipRect>();
        // The outer clip covers -50 to 50 both ways, the inner one -20 to 80 across and -20 to 20
        // upwards. Both share -20 to 50 and -20 to 20, which is 70 wide and 40 high.
        Assert.Equal(new RectF(-20, -20, 70, 40), ClipOf("inner"));

        inner.Rect.AnchoredPosition = new Vector2(300, 0);
        // The inner clip now lies from 250 to 350, outside the outer one. The shared width must be
        // 0 and not negative.
        Assert.Equal(0, ClipOf("inner").Width);
        clip.Enabled = false;
        Assert.Equal(new RectF(-50, -50, 100, 100), ClipOf("inner"));
    }

    [Fact]
    public void An_unchanged_scene_is_listed_without_allocating()
    {
        for (var i = 0; i < 200; i++)
            Image("image").Order = i % 3;
        // The first frames and the first listing may allocate, as lists grow to their size; only
        // what comes after is measured.
        driver.Run(3);
        driver.World.Graphics.ListQuads();
        Assert.Equal(0, Allocations.In(() =>
        {
            for (var i = 0; i < 100; i++)
                driver.World.Graphics.ListQuads();
        }));
    }

    [Fact]
    public void A_graphic_that_fails_leaves_its_neighbours()
    {
        Image("a");
        var broken = driver.World.Scene.Create("broken").Add<BrokenGraphic>();
        Image("b");
        // The broken graphic adds a quad before it throws. That quad must be taken back, or there
        // would be three.
        Assert.Equal(2, driver.World.Graphics.ListQuads().QuadCount);
        // The failure is reported under the type's name, which the driver is told to expect. The
        // graphic stays enabled all the same.
        driver.Expect("BrokenGraphic").Run();
        Assert.True(broken.ActiveAndEnabled);
    }

    private SceneObject Group(string name)
    {
        var group = driver.World.Scene.Create(name);
        group.Add<SortGroup>();
        return group;
    }

    private ImageGraphic Image(string name, SceneObject? parent = null)
    {
        var thing = driver.World.Scene.Create(name, parent);
        thing.AddRect().SetSize(10, 10);
        return thing.Add<ImageGraphic>();
    }

    private RectF ClipOf(string name)
    {
        // Update gives each item with the number of its clip, and Clip turns that number into a
        // rectangle. Graphics outside their clip are still found here.
        var order = driver.World.Graphics.Order;
        foreach (var (item, clip) in order.Update(driver.World.Scene))
        {
            if (item.Object.Name == name)
                return order.Clip(clip);
        }

        throw new InvalidOperationException($"{name} is not drawn.");
    }

    /// <summary>
    /// Nothing drawn gives the empty string.
    /// </summary>
    private void AssertDrawn(string names) =>
        Assert.Equal(names, string.Join(' ', driver.World.Graphics.ListDrawn().Select(graphic => graphic.Object.Name)));

    private sealed class BrokenGraphic : Graphic
    {
        protected internal override void Draw(DrawList list)
        {
            list.Quad(null);
            throw new InvalidOperationException("broken");
        }
    }
}
