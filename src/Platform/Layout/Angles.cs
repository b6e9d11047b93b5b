namespace Velmarin.Platform;

/// <summary>Folds angles in degrees.</summary>
public static class Angles
{
    /// <summary>From 0 up to but without 360.</summary>
    public static float To360(float degrees)
    {
        var folded = degrees % 360;
        if (folded < 0)
            folded += 360;
        return folded >= 360 ? 0 : folded; // the sum of a tiny negative angle rounds to 360
    }

    /// <summary>Above -180 up to 180.</summary>
    public static float To180(float degrees)
    {
        var folded = To360(degrees);
        return folded > 180 ? folded - 360 : folded;
    }
}
