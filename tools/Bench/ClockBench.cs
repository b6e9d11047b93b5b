/*
 * Judges the longest frame of a tour played three times through OwnProcess: Play turns each run's
 * printed lines into parts with their times, and Take sets a median against 25 ms.
 */
using System.Globalization;

namespace Velmarin.Bench;

/// <summary>The longest frame on the clock after the intro. It is felt wherever the game's thread waits, for the driver or for workers.</summary>
internal static class ClockBench
{
    public const string Tour = "tour";
    private const double Limit = 25;
    private const int Runs = 3;

    public static IEnumerable<Figure> Take()
    {
        var runs = Enumerable.Range(0, Runs).Select(_ => Play()).ToList();
        // The worst part of each run first, then the median: worst frames of 20, 31 and 24 ms give
        // 24.
        var longest = Median(runs.Select(run => run.Max(part => part.Longest)));
        var parts = runs.SelectMany(run => run).GroupBy(part => part.Name, part => part.Longest).Select(part => (part.Key, Longest: Median(part))).OrderByDescending(part => part.Longest);
        yield return new Figure(
            "lobby at rest and first openings: the longest frame on the clock", $"{longest:0.0} ms", $"{Limit} ms", longest <= Limit,
            $"median of {Runs} runs; {string.Join(", ", parts.Take(5).Select(part => $"{part.Key} {part.Longest:0.0}"))}");
    }

    /// <summary>
    /// Index 1 is the middle of three sorted values. With fewer than two values ElementAt throws.
    /// </summary>
    private static double Median(IEnumerable<double> values) => values.Order().ElementAt(Runs / 2);

    /// <summary>
    /// Split at the first space only, so a part's name may hold spaces.
    /// </summary>
    private static List<(string Name, double Longest)> Play() =>
        [.. OwnProcess.Play(Tour).Select(line => line.Split(' ', 2)).Select(line => (line[1], double.Parse(line[0], CultureInfo.InvariantCulture)))];
}
