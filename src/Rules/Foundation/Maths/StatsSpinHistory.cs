namespace Velmarin.Rules.Foundation;

/// <summary>How a balance went: its slope and how far it strayed from a straight line, in percent of the first value a spin.</summary>
public readonly record struct StatsSpinHistory(double stats_difference, double stats_linear_deviation, double stats_linear_standard_deviation)
{
    /// <summary>All 0 for fewer than two values, and for a first value of 0: there is nothing to take percents of.</summary>
    public static StatsSpinHistory From(IReadOnlyList<long> values)
    {
        if (values.Count < 2 || values[0] == 0)
            return default;
        var (first, steps) = (values[0], values.Count - 1);
        var slope = (double)(values[^1] - first) / steps;
        var (sum, squares) = (0.0, 0.0);
        for (var i = 1; i <= steps; i++)
        {
            var deviation = values[i] - (first + slope * i);
            sum += deviation;
            squares += deviation * deviation;
        }

        return new(Percent(slope), Percent(sum / steps), Percent(Math.Sqrt(squares / steps)));

        // Three decimals, the rest cut off.
        double Percent(double value) => (long)(value / first * 100_000) / 1000f;
    }
}
