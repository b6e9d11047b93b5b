/*
 * Holds the rules of the chip machine, on the base that plans and checks bonus symbols. Three red
 * chips both pay at once and start the wheel, so their outcomes carry a win besides the mark of a
 * start. The wheel's prizes are not kept here but in BonusWheel.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Rare wins with one price for each symbol; three red chips bring a turn of the bonus wheel.</summary>
public sealed partial class ChipRunnerMachine : BonusSymbolMachine
{
    private const int RedChip = 9;
    /// <summary>
    /// One price for the blue chips, the red chips and the outcomes that start the wheel, so that
    /// pay table and outcomes stay equal.
    /// </summary>
    private const float ChipsPay = 2;

    public override string DataId => "ChipRunnerNew";
    public override Vector2IntSer Size => new(5, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines10;
    protected override int Bonus => RedChip;

    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (3, 8)),
        Pays(2, (3, 8)),
        Pays(3, (3, 12)),
        Pays(4, (3, 16)),
        Pays(5, (3, 20)),
        Pays(6, (3, 40)),
        Pays(7, (3, 60)),
        Pays(8, (3, ChipsPay)),
        Scatter(RedChip, ESymbolType.Scatter, (3, ChipsPay)),
    ];

    public override List<Symbol> CreateSymbols() => Named("Cherry", "Plum", "Pear", "Bell", "Melon", "Bar", "Seven", "Blue chip", "(Red chip)");

    public override List<WinExpectationVo> CreateOdds()
    {
        // 4, 24 and 80 match no single price and need a sum, such as 8 + 16 or 40 + 40. A changed
        // price may leave a win here that no grid can pay.
        float[] wins = [2, 4, 8, 12, 16, 20, 24, 40, 60, 80];
        // Only the loose brain has figures of its own.
        return Odds.ForSixBrains(brain => brain == WinExpectationVo.WIN_EXPECTATION_BRAIN_LOOSE
            ? Odds.Spread(brain, 14475, 300, wins, fall: 1.4)
            : Odds.Spread(brain, 13350, 300, wins, fall: 1.2));
    }

    public override FeatureGameData CreateFeatureGame() => new() { Type = EFeatureGameType.SuperChip };

    public override List<SlotsDefinition> CreateDefinitions() =>
    [
        new(SlotsFactory.SlotDefChipRunnerNew, DataId, "PayTableChipRunner", Icon("ChipRunnerIcon"), Icon("ChipRunnerIcon"),
            "CHIP RUNNER", levelNeed: 1, SlotsDefinition.SIZE_2x2, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Classic, canPromo: false),
    ];

    /// <summary>
    /// Draw gives a place on the wheel, not a prize; Multipliers turns it into bets.
    /// </summary>
    public override ISimulatedFeature CreateSimulatedFeature(WinPrototypes.SlotData data) =>
        new BonusSimulation(data, (_, random) => BonusWheel.Multipliers[BonusWheel.Draw(random)]);

    /// <summary>The chips that start the wheel pay too.</summary>
    protected override IEnumerable<OutcomeBin> StartBins() => [Start(3, 24) with { Win = ChipsPay }];
}
