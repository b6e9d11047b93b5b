/*
 * Builds the bet rows of each machine and finds them by the machine's id. The table is made at the
 * first request and kept in bets; GetBetsConfigList can throw it away and have it made anew.
 * CreateBets writes the rows in small table numbers, and its two local functions turn them into
 * real amounts with ECO_MULTIPLIER. A subclass can replace the table, the search or both.
 */
namespace Velmarin.Game.Definitions;

// Bets by machine and player level, as (level, smallest, largest) in table numbers.
public partial class Economy
{
    /// <summary>
    /// Null means not built yet. The list is handed out itself and not as a copy, so a change made
    /// by a caller stays until the next rebuild.
    /// </summary>
    private List<BetsConfigDefinitionVo>? bets;

    /// <summary>The machines with bets of their own, and "default".</summary>
    public List<BetsConfigDefinitionVo> BetsDefinitions => bets ??= CreateBets();

    /// <summary>A machine's bet rows; those of "default" when it has none.</summary>
    public virtual List<BetsConfigVo> GetBetsConfigList(string slotDefinitionId, bool forceRegen = false)
    {
        // Drops the rows of all machines, not just those of the one asked for; BetsDefinitions
        // builds them again in the next statement.
        if (forceRegen)
            bets = null;
        return (BetsDefinitions.Find(machine => machine.SlotId == slotDefinitionId) ?? BetsDefinitions.First(machine => machine.SlotId == "default")).BetsConfigList;
    }

    /// <summary>
    /// An override has to keep an entry named "default": GetBetsConfigList falls back on it with
    /// First, which throws when there is none.
    /// </summary>
    protected virtual List<BetsConfigDefinitionVo> CreateBets()
    {
        // Within a machine the rows go up by level, and the largest bet rises from row to row
        // while the smallest never falls. Several rows may share level 1; then only the largest
        // bet tells them apart. Ids are compared exactly and the first match wins, so a second
        // entry with the same id would never be found. The order of the machines doesn't matter
        // otherwise. Unlucky takes the same kind of rows as Bets, but adds the last two digits
        // again after multiplying: with a multiplier of 1,000, 6_666 would become 6,666,066. The
        // ending holds only for a multiplier that is a multiple of 100.
        return
        [
            Bets(
                "SlotDefSocialJunior",
                (1, 1_000, 1_500), (1, 1_000, 2_500), (1, 1_000, 3_500), (1, 1_000, 5_000), (1, 1_000, 7_500),
                (1, 1_000, 10_000)),
            Bets(
                "SlotDefSocialNovice",
                (1, 10_000, 15_000), (1, 10_000, 25_000), (1, 10_000, 35_000), (1, 10_000, 50_000), (1, 10_000, 75_000),
                (1, 10_000, 100_000)),
            Bets(
                "SlotDefSocialVeteran",
                (1, 100_000, 150_000), (1, 100_000, 250_000), (1, 100_000, 350_000), (1, 100_000, 500_000),
                (1, 100_000, 750_000), (1, 100_000, 1_000_000)),
            Bets(
                "SlotDefSocialExpert",
                (1, 1_000_000, 1_500_000), (1, 1_000_000, 2_500_000), (1, 1_000_000, 3_500_000), (1, 1_000_000, 5_000_000),
                (1, 1_000_000, 7_500_000), (1, 1_000_000, 10_000_000)),
            Bets(
                "SlotDefSocialMaster",
                (1, 10_000_000, 15_000_000), (1, 10_000_000, 25_000_000), (1, 10_000_000, 35_000_000),
                (1, 10_000_000, 50_000_000), (1, 10_000_000, 75_000_000), (1, 10_000_000, 100_000_000)),
            Bets(
                "SlotDefSocialGrandmaster",
                (1, 100_000_000, 150_000_000), (1, 100_000_000, 250_000_000), (1, 100_000_000, 350_000_000),
                (1, 100_000_000, 500_000_000), (1, 100_000_000, 750_000_000), (1, 100_000_000, 1_000_000_000)),
            Bets("SlotDefAphrodite", (1, 10_000, 25_000), (1, 10_000, 50_000), (1, 10_000, 100_000)),
            Bets("SlotDefAphroditeMega", (1, 1_000_000, 2_500_000), (1, 1_000_000, 5_000_000), (1, 1_000_000, 10_000_000)),
            Bets("SlotDefAphroditeHuge", (1, 100_000_000, 250_000_000), (1, 100_000_000, 500_000_000), (1, 100_000_000, 1_000_000_000)),
            Bets(
                "default",
                (1, 50, 50), (2, 50, 75), (3, 50, 100), (4, 50, 200), (5, 50, 300), (6, 50, 400), (7, 50, 500), (8, 50, 600),
                (9, 50, 800), (10, 50, 1_000), (12, 50, 2_000), (14, 50, 3_000), (16, 50, 5_000), (20, 50, 10_000),
                (25, 50, 20_000), (30, 100, 30_000), (40, 100, 50_000), (50, 200, 100_000), (60, 300, 200_000),
                (80, 500, 500_000), (100, 1_000, 1_000_000), (130, 2_000, 2_000_000), (160, 3_000, 5_000_000),
                (200, 5_000, 10_000_000), (300, 10_000, 20_000_000), (400, 10_000, 50_000_000), (500, 20_000, 100_000_000),
                (600, 30_000, 200_000_000), (800, 50_000, 500_000_000), (1000, 100_000, 1_000_000_000)),
            Bets("SlotDefSizzlingJackpotSmallNew", (1, 10_000, 100_000), (1, 10_000, 1_000_000)),
            Bets("SlotDefSizzlingJackpotBigNew", (1, 10_000_000, 100_000_000), (1, 10_000_000, 1_000_000_000)),
            Bets("SlotDefAztecJackpotSmallNew", (1, 50_000, 500_000), (1, 50_000, 5_000_000)),
            Bets("SlotDefAztecJackpotBigNew", (1, 50_000_000, 500_000_000), (1, 50_000_000, 5_000_000_000)),
            Unlucky(
                "SlotDefDevilNew",
                (1, 6_666, 666_666), (66, 9_999, 999_999), (99, 66_666, 6_666_666), (166, 99_999, 9_999_999),
                (366, 666_666, 66_666_666), (466, 999_999, 99_999_999), (666, 6_666_666, 666_666_666)),
            Bets(
                "SlotDefAngelNew",
                (1, 25_000, 2_500_000), (50, 50_000, 5_000_000), (100, 100_000, 10_000_000), (150, 250_000, 25_000_000),
                (200, 500_000, 50_000_000), (300, 1_000_000, 100_000_000), (400, 2_500_000, 250_000_000),
                (500, 5_000_000, 500_000_000), (1000, 10_000_000, 1_000_000_000)),
        ];

        // Level stays as written and only the two amounts are multiplied: with a multiplier of
        // 1,000, (2, 50, 75) would become level 2 with bets from 50,000 to 75,000. The amounts are
        // long because 5_000_000_000 is beyond an int even before that.
        BetsConfigDefinitionVo Bets(string slotId, params (long Level, long Min, long Max)[] rows) =>
            new(slotId, [.. rows.Select(row => new BetsConfigVo(row.Level, row.Min * ECO_MULTIPLIER, row.Max * ECO_MULTIPLIER))]);

        // Every bet ends in the last two digits of its table number: 66 or 99.
        BetsConfigDefinitionVo Unlucky(string slotId, params (long Level, long Min, long Max)[] rows) =>
            new(slotId, [.. rows.Select(row => new BetsConfigVo(
                row.Level, row.Min * ECO_MULTIPLIER + row.Min % 100, row.Max * ECO_MULTIPLIER + row.Max % 100))]);
    }
}
