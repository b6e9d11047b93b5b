/*
 * Pins how IntervalHelper places a number in a table of thresholds. The first test asks all six
 * lookups about the same x, so value, index and progress have to agree on one tier. The other two
 * cover equal thresholds, empty tables and whole-number input.
 */
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tests.Foundation;

public sealed class TierTableTests
{
    // Out of order on purpose: positions count in ascending order.
    private static readonly List<ProbabilityItem<string>> Table = [new(50, "c"), new(0, "a"), new(10, "b")];

    /// <summary>
    /// Below the lowest threshold the lowest tier is both base and next, with progress 1; above the
    /// highest, the highest tier is both. Between them progress is the share covered: 5 between 0
    /// and 10 gives 0.5.
    /// </summary>
    [Theory]
    [InlineData(-5, 0, "a", 0, 1, 0, 0)]
    [InlineData(0, 0, "a", 10, 0, 0, 1)]
    [InlineData(5, 0, "a", 10, 0.5, 0, 1)]
    [InlineData(10, 10, "b", 50, 0, 1, 2)]
    [InlineData(60, 50, "c", 50, 1, 2, 2)]
    public void Base_and_next_tier(double x, double from, string value, double next, float progress, int index, int nextIndex)
    {
        Assert.Equal(from, IntervalHelper.GetBaseInterval(x, Table));
        Assert.Equal(value, IntervalHelper.GetBaseValue(x, Table));
        Assert.Equal(next, IntervalHelper.GetNextInterval(x, Table));
        Assert.Equal(progress, IntervalHelper.GetNextIntervalPercent(x, Table));
        Assert.Equal(index, IntervalHelper.GetBaseIndex(x, Table));
        Assert.Equal(nextIndex, IntervalHelper.GetNextIndex(x, Table));
    }

    [Fact]
    public void Equal_thresholds_give_the_first_value_and_the_last_position()
    {
        List<ProbabilityItem<string>> table = [new(0, "a"), new(10, "b"), new(10, "c"), new(50, "d")];
        Assert.Equal("b", IntervalHelper.GetBaseValue(20, table));
        Assert.Equal(2, IntervalHelper.GetBaseIndex(20, table));
        Assert.Equal(10, IntervalHelper.GetBaseIntervalSum(5, table));
        Assert.Equal(70, IntervalHelper.GetNextIntervalSum(10, table));
    }

    [Fact]
    public void Empty_tables_and_whole_thresholds()
    {
        List<ProbabilityItem<int>> empty = [];
        // With no tiers, the next threshold is x itself and both indexes are 0, whereas asking for
        // a value throws.
        Assert.Equal((0, 0, 7.0), (IntervalHelper.GetBaseIndex(7, empty), IntervalHelper.GetNextIndex(7, empty), IntervalHelper.GetNextInterval(7.0, empty)));
        Assert.Throws<ArgumentException>(() => IntervalHelper.GetBaseValue(7, empty));
        // A whole x takes the overload that answers in whole numbers, so 9.5 comes back cut to 9.
        Assert.Equal(9, IntervalHelper.GetNextInterval(7, (List<ProbabilityItem<int>>)[new(0, 1), new(9.5, 2)]));
    }
}
