namespace Velmarin.Platform;

/// <summary>What lies in front under a point. Target: the widget or click area that gets a press; none when a graphic only stops it.</summary>
internal readonly record struct PointerHit(Component? Front, Component? Target);

/// <summary>Finds what the pointer meets, in the order in which things are drawn.</summary>
internal static class PointerTargets
{
    public static PointerHit Find(World world, Vector2 point)
    {
        if (MathF.Abs(point.X) > Screen.Width / 2 || MathF.Abs(point.Y) > Screen.Height / 2)
            return default; // in the window's margins; much is parked there
        var order = world.Graphics.Order;
        var drawn = order.Update(world.Scene);
        for (var i = drawn.Length - 1; i >= 0; i--)
        {
            var item = drawn[i].Item;
            var isTarget = item is IPressable;
            if (!isTarget && item is not Graphic { StopsPointer: true })
                continue;
            if (!Covers(item, point) || !order.Clip(drawn[i].Clip).Contains(point))
                continue;
            return new(item, isTarget ? item : Nearest(item.Object));
        }

        return default;
    }

    /// <summary>Whether a rectangle of the object's plane covers a point of the world; one squashed to nothing covers none.</summary>
    public static bool Covers(SceneObject owner, RectF area, Vector2 world)
    {
        if (MathF.Abs(owner.WorldMatrix.GetDeterminant()) < 1e-6f)
            return false;
        var local = owner.ToLocal(new Vector3(world, 0));
        return area.Contains(new Vector2(local.X, local.Y));
    }

    public static bool Covers(Component item, Vector2 world) => item switch
    {
        ClickArea area => area.Contains(world),
        _ when item.Object.Rect is { } rect => Covers(item.Object, rect.Area, world),
        SpriteGraphic { Sprite: { } sprite } => Covers(item.Object, sprite.Area, world),
        _ => false,
    };

    private static Component? Nearest(SceneObject? from)
    {
        for (; from is not null; from = from.Parent)
        {
            foreach (var component in from.Components)
            {
                if (component is IPressable && component.ActiveAndEnabled)
                    return component;
            }
        }

        return null;
    }
}
