/*
 * Checks every machine against its files and prints its name with "sound" or the number of faults,
 * followed by the faults themselves. The exit code is 1 as soon as one machine has a fault, so
 * that scripts can rely on it.
 */
using System.CommandLine;
using Velmarin.Content;

namespace Velmarin.Desktop.Commands;

/// <summary>Proves the data of all machines, or says what is wrong where.</summary>
internal static class CheckDataCommand
{
    public static Command Make()
    {
        var command = new Command("check-data", "Prove the outcomes of all machines.");
        command.SetAction(_ => Run());
        return command;
    }

    private static int Run()
    {
        var files = new MachineFiles();
        var sound = true;
        foreach (var machine in Machines.All)
        {
            var faults = MachineCheck.Check(machine, files);
            // Only gathers the verdict, so the machines after a faulty one are still checked.
            sound &= faults.Count == 0;
            Console.WriteLine($"{machine.Name}: {(faults.Count == 0 ? "sound" : $"{faults.Count} faults")}");
            foreach (var fault in faults)
                Console.WriteLine($"  {fault}");
        }

        return sound ? 0 : 1;
    }
}
