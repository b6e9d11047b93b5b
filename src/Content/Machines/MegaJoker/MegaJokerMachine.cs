/*
 * Describes a machine of five reels and three rows on 21 lines, whose bonus prize is fixed by the
 * outcome that starts it. The table of prizes serves both ends: StartBins asks for starting
 * outcomes by prize, and Check demands a winning outcome for each of them. BasketBoard.Prize reads
 * the prize back from an outcome, in the check as in the simulation, so a new prize needs a row in
 * the table and outcomes that yield it.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Fruits on many lines; three fruit baskets open a board of baskets with one of five prizes.</summary>
public sealed partial class MegaJokerMachine : BonusSymbolMachine
{
    private const int Joker = 11;
    /// <summary>
    /// Both numbers must match the places in CreateSymbols, where the joker is eleventh and the
    /// basket twelfth.
    /// </summary>
    private const int Basket = 12;

    // How many of the starting outcomes bring which prize, in bets.
    private static readonly (int Prize, int Outcomes)[] Prizes = [(10, 16), (20, 10), (30, 7), (40, 4), (50, 3)];

    public override string DataId => "MegaJokerNew";
    public override Vector2IntSer Size => new(5, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines21;
    protected override int Bonus => Basket;

    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (3, 0.1f), (4, 0.2f), (5, 0.5f)),
        Pays(2, (3, 0.1f), (4, 0.2f), (5, 0.5f)),
        Pays(3, (3, 0.2f), (4, 0.5f), (5, 1)),
        Pays(4, (3, 0.2f), (4, 0.5f), (5, 1)),
        Pays(5, (3, 0.4f), (4, 1), (5, 2)),
        Pays(6, (3, 0.4f), (4, 1), (5, 2)),
        Pays(7, (3, 1), (4, 2), (5, 4)),
        Pays(8, (3, 1), (4, 2), (5, 4)),
        Pays(9, (3, 2), (4, 3), (5, 5)),
        Pays(10, (3, 2), (4, 3), (5, 5)),
        new(Joker, ESymbolType.Wild),
        Scatter(Basket, ESymbolType.Scatter),
    ];

    public override List<Symbol> CreateSymbols() => Named(
        "Cherry", "Lemon", "Orange", "Plum", "Strawberry", "Pear", "Grapes", "Melon", "Bell", "Seven", "Joker", "(Fruit basket)");

    public override List<WinExpectationVo> CreateOdds()
    {
        float[] wins = [0.5f, 1, 1.5f, 2, 2.5f, 3, 4, 5, 6, 7, 8, 9, 10, 12, 15, 20, 25, 30, 40, 50];
        // Both totals include the 1000 bonus starts, so 17855 and 18990 counts are shared out over
        // the wins. At fall 1 twice the win has half the count; at 0.87 it has about 0.55 of it,
        // so large wins are less rare.
        return Odds.ForSixBrains(brain => brain == WinExpectationVo.WIN_EXPECTATION_BRAIN_LOOSE
            ? Odds.Spread(brain, 18855, 1000, wins, fall: 1)
            : Odds.Spread(brain, 19990, 1000, wins, fall: 0.87));
    }

    public override FeatureGameData CreateFeatureGame() => new() { Type = EFeatureGameType.MegaJoker };

    // Its prices are small and its lines many.
    public override int MostWins(float win) => win <= 20 ? 6 : 12;

    public override List<SlotsDefinition> CreateDefinitions() =>
    [
        new(SlotsFactory.SlotDefMegaJokerNew, DataId, "PayTableMegaJoker", Icon("MegaJokerIcon"), Icon("MegaJokerIcon"),
            "MEGA JOKER", levelNeed: 1, SlotsDefinition.SIZE_2x2, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Classic, canPromo: false),
    ];

    /// <summary>
    /// The second argument is ignored, as the starting outcome alone decides the prize.
    /// </summary>
    public override ISimulatedFeature CreateSimulatedFeature(WinPrototypes.SlotData data) =>
        new BonusSimulation(data, (start, _) => BasketBoard.Prize(start));

    public override IEnumerable<string> Check(MachineOutcomes outcomes)
    {
        foreach (var fault in base.Check(outcomes))
            yield return fault;
        foreach (var (prize, _) in Prizes)
        {
            // IsStart comes first, so Prize is asked only of outcomes that start the bonus.
            if (!outcomes.WinData.Exists(outcome => IsStart(outcome) && BasketBoard.Prize(outcome) == prize))
                yield return $"WinData: no outcome starts a bonus of {prize} bets.";
        }
    }

    /// <summary>
    /// The row (10, 16) becomes a bin of 16 outcomes with three baskets and a bonus of 10 bets; the
    /// five rows ask for 40 outcomes together.
    /// </summary>
    protected override IEnumerable<OutcomeBin> StartBins() =>
        Prizes.Select(row => Start(3, row.Outcomes) with { Name = $"bonus of {row.Prize} bets", FeatureWin = row.Prize });
}
