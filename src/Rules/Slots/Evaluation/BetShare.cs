namespace Velmarin.Rules.Slots;

/// <summary>What a part of the bet is worth. Everything that pays, records or shows a win asks here.</summary>
public static class BetShare
{
    /// <summary>The part counts as the decimal number that it is written as: 0.7 of 100 is 70, not 69.</summary>
    public static decimal Exact(long bet, float multiplier) => (decimal)multiplier * bet;

    /// <summary>The same in whole coins; what is left over is cut off.</summary>
    public static long Coins(long bet, float multiplier) => (long)Exact(bet, multiplier);
}
