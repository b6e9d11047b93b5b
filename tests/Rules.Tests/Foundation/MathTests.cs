/*
 * Checks MathHelper's rounding, angles, ranges and points on paths, and the slope StatsSpinHistory
 * takes from balances. Nearly all results are compared exactly; points on an outline are first
 * rounded to three decimals.
 */
using System.Numerics;
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tests.Foundation;

public sealed class MathTests
{
    /// <summary>
    /// Two legs of 10 with a right angle between them, 20 long in all.
    /// </summary>
    private static readonly Vector3[] Corner = [default, new(10, 0, 0), new(10, 10, 0)];

    /// <summary>
    /// Halves go away from zero on both sides: 1,250 becomes 1,300, where rounding to even would
    /// give 1,200. A carry may add a digit, as in 999,999.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 0)]
    [InlineData(12_345, 2, 12_000)]
    [InlineData(12_345, 3, 12_300)]
    [InlineData(1_250, 2, 1_300)]
    [InlineData(-1_250, 2, -1_300)]
    [InlineData(999_999, 3, 1_000_000)]
    [InlineData(45, 1, 50)]
    [InlineData(0.012345, 2, 0.012)]
    public void Significant_digits(double value, int digits, double expected) =>
        Assert.Equal(expected, MathHelper.RoundToSignificantDigits(value, digits));

    /// <summary>
    /// Differs from the % operator, which gives 0 for 3 and 1. Zero itself stays 0, and 0.999995 is
    /// near enough to count as whole.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(3, 1, 1)]
    [InlineData(2.5, 1, 0.5)]
    [InlineData(0.999995, 1, 1)]
    [InlineData(-0.25, 1, -0.25)]
    public void Whole_multiples_give_the_divisor(float number, float divisor, float expected) =>
        Assert.Equal(expected, MathHelper.Modulo(number, divisor));

    /// <summary>
    /// From 350 to 10 the short way crosses zero and is 20, not 340. Full turns drop out: 725 is
    /// two turns and 5.
    /// </summary>
    [Theory]
    [InlineData(10, 350, 20)]
    [InlineData(0, 180, 180)]
    [InlineData(725, 5, 0)]
    public void Smaller_angle(float a, float b, float expected) => Assert.Equal(expected, MathHelper.AnleDiff(a, b));

    /// <summary>
    /// Touching at one end counts as meeting, and the ends of a range may come in either order.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, 2, true)]
    [InlineData(0, 1, 1.5, 2, false)]
    [InlineData(2, 0, 1, 1.5, true)]
    public void Ranges_meet(float a, float b, float c, float d, bool expected) =>
        Assert.Equal(expected, MathHelper.FasterLineSegmentIntersectionPlane(a, b, c, d));

    /// <summary>
    /// An open path runs on along its outer legs: 1.5 is 30 units, 10 past the end. A round one
    /// starts over, so 1.5 counts as 0.5, but 2 counts as 1 and gives the end, not the start.
    /// </summary>
    [Theory]
    [InlineData(0.75, false, 10, 5)]
    [InlineData(1.5, false, 10, 20)]
    [InlineData(1.5, true, 10, 0)]
    [InlineData(2, true, 10, 10)]
    [InlineData(-0.5, false, -10, 0)]
    public void Points_along_a_path(float t, bool round, float x, float y) =>
        Assert.Equal(new Vector3(x, y, 0), MathHelper.GetLinePosition(Corner, t, round, -1));

    /// <summary>
    /// The outline is 300 long and starts along the top, with y falling: 0.25 is 75 to the right,
    /// 0.5 is 100 right and 50 down.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0.25, 75, 0)]
    [InlineData(0.5, 100, -50)]
    [InlineData(2, 0, 0)]
    public void Points_on_an_outline(float t, float x, float y)
    {
        var point = MathHelper.GetRectPosition(100, 50, t);
        Assert.Equal((x, y), (MathF.Round(point.X, 3), MathF.Round(point.Y, 3)));
        // Here each side takes a quarter of t whatever its length, so 0.375 is halfway down the
        // second side; by length it would be only 12.5 down.
        Assert.Equal(new Vector2(100, -25), MathHelper.GetRectPositionUniform(100, 50, 0.375f));
    }

    /// <summary>
    /// Each leg takes half of t, so 0.25 is the middle of the first. Measured by length it would be
    /// 25 of 100, at (10, 15).
    /// </summary>
    [Fact]
    public void Equal_shares_of_a_line_ignore_its_lengths() =>
        Assert.Equal(new Vector3(5, 0, 0), MathHelper._pointOnLineMultiLine([default, new(10, 0, 0), new(10, 90, 0)], 0.25f));

    /// <summary>
    /// The balance falls by 100 a step, which is 10 percent of the first one, 1,000. The two
    /// deviations are set to zero so that the record comparison looks at the slope alone.
    /// </summary>
    [Theory]
    [InlineData(new long[] { 1_000, 900, 800 }, -10)]
    [InlineData(new long[] { 0, 900, 800 }, 0)] // nothing to take percents of
    [InlineData(new long[] { 1_000 }, 0)]
    public void A_balance_has_a_slope_in_percent(long[] balances, double slope) =>
        Assert.Equal(new StatsSpinHistory(slope, 0, 0), StatsSpinHistory.From(balances) with { stats_linear_standard_deviation = 0, stats_linear_deviation = 0 });
}
