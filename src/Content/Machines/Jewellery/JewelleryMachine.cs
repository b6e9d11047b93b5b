/*
 * Sets the rules of a machine with five reels, three rows and ten lines, whose jewel boxes start
 * free spins. The number of the box, 8, links the pay table, the symbol names, the bonus of the
 * base class and the feature game. The prices in CreateOdds also feed Wins in Machine, and through
 * it the settings.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Ten lines of stones; jewel boxes bring many free spins.</summary>
public sealed partial class JewelleryMachine : MultipliedSpinsMachine
{
    private const int Box = 8;

    public override string DataId => "JewelleryNew";
    public override Vector2IntSer Size => new(5, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines10;
    protected override int Bonus => Box;

    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (3, 1), (5, 2)),
        Pays(2, (3, 1), (5, 2)),
        Pays(3, (3, 1), (5, 2)),
        Pays(4, (3, 1), (5, 2)),
        Pays(5, (3, 2), (5, 4)),
        Pays(6, (3, 2), (5, 4)),
        Pays(7, (3, 5), (5, 10)),
        Scatter(Box, ESymbolType.Scatter),
    ];

    /// <summary>
    /// The place in the list is the symbol's number, from 1, so the box has to stay eighth. Its
    /// brackets allow one box per reel, at most five in all, which is also the highest count in
    /// BonusSpins.
    /// </summary>
    public override List<Symbol> CreateSymbols() => Named("Topaz", "Amethyst", "Sapphire", "Emerald", "Ruby", "Ring", "Seven", "(Jewel box)");

    /// <summary>Rich players have more wins, and no free spins.</summary>
    public override List<WinExpectationVo> CreateOdds()
    {
        float[] wins = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 12, 14, 16, 18, 20, 25, 30, 40, 50, 60];
        return Odds.ForSevenBrains(brain => brain == WinExpectationVo.WIN_EXPECTATION_BRAIN_LOOSE
            ? Odds.Spread(brain, 18390, 0, wins, fall: 1.17)
            : Odds.Spread(brain, 19190, 540, wins, fall: 1.4));
    }

    /// <summary>
    /// Each set of chances adds up to 1: 0.7 + 0.22 + 0.08 for the starts, and 0.36 down to 0.02
    /// for the multipliers, whose mean is 4.38. Raise one chance only by lowering another.
    /// </summary>
    public override FeatureGameData CreateFeatureGame() => new JewelleryFeatureGameData
    {
        Type = EFeatureGameType.Jewellery,
        BonusSymbolType = Box,
        BonusSpins = Spins((3, 8, 0.7f), (4, 12, 0.22f), (5, 20, 0.08f)),
        MultiplierChances = WinsOfSpins(
            (0, 0.36f), (1, 0.1f), (2, 0.12f), (3, 0.08f), (5, 0.1f), (8, 0.1f), (10, 0.07f), (20, 0.05f), (40, 0.02f)),
    };

    public override List<SlotsDefinition> CreateDefinitions() =>
    [
        new(SlotsFactory.SlotDefJewelleryNew, DataId, "PayTableJewellery", Icon("JewelleryIcon"), Icon("JewelleryIcon"),
            "JEWELS", levelNeed: 1, SlotsDefinition.SIZE_2x2, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Classic, canPromo: false),
    ];
}
