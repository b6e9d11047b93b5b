namespace Velmarin.Rules.Slots;

/// <summary>Compares win multipliers: equal to about six digits, and 0 equals only 0.</summary>
public static class WinMultiplier
{
    /// <summary>A brain's request, and an outcome's mark, for the start of the machine's feature game.</summary>
    public const float FeatureStart = -1;

    /// <summary>The mark of the tigers machine's eye outcomes.</summary>
    public const float TigerEye = -10;

    public static bool Same(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
