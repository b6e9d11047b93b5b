using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Three reels and a devil with nine lives: his heads start a duel with dice, and the last life brings his jackpot.</summary>
public sealed partial class DevilMachine : BonusSymbolMachine
{
    private const int Devil = 9;

    public override string DataId => "DevilNew";
    public override Vector2IntSer Size => new(3, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines5;
    protected override int Bonus => Devil;
    protected override IEnumerable<int> Starts => [3, 4];

    /// <summary>Five lines on nine cells: a few grids only pay the great wins.</summary>
    public override IEnumerable<OutcomeBin> Bins() => base.Bins().Select(bin => bin.Win switch
    {
        18 => bin with { Count = 4 },
        22 => bin with { Count = 3 },
        25 => bin with { Count = 2 },
        50 => bin with { Count = 1 },
        _ => bin,
    });

    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (3, 1)),
        Pays(2, (3, 1)),
        Pays(3, (3, 2)),
        Pays(4, (3, 2)),
        Pays(5, (3, 3)),
        Pays(6, (3, 4)),
        Pays(7, (3, 5)),
        Pays(8, (3, 10)),
        Scatter(Devil, ESymbolType.Scatter),
    ];

    public override List<Symbol> CreateSymbols() => Named("Cards", "Chilli", "Pitchfork", "Dice", "Cauldron", "Rose", "Skull", "Seven", "Devil");

    // More than other machines: lost duels take a part of it back.
    public override List<WinExpectationVo> CreateOdds() => Odds.ForBrains(
        [WinExpectationVo.WIN_EXPECTATION_BRAIN_NORMAL, WinExpectationVo.WIN_EXPECTATION_BRAIN_LOOSE],
        brain => Odds.Spread(brain, 22000, 2000, [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 18, 20, 22, 25, 30, 40, 50], fall: 1.01));

    public override FeatureGameData CreateFeatureGame() => new() { Type = EFeatureGameType.Devil };

    public override List<SlotsDefinition> CreateDefinitions() =>
    [
        new DevilSlotsDefinition(SlotsFactory.SlotDefDevil, DataId, "PayTableDevil", Icon("DevilIcon"), Icon("DevilIcon"),
            "DEVIL'S DUEL", levelNeed: 1, SlotsDefinition.SIZE_2x4, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Classic, canPromo: false),
    ];

    public override ISimulatedFeature CreateSimulatedFeature(WinPrototypes.SlotData data) => new DevilSimulation();
}
