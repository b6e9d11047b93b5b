/*
 * Checks the weighted draw, its sum rule and the split into near-equal parts, with the draw passed
 * in where chance would decide.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Game.Tests.Foundation;

public sealed class RandomizerTests
{
    /// <summary>
    /// The running sums are 0.5, 0.8 and 1. A draw takes the first item whose sum is not below it,
    /// so 0.5 is still "a" and 0.6 is "b".
    /// </summary>
    [Theory]
    [InlineData(0, "a")]
    [InlineData(0.5, "a")]
    [InlineData(0.6, "b")]
    [InlineData(0.95, "c")]
    public void A_draw_falls_on_its_item(float draw, string expected) =>
        Assert.Equal(expected, Randomizer.Pick<string>([new(0.5, "a"), new(0.3, "b"), new(0.2, "c")], draw)?.Value);

    /// <summary>
    /// The sum is 0.999, so 0.9995 lies past the last item.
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
    /// The remainder goes to the first parts: 17 is three times 5 and 2 over, hence 6, 6, 5. A
    /// count of zero gives an empty array.
    /// </summary>
    [Theory]
    [InlineData(17, 3, new[] { 6, 6, 5 })]
    [InlineData(7, 3, new[] { 3, 2, 2 })]
    [InlineData(-7, 3, new[] { -2, -2, -2 })]
    [InlineData(6, 0, new int[0])]
    public void Near_equal_parts(int amount, int count, int[] expected) => Assert.Equal(expected, Randomizer.SplitMax(amount, count));
}
