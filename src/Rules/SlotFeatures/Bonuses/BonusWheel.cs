namespace Velmarin.Rules.SlotFeatures;

/// <summary>The chip runner's wheel: twelve fields, all equally likely.</summary>
public static class BonusWheel
{
    /// <summary>What the fields pay, in bets, counterclockwise from the pointer.</summary>
    public static IReadOnlyList<int> Multipliers { get; } = [40, 10, 20, 30, 5, 15, 30, 15, 5, 30, 20, 10];

    public static int Draw(RandomSource random) => random.Int(0, Multipliers.Count);
}
