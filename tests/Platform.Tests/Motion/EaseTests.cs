/*
 * Compares easing and curve results with numbers worked out beforehand, by calling the evaluators
 * directly without a world or clock.
 */
namespace Velmarin.Platform.Tests;

public sealed class EaseTests
{
    /// <summary>
    /// OutQuad at a quarter, for example, is 1 - 0.75 * 0.75 = 0.4375. The Back and Elastic rows
    /// leave the range 0 to 1, so results must not be clamped.
    /// </summary>
    [Theory]
    [InlineData(Ease.Linear, 0.25f, 0.5f)]
    [InlineData(Ease.InSine, 0.07612f, 0.29289f)]
    [InlineData(Ease.OutQuad, 0.4375f, 0.75f)]
    [InlineData(Ease.InOutQuad, 0.125f, 0.5f)]
    [InlineData(Ease.OutCubic, 0.57813f, 0.875f)]
    [InlineData(Ease.InQuart, 0.00391f, 0.0625f)]
    [InlineData(Ease.OutQuint, 0.76270f, 0.96875f)]
    [InlineData(Ease.InExpo, 0.00552f, 0.03125f)]
    [InlineData(Ease.InBack, -0.06414f, -0.08770f)]
    [InlineData(Ease.OutBack, 0.81741f, 1.08770f)]
    [InlineData(Ease.InOutBack, -0.09968f, 0.5f)]
    [InlineData(Ease.OutElastic, 0.91161f, 1.01563f)]
    public void Eases_follow_the_common_formulas(Ease ease, float quarter, float half)
    {
        Assert.Equal(quarter, Tweens.Evaluate(ease, 0.25f), 4);
        Assert.Equal(half, Tweens.Evaluate(ease, 0.5f), 4);
    }

    /// <summary>
    /// Compared without tolerance: the bare power behind InExpo, 2^(10(t - 1)), would give about
    /// 0.001 at 0.
    /// </summary>
    [Fact]
    public void Every_ease_meets_both_ends_exactly()
    {
        foreach (var ease in Enum.GetValues<Ease>())
            Assert.Equal((0f, 1f), (Tweens.Evaluate(ease, 0), Tweens.Evaluate(ease, 1)));
    }

    [Theory]
    [InlineData(-1, 2)] // before the first key
    [InlineData(0.5f, 3.25f)] // between, pulled up by the slope it leaves with
    [InlineData(1, 4)]
    [InlineData(1.9f, 4)] // held by the infinite slope
    [InlineData(2, 8)]
    [InlineData(9, 8)]
    public void Curves_pass_their_keys_and_hold_outside(float time, float expected)
    {
        // The keys come unsorted, so the curve has to order them. At 0.5 the cubic gives 2 / 2 + 4
        // / 2 + 0.125 * 2 = 3.25.
        var curve = new Curve(new CurveKey(2, 8), new CurveKey(0, 2, 0, 2), new CurveKey(1, 4, 0, float.PositiveInfinity));
        Assert.Equal(expected, curve.Evaluate(time), 4);
    }
}
