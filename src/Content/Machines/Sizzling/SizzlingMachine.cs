/*
 * Gives the rules of a five-reel, three-row fruit machine: what each symbol pays, the odds and how
 * the lobby lists it. Symbols are known by number throughout, so the pay table, the names and the
 * constant for the star must agree.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Fruits and sevens on five lines.</summary>
public sealed partial class SizzlingMachine : Machine
{
    private const int Star = 8;

    /// <summary>
    /// Also the first part of the path to the stored outcome lists, so it must match the files and
    /// not the title that players see.
    /// </summary>
    public override string DataId => "Sizzling";
    public override Vector2IntSer Size => new(5, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines5;

    public override float FirstFeatureWin => 100;

    /// <summary>
    /// Each pair is a count and its pay in bets. Only the cherry, symbol 1, pays for two; four
    /// sevens pay 200.
    /// </summary>
    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (2, 1), (3, 4), (4, 10), (5, 40)),
        Pays(2, (3, 4), (4, 10), (5, 40)),
        Pays(3, (3, 4), (4, 10), (5, 40)),
        Pays(4, (3, 4), (4, 10), (5, 40)),
        Pays(5, (3, 10), (4, 40), (5, 100)),
        Pays(6, (3, 10), (4, 40), (5, 100)),
        Pays(7, (3, 20), (4, 200), (5, 1000)),
        Scatter(Star, ESymbolType.Scatter, (3, 2), (4, 10), (5, 50)),
    ];

    /// <summary>
    /// The place in the list is the symbol's number: Cherry is 1, Seven is 7 and the star is 8.
    /// </summary>
    public override List<Symbol> CreateSymbols() =>
        Named("Cherry", "Lemon", "Orange", "Plum", "Grapes", "Melon", "Seven", "(Star)");

    public override List<WinExpectationVo> CreateOdds() => Odds.ForSixBrains(
    [
        (1, 3500, 3000), (2, 3500, 3000), (3, 3100, 3000), (4, 3100, 3000), (5, 400, 400), (6, 400, 400),
        (7, 400, 400), (8, 400, 400), (9, 400, 400), (10, 730, 400), (12, 400, 150), (16, 150, 150),
        (20, 80, 80), (24, 70, 70), (28, 60, 60), (32, 80, 80), (40, 60, 60), (44, 50, 50),
        (48, 36, 30), (50, 32, 30), (52, 28, 10), (56, 25, 10), (60, 20, 10), (80, 18, 10),
        (100, 15, 0), (140, 12, 0), (160, 10, 0), (180, 8, 0), (200, 6, 0), (1000, 8, 0),
    ]);

    /// <summary>
    /// One definition only; it gets the DataId, which ties it to this machine's data.
    /// </summary>
    public override List<SlotsDefinition> CreateDefinitions() =>
    [
        new(SlotsFactory.SlotDefSizzling, DataId, "PayTableSizzling", Icon("SizzlingClassicIconSmall"), Icon("SizzlingClassicIconSmall"),
            "SIZZLING", levelNeed: 10, SlotsDefinition.SIZE_2x2, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Classic, canPromo: true),
    ];
}
