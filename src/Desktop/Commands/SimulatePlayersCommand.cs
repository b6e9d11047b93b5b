/*
 * Simulates play in one of two ways, chosen by whether a machine is named. Without one, PlayedDays
 * plays the whole game for --days; with one, SlotLogTestNew plays careers on that machine and its
 * lines are printed under a matching heading. The options belong to one way or the other:
 * --players, --spins, --bet and --return have no effect on the whole game, and --days has none on
 * a single machine.
 */
using System.CommandLine;
using Velmarin.Content;
using Velmarin.Desktop.Days;
using Velmarin.Rules.Slots;

namespace Velmarin.Desktop.Commands;

/// <summary>
/// Plays the whole game for weeks and accounts for each coin; or whole careers on one machine, with bets, levels and rewards:
/// one line a spin, or one a player.
/// </summary>
internal static class SimulatePlayersCommand
{
    public static Command Make()
    {
        // Supplies the defaults of --spins and --coins and is the base of the settings below, so
        // whatever no option sets keeps its usual value.
        var usual = new SlotTestSettings();
        var machine = SimulateCommand.MachineArgument();
        // The shared argument demands a machine; here it may be missing, and its validator lets
        // that pass.
        machine.Arity = ArgumentArity.ZeroOrOne;
        machine.Description += " Without one the whole game is played, day by day.";
        var days = new Option<int>("--days") { HelpName = "N", Description = "The days that the whole game is played for.", DefaultValueFactory = _ => 60 };
        var players = new Option<int>("--players") { HelpName = "N", Description = "Print a summary line for each of so many players.", DefaultValueFactory = _ => 1 };
        var spins = new Option<long>("--spins") { HelpName = "N", Description = "The most spins a player plays.", DefaultValueFactory = _ => usual.MaxSpins };
        var coins = new Option<long>("--coins") { HelpName = "N", Description = "Coins at the start.", DefaultValueFactory = _ => usual.StartCredit };
        var bet = new Option<long?>("--bet") { HelpName = "N", Description = "The bet of each spin; a part of the balance when left out." };
        var level = new Option<int>("--level") { HelpName = "N", Description = "The player level at the start.", DefaultValueFactory = _ => 1 };
        var rtp = new Option<double?>("--return") { HelpName = "PART", Description = "The return that game sessions aim at, as 0.9; by the player's history when left out." };
        var seed = SimulateCommand.SeedOption();
        days.Validators.Add(WholeNumber.FromOne<int>("--days"));
        players.Validators.Add(WholeNumber.FromOne<int>("--players"));
        spins.Validators.Add(WholeNumber.FromOne<long>("--spins"));
        coins.Validators.Add(WholeNumber.FromOne<long>("--coins"));
        bet.Validators.Add(WholeNumber.FromOne<long>("--bet"));
        level.Validators.Add(WholeNumber.FromOne<int>("--level"));

        var command = new Command("simulate-players", "Play the game, or one machine, as players do.") { machine, days, players, spins, coins, bet, level, rtp, seed };
        command.SetAction(result =>
        {
            // Level and coins go through Given, so the whole game learns whether they were typed
            // or are just defaults. An empty result gives exit code 0, anything in it 1.
            if (result.GetValue(machine) is not { } name)
                return PlayedDays.Run(Console.Out, result.GetValue(days), result.GetValue(seed), Given(level, result), Given(coins, result)).Count == 0 ? 0 : 1;
            // The bet decides three settings together: --bet 500 gives Bet 500 with PercentBet and
            // AutoBet off, while no --bet gives 0 with both on. More than one player switches to a
            // summary line for each.
            var settings = usual with
            {
                MoreIterations = result.GetValue(players) > 1,
                Iterations = result.GetValue(players),
                MaxSpins = result.GetValue(spins),
                StartCredit = result.GetValue(coins),
                StartLevel = result.GetValue(level),
                Bet = result.GetValue(bet) ?? 0,
                PercentBet = result.GetValue(bet) is null,
                AutoBet = result.GetValue(bet) is null,
                TestRTP = result.GetValue(rtp),
            };
            var id = Machines.Find(name)!.DataId;
            // Chosen by the same flag that the settings carry, so keep these headings in step with
            // the lines that RunTest gives.
            Console.WriteLine(settings.MoreIterations
                ? "spins balance level rewards highest lowest slope deviation spread"
                : "spin level balance bet win after lower upper extreme experience next-level reward");
            foreach (var line in new SlotLogTestNew(settings, GameContent.Catalogue) { Seed = result.GetValue(seed) }.RunTest(id, id))
                Console.WriteLine(line);
            return 0;
        });
        return command;
    }

    /// <summary>
    /// Null unless the option was typed. With --level left out GetValue would still give the
    /// default 1, the same as for a typed --level 1; the Implicit mark tells the two apart.
    /// </summary>
    private static T? Given<T>(Option<T> option, ParseResult result)
        where T : struct =>
        result.GetResult(option) is { Implicit: false } ? result.GetValue(option) : null;
}
