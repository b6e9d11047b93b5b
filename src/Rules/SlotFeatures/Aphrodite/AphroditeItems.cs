using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>
/// What an Aphrodite machine collects: each of some symbols fills an item of its own, a full item pays, and all of them
/// together open the jackpot's free spins. The higher the bet, the more reels bring such symbols.
/// </summary>
public sealed class AphroditeItems(AphroditeCollectingVo record, WinPrototypes.SlotData data)
{
    private const int MostTries = 5;

    private readonly AphroditeCollectingData items = (AphroditeCollectingData)data.CollectingData;
    private readonly AphroditeFeatureGameData feature = (AphroditeFeatureGameData)data.FeatureGameData;
    private readonly GridCounter counter = new(data.SlotStettings.Size, data.SlotStettings.RemoveDuplicateWinLines);
    private readonly List<LineDefinitionVo> lines = LineDefinitions.GetLineDefinition(data.SlotStettings.LineDefinition, data.SlotStettings.Size.x);
    private readonly List<WinLineVo> winLines = [];

    /// <summary>What the player has collected on a machine.</summary>
    public static AphroditeCollectingVo Find(string slotId) => PlayerProfile.Current.AphroditeCollectings.FindOrAdd(slotId);

    /// <summary>Whether a spin at a bet, counted from the lowest, brings a symbol to collect. A bet below 0 never does.</summary>
    public bool Drops(int bet, RandomSource random) => random.Value() < items.ChanceToDropPerCylinder * (bet + 1);

    /// <summary>A loser with a symbol to collect on one of the open reels; none when each try would have won.</summary>
    public (WinPrototypeVo Outcome, DropSymbolInfo Drop)? Draw(int bet, RandomSource random)
    {
        var loser = data.LosePrototypes[random.Int(0, data.LosePrototypes.Count)];
        var rows = data.SlotStettings.Size.y;
        for (var tries = 0; tries < MostTries; tries++)
        {
            var drop = new DropSymbolInfo(DrawSymbol(random), random.Int(0, bet + 1), random.Int(0, rows));
            var outcome = loser.Clone();
            outcome.SymbolTypes[drop.CylinderIndex * rows + drop.DesiredIndexInCylinder] = drop.SymbolType;
            counter.CalculateWin(outcome, lines, data.SymbolPayTables!, winLines);
            if (!winLines.Exists(line => line._betWinMultiplier > 0))
                return (outcome, drop);
        }

        return null;
    }

    public int DrawSymbol(RandomSource random) => random.Pick(items.SymbolDropChance, symbol => symbol.Chance).SymbolType;

    /// <summary>Adds a symbol to its item; answers what a full one pays in bets, else 0. The last item brings the free spins.</summary>
    public double Add(int symbol, RandomSource random)
    {
        var item = Get(symbol);
        item.CurrentCount++;
        if (item.CurrentCount < items.NumberOfCollectsPerItem)
            return 0;
        (item.CurrentCount, item.Completed) = (0, true);
        if (record.ItemsCollected.Count(entry => entry.Completed) == items.SymbolDropChance.Count)
        {
            record.ItemsCollected.ForEach(entry => entry.Completed = false);
            var tier = random.Pick(feature.JackpotInfos, row => row.Chance);
            record.OwedSpins = new() { Wilds = tier.RequiredWildCount, Spins = tier.SpinsCount[random.Int(0, tier.SpinsCount.Count)] };
        }

        return items.SymbolDropChance.Find(entry => entry.SymbolType == symbol)!.BetMultiplierSymbolCollected;
    }

    /// <summary>How full a symbol's item is, from 0 to 1.</summary>
    public float GetFill(int symbol) => (float)Get(symbol).CurrentCount / items.NumberOfCollectsPerItem;

    public AphroditeCollectingVo.Item Get(int symbol)
    {
        if (record.ItemsCollected.Find(item => item.ItemType == symbol) is { } known)
            return known;
        var made = new AphroditeCollectingVo.Item { ItemType = symbol };
        record.ItemsCollected.Add(made);
        return made;
    }
}

/// <summary>The symbol to collect of one spin: its reel, and its row from the bottom.</summary>
public sealed record DropSymbolInfo(int SymbolType, int CylinderIndex, int DesiredIndexInCylinder);
