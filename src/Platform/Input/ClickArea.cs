namespace Velmarin.Platform;

/// <summary>A plain rectangle that can be pressed, centred on its object plus the offset, in the object's units.</summary>
public sealed class ClickArea : Component, IPressable
{
    public Vector2 Size { get; set; }
    public Vector2 Offset { get; set; }
    /// <summary>As for a button.</summary>
    public bool TakesKeys { get; set; }
    public Signal Pressed { get; } = new();

    /// <summary>The press that began here has ended, wherever the pointer is.</summary>
    public Signal Released { get; } = new();

    public bool Contains(Vector2 world) =>
        PointerTargets.Covers(Object, new RectF(Offset.X - Size.X / 2, Offset.Y - Size.Y / 2, Size.X, Size.Y), world);
}

public static class ObjectMiddle
{
    extension(SceneObject thing)
    {
        /// <summary>The middle of its rectangle or click area: where a tap meets it.</summary>
        public Vector2 Middle
        {
            get
            {
                var middle = thing.ToWorld(new Vector3(thing.Rect?.Area.Center ?? thing.Get<ClickArea>()?.Offset ?? default, 0));
                return new Vector2(middle.X, middle.Y);
            }
        }
    }
}
