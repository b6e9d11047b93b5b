namespace Velmarin.Rules.SlotFeatures;

/// <summary>What one to five right guesses make of a win.</summary>
public static class GambleLadder
{
    public const int Steps = 5;
    private const float TopBonus = 1.3f;

    /// <summary>Each step doubles the win. The top one adds 30 % and is rounded to a coarse unit.</summary>
    public static long[] Prizes(long stake) => [2 * stake, 4 * stake, 8 * stake, 16 * stake, Top(32 * stake)];

    private static long Top(long win)
    {
        long unit = win switch
        {
            <= 99 => 10,
            <= 1_000 => 100,
            <= 10_000 => 1_000,
            <= 100_000 => 10_000,
            _ => 100_000,
        };
        return unit * (long)MathF.Round(win * TopBonus / unit, MidpointRounding.ToEven);
    }
}
