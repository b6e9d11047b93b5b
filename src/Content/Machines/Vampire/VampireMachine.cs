/*
 * Sets the rules of a slot with three reels and three rows: what its pictures pay, how its wins
 * are spread and how it is listed for players. The picture numbers in the pay table run from 1 to
 * 8, and there are eight names to match. The wins in the odds can all be made up from the pays of
 * single paths, so the two tables have to change together.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Every path over three reels pays, from two equal pictures on.</summary>
public sealed partial class VampireMachine : Machine
{
    public override string DataId => "Vampire";
    public override Vector2IntSer Size => new(3, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines27;
    /// <summary>
    /// Two cells on two reels lie on three of the 27 paths, one for each cell of the remaining
    /// reel, so one pair can turn up three times.
    /// </summary>
    public override bool RemoveDuplicateWinLines => true;

    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (2, 0.5f), (3, 0.75f)),
        Pays(2, (2, 0.5f), (3, 0.75f)),
        Pays(3, (2, 0.5f), (3, 0.75f)),
        Pays(4, (2, 0.5f), (3, 0.75f)),
        Pays(5, (2, 2), (3, 3)),
        Pays(6, (2, 2), (3, 3)),
        Pays(7, (2, 3), (3, 4.5f)),
        Pays(8, (2, 10), (3, 15)),
    ];

    public override List<Symbol> CreateSymbols() =>
        Named("Bat", "Candle", "Rose", "Goblet", "Coffin", "Raven", "Countess", "Count");

    /// <summary>
    /// Each row is a win with two weights. These differ in six rows: 0.5, 0.75 and 1 have more in
    /// the second, while 3, 4.5 and 7 have more in the first, such as 4300 against 1800 for 3. A
    /// win adds up over paths: 1.5 can be two threes of picture 1 at 0.75 each. All wins are
    /// multiples of a quarter, which a float holds exactly.
    /// </summary>
    public override List<WinExpectationVo> CreateOdds() => Odds.ForSixBrains(
    [
        (0.5f, 6500, 7747), (0.75f, 4500, 7000), (1, 4000, 5000), (1.25f, 2500, 2500), (1.5f, 3500, 3500),
        (2, 2500, 2500), (2.25f, 1500, 1500), (2.5f, 1000, 1000), (2.75f, 700, 700), (3, 4300, 1800),
        (3.5f, 600, 600), (3.75f, 500, 500), (4, 700, 700), (4.5f, 3100, 600), (5, 400, 400),
        (5.25f, 250, 250), (6, 400, 400), (6.5f, 150, 150), (7, 1150, 150), (7.5f, 150, 150),
        (8, 130, 130), (9, 130, 130), (10, 150, 150), (10.5f, 80, 80), (11, 60, 60),
        (12, 80, 80), (13, 50, 50), (13.5f, 40, 40), (15, 60, 60), (15.75f, 30, 30),
        (16, 25, 25), (18, 30, 30), (20, 25, 25), (22.5f, 15, 15), (24, 15, 15),
        (27, 12, 12), (30, 20, 20), (36, 8, 8), (40, 8, 8), (45, 10, 10),
        (60, 6, 6), (90, 4, 4), (120, 2, 2),
    ], loose: WinExpectationVo.BRAIN_B100);

    public override List<SlotsDefinition> CreateDefinitions() =>
    [
        new(SlotsFactory.SlotDefVampire, DataId, "PayTableVampire", Icon("VampireIcon"), Icon("VampireIcon"),
            "VAMPIRE", levelNeed: 30, SlotsDefinition.SIZE_2x2, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Classic, canPromo: true),
    ];
}
