using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Foundation;

// From linear progress to the animation value.
public sealed partial class TimeControler
{
    public enum EaseFunctions
    {
        Linear = 0, QuaterSin = 1, HalfSin = 2, Sin = 3, OutQuint = 4, OutElastic = 5, InOutCubic = 6, InCubic = 7, Digital = 8,
    }

    /// <summary>The value of a linear progress.</summary>
    public float GetT(float t)
    {
        var d = TDimension;
        var split = d.TSplit >= 2;
        if (split)
            t = d.TSplitEaseCurve.Evaluate(t);

        var folded = d.YoyoEmulation ? 2 * t : t;
        var isBack = d.YoyoEmulation && folded > 1;
        if (isBack)
            folded = MathHelper.Modulo(folded, 1);

        var value = split ? EaseStep(folded) : EaseProgress(folded);
        return d.Map(isBack ? 1 - value : value, atEnd: MathF.Abs(t - 1) <= MathHelper.EPSILON);
    }

    // Each step eases through its own slot and then holds.
    private float EaseStep(float t)
    {
        var slot = 1f / TDimension.TSplit;
        var share = MathHelper.GetDistribution(TDimension.TSplit, TDimension.TSplitPercentDelay).ProgressDistribution;
        var step = (int)((t - MathHelper.EPSILON) / slot);
        return slot * step + slot * EaseProgress(MathF.Min(MathHelper.Modulo(t, slot) / share, 1));
    }

    private float EaseProgress(float t) => CustomEase ? EaseCurve.Evaluate(t) : GetTByFunction(t, EaseFunction);

    /// <summary>The built-in eases. Their constants are cut off on purpose: motions were tuned with them.</summary>
    public static float GetTByFunction(float t, EaseFunctions easeFunction)
    {
        t = Math.Clamp(t, 0, 1);
        return easeFunction switch
        {
            EaseFunctions.Linear => t,
            EaseFunctions.QuaterSin => MathF.Sin(1.57079f * t),
            EaseFunctions.HalfSin => MathF.Sin(3.1415f * t),
            EaseFunctions.Sin => (MathF.Cos((t + 0.5f) % 1 * 6.283f) + 1) * 0.5f,
            EaseFunctions.OutQuint => MathF.Pow(t - 1, 5) + 1,
            EaseFunctions.OutElastic => MathF.Pow(2, -10 * t) * MathF.Sin((t - 0.0875f) * 6.2831855f / 0.35f) + 1,
            EaseFunctions.InOutCubic => t < 0.5f ? 8 * t * t * t * t : 1 - 8 * MathF.Pow(t - 1, 4),
            EaseFunctions.InCubic => t * t * t,
            _ => t < 0.5f ? 1 : 0,
        };
    }
}

/// <summary>Splits, folds, shifts and bounds an animation value.</summary>
public sealed class TimeDimension
{
    private static readonly Curve Straight = Curve.Linear(0, 1);

    public enum TimeEndValue { Start = 0, End = 1, Custom = 2 }

    /// <summary>The values at progress 0 and 1.</summary>
    public Vector2 TRange = new(0, 1);

    /// <summary>A cyclic shift as a part of the range.</summary>
    public float TShift;

    /// <summary>What is shown when the time is at its end.</summary>
    public TimeEndValue TEndValue = TimeEndValue.End;
    public float TEndValueCustom;

    /// <summary>Number of steps; 0 and 1 mean none.</summary>
    public uint TSplit = 1;

    /// <summary>The part of the run in which steps hold.</summary>
    public float TSplitPercentDelay;
    public Curve TSplitEaseCurve = Straight;

    /// <summary>Forward in the first half, back in the second.</summary>
    public bool YoyoEmulation;

    internal float Map(float value, bool atEnd)
    {
        var (x, y) = (TRange.X, TRange.Y);
        if (atEnd && TEndValue == TimeEndValue.Custom)
            return TEndValueCustom;
        if (TShift == 0)
            return atEnd && TEndValue == TimeEndValue.Start ? x : x + (y - x) * value;

        var width = MathF.Abs(x - y);
        var shifted = MathF.Min(x, y) + MathHelper.Modulo(value * width + TShift * width, width);
        return x > y ? 1 - shifted : shifted;
    }
}
