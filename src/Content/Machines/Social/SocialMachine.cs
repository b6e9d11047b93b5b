/*
 * Sets up one slot game of four reels and three rows that is offered at six ranks, each with its
 * own id and opening level. The ranks share symbols, pay table and odds, so a change to any of
 * these reaches all six. Entries alone tells them apart.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>The machine of all tournaments: every path over four reels pays, and much depends on luck.</summary>
public sealed partial class SocialMachine : Machine
{
    /// <summary>Rank, id, and the level that opens it, from the highest down.</summary>
    private static readonly (string Rank, string SlotId, int Level)[] Entries =
    [
        ("Grandmaster", SlotsFactory.SlotDefSocialGrandmaster, 500),
        ("Master", SlotsFactory.SlotDefSocialMaster, 200),
        ("Expert", SlotsFactory.SlotDefSocialExpert, 50),
        ("Veteran", SlotsFactory.SlotDefSocialVeteran, 1),
        ("Novice", SlotsFactory.SlotDefSocialNovice, 1),
        ("Junior", SlotsFactory.SlotDefSocialJunior, 1),
    ];

    public override string DataId => "Social";
    public override Vector2IntSer Size => new(4, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines81;
    /// <summary>
    /// Three cells on three reels lie on three of the 81 paths, one for each cell of the remaining
    /// reel, so one match can turn up three times.
    /// </summary>
    public override bool RemoveDuplicateWinLines => true;

    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (3, 1), (4, 2)),
        Pays(2, (3, 1), (4, 2)),
        Pays(3, (3, 1), (4, 2)),
        Pays(4, (3, 1), (4, 2)),
        Pays(5, (3, 2), (4, 4)),
        Pays(6, (3, 2), (4, 4)),
        Pays(7, (3, 5), (4, 10)),
    ];

    public override List<Symbol> CreateSymbols() => Named("Whistle", "Medal", "Stopwatch", "Glove", "Emerald", "Diamond", "Seven");

    public override List<WinExpectationVo> CreateOdds()
    {
        float[] wins = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 12, 14, 15, 16, 18, 20, 24, 25, 30, 40, 48, 60, 80];
        int[] usual = [5500, 3300, 2600, 1900, 1500, 1200, 850, 700, 500, 475, 370, 200, 200, 160, 140, 150, 90, 80, 80, 60, 45, 35];
        int[] rich = [9500, 5500, 3200, 2000, 1300, 900, 550, 450, 300, 250, 160, 90, 80, 60, 45, 45, 25, 20, 15, 10, 6, 4, 3];
        // The loose brain takes rich, which leans towards small wins: a win of 1 has 9500 against
        // 5500, a win of 10 has 250 against 475.
        var tables = Odds.ForSixBrains(brain => Odds.Table(brain, wins, brain == WinExpectationVo.WIN_EXPECTATION_BRAIN_LOOSE ? rich : usual));
        // The first row holds 5500 or 9500, and 2000 ends before either. Find gives null when no
        // table has this brain, and the assignment would then throw.
        tables.Find(table => table.BrainType == WinExpectationVo.BRAIN_B400)!.SampleCount = 2000; // ends within the first row: one bet on each spin
        return tables;
    }

    /// <summary>
    /// Master, for example, gets the path SocialMaster/SocialMaster and level 200. The list keeps
    /// the order of Entries.
    /// </summary>
    public override List<SlotsDefinition> CreateDefinitions() =>
    [
        .. Entries.Select(entry => new SlotsDefinition(
            entry.SlotId, $"Social{entry.Rank}/Social{entry.Rank}", "PayTableSocial", Icon("SocialIcon"), Icon("SocialIcon"), "SOCIAL", entry.Level,
            SlotsDefinition.SIZE_2x4, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Social, canPromo: false).SetSlotDataLevelPrefabId(DataId)),
    ];
}
