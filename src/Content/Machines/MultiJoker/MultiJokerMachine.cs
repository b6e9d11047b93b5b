/*
 * Holds the rules of a machine with four reels and three rows, where 81 lines cover each way to
 * pick one row per reel (3 x 3 x 3 x 3). Pay table, symbol names and odds hang together: names
 * follow the symbol numbers, and each win that the odds can draw needs a stored outcome that pays
 * it.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Every path over four reels pays; jokers multiply.</summary>
public sealed partial class MultiJokerMachine : Machine
{
    private const int Joker = 8;

    public override string DataId => "Multiplay81";
    public override Vector2IntSer Size => new(4, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines81;

    // Three in a row stand on three of the 81 lines.
    public override bool RemoveDuplicateWinLines => true;

    public override float FirstFeatureWin => 60;

    /// <summary>
    /// One joker doubles a win, two make it fourfold and three eightfold. Four sevens pay 160 bets,
    /// with one joker among them 320, which is the largest win in the odds.
    /// </summary>
    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (3, 1), (4, 4)),
        Pays(2, (3, 1), (4, 4)),
        Pays(3, (3, 1), (4, 4)),
        Pays(4, (3, 1), (4, 4)),
        Pays(5, (3, 4), (4, 40)),
        Pays(6, (3, 6), (4, 60)),
        Pays(7, (3, 16), (4, 160)),
        new(Joker, ESymbolType.Wild) { WildMulitpliers = Rows([(1, 2), (2, 4), (3, 8)]) },
    ];

    public override List<Symbol> CreateSymbols() =>
        Named("Cherry", "Lemon", "Orange", "Plum", "Grapes", "Melon", "Seven", "Joker");

    /// <summary>
    /// The usual counts add up to 20135 of 100,000 samples. Wins of 120 bets and more have a count
    /// of 0 for rich players, so their table never draws them.
    /// </summary>
    public override List<WinExpectationVo> CreateOdds() => Odds.ForSixBrains(
    [
        (1, 4000, 5500), (2, 4000, 4500), (3, 3000, 3000), (4, 3000, 3000), (5, 1000, 700), (6, 1200, 800),
        (8, 1900, 600), (9, 400, 200), (10, 400, 200), (12, 400, 200), (16, 300, 150), (18, 120, 40),
        (20, 120, 40), (24, 100, 30), (32, 60, 20), (40, 60, 18), (48, 25, 7), (60, 20, 5),
        (80, 12, 3), (120, 8, 0), (160, 7, 0), (320, 3, 0),
    ]);

    public override List<SlotsDefinition> CreateDefinitions() =>
    [
        new(SlotsFactory.SlotDefMultiplay, DataId, "PayTableMultiplay81", Icon("MultiJokerIcon"), Icon("MultiJokerIconSmall"),
            "MULTI JOKER", levelNeed: 20, SlotsDefinition.SIZE_2x4, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Classic, canPromo: true) { _CanBeNew = false },
    ];
}
