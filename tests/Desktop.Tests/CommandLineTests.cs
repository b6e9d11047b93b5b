/*
 * Starts the built program as a process of its own and checks its exit code and what it prints.
 * Run does this for each test that needs the process, and lets the test change the environment
 * before the start. Failures must give a code other than 0 and a single line on the error stream,
 * without a stack trace.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;

namespace Velmarin.Desktop.Tests;

/// <summary>The real program, started as a player does.</summary>
public sealed class CommandLineTests
{
    [Theory]
    [InlineData("--nonsense", "'--nonsense'")]
    [InlineData("--window 5", "--window takes a size such as 540x960, not '5'.")]
    [InlineData("--window 540x0", "--window takes")]
    [InlineData("--now tomorrow", "--now takes a time such as 2026-12-24T08:00, not 'tomorrow'.")]
    [InlineData("--now 9999-12-31", "--now takes a time such as 2026-12-24T08:00, not '9999-12-31'.")]
    [InlineData("--data \"\"", "--data takes the name of a folder, not an empty one.")]
    [InlineData("--level 0", "--level takes a whole number from 1, not '0'.")]
    [InlineData("--seed -3", "--seed takes")]
    [InlineData("tables nonsense", "There is no table nonsense. There are levels,")]
    [InlineData("tables levels --group 3", "--group takes 0, 14, 15 or 16, not '3'.")]
    [InlineData("simulate MysticBook none", "SPINS takes a whole number from 1, not 'none'.")]
    [InlineData("tournament Amateur", "There is no tournament 'Amateur'. There are Junior, Novice, Veteran, Expert, Master, Grandmaster.")]
    [InlineData("simulate-players Books --spins 0", "--spins takes a whole number from 1, not '0'.")]
    [InlineData("shots /nowhere no-such-scenario", "No scenario begins with 'no-such-scenario'.")]
    [InlineData("shots /dev/null/shots lobby", "Nothing can be written to /dev/null/shots")]
    public void A_wrong_option_is_named_in_one_sentence(string arguments, string part)
    {
        var (code, output, errors) = Run(arguments);

        Assert.NotEqual(0, code);
        // The part may be just the beginning of the sentence, so a case need not repeat all of it.
        Assert.Contains(part, errors, StringComparison.Ordinal);
        // Trim drops the line break at the end, which would otherwise count as a second, empty
        // line.
        Assert.Single(errors.Trim().Split('\n'));
        Assert.Equal("", output);
    }

    [Theory]
    [InlineData("./play")]
    [InlineData("my games/velmarin/play")]
    public void Help_explains_every_option(string startedAs)
    {
        // The variable tells the program by which command it was started; the second value has a
        // space in its path.
        var (code, output, _) = Run("--help", start => start.Environment["VELMARIN_STARTED_AS"] = startedAs);

        Assert.Equal(0, code);
        foreach (var option in (string[])["--data", "--seed", "--now", "--window", "--gallery", "--all-machines", "--level", "--reward-layer"])
            Assert.Contains(option, output, StringComparison.Ordinal);
    }

    [Fact]
    public void A_missing_display_is_one_sentence()
    {
        // The child inherits this process's environment, so DISPLAY has to be taken out for it.
        var (code, _, errors) = Run("", start => start.Environment.Remove("DISPLAY"));

        Assert.Equal(1, code);
        Assert.StartsWith("The game needs a display", errors, StringComparison.Ordinal);
        Assert.Single(errors.Trim().Split('\n'));
    }

    [Fact]
    public void A_data_folder_that_cannot_be_written_is_one_sentence()
    {
        // Without a display the program would stop with the other message, and this one could not
        // be seen.
        Assert.SkipUnless(Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 }, "This needs a display.");
        // A file stands where the parent folder should be, so no folder can be made inside it,
        // whatever rights the user has.
        var file = Path.GetTempFileName();
        try
        {
            var (code, _, errors) = Run($"--data {file}/inside");

            Assert.Equal(1, code);
            Assert.StartsWith($"The game can't write to its data folder {file}/inside", errors, StringComparison.Ordinal);
            Assert.Single(errors.Trim().Split('\n'));
        }
        finally
        {
            File.Delete(file);
        }
    }

    [Fact]
    public void Amounts_may_follow_the_players_culture()
    {
        var built = JsonNode.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Velmarin.Desktop.runtimeconfig.json")));

        // Passes when the setting is false and also when it is absent, as the cast of a missing
        // node gives null. Only true would tie the formats to the invariant culture.
        Assert.NotEqual(true, (bool?)built!["runtimeOptions"]!["configProperties"]!["System.Globalization.Invariant"]);
    }

    /// <summary>
    /// Takes the arguments as one raw command line, so the cases quote for themselves: --data ""
    /// passes an empty argument. Needs dotnet on the path and the program beside the tests.
    /// </summary>
    private static (int Code, string Output, string Errors) Run(string arguments, Action<ProcessStartInfo>? change = null)
    {
        var start = new ProcessStartInfo("dotnet", $"\"{Path.Combine(AppContext.BaseDirectory, "Velmarin.Desktop.dll")}\" {arguments}")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        change?.Invoke(start);
        using var process = Process.Start(start)!;
        // Both streams must be drained at the same time. If the errors were read only after the
        // output, a full error pipe would block the program, and the output would never end.
        var errors = process.StandardError.ReadToEndAsync();
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, output, errors.Result);
    }
}
