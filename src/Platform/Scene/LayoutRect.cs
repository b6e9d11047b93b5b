namespace Velmarin.Platform;

/// <summary>A rectangle placed by anchors in its parent's. New: all anchors and the pivot (0.5, 0.5).</summary>
public sealed class LayoutRect
{
    private static readonly Vector2 Middle = new(0.5f, 0.5f);
    private Vector2 anchorMin = Middle;
    private Vector2 anchorMax = Middle;
    private Vector2 pivot = Middle;
    private Vector2 anchoredPosition;
    private Vector2 sizeDelta;
    private Vector2 size;

    internal LayoutRect(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }

    /// <summary>Parts of the parent's size, from its lower left corner. Anchored position and size delta are kept, so the rectangle may move.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Write(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Write(ref anchorMax, value);
    }

    /// <summary>The point of the rectangle that is placed, turned and scaled about.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Write(ref pivot, value);
    }

    /// <summary>The pivot's distance from its place between the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set => Write(ref anchoredPosition, value);
    }

    /// <summary>What the rectangle is larger than the span of its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Write(ref sizeDelta, value);
    }

    public float Width => Size.X;
    public float Height => Size.Y;

    public Vector2 Size
    {
        get
        {
            Object.Refresh();
            return size;
        }
    }

    /// <summary>Relative to the pivot.</summary>
    public RectF Area
    {
        get
        {
            Object.Refresh();
            return ResolvedArea;
        }
    }

    /// <summary>Anchors (0,0) to (1,1), the rest 0.</summary>
    public void Fill()
    {
        (anchorMin, anchorMax, anchoredPosition, sizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
        Object.Moved();
    }

    /// <summary>Gives it a size, whatever the anchors are.</summary>
    public void SetSize(float width, float height)
    {
        Object.Refresh();
        SizeDelta = new Vector2(width, height) - (anchorMax - anchorMin) * SizeOf(Object.ParentArea);
    }

    internal RectF ResolvedArea => new(-size.X * pivot.X, -size.Y * pivot.Y, size.X, size.Y);

    /// <summary>Takes the size and answers the place in the parent.</summary>
    internal Vector2 Resolve(RectF parent)
    {
        size = (anchorMax - anchorMin) * SizeOf(parent) + sizeDelta;
        return Reference(parent) + anchoredPosition;
    }

    internal void MoveTo(Vector2 local, RectF parent) => anchoredPosition = local - Reference(parent);

    private Vector2 Reference(RectF parent) =>
        new Vector2(parent.X, parent.Y) + (anchorMin + (anchorMax - anchorMin) * pivot) * SizeOf(parent);

    private static Vector2 SizeOf(RectF area) => new(area.Width, area.Height);

    private void Write(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Object.Moved();
    }
}
