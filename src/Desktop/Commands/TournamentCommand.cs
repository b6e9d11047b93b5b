/*
 * Runs tournaments without any screen, driven by the test configuration of the social logic. Make
 * offers the type names without their common prefix, and the action puts it back before calling
 * Run. Run fills a fresh world with the one machine definition, player level and win odds that the
 * tournament needs, then lets SocialTestConfig play. The output is a line for each tournament, the
 * log of steps, or the final table. NoScreens stands in for the user interface that SocialLogic
 * asks for.
 */
using System.CommandLine;
using Velmarin.Content;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Desktop.Commands;

/// <summary>Plays a whole tournament at once and prints its final table, or sums up many.</summary>
internal static class TournamentCommand
{
    /// <summary>
    /// Cut off each type for the command line and added again for Run, so every configured type has
    /// to begin with it.
    /// </summary>
    private const string Prefix = "SlotDefSocial";
    private const string Machine = "Social";

    /// <summary>
    /// The order of the configuration is kept, and the first entry is the default type.
    /// </summary>
    private static readonly string[] Types = [.. new SocialConfig().Tournaments().Select(setup => setup.TournamentType[Prefix.Length..])];

    public static Command Make()
    {
        var type = new Argument<string>("TYPE") { Description = $"One of {string.Join(", ", Types)}.", DefaultValueFactory = _ => Types[0] };
        // Checks only a typed name; the default comes from Types itself and brings no token.
        type.Validators.Add(result =>
        {
            if (result.Tokens is [var token] && Find(token.Value) is null)
                result.AddError($"There is no tournament '{token.Value}'. There are {string.Join(", ", Types)}.");
        });
        var times = new Option<int>("--times") { HelpName = "N", Description = "Print a summary line for each of so many tournaments.", DefaultValueFactory = _ => 1 };
        var bet = new Option<long?>("--bet") { HelpName = "N", Description = "The bet of each spin; the smallest when left out." };
        var steps = new Option<bool>("--steps") { Description = "Print each step of the tournament instead of its table." };
        var seed = SimulateCommand.SeedOption();
        times.Validators.Add(WholeNumber.FromOne<int>("--times"));
        bet.Validators.Add(WholeNumber.FromOne<long>("--bet"));

        var command = new Command("tournament", "Play a whole tournament and print how it ended.") { type, times, bet, steps, seed };
        command.SetAction(result =>
        {
            // Find turns the typed name into the spelling used in Types, which matters because Run
            // compares the slot id exactly.
            Run(Console.Out, Prefix + Find(result.GetValue(type)!), result.GetValue(times), result.GetValue(bet), result.GetValue(steps), result.GetValue(seed));
            return 0;
        });
        return command;
    }

    public static void Run(TextWriter output, string type, int times, long? bet, bool steps, ulong seed)
    {
        // Comes first, since the lines below write to static game state that should belong to this
        // world.
        using var world = new World(WorldSeams.Quiet() with { Catalogue = GameContent.Catalogue, Seed = seed });
        TimeManager.Init(PlayerProfile.Current.TimeManagerState, null);
        // The next line reads entry 0 as this machine, so the list has to be empty up to here.
        SlotsFactory.DefinitionsList.Add(SlotsFactory.SocialDefinitions().Find(machine => machine._SlotId == type)!);
        // Lifts the player to the level that the machine asks for.
        PlayerProfile.Current.PlayerLevel = SlotsFactory.DefinitionsList[0]._LevelNeed;
        WinPrototypes.Instance.SlotsData[Machine] = new() { WinExpectations = Machines.Find(Machine)!.CreateOdds() };

        // The player starts with money for 10,000 bets: with a bet of 500, that is 5,000,000
        // coins.
        var spin = bet ?? SocialHelper.GetMinBet(type);
        var logic = new SocialLogic(new NoScreens());
        logic.Data.Init();
        var test = new SocialTestConfig(logic)
        {
            Tournament = type,
            PlayerBet = spin,
            Money = spin * 10_000,
            StatisticLog = times > 1,
            Itterations = times,
        };
        test.RunTest();
        // The heading names the columns of the statistic lines that StatisticLog switches on for
        // more than one tournament.
        if (times > 1)
            output.WriteLine("number target place return won bet highest-bet players pool prize balance level last-spin");
        // Several tournaments always print the log, with or without --steps. Only a single one
        // without --steps gets the table, taken from the tournament that the test kept in Played.
        if (times > 1 || steps)
            test.Log.ForEach(output.WriteLine);
        else
            WriteTable(output, test.Played!);
    }

    /// <summary>
    /// Ignores case and returns the entry as Types spells it, or null when there is none, which the
    /// validator turns into an error.
    /// </summary>
    private static string? Find(string name) => Array.Find(Types, type => type.Equals(name, StringComparison.OrdinalIgnoreCase));

    private static void WriteTable(TextWriter output, TournamentController tournament)
    {
        // Has to run before the loop below prints the nicknames.
        tournament.NameOpponents();
        output.WriteLine($"{tournament.GetTotalPlayers()} players, prize pool {tournament.GetJackpot():N0}, player led to place {tournament.GetTargetPos() + 1}");
        output.WriteLine($"{"",3}  {"",-18} {"points",10} {"prize",18}  style");
        // The place is the index in Players plus one, so the table relies on that list being in
        // order of rank.
        foreach (var (place, player) in tournament.Data.Players.Index())
        {
            // A missing or zero prize leaves the cell blank.
            var prize = player.GetJackpotWin() is > 0 and var coins ? $"{coins:N0}" : "";
            output.WriteLine($"{place + 1,3}  {player.Nick,-18} {player.GetPoints(),10:N0} {prize,18}  {player.CurrentEAi.ToString().ToLowerInvariant()}");
        }
    }

    /// <summary>Nobody watches.</summary>
    private sealed class NoScreens : ISocialScreens
    {
        /// <summary>
        /// Fixed answers of a screen with no popup, no machine and nothing under way. The Show
        /// methods do nothing, so the logic runs on without a display.
        /// </summary>
        public int OpenPopups => 0;
        public string? ShownMachine => null;
        public bool IsIdle => true;

        public void ShowSelection()
        {
        }

        public void ShowMachine(SlotsDefinition machine)
        {
        }

        public void ShowLobby()
        {
        }

        public void ShowResult(TournamentClaim claim)
        {
        }
    }
}
