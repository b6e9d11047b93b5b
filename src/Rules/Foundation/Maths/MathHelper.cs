namespace Velmarin.Rules.Foundation;

/// <summary>Numbers, angles and directions. Angles are in degrees.</summary>
public static partial class MathHelper
{
    public const float EPSILON = 0.00001f;

    private const float ToRadians = 0.017453292f;
    private const float ToDegrees = 57.29578f;

    public static bool EqualsInTolerance(float value, float compare, float tolerance) => MathF.Abs(value - compare) <= tolerance;

    public static bool IsEquel(float value, float compare) => EqualsInTolerance(value, compare, 0.001f);

    public static float _getTBasic(float tCurrent, float tEnd, bool limit)
    {
        if (tEnd == 0)
            return 0;
        var t = tCurrent / tEnd;
        return limit ? Math.Clamp(t, 0, 1) : t;
    }

    /// <summary>The remainder, but a whole multiple gives the divisor: the end of a loop, not its start.</summary>
    public static float Modulo(float numberToModulo, float moduloOperator)
    {
        if (numberToModulo == 0 || moduloOperator == 0)
            return 0;
        var remainder = numberToModulo % moduloOperator;
        return remainder == 0 || remainder + EPSILON >= moduloOperator ? moduloOperator : remainder;
    }

    /// <summary>12,345 with 2 digits gives 12,000. Halves go away from zero.</summary>
    public static double RoundToSignificantDigits(double d, int digits)
    {
        if (d == 0)
            return 0;
        var magnitude = (int)Math.Floor(Math.Log10(Math.Abs(d))) + 1;
        var scale = Math.Pow(10, magnitude);
        var rounded = scale * Math.Round(d / scale, digits, MidpointRounding.AwayFromZero);
        return Math.Round(rounded, Math.Max(digits - magnitude, 0), MidpointRounding.AwayFromZero); // removes the product's residue
    }

    /// <summary>The smaller angle between two directions, from 0 to 180.</summary>
    public static float AnleDiff(float radians1, float radians2)
    {
        var difference = (radians1 - radians2) % 360;
        if (difference < 0)
            difference += 360;
        return MathF.Min(difference, 360 - difference);
    }

    /// <summary>Whether two ranges meet; touching ends count, each range may be given either way round.</summary>
    public static bool FasterLineSegmentIntersectionPlane(float PointA, float PointB, float PointC, float PointD) =>
        MathF.Min(PointA, PointB) <= MathF.Max(PointC, PointD) && MathF.Min(PointC, PointD) <= MathF.Max(PointA, PointB);

    /// <summary>Parts and the gaps between them that fill a run exactly.</summary>
    public static Spliting GetDistribution(uint split, float percentDelay) =>
        split > 1 ? new((1 - percentDelay) / split, percentDelay / (split - 1)) : new(1, 0);

    /// <summary>A colour channel as a byte, cut off.</summary>
    public static byte ConvertToByte(float f) => (byte)(Math.Clamp(f, 0, 1) * 255);

    /// <summary>A direction from an angle: 0 is up, growing clockwise.</summary>
    public static Vector3 VectorFromAngle(float currentAngle)
    {
        var (sin, cos) = MathF.SinCos(currentAngle * ToRadians);
        return new(sin, cos, 0);
    }

    /// <summary>0 is right, growing counter-clockwise.</summary>
    public static float AngleDirectionFromPosition(Vector3 start, Vector3 goal) =>
        MathF.Atan2(goal.Y - start.Y, goal.X - start.X) * ToDegrees;

    /// <summary>The angle that turns an object along its way.</summary>
    public static float RotationFromVectors(Vector3 start, Vector3 goal, float shiftAngle) =>
        AngleDirectionFromPosition(start, goal) + shiftAngle;
}

/// <summary>The share of each part and of each gap in a run.</summary>
public readonly record struct Spliting(float ProgressDistribution, float DelayDistribution);
