/*
 * Pins the odds tables in numbers, so that a change to a count is noticed even where the machine
 * still plays. The first test compares each machine's tables in their given order, joined into one
 * string per property. The second checks the lookup from a drawn sample to its multiplier at the
 * edges of the rows.
 */
namespace Velmarin.Content.Tests.Machines;

public sealed class OddsTests
{
    /// <summary>Brains, samples, rows, totals with the feature row, and that row's count.</summary>
    [Theory]
    [InlineData("Sizzling", "1 2 100 50 200 400", 30, "17098 15200 17098 17098 17098 17098", "0 0 0 0 0 0")]
    [InlineData("Books", "1 2 100 50 200 400", 17, "25025 18950 25025 25025 25025 25025", "400 400 400 400 400 400")]
    [InlineData("Multiplay81", "1 2 100 50 200 400", 22, "20135 19013 20135 20135 20135 20135", "0 0 0 0 0 0")]
    [InlineData("TigersNew", "1 2", 16, "22550 21915", "500 500")]
    [InlineData("SizzlingJackpotNew", "4 5 6 7", 19, "15600 15510 15510 20020", "0 0 0 0")]
    [InlineData("AztecJackpot", "4 5 6 7", 19, "15600 15510 15510 20020", "0 0 0 0")]
    [InlineData("Social", "1 2 100 50 200 400", 22, "20135 24513 20135 20135 20135 20135", "0 0 0 0 0 0")]
    [InlineData("AngelNew", "1 2", 18, "1245 1245", "0 0")]
    [InlineData("DevilNew", "1 2", 24, "22000 22000", "2000 2000")]
    [InlineData("ChipRunnerNew", "1 2 100 50 200 400", 11, "13350 14475 13350 13350 13350 13350", "300 300 300 300 300 300")]
    [InlineData("MegaJokerNew", "1 2 100 50 200 400", 21, "19990 18855 19990 19990 19990 19990", "1000 1000 1000 1000 1000 1000")]
    [InlineData("JewelleryNew", "1 2 7 100 50 200 400", 21, "19190 18390 19190 19190 19190 19190 19190", "540 0 540 540 540 540 540")]
    [InlineData("LuckyNew", "1 2 100 50 200 400", 22, "27300 15200 27300 27300 27300 27300", "300 300 300 300 300 300")]
    [InlineData("DeepSeaNew", "1 2 7 100 50 200 400", 24, "20090 20090 20090 20090 20090 20090 20090", "350 350 350 350 350 350 350")]
    [InlineData("Aphrodite", "1 2", 21, "20263 20263", "0 0")]
    [InlineData("Vampire", "1 2 100 50 200 400", 43, "39390 38137 38137 39390 39390 39390", "0 0 0 0 0 0")]
    public void Each_machine_has_its_brains(string dataId, string brains, int rows, string totals, string features)
    {
        var tables = Content.Machines.Find(dataId)!.CreateOdds();
        Assert.Equal(brains, string.Join(' ', tables.Select(table => table.BrainType)));
        // The last row's running sum covers the whole table. TigersNew reaches 22550, of which 500
        // belong to the feature, so its other rows fill 0 to 22049.
        Assert.Equal(totals, string.Join(' ', tables.Select(table => table.MultiplierChanceList[^1].SumCount)));
        // A negative multiplier marks a feature row and is no pay, so these rows are picked by
        // sign.
        Assert.Equal(features, string.Join(' ', tables.Select(table => table.MultiplierChanceList.Where(row => row.Multiplier < 0).Sum(row => row.Count))));
        // Only the first brain's row count is compared; the other tables may differ in length
        // unseen.
        Assert.Equal(rows, tables[0].MultiplierChanceList.Count);
        // A negative count would make the running sum fall, and samples could no longer be matched
        // to rows in order.
        Assert.All(tables, table => Assert.All(table.MultiplierChanceList, row => Assert.True(row.Count >= 0)));
    }

    /// <summary>
    /// A row ends just before its running sum: 2499 still gives 0.5 and 2500 already gives 1.
    /// Samples 22050 to 22549 are the 500 of the feature, shown as -1, and from the table's total
    /// of 22550 upwards a sample simply loses.
    /// </summary>
    [Theory]
    [InlineData(0, 0.5)]
    [InlineData(2499, 0.5)]
    [InlineData(2500, 1)]
    [InlineData(22049, 60)]
    [InlineData(22050, -1)]
    [InlineData(22549, -1)]
    [InlineData(22550, 0)]
    [InlineData(99999, 0)]
    public void A_sample_falls_on_its_row(int sample, float multiplier) =>
        Assert.Equal(multiplier, new RunningTigerMachine().CreateOdds()[0].MultiplierOf(sample));
}
