/*
 * Checks weighted draws, splitting, random picks and chances that depend on time. Pick takes its
 * draw as an argument and can be checked exactly; the random methods are repeated and only their
 * bounds are checked. Tests that need a world or a clock create a Driver first.
 */
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tests.Foundation;

public sealed class RandomizerTests
{
    /// <summary>
    /// The probabilities are added up in order, and the first sum that reaches the draw wins: a
    /// covers up to 0.5, b up to 0.8, c the rest. A draw right on the border belongs to the earlier
    /// item.
    /// </summary>
    [Theory]
    [InlineData(0, "a")]
    [InlineData(0.5, "a")]
    [InlineData(0.6, "b")]
    [InlineData(0.95, "c")]
    public void A_draw_falls_on_its_item(float draw, string expected) =>
        Assert.Equal(expected, Randomizer.Pick<string>([new(0.5, "a"), new(0.3, "b"), new(0.2, "c")], draw)?.Value);

    /// <summary>
    /// Three times 0.333 is 0.999, so a draw of 0.9995 passes every item.
    /// </summary>
    [Fact]
    public void A_draw_above_the_true_sum_falls_on_none() =>
        Assert.Null(Randomizer.Pick<int>([new(0.333, 1), new(0.333, 2), new(0.333, 3)], 0.9995f));

    [Fact]
    public void Probabilities_must_sum_to_one()
    {
        var error = Assert.Throws<ArgumentException>(() => Randomizer.RandomWithProbability<int>(new(0.5, 1), new(0.48, 2)));
        Assert.Equal($"Sum of Probabilities isn`t 1 != {0.98}", error.Message);
    }

    /// <summary>
    /// 17 / 3 is 5 with 2 left over, and the first two parts take one more each. A count of zero
    /// gives an empty array.
    /// </summary>
    [Theory]
    [InlineData(17, 3, new[] { 6, 6, 5 })]
    [InlineData(7, 3, new[] { 3, 2, 2 })]
    [InlineData(-7, 3, new[] { -2, -2, -2 })]
    [InlineData(6, 0, new int[0])]
    public void Near_equal_parts(int amount, int count, int[] expected) => Assert.Equal(expected, Randomizer.SplitMax(amount, count));

    [Fact]
    public void Ranges_picks_and_shuffles_stay_inside_their_bounds()
    {
        using var driver = new Driver();
        // One lucky round proves little, so each bound is tried 200 times.
        for (var i = 0; i < 200; i++)
        {
            Assert.InRange(Randomizer.LongRandom(10, 0), 10, 19);
            Assert.InRange(Randomizer.OutsideCirclePos(2, 3).Length(), 1.999, 3.001);
            Assert.Equal(9, Randomizer.Random3Split(9).Sum());
            Assert.NotEqual(2, Randomizer.RandomFromListWithout([1, 2, 2, 3], 2));
            List<int> list = [0, 1, 2, 3, 4, 5, 6];
            // The end is exclusive: indexes 2 to 4 are mixed among themselves, and the others keep
            // their places.
            Randomizer.ShuffleList(list, 2, 5);
            Assert.Equal([0, 1, 5, 6], list.Where((_, at) => at is < 2 or > 4));
            Assert.Equal([2, 3, 4], list[2..5].Order());
            // Asking for 10 out of three gives each item once, with no repeats to fill up.
            Assert.Equal([0, 1, 2], Randomizer.RandomFromList([0, 1, 2], 10).Order());
        }

        // Totals out of reach are not kept: 2 gives three ones and 25 gives three sixes.
        Assert.Equal([1, 1, 1], Randomizer.Random3Split(2));
        Assert.Equal([6, 6, 6], Randomizer.Random3Split(25));
        Assert.Equal(7, Randomizer.LongRandom(7, 7));
    }

    [Fact]
    public void A_chance_in_time_closes_after_its_success_and_then_becomes_certain()
    {
        using var driver = new Driver();
        // Starts the closed period, in which even a chance of 1 fails.
        Randomizer.SanceInTimeSetExpired("offer");
        Assert.False(Randomizer.SanceInTime("offer", 10, 1, onlyView: true));
        driver.RunSeconds(10.1);
        // After 10.1 seconds the chance decides again, so 0 still fails.
        Assert.False(Randomizer.SanceInTime("offer", 10, 0, onlyView: false));
        Assert.True(Randomizer.SanceInTime("offer", 10, 1, onlyView: true));
        driver.RunSeconds(10);
        // At 20.1 seconds success is certain even at a chance of 0. This also shows that the view
        // before it did not close the offer; this call does, so the next one fails.
        Assert.True(Randomizer.SanceInTime("offer", 10, 0, onlyView: false));
        Assert.False(Randomizer.SanceInTime("offer", 10, 1, onlyView: false));
        Assert.True(Randomizer.SanceInTime("new", 10, 1, onlyView: true));
    }
}
