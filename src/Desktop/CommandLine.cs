/*
 * Describes the command line: options for playing, the subcommands from CommandList, and the
 * action that starts the game when no subcommand is named. Make puts all of it together, and the
 * caller parses and invokes the result. Validators and the two parsers report bad input as errors
 * of the parse, so the action runs only with values that passed them.
 */
using System.CommandLine;
using System.CommandLine.Help;
using System.CommandLine.Parsing;
using System.Globalization;
using Velmarin.Desktop.Commands;
using Velmarin.Desktop.Start;
using Velmarin.Rules.Player;

namespace Velmarin.Desktop;

/// <summary>The program's options and commands.</summary>
internal static class CommandLine
{
    /// <summary>
    /// The input must match one of these forms exactly; the last has no time and means midnight.
    /// </summary>
    private static readonly string[] TimeForms = ["yyyy-MM-ddTHH:mm", "yyyy-MM-ddTHH:mm:ss", "yyyy-MM-dd"];

    public static Command Make()
    {
        var data = new Option<string?>("--data")
        {
            HelpName = "DIR",
            Description = "Keep all that is saved in this folder, for instance to play as somebody else.",
        };
        // A blank name is refused here, before it can reach the game as DataFolder. Without --data
        // there is no token to test, and the folder stays null.
        data.Validators.Add(result =>
        {
            if (result.Tokens is [{ Value: var folder }] && string.IsNullOrWhiteSpace(folder))
                result.AddError("--data takes the name of a folder, not an empty one.");
        });
        var seed = new Option<ulong?>("--seed")
        {
            HelpName = "N",
            CustomParser = ParseSeed,
            Description = "Begin chance with this number: the same play gives the same results.",
        };
        var now = new Option<DateTime?>("--now")
        {
            HelpName = "TIME",
            Description = "Begin at this local time, such as 2026-12-24T08:00.",
            CustomParser = ParseTime,
        };
        var window = WindowSize.Option("Size of the window; 540x960 or what fits the screen when left out. F11 fills the screen.");
        var gallery = new Option<bool>("--gallery") { Description = "Show every control, text style and effect in place of the game." };
        var allMachines = new Option<bool>("--all-machines") { Description = "Put every machine into the lobby." };
        var rewardLayer = new Option<bool>("--reward-layer") { Description = "Open the demonstration of play cash; nothing is ever paid out." };
        var level = new Option<int?>("--level")
        {
            HelpName = "N",
            Description = "Begin at this player level, past the first steps.",
        };
        level.Validators.Add(WholeNumber.FromOne<int>("--level"));

        // The variable lets a starting script put its own name into the help text; otherwise the
        // name of the executable stands there.
        var name = Environment.GetEnvironmentVariable("VELMARIN_STARTED_AS") ?? RootCommand.ExecutableName; // ./play, or a published copy
        if (name.Any(char.IsWhiteSpace))
            name = "./play"; // a command's name can't have blanks
        // A plain Command, unlike RootCommand, brings no help or version option of its own, so
        // both are listed here.
        var root = new Command(name, "VELMARIN Slots: slot machines, jackpots and a city of your own, played with play coins.")
        {
            data, seed, now, window, gallery, allMachines, level, rewardLayer, new HelpOption(), new VersionOption(),
        };
        foreach (var command in CommandList.All)
            root.Subcommands.Add(command);
        root.SetAction(result =>
        {
            // Options that were left out arrive as null or false. HasCoinsOfLevel is set in either
            // case, with or without --level.
            GameRun.Play(new GameOptions
            {
                DataFolder = result.GetValue(data),
                Seed = result.GetValue(seed),
                Now = result.GetValue(now),
                Window = result.GetValue(window),
                Gallery = result.GetValue(gallery),
                RewardLayer = result.GetValue(rewardLayer),
                Game = new StartOptions { AllMachines = result.GetValue(allMachines), Level = result.GetValue(level), HasCoinsOfLevel = true },
            });
            return 0;
        });
        return root;
    }

    /// <summary>
    /// Refuses signs below zero, fractions and anything above 18446744073709551615, the largest
    /// ulong. The null after AddError is never played with, as a failed parse doesn't run the
    /// action.
    /// </summary>
    private static ulong? ParseSeed(ArgumentResult result)
    {
        if (ulong.TryParse(result.Tokens[0].Value, out var seed))
            return seed;
        result.AddError($"--seed takes a whole number from 0, not '{result.Tokens[0].Value}'.");
        return null;
    }

    private static DateTime? ParseTime(ArgumentResult result)
    {
        var text = result.Tokens[0].Value;
        // The form alone isn't enough: 1999-12-31T23:59 matches the first one but is refused for
        // its year. AssumeLocal marks the time as local without shifting its hours.
        if (DateTime.TryParseExact(text, TimeForms, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var time) && time.Year is >= 2000 and < 3000)
            return time;
        result.AddError($"--now takes a time such as 2026-12-24T08:00, not '{text}'.");
        return null;
    }
}
