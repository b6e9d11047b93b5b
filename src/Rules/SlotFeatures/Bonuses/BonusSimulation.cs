using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>A bonus that pays one prize within the spin that starts it, played without reels.</summary>
/// <param name="prize">Draws the prize, in bets, that a starting outcome brings.</param>
public sealed class BonusSimulation(WinPrototypes.SlotData data, Func<WinPrototypeVo, RandomSource, int> prize) : ISimulatedFeature
{
    private readonly List<WinPrototypeVo> starts = data.FindOutcomes(WinMultiplier.FeatureStart);
    private readonly float[] wins = data.CountWins(data.FindOutcomes(WinMultiplier.FeatureStart));

    public FeatureRun Play(RandomSource random)
    {
        var start = random.Int(0, starts.Count);
        return new(wins[start] + prize(starts[start], random), 0);
    }
}
