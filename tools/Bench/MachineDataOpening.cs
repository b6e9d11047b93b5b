using System.Diagnostics;
using Velmarin.Content;
using Velmarin.Rules.Slots;

namespace Velmarin.Bench;

/// <summary>Milliseconds until a machine's data is ready on the game's thread, for the slowest machine: less than 30, also the first time.</summary>
internal static class MachineDataOpening
{
    public const double Limit = 30;

    public static double Measure()
    {
        var catalogue = new Catalogue();
        Machines.Register(catalogue);
        using var world = new World(WorldSeams.Quiet() with { Catalogue = catalogue });
        return Machines.All.Max(machine =>
        {
            var watch = Stopwatch.StartNew();
            if (!WinPrototypes.Instance.InitWinData(machine.DataId))
                throw new InvalidOperationException($"{machine.DataId} does not open.");
            return watch.Elapsed.TotalMilliseconds;
        });
    }
}
