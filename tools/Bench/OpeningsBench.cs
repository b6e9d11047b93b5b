using System.Diagnostics;
using System.Globalization;

namespace Velmarin.Bench;

/// <summary>
/// The worst frame while windows, machines and celebrations open for the first time: processor time of the game's thread.
/// Played in real time by processes of their own, of which the best time counts: others use the processor too.
/// </summary>
internal static class OpeningsBench
{
    public const string Tour = "tour-of-openings";
    private const double Limit = 12;
    private const int Runs = 3;

    public static IEnumerable<Figure> Take()
    {
        var least = new Dictionary<string, double>();
        for (var i = 0; i < Runs; i++)
        {
            foreach (var (name, time) in Play())
                least[name] = Math.Min(time, least.GetValueOrDefault(name, double.MaxValue));
        }

        var worst = least.OrderByDescending(opening => opening.Value).ToList();
        yield return new Figure(
            "first openings: the worst frame", $"{worst[0].Value:0.0} ms", $"{Limit} ms", worst[0].Value <= Limit,
            string.Join(", ", worst.Take(5).Select(opening => $"{opening.Key} {opening.Value:0.0}")) + $"; {worst.Count} openings");
    }

    private static List<(string Name, double Time)> Play()
    {
        var start = new ProcessStartInfo("dotnet", $"\"{Path.Combine(AppContext.BaseDirectory, "Velmarin.Bench.dll")}\" {Tour}") { RedirectStandardOutput = true };
        using var process = Process.Start(start)!;
        var lines = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        process.WaitForExit();
        if (process.ExitCode != 0 || lines is [])
            throw new InvalidOperationException("The tour of first openings came to no end.");
        return [.. lines.Select(line => line.Split('\t')).Select(parts => (parts[0], double.Parse(parts[1], CultureInfo.InvariantCulture)))];
    }
}
