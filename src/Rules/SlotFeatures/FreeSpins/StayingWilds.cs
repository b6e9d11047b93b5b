using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>
/// One run of the lucky machine's free spins: wilds come and stay, and their number is the win. How many will come is drawn at
/// the start.
/// </summary>
public sealed class StayingWilds : WildSpins
{
    private readonly LuckyFeatureGameData game;

    private StayingWilds(WinPrototypes.SlotData data, LuckyFeatureGameData game, int wilds, int spins)
        : base(data, game.WildSymbolType, game.BonusSymbolType, wilds, spins) => this.game = game;

    /// <summary>In bets: what the wilds that stand are worth.</summary>
    public double Win => Price(Cells.Count);

    /// <summary>In bets: what the whole run will pay.</summary>
    public double FinalWin => Price(Cells.Count + Coming);

    /// <summary>None when no outcome shows what starts the drawn number of spins.</summary>
    public static StayingWilds? Start(WinPrototypes.SlotData data, float multiplier, RandomSource random, out WinPrototypeVo? start)
    {
        var game = (LuckyFeatureGameData)data.FeatureGameData;
        var row = random.Pick(game.WildsDefinition, row => row.Chance);
        var spins = row.SpinsCount[random.Int(0, row.SpinsCount.Count)];
        var bonuses = game.BonusSpins.Find(option => option.FreeSpins == spins)!.BonusCount;
        start = random.PickStart(data, multiplier, game.BonusSymbolType, bonuses);
        return start is null ? null : new(data, game, row.DesiredWildCount, spins);
    }

    protected override int DrawWilds(RandomSource random) => random.Int(0, Coming) / 2;

    private double Price(int wilds) => game.WildsDefinition.Find(row => row.DesiredWildCount == wilds)?.Multiplier ?? 0;
}

/// <summary>The same, played without reels.</summary>
public sealed class StayingWildsSimulation(WinPrototypes.SlotData data) : ISimulatedFeature
{
    public FeatureRun Play(RandomSource random) =>
        StayingWilds.Start(data, WinMultiplier.FeatureStart, random, out _) is { } run ? new(run.FinalWin, run.Spins) : default;
}
