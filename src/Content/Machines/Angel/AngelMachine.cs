using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Three reels and five lines: each symbol collects the lines that it wins. A full symbol pays, and all eight open the box of light.</summary>
public sealed partial class AngelMachine : Machine
{
    public override string DataId => "AngelNew";
    public override Vector2IntSer Size => new(3, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines5;

    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (3, 1)),
        Pays(2, (3, 2)),
        Pays(3, (3, 3)),
        Pays(4, (3, 4)),
        Pays(5, (3, 5)),
        Pays(6, (3, 8)),
        Pays(7, (3, 12)),
        Pays(8, (3, 25)),
    ];

    public override List<Symbol> CreateSymbols() => Named("Feather", "Harp", "Dove", "Lily", "Halo", "Key", "Chalice", "Angel");

    // Less than other machines: the collection pays the rest.
    public override List<WinExpectationVo> CreateOdds()
    {
        float[] wins = [1, 2, 3, 4, 5, 6, 8, 10, 12, 13, 16, 20, 25, 33, 37, 50, 75, 125];
        var tables = Odds.ForBrains(
            [WinExpectationVo.WIN_EXPECTATION_BRAIN_NORMAL, WinExpectationVo.WIN_EXPECTATION_BRAIN_LOOSE],
            brain => Odds.Spread(brain, 1245, 0, wins, fall: 1.075));
        tables.ForEach(table => table.SampleCount = 10_000);
        return tables;
    }

    /// <summary>One grid alone pays the greatest win.</summary>
    public override IEnumerable<OutcomeBin> Bins() => base.Bins().Select(bin => bin.Win == 125 ? bin with { Count = 1 } : bin);

    public override List<SlotsDefinition> CreateDefinitions() =>
    [
        new AngelSlotsDefinition(SlotsFactory.SlotDefAngelNew, DataId, "PayTableAngel", Icon("AngelIcon"), Icon("AngelIcon"),
            "ANGEL'S LIGHT", levelNeed: 1, SlotsDefinition.SIZE_2x4, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Classic, canPromo: false),
    ];

    public override ISimulatedFeature CreateSimulatedFeature(WinPrototypes.SlotData data) => new AngelSimulation(data);
}
