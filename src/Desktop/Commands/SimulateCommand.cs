/*
 * Plays a number of spins on one machine and reports the result beside the table they were drawn
 * from. Make describes the arguments, and Run picks the table, simulates and writes the report.
 * MachineArgument and SeedOption also serve simulate-players, so a change to them alters both
 * commands.
 */
using System.CommandLine;
using System.Diagnostics;
using Velmarin.Content;
using Velmarin.Rules.Slots;

namespace Velmarin.Desktop.Commands;

/// <summary>Plays spins without reels and sets what came beside what the brain's table promises.</summary>
internal static class SimulateCommand
{
    public static Command Make()
    {
        var machine = MachineArgument();
        var spins = new Argument<long>("SPINS") { Description = "How many spins to play." };
        var brain = new Option<int?>("--brain")
        {
            HelpName = "N",
            Description = "The table to draw from, the machine's first one when left out: 1 is the usual one, 2 that for rich players, 4 to 6 those of the jackpot machines' bets.",
        };
        var seed = SeedOption();
        spins.Validators.Add(WholeNumber.FromOne<long>("SPINS"));

        var command = new Command("simulate", "Play spins of a machine and compare them with its tables.") { machine, spins, brain, seed };
        // Find can't give null here, because the validator in MachineArgument has already refused
        // unknown names.
        command.SetAction(result => Run(
            Machines.Find(result.GetValue(machine)!)!, result.GetValue(spins), result.GetValue(brain), result.GetValue(seed)));
        return command;
    }

    public static Argument<string> MachineArgument()
    {
        var machine = new Argument<string>("MACHINE") { Description = "The machine, such as MysticBook or Sizzling." };
        machine.Validators.Add(result =>
        {
            // An argument with no token passes; simulate-players relies on this when it makes the
            // machine optional.
            if (result.Tokens is not [{ Value: var name }])
                return; // where it may be left out
            if (Machines.Find(name) is null)
                result.AddError($"There is no machine '{name}'. There are {string.Join(", ", Machines.All.Select(machine => machine.Name))}.");
        });
        return machine;
    }

    /// <summary>
    /// With the fixed default of 1, two runs without --seed repeat each other; only another number
    /// gives other spins.
    /// </summary>
    public static Option<ulong> SeedOption() => new("--seed")
    {
        HelpName = "N",
        Description = "The same number gives the same result.",
        DefaultValueFactory = _ => 1,
    };

    private static int Run(Machine machine, long spins, int? brain, ulong seed)
    {
        var data = Machines.Open(machine);
        // Without --brain the first table matches. From here on table.BrainType is used, since
        // brain may be null.
        if (data.WinExpectations!.Find(table => brain is null || table.BrainType == brain) is not { } table)
            throw new StartException($"{machine.Name} has no brain {brain}. It has {string.Join(", ", data.WinExpectations.Select(table => table.BrainType))}.");

        var simulator = machine.CreateSimulator(data, table.BrainType);
        // Started after the data is open and the simulator made, so the reported time leaves
        // loading out.
        var watch = Stopwatch.StartNew();
        // The bar redraws its line with carriage returns, which would litter a file or pipe.
        var result = simulator.Run(spins, seed, progress: Console.IsOutputRedirected ? null : new ProgressBar(spins).Show);
        SimulationReport.Write(Console.Out, $"{machine.Name}, brain {table.BrainType}", result, table, watch.Elapsed);
        return 0;
    }
}
