/*
 * Plays one whole book feature per call and answers its win in bets with its number of free spins.
 * Play draws a target, picks a start that leaves enough of it, and lets BooksFeatureSequence plan
 * the rest, which it then adds up.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>The book machines' free spins, played without reels.</summary>
public sealed class BooksSimulatedFeature(WinPrototypes.SlotData data) : ISimulatedFeature
{
    private readonly BooksSlot balance = new();
    private readonly RandomSource random = new(0);
    private BooksFeatureSequence? rules;

    public FeatureRun Play(RandomSource random)
    {
        // The cached rules keep the source they were built with, so that source is reseeded from
        // the caller's to make each run follow the caller's draws.
        this.random.Reseed(random.Next());
        rules ??= new(data, this.random);
        var target = BooksFeatureStart.DrawTarget(random, balance.FEATURE_MULTIPLIERS);
        var starts = BooksFeatureStart.Find(data, target);
        var start = starts[random.Int(0, starts.Count)];

        var rest = target - start.BetWinMultiplier;
        var symbol = rules.GetBestSymbol(rest);
        var sequence = rules.ComputeWinPrototypes(symbol, rest);
        var win = (double)start.BetWinMultiplier;
        var freeSpins = BooksFeatureSequence.FreeSpins;
        // The limit grows while the loop runs, ten for each start met; the sequence can still end
        // first, when a start has spent the rest.
        for (var spin = 0; spin < freeSpins && spin < sequence.Count; spin++)
        {
            var outcome = sequence[spin];
            win += outcome.BetWinMultiplier + outcome.GetParameter(symbol);
            if (rules.IsStarting(outcome))
                freeSpins += BooksFeatureSequence.FreeSpins;
        }

        return new(win, freeSpins);
    }
}
