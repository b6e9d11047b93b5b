using Velmarin.Content;
using Velmarin.Rules.Slots;

namespace Velmarin.Bench;

/// <summary>Bytes that a simulated spin allocates: none.</summary>
internal static class SimulationMemory
{
    public const double Limit = 0;
    private const int Spins = 50_000; // one part of a simulation: its own record is not a spin's

    public static double Measure()
    {
        var simulator = new SpinSimulator(Machines.Open(Machines.Find("Sizzling")!), brainType: 1);
        Allocated(Spins);
        return (Allocated(Spins) - Allocated(1)) / (double)Spins;

        long Allocated(long spins)
        {
            var least = long.MaxValue;
            for (var i = 0; i < 10; i++) // the least: others in the process allocate too
            {
                var before = GC.GetTotalAllocatedBytes(precise: true);
                simulator.Run(spins, seed: 1, workers: 1);
                least = Math.Min(least, GC.GetTotalAllocatedBytes(precise: true) - before);
            }

            return least;
        }
    }
}
