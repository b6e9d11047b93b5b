using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>Draws the free spins of a tigers bonus game in advance.</summary>
public static class TigersBonusBatch
{
    /// <summary>The game's number of spins, its winning ones spread at random.</summary>
    public static List<WinPrototypeVo> Create(WinPrototypes.SlotData data, int bonusGameType, bool isLowGame, RandomSource random)
    {
        var game = ((TigersFeatureGameData)data.FeatureGameData).GameTypes[bonusGameType];
        var (least, most, winCount) = isLowGame
            ? (game.WantedMultiplayerEachLowMin, game.WantedMultiplayerEachLowMax, game.WinsCountLow)
            : (game.WantedMultiplayerEachHeightMin, game.WantedMultiplayerEachHeightMax, game.WinsCountHeight);

        // Asking for a parameter creates the list, and the missing list is what marks a plain outcome.
        var losers = data.LosePrototypes.FindAll(outcome => outcome.Parameters is null);
        var winners = data.WinPrototypes.FindAll(outcome =>
            outcome.Parameters is not null && outcome.GetParameter(bonusGameType) is var win && win >= least && win <= most);

        var batch = new List<WinPrototypeVo>(game.NumberOfSpins);
        for (var i = 0; i < game.NumberOfSpins; i++)
        {
            var list = i < game.NumberOfSpins - winCount ? losers : winners;
            batch.Add(list[random.Int(0, list.Count)]);
        }

        random.Shuffle(batch);
        return batch;
    }

    /// <summary>What the spins will pay in a game, in coins.</summary>
    public static long Worth(IEnumerable<WinPrototypeVo> batch, int bonusGameType, long bet)
    {
        var coins = 0L;
        foreach (var outcome in batch)
            coins += outcome.Parameters is null ? 0 : BetShare.Coins(bet, outcome.GetParameter(bonusGameType));
        return coins;
    }

    /// <summary>A copy in which the game's tigers are wild.</summary>
    public static WinPrototypeVo TurnWild(WinPrototypeVo outcome, List<int> tigers, int wild)
    {
        var changed = outcome.Clone();
        var symbols = changed.SymbolTypes;
        for (var i = 0; i < symbols.Count; i++)
        {
            if (tigers.Contains(symbols[i]))
                symbols[i] = wild;
        }

        return changed;
    }
}
