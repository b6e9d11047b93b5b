using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>How a book feature begins: its target, and the outcomes that may open it.</summary>
public static class BooksFeatureStart
{
    /// <summary>A stored outcome that starts the feature and carries its target; none when no outcome is small enough for it.</summary>
    public static WinPrototypeVo? Pick(WinPrototypes.SlotData data, RandomSource random, out float target)
    {
        target = DrawTarget(random, AllDefinitions.BooksSlot.FEATURE_MULTIPLIERS);
        var starts = Find(data, target);
        if (starts.Count == 0)
            return null;
        var start = starts[random.Int(0, starts.Count)];
        start.SetParameter(PrototypeConsts.FeatureMultiplier, target);
        return start;
    }

    /// <summary>Draws the total win in bets that the feature is to reach: a value of the table, give or take a tenth.</summary>
    public static float DrawTarget(RandomSource random, ProbabilityItem<float>[] multipliers)
    {
        // The last item takes what rounding leaves over.
        var value = (Randomizer.Pick(multipliers, (float)random.Double()) ?? multipliers[^1]).Value;
        return value - 0.1f * value + 0.2f * value * (float)random.Double();
    }

    /// <summary>Enough of the target must be left for the free spins.</summary>
    public static List<WinPrototypeVo> Find(WinPrototypes.SlotData data, float target) =>
        data.WinPrototypes.FindAll(outcome => outcome.BetWinMultiplier < target - 10 && data.FeatureGameData.IsStart(outcome));
}
