using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>
/// One run of the lucky machine's free spins: wilds come and stay, and their number is the win. How many will come is drawn at
/// the start; the last spin brings all that are still missing.
/// </summary>
public sealed class StayingWilds
{
    private readonly WinPrototypes.SlotData data;
    private readonly LuckyFeatureGameData game;
    private readonly List<int> free; // cells without a wild
    private int coming;

    private StayingWilds(WinPrototypes.SlotData data, int wilds, int spins)
    {
        this.data = data;
        (game, coming, Spins) = ((LuckyFeatureGameData)data.FeatureGameData, wilds, spins);
        free = [.. Enumerable.Range(0, data.SlotStettings.Size.x * data.SlotStettings.Size.y)];
        Cells = [];
    }

    /// <summary>Free spins left.</summary>
    public int Spins { get; private set; }

    /// <summary>Where wilds stand: places of a grid, in the order in which they came.</summary>
    public List<int> Cells { get; }

    /// <summary>In bets: what the wilds that stand are worth.</summary>
    public double Win => Price(Cells.Count);

    /// <summary>In bets: what the whole run will pay.</summary>
    public double FinalWin => Price(Cells.Count + coming);

    /// <summary>None when no outcome shows what starts the drawn number of spins.</summary>
    public static StayingWilds? Start(WinPrototypes.SlotData data, float multiplier, RandomSource random, out WinPrototypeVo? start)
    {
        var game = (LuckyFeatureGameData)data.FeatureGameData;
        var row = random.Pick(game.WildsDefinition, row => row.Chance);
        var spins = row.SpinsCount[random.Int(0, row.SpinsCount.Count)];
        var bonuses = game.BonusSpins.Find(option => option.FreeSpins == spins)!.BonusCount;
        start = random.PickStart(data, multiplier, game.BonusSymbolType, bonuses);
        return start is null ? null : new(data, row.DesiredWildCount, spins);
    }

    /// <summary>The next free spin's outcome: a loser with all wilds on it.</summary>
    public WinPrototypeVo Next(RandomSource random)
    {
        var losers = data.LosePrototypes.FindAll(outcome => outcome.Parameters is null);
        var outcome = losers[random.Int(0, losers.Count)].Clone();
        var grid = outcome.SymbolTypes;
        var others = grid.FindAll(symbol => !IsOurs(symbol));
        var other = others[random.Int(0, others.Count)];
        for (var cell = 0; cell < grid.Count; cell++)
            grid[cell] = IsOurs(grid[cell]) ? other : grid[cell];

        var count = Spins < 2 ? coming : random.Int(0, coming) / 2;
        random.Shuffle(free);
        Cells.AddRange(free[..count]);
        free.RemoveRange(0, count);
        coming -= count;
        Spins--;
        foreach (var cell in Cells)
            grid[cell] = game.WildSymbolType;
        return outcome;
    }

    private bool IsOurs(int symbol) => symbol == game.BonusSymbolType || symbol == game.WildSymbolType;

    private double Price(int wilds) => game.WildsDefinition.Find(row => row.DesiredWildCount == wilds)?.Multiplier ?? 0;
}

/// <summary>The same, played without reels.</summary>
public sealed class StayingWildsSimulation(WinPrototypes.SlotData data) : ISimulatedFeature
{
    public FeatureRun Play(RandomSource random) =>
        StayingWilds.Start(data, WinMultiplier.FeatureStart, random, out _) is { } run ? new(run.FinalWin, run.Spins) : default;
}
