/*
 * Maps a tween's progress t to an eased value. Evaluate splits the enum value into a family and a
 * direction, and In holds the rising half of the curve; the out and in-out forms are mirrored from
 * it, so a new family needs only one formula.
 */
namespace Velmarin.Platform;

/// <summary>How a tween's progress follows its time.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
}

internal static class Eases
{
    // In the order of the enum: three members for each.
    private enum Family { Sine, Quad, Cubic, Quart, Quint, Expo, Back, Elastic }

    public static float Evaluate(Ease ease, float t, float strength)
    {
        if (t <= 0)
            return 0;
        if (t >= 1)
            return 1;
        if (ease == Ease.Linear)
            return t;

        // With Linear at 0 the rest come in threes: OutQuad is 5, so 4 / 3 gives family 1, Quad,
        // and 4 % 3 gives 1, the out form.
        var family = (Family)(((int)ease - 1) / 3);
        return (((int)ease - 1) % 3) switch
        {
            0 => In(family, t, strength, 0.3f),
            1 => 1 - In(family, 1 - t, strength, 0.3f),
            // Both halves of the common formulas overshoot more and swing slower.
            _ when t < 0.5f => In(family, 2 * t, strength * 1.525f, 0.45f) / 2,
            _ => 1 - In(family, 2 - 2 * t, strength * 1.525f, 0.45f) / 2,
        };
    }

    /// <summary>
    /// Only Back reads strength: at strength 1 and t 0.25 it gives -0.03125, below the start.
    /// </summary>
    private static float In(Family family, float t, float strength, float period) => family switch
    {
        Family.Sine => 1 - MathF.Cos(t * MathF.PI / 2),
        Family.Quad => t * t,
        Family.Cubic => t * t * t,
        Family.Quart => t * t * t * t,
        Family.Quint => t * t * t * t * t,
        Family.Expo => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        Family.Back => t * t * ((strength + 1) * t - strength),
        _ => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - period / 4) * MathF.Tau / period),
    };
}
