namespace Velmarin.Platform;

/// <summary>A point of a curve; tangents are slopes (value per time). An infinite one holds the left value up to the next key.</summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0);

/// <summary>Cubic Hermite through its keys, clamped outside them. Without keys it is 0 everywhere.</summary>
public sealed class Curve
{
    private readonly CurveKey[] keys;

    /// <summary>Keys may come in any order; of two at one time the later in the list counts from that time on.</summary>
    public Curve(params IReadOnlyList<CurveKey> keys) => this.keys = [.. keys.OrderBy(key => key.Time)];

    /// <summary>A straight line over the times 0 to 1.</summary>
    public static Curve Linear(float from, float to) =>
        new(new CurveKey(0, from, to - from, to - from), new CurveKey(1, to, to - from, to - from));

    public IReadOnlyList<CurveKey> Keys => keys;

    public float Evaluate(float t)
    {
        if (keys.Length == 0)
            return 0;
        if (t < keys[0].Time)
            return keys[0].Value;
        if (t >= keys[^1].Time)
            return keys[^1].Value;

        var next = 1;
        while (keys[next].Time <= t)
            next++;
        ref readonly var left = ref keys[next - 1];
        ref readonly var right = ref keys[next];
        if (float.IsInfinity(left.OutTangent) || float.IsInfinity(right.InTangent))
            return left.Value;

        var span = right.Time - left.Time;
        var s = (t - left.Time) / span;
        var (s2, s3) = (s * s, s * s * s);
        return (2 * s3 - 3 * s2 + 1) * left.Value
            + (s3 - 2 * s2 + s) * span * left.OutTangent
            + (3 * s2 - 2 * s3) * right.Value
            + (s3 - s2) * span * right.InTangent;
    }
}
