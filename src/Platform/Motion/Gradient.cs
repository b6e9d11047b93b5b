namespace Velmarin.Platform;

/// <summary>Colours over time with straight lines between them.</summary>
public static class Gradient
{
    /// <summary>Keys in order of time; the first and the last hold outside them.</summary>
    public static Rgba At(IReadOnlyList<(float Time, Rgba Color)> keys, float time)
    {
        if (time <= keys[0].Time)
            return keys[0].Color;
        for (var i = 1; i < keys.Count; i++)
        {
            var (next, color) = keys[i];
            if (time < next)
            {
                var (before, from) = keys[i - 1];
                return Rgba.Lerp(from, color, (time - before) / (next - before));
            }
        }
        return keys[^1].Color;
    }
}
