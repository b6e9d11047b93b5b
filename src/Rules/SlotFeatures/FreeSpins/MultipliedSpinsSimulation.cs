/*
 * Plays a whole run in one call: the multipliers of all drawn spins are summed and multiplied by
 * the machine's WinFactor, so 3 and 5 at factor 2 give 16.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>The same free spins, played without reels.</summary>
public sealed class MultipliedSpinsSimulation(WinPrototypes.SlotData data) : ISimulatedFeature
{
    public FeatureRun Play(RandomSource random)
    {
        if (MultipliedSpins.Start(data, WinMultiplier.FeatureStart, random, out var spins) is null)
            return default;
        return new(spins.Sum(outcome => outcome.BetWinMultiplier) * ((MultipliedSpinsGameData)data.FeatureGameData).WinFactor, spins.Count);
    }
}
