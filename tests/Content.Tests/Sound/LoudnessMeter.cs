/*
 * Measures how loud a stretch of stereo sound is, as one number that tests can compare. Hops sends
 * each channel through Shelf and then HighPass and gives the power of each tenth of a second.
 * Measure joins these into overlapping blocks, drops the quiet ones in two passes and averages the
 * rest. The filters remember earlier samples, so each channel has its own pair, made anew for each
 * measurement.
 */
namespace Velmarin.Content.Tests;

/// <summary>Integrated loudness by ITU-R BS.1770: weighted as an ear hears, quiet parts left out.</summary>
internal static class LoudnessMeter
{
    /// <summary>
    /// Silence is a fixed level; QuietPart counts from the average of the blocks above it.
    /// </summary>
    private const double Silence = -70, QuietPart = -10;

    /// <summary>Left and right in turn; in LUFS.</summary>
    public static double Measure(List<float> samples)
    {
        var powers = Hops(samples);
        // A block is four hops, 0.4 seconds, and starts one hop after the last: ten hops give
        // seven blocks, fewer than four give none.
        var blocks = Enumerable.Range(0, Math.Max(0, powers.Count - 3)).Select(i => powers.GetRange(i, 4).Average()).ToList();
        blocks.RemoveAll(power => Level(power) < Silence);
        if (blocks.Count == 0)
            return double.NegativeInfinity;
        // An average at -20 puts the limit at -30. The loudest block is never below the average,
        // so some block remains for the last step.
        var limit = Level(blocks.Average()) + QuietPart;
        return Level(blocks.Where(power => Level(power) >= limit).Average());
    }

    /// <summary>
    /// Zero power gives negative infinity, which the first pass removes.
    /// </summary>
    private static double Level(double power) => -0.691 + 10 * Math.Log10(power);

    // The power of each tenth of a second, both channels together.
    private static List<double> Hops(List<float> samples)
    {
        const int hop = Sound.Rate / 10;
        var powers = new List<double>();
        Filter[] left = [Shelf(), HighPass()], right = [Shelf(), HighPass()];
        // A hop counts frames of two samples each; a rest shorter than a hop is left out.
        for (var start = 0; start + hop * 2 <= samples.Count; start += hop * 2)
        {
            var sum = 0.0;
            for (var i = start; i < start + hop * 2; i += 2)
            {
                var (l, r) = (left[1].Next(left[0].Next(samples[i])), right[1].Next(right[0].Next(samples[i + 1])));
                sum += l * l + r * r;
            }

            // Divided by frames, not samples, so the channels add up.
            powers.Add(sum / hop);
        }

        return powers;
    }

    // The head: more of the heights.
    private static Filter Shelf()
    {
        const double q = 0.7071752369554196;
        var k = Math.Tan(Math.PI * 1681.974450955533 / Sound.Rate);
        var high = Math.Pow(10, 3.999843853973347 / 20);
        var middle = Math.Pow(high, 0.4996667741545416);
        // All coefficients are divided by a0, because Filter takes its output with a factor of
        // one.
        var a0 = 1 + k / q + k * k;
        return new(
            (high + middle * k / q + k * k) / a0, 2 * (k * k - high) / a0, (high - middle * k / q + k * k) / a0,
            2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
    }

    // Rumble counts less.
    private static Filter HighPass()
    {
        const double q = 0.5003270373238773;
        var k = Math.Tan(Math.PI * 38.13547087602444 / Sound.Rate);
        var a0 = 1 + k / q + k * k;
        return new(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
    }

    private sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double z1, z2;

        public double Next(double x)
        {
            var y = b0 * x + z1;
            // Needs z2 from the sample before, so it must come ahead of the next line.
            z1 = b1 * x - a1 * y + z2;
            z2 = b2 * x - a2 * y;
            return y;
        }
    }
}
