/*
 * Holds the rules of the sea machine: ten lines, chests that pay nothing themselves, and the free
 * spins they start. The bases turn the chest and the feature data into outcomes and play. Chest
 * must be the same symbol in Bonus, in the pay table and in the feature data.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Ten lines under water; treasure chests bring free spins in which every win counts twice.</summary>
public sealed partial class DeepSeaMachine : MultipliedSpinsMachine
{
    private const int Chest = 10;

    public override string DataId => "DeepSeaNew";
    public override Vector2IntSer Size => new(5, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines10;
    protected override int Bonus => Chest;

    /// <summary>
    /// Only symbols 8 and 9 pay for two of a kind.
    /// </summary>
    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (3, 0.5f), (4, 1), (5, 3)),
        Pays(2, (3, 0.5f), (4, 1), (5, 3)),
        Pays(3, (3, 0.5f), (4, 2), (5, 5)),
        Pays(4, (3, 1), (4, 3), (5, 10)),
        Pays(5, (3, 1), (4, 3), (5, 10)),
        Pays(6, (3, 1), (4, 3), (5, 10)),
        Pays(7, (3, 2), (4, 5), (5, 15)),
        Pays(8, (2, 1), (3, 3), (4, 10), (5, 20)),
        Pays(9, (2, 2), (3, 5), (4, 20), (5, 30)),
        Scatter(Chest, ESymbolType.Scatter),
    ];

    public override List<Symbol> CreateSymbols() => Named(
        "Starfish", "Shell", "Clownfish", "Crab", "Seahorse", "Turtle", "Octopus", "Lantern fish", "Mermaid", "(Chest)");

    /// <summary>
    /// The greatest price is 30 bets, so wins of 40, 50 and 60 need several lines.
    /// </summary>
    public override List<WinExpectationVo> CreateOdds() => Odds.ForSevenBrains(brain => Odds.Spread(brain, 20090, 350,
        [0.5f, 1, 1.5f, 2, 2.5f, 3, 3.5f, 4, 5, 6, 7, 8, 9, 10, 12, 15, 18, 20, 25, 30, 40, 50, 60], fall: 0.98));

    /// <summary>
    /// Both lists of chances sum to 1. The starts give 10 × 0.7 + 15 × 0.22 + 20 × 0.08 = 11.9
    /// spins on average, and the listed wins average 2.96. Change one chance and another must make
    /// up for it.
    /// </summary>
    public override FeatureGameData CreateFeatureGame() => new DeepSeaFeatureGameData
    {
        Type = EFeatureGameType.DeepSea,
        BonusSymbolType = Chest,
        BonusSpins = Spins((3, 10, 0.7f), (4, 15, 0.22f), (5, 20, 0.08f)),
        MultiplierChances = WinsOfSpins(
            (0, 0.42f), (1, 0.14f), (2, 0.12f), (3, 0.1f), (5, 0.08f), (8, 0.06f), (10, 0.04f), (20, 0.03f), (40, 0.01f)),
    };

    public override List<SlotsDefinition> CreateDefinitions() =>
    [
        new(SlotsFactory.SlotDefDeepSeaNew, DataId, "PayTableDeepSea", Icon("DeepSeaIcon"), Icon("DeepSeaIcon"),
            "DEEP SEA", levelNeed: 1, SlotsDefinition.SIZE_2x2, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Classic, canPromo: false),
    ];
}
