/*
 * Sets the rules of a machine with forty lines, whose coins start free spins in which the number
 * of clovers decides the win. CreateFeatureGame holds the numbers of that feature; Starts, Check
 * and the look read them through Game. Check compares them with the grid, with each other and with
 * the stored losers, so run it after changing prices, chances or spins.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Forty lines with small prices; rainbow coins bring free spins in which clovers stay and add up.</summary>
public sealed partial class LuckyMachine : FreeSpinsMachine
{
    private const int Clover = 9;
    private const int Coin = 10;

    public override string DataId => "LuckyNew";
    public override Vector2IntSer Size => new(5, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines40;
    protected override int Bonus => Coin;
    protected override IEnumerable<int> Starts => Game.BonusSpins.Select(option => option.BonusCount);

    /// <summary>
    /// Builds the whole definition anew at every reading, so a change made to the result is lost,
    /// and two readings give different objects with equal content.
    /// </summary>
    private LuckyFeatureGameData Game => (LuckyFeatureGameData)CreateFeatureGame();

    /// <summary>
    /// The clover and the coin have no rows and so no price of their own here; the coin counts
    /// through BonusSpins and the clover through WildsDefinition.
    /// </summary>
    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (3, 0.1f), (4, 0.2f), (5, 0.4f)),
        Pays(2, (3, 0.1f), (4, 0.2f), (5, 0.4f)),
        Pays(3, (3, 0.2f), (4, 0.4f), (5, 0.8f)),
        Pays(4, (3, 0.2f), (4, 0.4f), (5, 0.8f)),
        Pays(5, (2, 0.1f), (3, 0.3f), (4, 0.6f), (5, 1.5f)),
        Pays(6, (2, 0.1f), (3, 0.3f), (4, 0.6f), (5, 1.5f)),
        Pays(7, (2, 0.2f), (3, 0.5f), (4, 1), (5, 2)),
        Pays(8, (2, 0.2f), (3, 0.5f), (4, 1), (5, 2)),
        new(Clover, ESymbolType.Wild),
        Scatter(Coin, ESymbolType.Scatter),
    ];

    public override List<Symbol> CreateSymbols() => Named(
        "Toadstool", "Ladybird", "Horseshoe", "Mug", "Harp", "Hat", "Pot of gold", "Leprechaun", "Clover", "(Rainbow coin)");

    public override List<WinExpectationVo> CreateOdds()
    {
        float[] wins = [0.2f, 0.3f, 0.4f, 0.5f, 0.6f, 0.8f, 1, 1.2f, 1.5f, 2, 2.5f, 3, 3.5f, 4, 5, 6, 8, 10, 12, 15, 20];
        return Odds.ForSixBrains(brain => brain == WinExpectationVo.WIN_EXPECTATION_BRAIN_LOOSE
            ? Odds.Spread(brain, 15200, 300, wins, fall: 0.1)
            : Odds.Spread(brain, 27300, 300, wins, fall: 0.4));
    }

    /// <summary>Each number of clovers has its price, so that the win rises with every one.</summary>
    public override FeatureGameData CreateFeatureGame() => new LuckyFeatureGameData
    {
        Type = EFeatureGameType.Lucky,
        BonusSymbolType = Coin,
        WildSymbolType = Clover,
        BonusSpins = [new() { BonusCount = 3, FreeSpins = 6 }, new() { BonusCount = 4, FreeSpins = 8 }, new() { BonusCount = 5, FreeSpins = 10 }],
        WildsDefinition =
        [
            Wilds(1, 1), Wilds(2, 2), Wilds(3, 4), Wilds(4, 6), Wilds(5, 9), Wilds(6, 12), Wilds(7, 18),
            Wilds(8, 25, 0.1f, 6),
            Wilds(9, 35, 0.2f, 6),
            Wilds(10, 50, 0.25f, 6, 8),
            Wilds(11, 75, 0.2f, 6, 8),
            Wilds(12, 110, 0.12f, 8),
            Wilds(13, 160, 0.07f, 8, 10),
            Wilds(14, 250, 0.04f, 10),
            Wilds(15, 500, 0.02f, 10),
        ],
    };

    // Its prices are small and its lines many.
    public override int MostWins(float win) => win <= 2 ? 6 : win <= 6 ? 10 : 20;

    public override List<SlotsDefinition> CreateDefinitions() =>
    [
        new(SlotsFactory.SlotDefLuckyNew, DataId, "PayTableLuckyLuck", Icon("LuckyIcon"), Icon("LuckyIcon"),
            "LUCKY", levelNeed: 1, SlotsDefinition.SIZE_2x2, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Classic, canPromo: false),
    ];

    public override ISimulatedFeature CreateSimulatedFeature(WinPrototypes.SlotData data) => new StayingWildsSimulation(data);

    /// <summary>
    /// An iterator: nothing is checked until the caller walks through the result.
    /// </summary>
    public override IEnumerable<string> Check(MachineOutcomes outcomes)
    {
        var (rows, prices) = (Game.WildsDefinition, Game.WildsDefinition.Select(row => row.Multiplier).ToList());
        // The chances of 8 to 15 clovers add up to 1: 0.1 + 0.2 + 0.25 + 0.2 + 0.12 + 0.07 + 0.04
        // + 0.02. Fewer clovers have a price but a chance of 0, so they leave the sum alone.
        foreach (var fault in base.Check(outcomes).Concat(CheckSum("Wilds", rows.Select(row => row.Chance))))
            yield return fault;
        // On a grid of 5 by 3 the counts must be exactly 1 to 15, in this order. The prices are
        // compared with their sorted copy.
        if (!rows.Select(row => row.DesiredWildCount).SequenceEqual(Enumerable.Range(1, Size.x * Size.y)) || !prices.SequenceEqual(prices.Order()))
            yield return "Each number of wilds needs a price, and they must rise.";
        if (!outcomes.LoseData.Exists(outcome => outcome.Parameters is null))
            yield return "LoseData: no plain loser for the free spins.";
        // A row may only ask for a length that a start offers, here 6, 8 or 10. A length of 12
        // would be reported, and just once, however many rows name it.
        foreach (var spins in rows.SelectMany(row => row.SpinsCount).Distinct().Where(spins => !Game.BonusSpins.Exists(option => option.FreeSpins == spins)))
            yield return $"Nothing starts {spins} free spins.";
    }

    /// <summary>
    /// Without a chance the row only sets a price. Wilds(10, 50, 0.25f, 6, 8) means 10 clovers that
    /// pay 50, with a chance of 0.25, in games of 6 or 8 spins.
    /// </summary>
    private static LuckyFeatureGameData.DesiredWilds Wilds(int count, double win, float chance = 0, params List<int> spins) =>
        new() { DesiredWildCount = count, Multiplier = win, Chance = chance, SpinsCount = spins };
}
