namespace Velmarin.Platform;

/// <summary>Moves one property of the object or of a child by path, resolved at the first play.</summary>
public sealed class Track
{
    public string Path { get; init; } = "";

    /// <summary>Sets the property at a time of the clip.</summary>
    public required Action<SceneObject, float> Apply { get; init; }

    /// <summary>An axis without a curve stays as it is.</summary>
    public static Track LocalPosition(string path, Curve? x = null, Curve? y = null, Curve? z = null) => Of(path, (o, time) =>
    {
        var now = o.LocalPosition;
        o.LocalPosition = new(x?.Evaluate(time) ?? now.X, y?.Evaluate(time) ?? now.Y, z?.Evaluate(time) ?? now.Z);
    });

    public static Track Angle(string path, Curve angle) => Of(path, (o, time) => o.LocalAngle = angle.Evaluate(time));

    /// <summary>One curve scales both axes.</summary>
    public static Track Scale(string path, Curve x, Curve? y = null) => Of(path, (o, time) =>
    {
        var width = x.Evaluate(time);
        o.LocalScale = new(width, y?.Evaluate(time) ?? width, o.LocalScale.Z);
    });

    /// <summary>Straight lines between the colours; keys in order of time.</summary>
    public static Track Color(string path, params IReadOnlyList<(float Time, Rgba Color)> keys) =>
        Of(path, (o, time) => Part<Graphic>(o).Color = Gradient.At(keys, time));

    public static Track Alpha(string path, Curve alpha) => Of(path, (o, time) =>
    {
        var graphic = Part<Graphic>(o);
        graphic.Color = graphic.Color.Fade(alpha.Evaluate(time));
    });

    public static Track Fill(string path, Curve amount) => Of(path, (o, time) => Part<ImageGraphic>(o).FillAmount = amount.Evaluate(time));

    /// <summary>Each value holds from its time up to the next; keys in order of time.</summary>
    public static Track Active(string path, params IReadOnlyList<(float Time, bool Active)> keys) =>
        Of(path, (o, time) => o.Active = Held(keys, time));

    /// <summary>Each sprite stays from its time up to the next; keys in order of time.</summary>
    public static Track Sprite(string path, params IReadOnlyList<(float Time, Sprite Sprite)> keys) => Of(path, (o, time) =>
    {
        var sprite = Held(keys, time);
        if (o.Get<SpriteGraphic>() is { } graphic)
            graphic.Sprite = sprite;
        else
            Part<ImageGraphic>(o).Sprite = sprite;
    });

    private static Track Of(string path, Action<SceneObject, float> apply) => new() { Path = path, Apply = apply };

    private static T Part<T>(SceneObject o)
        where T : class => o.Get<T>() ?? throw new InvalidOperationException($"{o.Name} has no {typeof(T).Name}");

    private static T Held<T>(IReadOnlyList<(float Time, T Value)> keys, float time)
    {
        var last = 0;
        while (last + 1 < keys.Count && keys[last + 1].Time <= time)
            last++;
        return keys[last].Value;
    }
}
