/*
 * Times new processes from just before their start until their first line of output, for the game
 * and for a bare window. Take starts them through UntilFirstLine; for the bare window that is this
 * same program, which the EmptyWindow argument leads to ShowEmptyWindow. The game's runs share one
 * temporary folder, so later runs find what the first left there.
 */
using System.Diagnostics;

namespace Velmarin.Bench;

/// <summary>From starting the process to the first picture, beside an empty window, and to the lobby.</summary>
internal static class StartBench
{
    public const string EmptyWindow = "empty-window";
    /// <summary>
    /// Odd, so that index 7 / 2 = 3 of the sorted times is the median; the loop makes eight rounds
    /// and drops the first.
    /// </summary>
    private const int Runs = 7;

    public static IEnumerable<Figure> Take()
    {
        var folder = Directory.CreateTempSubdirectory("velmarin-bench-").FullName;
        try
        {
            var game = new List<double>();
            var empty = new List<double>();
            for (var i = 0; i <= Runs; i++)
            {
                var times = (Game: UntilFirstLine("Velmarin.Desktop.dll", "", folder, "FirstPicture"), Empty: UntilFirstLine("Velmarin.Bench.dll", EmptyWindow));
                if (i == 0)
                    continue; // the second start counts: the player's data is there by then
                game.Add(times.Game);
                empty.Add(times.Empty);
            }

            game.Sort();
            empty.Sort();
            // The middle of three runs, in the folder that the rounds above have already filled.
            var lobby = Enumerable.Range(0, 3).Select(_ => UntilFirstLine("Velmarin.Desktop.dll", "", folder, "Lobby")).Order().ElementAt(1);
            yield return new Figure("start to first picture", $"{game[Runs / 2]:0} ms", "500 ms", game[Runs / 2] <= 500, $"empty window {empty[Runs / 2]:0} ms");
            yield return new Figure("start to the lobby", $"{lobby:0} ms", "3800 ms", lobby <= 3800, "the intro alone 3300 ms");
        }
        finally
        {
            // Runs too when a start throws or the caller stops enumerating early.
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>What it is compared with: the same window without a game.</summary>
    public static int ShowEmptyWindow()
    {
        using var window = GameWindow.Open("Empty", 540, 960, out var problem) ?? throw new StartException(problem);
        ((IGraphicsDevice)window).Present();
        // Must follow Present, because the measuring process stops its clock at this line.
        Console.WriteLine("shown");
        return 0;
    }

    private static double UntilFirstLine(string program, string arguments, string? home = null, string? leaveAt = null)
    {
        var clock = Stopwatch.StartNew();
        var start = new ProcessStartInfo("dotnet", $"\"{Path.Combine(AppContext.BaseDirectory, program)}\" {arguments}") { RedirectStandardOutput = true };
        foreach (var variable in new[] { "XDG_DATA_HOME", "XDG_CACHE_HOME", "XDG_STATE_HOME" })
            start.Environment[variable] = home;
        start.Environment["VELMARIN_LEAVE_AT"] = leaveAt;
        using var process = Process.Start(start)!;
        var line = process.StandardOutput.ReadLine();
        // Taken before the wait for the exit, so that closing down doesn't count.
        var time = clock.Elapsed.TotalMilliseconds;
        process.WaitForExit();
        return line is null ? throw new StartException($"{program} showed no picture.") : time;
    }
}
