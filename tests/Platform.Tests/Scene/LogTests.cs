/*
 * Checks the log: repeated texts are folded, dates keep one calendar, and files are limited in
 * size and number. The first two tests catch lines through the driver's LogSink, while the last
 * writes to a real temporary folder.
 */
using System.Globalization;

namespace Velmarin.Platform.Tests;

public sealed class LogTests
{
    [Fact]
    public void The_same_text_comes_once_a_second_with_a_count()
    {
        var lines = new List<string>();
        // The first 24 characters are cut off because they hold the changing time. The driver is
        // disposed before the checks, so lines written at its end are counted too.
        using (var driver = new Driver(seams => seams with { LogSink = line => lines.Add(line[24..]) }))
        {
            for (var i = 0; i < 90; i++)
            {
                driver.World.Log.Warning("again");
                driver.Run();
            }
        }

        Assert.Equal("warning again", lines[0]);
        Assert.InRange(lines.Count, 3, 4);
        Assert.Matches(@"^warning again \(\d\d more\)$", lines[1]);
    }

    [Fact]
    public void Dates_do_not_follow_the_players_calendar()
    {
        var line = "";
        // The Thai culture counts years in the Buddhist calendar, 543 ahead, so a date formatted
        // with it would not match.
        using var driver = new Driver(seams => seams with { Culture = new CultureInfo("th-TH"), LogSink = text => line = text });
        driver.World.Log.Info("now");
        Assert.Equal(string.Create(CultureInfo.InvariantCulture, $"{driver.Now:yyyy-MM-dd}"), line[..10]);
    }

    [Fact]
    public void Files_turn_over_and_five_are_kept()
    {
        var folder = Directory.CreateTempSubdirectory("log").FullName;
        try
        {
            using (var file = new LogFile(folder))
            {
                // 90 lines of 100,000 characters make 9 million, more than five files of at most
                // 1.2 million can hold, so the oldest must have been deleted.
                var line = new string('x', 100_000);
                for (var i = 0; i < 90; i++)
                    file.Write(line);
                file.Write("last");
            }

            var files = Directory.GetFiles(folder);
            Assert.Equal(5, files.Length);
            Assert.All(files, path => Assert.InRange(new FileInfo(path).Length, 1, 1_200_000));
            // The newest text is in game.log, the file being written, and not in one that was
            // turned over.
            Assert.EndsWith("last\n", File.ReadAllText(Path.Combine(folder, "game.log")), StringComparison.Ordinal);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
