/*
 * Prints what a finished simulation played beside what the brain's table predicts, as plain text
 * lines. Write works straight down: hit rate, return, win classes, then feature games and plug-in
 * income when there were some, then totals. Played shares come from the result's counters,
 * expected ones from the row counts of the table divided by its SampleCount. The local functions
 * Row and Line do the output, in the invariant culture.
 */
using System.Globalization;

namespace Velmarin.Rules.Slots;

/// <summary>Writes what a simulation brought beside what the brain's table promises.</summary>
public static class SimulationReport
{
    public static void Write(TextWriter output, string title, SimulationResult result, WinExpectationVo table, TimeSpan time)
    {
        // Rows below zero start feature games and are counted apart further down; rows of zero pay
        // nothing.
        var rows = table.MultiplierChanceList.Where(row => row.Multiplier > 0).ToList();
        double Chance(Func<MultiplierChanceVo, bool> wanted) => (double)rows.Where(wanted).Sum(row => row.Count) / table.SampleCount;

        Line($"{title}: {result.Spins:#,##0} spins in {time.TotalSeconds:0.00} s, {result.Spins / time.TotalSeconds / 1e6:0.0} million a second");
        Line($"{"",-22}{"played",14}{"expected",14}");
        Row("hit rate", result.HitRate, Chance(_ => true));
        Row("base return", result.BaseReturn, table.ExpectedReturn);
        // Chance deviation shrinks with the root of the spins: a spread of 8 over 1,000,000 brain
        // spins prints 0.00800.
        Line($"{"  give or take",-22}{table.ReturnSpread / Math.Sqrt(result.BrainSpins),14:0.00000}");
        for (var i = 0; i < SimulationResult.WinClasses.Length; i++)
        {
            var from = SimulationResult.WinClasses[i];
            var name = i + 1 < SimulationResult.WinClasses.Length ? $"{from} to {SimulationResult.WinClasses[i + 1]} bets" : $"over {from} bets";
            // Both columns sort by ClassOf, whose upper bounds are inclusive: a win of exactly 5
            // bets counts in "2 to 5 bets".
            Row("  " + name, (double)result.Distribution[i] / result.BrainSpins, Chance(row => SimulationResult.ClassOf(row.Multiplier) == i));
        }

        if (result.Features.Count > 0)
        {
            // Sorted, because the last entry is read as the longest and the 99 % mark by position:
            // of 150 games, index 148.
            var lengths = result.Features.Order().ToList();
            var starts = table.MultiplierChanceList.Where(row => row.Multiplier < 0).Sum(row => row.Count);
            Row("feature games", (double)lengths.Count / result.BrainSpins, (double)starts / table.SampleCount);
            Line($"{"  mean win",-22}{result.FeatureWin / lengths.Count,14:0.0} bets");
            if (lengths[^1] > 0)
                Line($"{"  free spins",-22}{lengths.Average(),14:0.0}, 99 % within {lengths[(int)(lengths.Count * 0.99)]}, longest {lengths[^1]}");
            // Divided by all spins, not only the brain's, so that it is a direct part of the total
            // return.
            Line($"{"  return",-22}{result.FeatureWin / result.Spins,14:0.0000}");
        }

        if (result.PluginWin > 0 || result.JackpotShare > 0)
            Line($"{"collecting, jackpot",-22}{result.PluginWin / result.Spins + result.JackpotShare,14:0.0000}");
        Line($"{"total return",-22}{result.TotalReturn,14:0.0000}");
        Line($"{"longest drought",-22}{result.LongestDrought,14} spins");

        void Row(string name, double played, double expected) => Line($"{name,-22}{played,14:0.00000}{expected,14:0.00000}");

        void Line(FormattableString text) => output.WriteLine(text.ToString(CultureInfo.InvariantCulture));
    }
}
