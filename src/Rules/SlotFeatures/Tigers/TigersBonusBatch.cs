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
}
