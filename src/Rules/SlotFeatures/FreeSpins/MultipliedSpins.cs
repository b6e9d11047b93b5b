using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>Draws the free spins of a machine whose bonus symbols tell their number: all of them at once, with the spin that starts them.</summary>
public static class MultipliedSpins
{
    /// <summary>The starting outcome; none, and no free spins, when nothing stored shows the drawn number of bonus symbols.</summary>
    public static WinPrototypeVo? Start(WinPrototypes.SlotData data, float multiplier, RandomSource random, out List<WinPrototypeVo> spins)
    {
        var game = (MultipliedSpinsGameData)data.FeatureGameData;
        var option = random.Pick(game.BonusSpins, option => option.PercentageChance);
        var start = random.PickStart(data, multiplier, game.BonusSymbolType, option.BonusCount);
        spins = [];
        for (var i = 0; start is not null && i < option.FreeSpins; i++)
            spins.Add(Draw(data, game, random));
        return start;
    }

    /// <summary>What free spins will pay, in coins.</summary>
    public static long Worth(IEnumerable<WinPrototypeVo> spins, float factor, long bet)
    {
        var coins = 0m;
        foreach (var outcome in spins)
            coins += BetShare.Exact(bet, outcome.BetWinMultiplier * factor);
        return (long)coins;
    }

    /// <summary>A loser also for a win that no outcome pays.</summary>
    private static WinPrototypeVo Draw(WinPrototypes.SlotData data, MultipliedSpinsGameData game, RandomSource random)
    {
        var win = random.Pick(game.MultiplierChances, row => row.PercentageChance).Multiplier;
        var outcomes = win > 0 ? data.FindOutcomes(win) : [];
        if (outcomes.Count == 0)
            outcomes = data.LosePrototypes;
        return outcomes[random.Int(0, outcomes.Count)];
    }
}
