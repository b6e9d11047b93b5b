/*
 * Pins the odds and pay tables of the machines in LaterOdds and LaterPayTables. The dictionaries
 * hold functions, so the tables are built when a test calls them, and no Driver is needed.
 * Recorded sums catch a changed count, the payback test catches a changed balance, and the last
 * test checks the order of symbols and wins.
 */
using Velmarin.Later.Machines;
using Velmarin.Rules.Slots;

namespace Velmarin.Later.Tests.Machines;

public sealed class MachinesToComeTests
{
    /// <summary>Brains, samples, rows, totals with the feature row, and that row's count.</summary>
    [Theory]
    [InlineData("Books6", "1 2 100 50 200 400", 26, "25021 21830 25011 25011 25011 25011", "500 350 500 500 500 500")]
    [InlineData("Lepricon", "1 2", 16, "22550 21915", "500 500")]
    [InlineData("JokerPlus2New", "1 2 100 50 200 400", 13, "19150 13200 13200 19150 19150 19150", "0 0 0 0 0 0")]
    [InlineData("GoldRoyalNew", "1 2 100 50 200 400", 13, "20180 18800 20180 20180 20180 20180", "0 0 0 0 0 0")]
    [InlineData("GoldenPyramid", "1 2 100 50 200 400", 17, "25025 18950 25025 25025 25025 25025", "400 400 400 400 400 400")]
    public void Each_machine_has_its_brains(string dataId, string brains, int rows, string totals, string features)
    {
        var tables = LaterOdds.All[dataId]();
        Assert.Equal(brains, string.Join(' ', tables.Select(table => table.BrainType)));
        Assert.Equal(totals, string.Join(' ', tables.Select(table => table.MultiplierChanceList[^1].SumCount)));
        // A negative multiplier marks a feature row rather than a win. For Books6 these rows hold
        // 500 of the 25021 counts of brain 1.
        Assert.Equal(features, string.Join(' ', tables.Select(table => table.MultiplierChanceList.Where(row => row.Multiplier < 0).Sum(row => row.Count))));
        Assert.Equal(rows, tables[0].MultiplierChanceList.Count);
        Assert.All(tables, table => Assert.All(table.MultiplierChanceList, row => Assert.True(row.Count >= 0)));
    }

    [Theory]
    [InlineData("Books6", 80)] // what the free spins of Mystic Book pay
    [InlineData("JokerPlus2New", 0)]
    [InlineData("GoldRoyalNew", 0)]
    public void They_pay_back_as_much_as_machines_in_play(string dataId, int featureWin)
    {
        var usual = LaterOdds.All[dataId]()[0];
        // The share of samples that start the feature; the cast keeps the division from being cut
        // to a whole number. Multiplied by the average feature win it is added to ExpectedReturn.
        // Machines without feature counts add 0.
        var features = usual.MultiplierChanceList.Where(row => row.Multiplier < 0).Sum(row => row.Count) / (double)usual.SampleCount;
        Assert.InRange(usual.ExpectedReturn + features * featureWin, 0.92, 0.97);
    }

    [Fact]
    public void More_symbols_pay_more_on_machines_to_come() => Assert.All(LaterPayTables.All, machine =>
    {
        var tables = machine.Value();
        // Symbols must be numbered from 1 without gaps, in list order.
        Assert.Equal(Enumerable.Range(1, tables.Count), tables.Select(table => table.ItemType));
        // Comparing with the distinct, sorted wins demands a strict rise: 5, 5, 10 would be
        // compared with 5, 10 and fail. Classic and scatter rows are checked apart, and an empty
        // list passes.
        Assert.All(tables.SelectMany(table => (List<SymbolPayTable.Occurance>[])[table.ClassicOccurances, table.ScatterOccurances]), rows =>
            Assert.Equal(rows.Select(row => row.Win).Distinct().Order(), rows.Select(row => row.Win)));
    });
}
