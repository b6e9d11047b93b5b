/*
 * Plays the given number of days in one to three sittings each, printing a line per day and a
 * summary at the end. Each sitting starts a PlayedGame on the current data folder, lets a
 * DayPlayer play it and closes the CoinBook for it. One RandomSource, one book and one table of
 * machines serve all sittings, so sums and faults add up over the whole run. After a sitting that
 * ends as a crash the next one uses a copied folder; otherwise the folder stays the same. The
 * folders are temporary and are deleted even when an exception passes through.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Days;

/// <summary>Plays the whole game day by day, as people do: every coin is accounted for, and the balance is told for each day.</summary>
internal static class PlayedDays
{
    /// <summary>Answers what went wrong: nothing, if all is well.</summary>
    public static IReadOnlyList<string> Run(TextWriter output, int days, ulong seed, int? level = null, long? coins = null, int spinsPerSession = 80)
    {
        // Sitting times, game seeds and the players' choices are drawn from this in turn, so one
        // more draw anywhere changes all that comes after it.
        var chance = new RandomSource(seed);
        var book = new CoinBook();
        var machines = new SortedDictionary<string, (int Spins, double Return)>();
        var start = new DateTime(2026, 3, 2, 0, 0, 0, DateTimeKind.Utc);
        var all = Directory.CreateTempSubdirectory("velmarin-days-").FullName;
        var folder = Path.Combine(all, "0");
        var memory = new List<long>();
        var sittings = 0;
        output.WriteLine($"{"day",3} {"level",5} {"coins",18} {"gems",12} {"spins",6} {"return",7} {"gifts",15} {"bought",15}  notes");
        try
        {
            for (var day = 0; day < days; day++)
            {
                var (spins, notes) = (0, new List<string>());
                var (bets, wins, bought, total) = (book.Sum("SLOT_SPIN"), book.Sum("SLOT_WIN"), book.Sum("SHOP_CREDITS"), Total(book));
                var (levelNow, coinsNow, gemsNow) = (0, 0L, 0.0);
                var sessions = chance.Int(1, 4);
                for (var session = 0; session < sessions; session++)
                {
                    // The draw stays below 200 minutes, less than the 5 hours between sittings, so
                    // they start in order: 8:00 to 11:19, 13:00 to 16:19, 18:00 to 21:19.
                    var now = start.AddDays(day).AddHours(8 + session * 5).AddMinutes(chance.Int(0, 200));
                    // True for sittings 2, 7, 12 and so on, counted over all days.
                    var crashes = ++sittings % 5 == 2;
                    // The starting level is passed only while nothing is booked; after that a
                    // sitting goes on with what the folder holds.
                    using var game = new PlayedGame(folder, now, chance.Next(), book.Sources.Count == 0 ? level : null, text => book.Fault($"{now:MM-dd HH:mm}: {text}"));
                    book.Open($"{now:MM-dd HH:mm}");
                    if (day + session == 0 && coins is { } extra)
                        ProfileHelper.AddSoftCurrency(extra - ProfileHelper.GetSoftCurrency(), "START");
                    var player = new DayPlayer(game, book, chance, machines);
                    var isOrderly = player.Play(chance.Int(spinsPerSession / 2, spinsPerSession * 3 / 2), crashes);
                    spins += player.Spins;
                    if (player.WasBroke)
                        notes.Add("out of coins");
                    (levelNow, coinsNow, gemsNow) = (PlayerProfile.Current.PlayerLevel, ProfileHelper.GetSoftCurrency(), PlayerProfile.Current.ExtraCurrency1);
                    if (isOrderly)
                        game.Quit();
                    book.Close($"{now:MM-dd HH:mm}", MasterEngine.Instance?.Book.Unpaid ?? 0, crash: !isOrderly);
                    if (isOrderly)
                        continue;
                    notes.Add("crash");
                    // Must come before the copy, or data still waiting to be written could be
                    // missing from it. The game itself is disposed only after the copy, when this
                    // turn of the loop ends.
                    game.Flush();
                    folder = MoveOn(folder, Path.Combine(all, $"{day}-{session}"));
                }

                // Bets are booked as negative sums, hence the swapped subtraction. With 500 bet,
                // 400 won, 300 bought and a total up by 250, the gifts are 250 + 500 - 400 - 300 =
                // 50.
                var (bet, won, paid) = (bets - book.Sum("SLOT_SPIN"), book.Sum("SLOT_WIN") - wins, book.Sum("SHOP_CREDITS") - bought);
                var gifts = Total(book) - total + bet - won - paid; // and jackpots
                output.WriteLine($"{day + 1,3} {levelNow,5} {coinsNow,18:N0} {gemsNow,12:N0} {spins,6} "
                    + $"{(bet > 0 ? (double)won / bet : 0),7:P0} {gifts,15:N0} {paid,15:N0}  {string.Join(", ", notes)}");
                memory.Add(GC.GetTotalMemory(forceFullCollection: true));
            }

            Summarize(output, book, machines, memory, folder);
        }
        finally
        {
            Directory.Delete(all, recursive: true);
        }

        return book.Faults;
    }

    private static long Total(CoinBook book) => book.Sources.Values.Sum(source => source.Coins);

    private static void Summarize(TextWriter output, CoinBook book, SortedDictionary<string, (int Spins, double Return)> machines, List<long> memory, string folder)
    {
        output.WriteLine();
        output.WriteLine($"{"source",-22} {"coins",22} {"gems",14}");
        foreach (var (source, (coins, gems)) in book.Sources)
            output.WriteLine($"{source.ToLowerInvariant().Replace('_', ' '),-22} {coins,22:N0} {gems,14:N0}");
        output.WriteLine();
        output.WriteLine($"{"machine",-28} {"spins",6} {"return",7}  every spin counting alike, without jackpots");
        // The mean of win divided by bet: a spin that pays double and one that pays nothing give
        // 100%, whatever their bets. The return of a day weighs by coins instead.
        foreach (var (machine, (spins, won)) in machines)
            output.WriteLine($"{machine,-28} {spins,6} {won / spins,7:P0}");
        var saved = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Sum(file => new FileInfo(file).Length);
        output.WriteLine($"Memory between the runs: {memory[memory.Count / 4] / 1e6:0.0} MB after a quarter of the days, {memory[^1] / 1e6:0.0} MB at the end; {saved / 1e6:0.0} MB on the disk");
        output.WriteLine(book.Faults.Count == 0 ? "Every coin and gem is accounted for, and no error was logged." : $"{book.Faults.Count} faults:");
        foreach (var fault in book.Faults.Take(50))
            output.WriteLine(fault);
    }

    /// <summary>Leaves the dead run its folder, which it may still write to; the next one goes on with a copy.</summary>
    private static string MoveOn(string folder, string next)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Where(file => Path.GetFileName(file) != "lock"))
        {
            var target = Path.Combine(next, Path.GetRelativePath(folder, file));
            // File.Copy neither makes folders nor overwrites, so the subfolder comes first and the
            // new folder must be unused, which the day and session in its name ensure.
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target);
        }

        return next;
    }
}
