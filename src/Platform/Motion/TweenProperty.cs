/*
 * Pairs a way to read a value with a way to write it, so that TweenMotion can move a subject
 * without knowing its type. The static fields wrap typed lambdas in Known, which casts the
 * subject, while CustomProperty calls the caller's delegates. Values cross as TweenValue in both
 * directions. Record equality compares the delegates here, and through it the engine finds an
 * older from-tween of the same property.
 */
namespace Velmarin.Platform;

/// <summary>What a tween reads and writes. Equal properties of one subject are the same value.</summary>
internal abstract record TweenProperty
{
    public abstract TweenValue Read(object subject);
    public abstract void Write(object subject, in TweenValue value);

    // Positions and scales of one axis leave the other axes to whoever moves them.
    public static readonly TweenProperty Position = Of<SceneObject>(o => o.Position, (o, v) => o.Position = v.Vector3);
    /// <summary>
    /// The vector is read again at each write and its X replaced, so a Y changed since the last
    /// move survives. PositionX does not equal Position, so a from-tween of one does not take over
    /// the end of the other.
    /// </summary>
    public static readonly TweenProperty PositionX = Of<SceneObject>(o => new(o.Position.X), (o, v) => o.Position = o.Position with { X = v.Single });
    public static readonly TweenProperty PositionY = Of<SceneObject>(o => new(o.Position.Y), (o, v) => o.Position = o.Position with { Y = v.Single });
    public static readonly TweenProperty Local = Of<SceneObject>(o => o.LocalPosition, (o, v) => o.LocalPosition = v.Vector3);
    public static readonly TweenProperty LocalX = Of<SceneObject>(o => new(o.LocalPosition.X), (o, v) => o.LocalPosition = o.LocalPosition with { X = v.Single });
    public static readonly TweenProperty LocalY = Of<SceneObject>(o => new(o.LocalPosition.Y), (o, v) => o.LocalPosition = o.LocalPosition with { Y = v.Single });
    public static readonly TweenProperty Anchored = Of<LayoutRect>(r => r.AnchoredPosition, (r, v) => r.AnchoredPosition = v.Vector2);
    public static readonly TweenProperty Size = Of<LayoutRect>(r => r.SizeDelta, (r, v) => r.SizeDelta = v.Vector2);
    public static readonly TweenProperty Scale = Of<SceneObject>(o => o.LocalScale, (o, v) => o.LocalScale = v.Vector3);
    public static readonly TweenProperty ScaleX = Of<SceneObject>(o => new(o.LocalScale.X), (o, v) => o.LocalScale = o.LocalScale with { X = v.Single });
    public static readonly TweenProperty ScaleY = Of<SceneObject>(o => new(o.LocalScale.Y), (o, v) => o.LocalScale = o.LocalScale with { Y = v.Single });
    public static readonly TweenProperty Angle = Of<SceneObject>(o => new(o.LocalAngle), (o, v) => o.LocalAngle = v.Single);
    public static readonly TweenProperty Tilt = Of<SceneObject>(o => o.LocalTilt, (o, v) => o.LocalTilt = v.Vector2);
    public static readonly TweenProperty Color = Of<Graphic>(g => g.Color, (g, v) => g.Color = v.Rgba);
    /// <summary>
    /// Fades the colour the graphic has at the moment of the write, not the one it had at the
    /// start.
    /// </summary>
    public static readonly TweenProperty Alpha = Of<Graphic>(g => new(g.Color.A), (g, v) => g.Color = g.Color.Fade(v.Single));
    public static readonly TweenProperty Fill = Of<ImageGraphic>(g => new(g.FillAmount), (g, v) => g.FillAmount = v.Single);
    public static readonly TweenProperty FontSize = Of<Label>(l => new(l.Size), (l, v) => l.Size = v.Single);

    private static Known<T> Of<T>(Func<T, TweenValue> read, Action<T, TweenValue> write)
        where T : class => new(read, write);

    private sealed record Known<T>(Func<T, TweenValue> Get, Action<T, TweenValue> Set) : TweenProperty
        where T : class
    {
        /// <summary>
        /// A subject of another type makes the cast throw; TweenMotion reports that while it moves,
        /// but From lets it through to the caller.
        /// </summary>
        public override TweenValue Read(object subject) => Get((T)subject);
        public override void Write(object subject, in TweenValue value) => Set((T)subject, value);
    }
}

/// <summary>A value behind the caller's own delegates.</summary>
internal sealed record CustomProperty<T>(Func<T> Get, Action<T> Set) : TweenProperty
    where T : struct
{
    /// <summary>
    /// The subject is ignored, as the delegates know their own source. Two custom properties are
    /// equal when their delegates have the same methods and targets, so separate closures over the
    /// same variable usually differ.
    /// </summary>
    public override TweenValue Read(object subject) => TweenValue.Of(Get());
    public override void Write(object subject, in TweenValue value) => Set(value.To<T>());
}
