namespace Velmarin.Game.SlotFeatures;

/// <summary>Coins that a part of the bet pays.</summary>
public static class BetShare
{
    /// <summary>The part counts as the decimal number that it is written as: 0.7 of 100 is 70, not 69. What is left over is cut off.</summary>
    public static long Coins(long bet, float multiplier) => (long)((double)(decimal)multiplier * bet);
}
