using Velmarin.Content;

namespace Velmarin.Desktop;

/// <summary>"check-data": proves the data of all machines, or says what is wrong where.</summary>
public static class CheckDataCommand
{
    public static int Run(string[] args)
    {
        if (args.Length > 0)
        {
            Console.Error.WriteLine("check-data takes no arguments.");
            return 1;
        }

        var files = new MachineFiles();
        var faults = 0;
        foreach (var machine in Machines.All)
        {
            var found = MachineCheck.Check(machine, files);
            faults += found.Count;
            Console.WriteLine($"{machine.DataId}: {(found.Count == 0 ? "sound" : $"{found.Count} faults")}");
            foreach (var fault in found)
                Console.WriteLine($"  {fault}");
        }

        return faults == 0 ? 0 : 1;
    }
}
