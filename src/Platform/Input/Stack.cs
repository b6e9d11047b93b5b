namespace Velmarin.Platform;

/// <summary>
/// Places its active children in one column (from the top) or row (from the left), centred across it, and sizes its own
/// rectangle along it. Children without a rectangle stay where they are.
/// </summary>
public sealed class Stack : Component, ILayoutComponent
{
    public bool Vertical { get; set; } = true;
    public float Spacing { get; set; }

    /// <summary>Left, top, right, bottom.</summary>
    public Vector4 Padding { get; set; }

    /// <summary>Places them now instead of in the layout phase; stacks among the children first.</summary>
    public void Rebuild()
    {
        var own = Object.AddRect();
        var length = Vertical ? Padding.Y + Padding.W : Padding.X + Padding.Z;
        var first = true;
        foreach (var child in Object.Children)
        {
            if (!child.Active || child.IsDestroyed || child.Rect is null)
                continue;
            if (child.Get<Stack>() is { Enabled: true } inner)
                inner.Rebuild();
            length += LengthOf(child) + (first ? 0 : Spacing);
            first = false;
        }

        if (Vertical && own.Height != length)
            own.SetSize(own.Width, length);
        else if (!Vertical && own.Width != length)
            own.SetSize(length, own.Height);

        var area = own.Area;
        var place = Vertical ? area.Top - Padding.Y : area.X + Padding.X;
        var across = Vertical
            ? (area.X + Padding.X + area.Right - Padding.Z) / 2
            : (area.Y + Padding.W + area.Top - Padding.Y) / 2;
        foreach (var child in Object.Children)
        {
            if (!child.Active || child.IsDestroyed || child.Rect is not { } rect)
                continue;
            var size = LengthOf(child);
            var scale = new Vector2(child.LocalScale.X, child.LocalScale.Y);
            var middle = Vertical ? new Vector2(across, place - size / 2) : new Vector2(place + size / 2, across);
            var position = new Vector3(middle - rect.Area.Center * scale, child.LocalPosition.Z);
            if (Vector3.DistanceSquared(position, child.LocalPosition) > 1e-6f)
                child.LocalPosition = position;
            place += Vertical ? -(size + Spacing) : size + Spacing;
        }
    }

    void ILayoutComponent.PlaceChildren() => Rebuild();

    // Without its scale: a child that pops up from nothing has its full place from the start.
    private float LengthOf(SceneObject child) => Vertical ? child.Rect!.Height : child.Rect!.Width;
}
