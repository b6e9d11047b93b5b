/*
 * Answers which bets a machine offers, from a table that is built on first use and then kept.
 * GetBetsConfigList looks a machine up in BetsDefinitions, which calls CreateBets while the cache
 * is empty. CreateBets writes the table in small numbers and turns them into coins through ToCoins
 * before anyone sees them. A subclass can replace the table by overriding CreateBets.
 */
namespace Velmarin.Rules.Balance;

// Bets by machine and player level, as (level, smallest, largest). In the game each is ECO_MULTIPLIER times as many coins.
public partial class Economy
{
    /// <summary>
    /// Null until the first reading. The lists in it are handed out as they are, not as copies, so
    /// a caller that changes one changes it for all later readers until the table is rebuilt.
    /// </summary>
    private List<BetsConfigDefinitionVo>? bets;

    /// <summary>The machines with bets of their own, and "default".</summary>
    public List<BetsConfigDefinitionVo> BetsDefinitions => bets ??= CreateBets();

    /// <summary>A machine's bet rows; those of "default" when it has none.</summary>
    public virtual List<BetsConfigVo> GetBetsConfigList(string slotDefinitionId, bool forceRegen = false)
    {
        // Drops the rows of all machines, not just the one asked for; the next line builds them
        // again. This is needed when ECO_MULTIPLIER has changed, as it is read only during the
        // build. Lists handed out earlier keep their old amounts.
        if (forceRegen)
            bets = null;
        // The id must match exactly, including case. "SlotDefTigersNew", for example, has no entry
        // and gets the rows of "default". First throws when "default" itself is missing, so every
        // table from CreateBets must contain it.
        return (BetsDefinitions.Find(machine => machine.SlotId == slotDefinitionId) ?? BetsDefinitions.First(machine => machine.SlotId == "default")).BetsConfigList;
    }

    /// <summary>
    /// Runs on the first reading of BetsDefinitions, not in the constructor. An override must
    /// return finished coin amounts, because nothing scales them afterwards.
    /// </summary>
    protected virtual List<BetsConfigDefinitionVo> CreateBets()
    {
        // Rows with several levels are listed in rising order. Some machines have several rows for
        // level 1 with the same smallest bet and a growing largest one, so a level alone does not
        // identify a row.
        List<BetsConfigDefinitionVo> machines =
        [
            new("SlotDefSocialJunior",
            [
                new(1, 1_000, 1_500), new(1, 1_000, 2_500), new(1, 1_000, 3_500), new(1, 1_000, 5_000),
                new(1, 1_000, 7_500), new(1, 1_000, 10_000),
            ]),
            new("SlotDefSocialNovice",
            [
                new(1, 10_000, 15_000), new(1, 10_000, 25_000), new(1, 10_000, 35_000), new(1, 10_000, 50_000),
                new(1, 10_000, 75_000), new(1, 10_000, 100_000),
            ]),
            new("SlotDefSocialVeteran",
            [
                new(1, 100_000, 150_000), new(1, 100_000, 250_000), new(1, 100_000, 350_000),
                new(1, 100_000, 500_000), new(1, 100_000, 750_000), new(1, 100_000, 1_000_000),
            ]),
            new("SlotDefSocialExpert",
            [
                new(1, 1_000_000, 1_500_000), new(1, 1_000_000, 2_500_000), new(1, 1_000_000, 3_500_000),
                new(1, 1_000_000, 5_000_000), new(1, 1_000_000, 7_500_000), new(1, 1_000_000, 10_000_000),
            ]),
            new("SlotDefSocialMaster",
            [
                new(1, 10_000_000, 15_000_000), new(1, 10_000_000, 25_000_000), new(1, 10_000_000, 35_000_000),
                new(1, 10_000_000, 50_000_000), new(1, 10_000_000, 75_000_000), new(1, 10_000_000, 100_000_000),
            ]),
            new("SlotDefSocialGrandmaster",
            [
                new(1, 100_000_000, 150_000_000), new(1, 100_000_000, 250_000_000), new(1, 100_000_000, 350_000_000),
                new(1, 100_000_000, 500_000_000), new(1, 100_000_000, 750_000_000),
                new(1, 100_000_000, 1_000_000_000),
            ]),
            new("SlotDefAphrodite",
            [
                new(1, 10_000, 25_000), new(1, 10_000, 50_000), new(1, 10_000, 100_000),
            ]),
            new("SlotDefAphroditeMega",
            [
                new(1, 1_000_000, 2_500_000), new(1, 1_000_000, 5_000_000), new(1, 1_000_000, 10_000_000),
            ]),
            new("SlotDefAphroditeHuge",
            [
                new(1, 100_000_000, 250_000_000), new(1, 100_000_000, 500_000_000),
                new(1, 100_000_000, 1_000_000_000),
            ]),
            new("default",
            [
                new(1, 50, 50), new(2, 50, 75), new(3, 50, 100), new(4, 50, 200), new(5, 50, 300), new(6, 50, 400),
                new(7, 50, 500), new(8, 50, 600), new(9, 50, 800), new(10, 50, 1_000), new(12, 50, 2_000),
                new(14, 50, 3_000), new(16, 50, 5_000), new(20, 50, 10_000), new(25, 50, 20_000),
                new(30, 100, 30_000), new(40, 100, 50_000), new(50, 200, 100_000), new(60, 300, 200_000),
                new(80, 500, 500_000), new(100, 1_000, 1_000_000), new(130, 2_000, 2_000_000),
                new(160, 3_000, 5_000_000), new(200, 5_000, 10_000_000), new(300, 10_000, 20_000_000),
                new(400, 10_000, 50_000_000), new(500, 20_000, 100_000_000), new(600, 30_000, 200_000_000),
                new(800, 50_000, 500_000_000), new(1000, 100_000, 1_000_000_000),
            ]),
            new("SlotDefSizzlingJackpotSmallNew",
            [
                new(1, 10_000, 100_000), new(1, 10_000, 1_000_000),
            ]),
            new("SlotDefSizzlingJackpotBigNew",
            [
                new(1, 10_000_000, 100_000_000), new(1, 10_000_000, 1_000_000_000),
            ]),
            new("SlotDefAztecJackpotSmallNew",
            [
                new(1, 50_000, 500_000), new(1, 50_000, 5_000_000),
            ]),
            new("SlotDefAztecJackpotBigNew",
            [
                new(1, 50_000_000, 500_000_000), new(1, 50_000_000, 5_000_000_000),
            ]),
            new("SlotDefDevilNew",
            [
                new(1, 6_666, 666_666), new(66, 9_999, 999_999), new(99, 66_666, 6_666_666),
                new(166, 99_999, 9_999_999), new(366, 666_666, 66_666_666), new(466, 999_999, 99_999_999),
                new(666, 6_666_666, 666_666_666),
            ]),
            new("SlotDefAngelNew",
            [
                new(1, 25_000, 2_500_000), new(50, 50_000, 5_000_000), new(100, 100_000, 10_000_000),
                new(150, 250_000, 25_000_000), new(200, 500_000, 50_000_000), new(300, 1_000_000, 100_000_000),
                new(400, 2_500_000, 250_000_000), new(500, 5_000_000, 500_000_000),
                new(1000, 10_000_000, 1_000_000_000),
            ]),
        ];
        // Makes new records and lists with the same order and number of rows. The first default
        // row, 50, becomes 5,000 coins. The machine's id goes along because the devil's bets also
        // get their last two digits added: 6_666 gives 666,600 + 66 = 666,666. That pattern holds
        // only while ECO_MULTIPLIER is 100.
        return machines.ConvertAll(machine => machine with
        {
            BetsConfigList = machine.BetsConfigList.ConvertAll(row =>
                row with { MinBet = ToCoins(machine.SlotId, row.MinBet), MaxBet = ToCoins(machine.SlotId, row.MaxBet) }),
        });
    }

    // The devil's bets are made of sixes and nines down to the last coin.
    private long ToCoins(string slotId, long bet) => bet * ECO_MULTIPLIER + (slotId == "SlotDefDevilNew" ? bet % 100 : 0);
}
