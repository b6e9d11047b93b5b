using System.Collections.Concurrent;
using System.Globalization;

namespace Velmarin.Bench;

/// <summary>
/// The worst frame while windows, machines, features and celebrations open for the first time in a run: processor time of the game's
/// thread. Each has a process of its own, and more when that one missed the limit, of which the best counts: others use the processor too.
/// </summary>
internal static class OpeningsBench
{
    public const string Opening = "first-opening";
    private const double Limit = 12;
    private const int MostRuns = 3;

    /// <summary>Scenarios of tools/shots.</summary>
    private static readonly string[] Openings =
    [
        "options", "lucky-wheel", "wheel-win", "coin-shop", "purchase-reward", "lobby-coins", "vip-profile", "piggy-break", "offer-special", "offer-best-deal",
        "vip-level-up", "new-machines", "city", "city-shop", "machine-books", "machine-sizzling-rest", "machine-joker", "machine-vampire", "machine-tigers",
        "books-feature-start", "big-win", "gamble", "jackpot-entry", "jackpot-wheel", "devil-duel-start", "tournaments", "aphrodite-start", "lucky-free-spins",
    ];

    public static IEnumerable<Figure> Take()
    {
        var times = new ConcurrentBag<Times>();
        var both = new ParallelOptions { MaxDegreeOfParallelism = 2 };
        for (var run = 0; run < MostRuns; run++)
            Parallel.ForEach(Openings.Except(times.Where(time => time.Worst <= Limit).Select(time => time.Name)).ToList(), both, name => times.Add(Play(name)));
        var (worst, waits) = (Rank(time => time.Worst), Rank(time => time.Wait));
        yield return new Figure(
            "first openings: the worst frame", $"{worst[0].Value:0.0} ms", $"{Limit} ms", worst[0].Value <= Limit,
            $"{string.Join(", ", worst.Select(opening => $"{opening.Name} {opening.Value:0.0}"))}; the intro's last frame, which builds the lobby, {times.Min(time => time.Lobby):0.0}");
        yield return new Figure(
            "first openings: the longest wait for pictures", $"{waits[0].Value:0} ms", "", IsMet: true, string.Join(", ", waits.Take(8).Select(opening => $"{opening.Name} {opening.Value:0}")));

        List<(string Name, double Value)> Rank(Func<Times, double> what) =>
            [.. times.GroupBy(time => time.Name, what).Select(group => (group.Key, group.Min())).OrderByDescending(opening => opening.Item2)];
    }

    private static Times Play(string name)
    {
        var times = Array.ConvertAll(OwnProcess.Play($"{Opening} {name}")[0].Split(' '), part => double.Parse(part, CultureInfo.InvariantCulture));
        return new(name, times[0], times[1], times[2]);
    }

    /// <summary>In milliseconds: the lobby's worst frame and the scenario's, and how long a picture stood still until others were loaded.</summary>
    private readonly record struct Times(string Name, double Lobby, double Worst, double Wait);
}
