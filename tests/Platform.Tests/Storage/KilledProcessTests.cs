/*
 * Checks that stored data survives a kill at any moment. RunAndKill starts this program again with
 * an environment variable naming a folder; in that process the module initializer takes over and
 * stores without end, printing a line for each confirmed save. The parent kills it after a random
 * delay, and KillOften reopens the folder and compares what it finds with the last line printed.
 */
using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Velmarin.Platform.Tests;

/// <summary>Kills a process at random moments while it stores every frame. VELMARIN_KILLS sets how often.</summary>
[Collection(nameof(Velmarin.Tests.Alone))]
public sealed class KilledProcessTests
{
    private const string ChildFolder = "VELMARIN_STORE_UNTIL_KILLED";

    [Fact]
    public async Task Nothing_reported_as_saved_is_lost()
    {
        var kills = int.Parse(Environment.GetEnvironmentVariable("VELMARIN_KILLS") ?? "20", CultureInfo.InvariantCulture);
        // Four rows run side by side, each in its own folder. With the default of 20, each makes 5
        // kills, and the fixed seeds repeat the same delays.
        await Task.WhenAll(Enumerable.Range(0, 4).Select(i => KillOften(kills / 4, new RandomSource((ulong)i))));
    }

    // This very program starts itself again as the one to be killed.
    [ModuleInitializer]
    internal static void StoreUntilKilled()
    {
        // An ordinary start lacks the variable and returns here. In the child this runs as the
        // module is loaded, and the loop below never lets it get any further.
        if (Environment.GetEnvironmentVariable(ChildFolder) is not { } folder)
            return;

        using var storage = new Storage(DataFolders.Find(folder));
        // Goes on from the number found in the folder, so the frames keep rising over several
        // kills.
        for (var frame = storage.Settings.Int("first") + 1; ; frame++)
        {
            storage.Settings.Set("first", frame);
            storage.Settings.Set("second", $"{frame}");
            storage.Files.Write("frame.txt", $"{frame} {new string('x', 5000)} {frame}");
            storage.EndFrame();
            // A frame is reported after Flush has confirmed it, so a printed number is a promise
            // that the parent can hold the storage to.
            if (frame % 3 == 0 && storage.Flush())
                Console.WriteLine($"saved {frame}.");
        }
    }

    private static async Task KillOften(int kills, RandomSource random)
    {
        using var folder = new TestFolder();
        // The folder is kept between rounds, so each start also has to cope with what the previous
        // kill left behind.
        for (var i = 0; i < kills; i++)
        {
            var saved = await RunAndKill(folder, random.Int(0, 60));
            using var storage = new Storage(folder.Folders);
            var first = storage.Settings.Int("first");
            // Both settings were written in the same frame, so finding two different numbers would
            // mean half a save.
            Assert.Equal($"{first}", storage.Settings.Text("second"));
            Assert.True(first >= saved, $"{saved} was reported as saved, {first} was found");

            var words = storage.Files.Read("frame.txt")!.Split(' ');
            // The number stands at both ends of a long text, so a file cut short or mixed from two
            // frames is noticed.
            Assert.Equal((3, words[0]), (words.Length, words[2]));
            // A kill between the two may leave the file one frame behind: with 31 in the settings
            // and 30 reported, 30 or 31 will do; with 31 reported, just 31.
            Assert.InRange(long.Parse(words[0], CultureInfo.InvariantCulture), Math.Max(saved, first - 1), first); // stored after the settings of its frame
        }
    }

    private static async Task<long> RunAndKill(TestFolder folder, int milliseconds)
    {
        // Taking the extension off the assembly's path gives the program that can be started
        // directly.
        var program = Path.ChangeExtension(typeof(KilledProcessTests).Assembly.Location, null);
        var start = new ProcessStartInfo(program) { RedirectStandardOutput = true, Environment = { [ChildFolder] = folder.File("") } };
        using var process = Process.Start(start)!;
        // Waiting for the first line makes sure that at least one save was reported before the
        // kill.
        var output = await process.StandardOutput.ReadLineAsync(); // from here on it is at work
        await Task.Delay(milliseconds);
        process.Kill();
        output += "\n" + await process.StandardOutput.ReadToEndAsync();
        await process.WaitForExitAsync();
        // The full stop marks a whole line. Without it, "saved 123" cut to "saved 12" would pass
        // for a smaller number.
        var last = output.Split('\n').Last(line => line.EndsWith('.')); // the kill may cut a line
        return long.Parse(last["saved ".Length..^1], CultureInfo.InvariantCulture);
    }
}
