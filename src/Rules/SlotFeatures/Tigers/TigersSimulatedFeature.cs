/*
 * Gives a simulation the eye spins and bonus games of the tigers machine: ReplaceSpin answers null
 * when the tables should decide, and Play sums in bets a batch drawn by TigersBonusBatch.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>The tigers machine's eyes, jackpot and bonus games, played without reels.</summary>
public sealed class TigersSimulatedFeature(WinPrototypes.SlotData data) : ISimulatedFeature
{
    private const float EyeChance = 0.1f;
    private readonly float[] eyes = data.CountWins(data.FindOutcomes(WinMultiplier.TigerEye));

    /// <summary>
    /// Matches TigerEyes.Grow, which puts bet / 10 into the jackpot.
    /// </summary>
    public double JackpotShare => 0.1;

    public float? ReplaceSpin(RandomSource random) =>
        random.Value() < EyeChance ? eyes[random.Int(0, eyes.Length)] : null;

    /// <summary>The player picks any of the games.</summary>
    public FeatureRun Play(RandomSource random)
    {
        var game = random.Int(0, ((TigersFeatureGameData)data.FeatureGameData).GameTypes.Count);
        var win = 0.0;
        var batch = TigersBonusBatch.Create(data, game, isLowGame: true, random);
        // Plain outcomes are told by their null list, so it is tested before GetParameter, which
        // would create one.
        foreach (var outcome in batch)
            win += outcome.Parameters is null ? 0 : outcome.GetParameter(game);
        return new(win, batch.Count);
    }
}
