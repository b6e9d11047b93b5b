/*
 * Checks two extensions for scene objects: moving a rectangle's pivot, and collecting components
 * from an object and its children.
 */
using System.Numerics;
using Velmarin.Game.Foundation;
using Velmarin.Later.Foundation;

namespace Velmarin.Later.Tests.Foundation;

public sealed class SceneObjectTests
{
    [Fact]
    public void Moving_the_pivot_leaves_the_rectangle_where_it_is()
    {
        using var driver = new Driver();
        var rect = driver.World.Scene.Create("Panel").AddRect();
        rect.SetSize(100, 40);
        // The pivot goes from the middle to the lower left corner, so the position must follow by
        // half the size, -50 and -20, or the rectangle would jump.
        rect.SetPivot(Vector2.Zero);
        Assert.Equal(new Vector3(-50, -20, 0), rect.Object.LocalPosition);
    }

    [Fact]
    public void An_objects_own_parts_come_again_after_all()
    {
        using var driver = new Driver();
        var root = driver.World.Scene.Create("Root");
        var own = root.Add<PoolableItemGO>();
        var below = driver.World.Scene.Create("Child", root).Add<PoolableItemGO>();
        // The object's own component comes first and again at the end, so a caller that handles
        // the list handles it twice.
        Assert.Equal([own, below, own], root.GetComponentsWithChildren<PoolableItemGO>(includeInactive: false));
    }
}
