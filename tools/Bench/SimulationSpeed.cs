using System.Diagnostics;
using Velmarin.Content;
using Velmarin.Rules.Slots;

namespace Velmarin.Bench;

/// <summary>Simulated spins a second on all cores: at least 10 million. Beside it the same draws from plain arrays.</summary>
internal static class SimulationSpeed
{
    public const double Limit = 10e6;
    private const long Spins = 100_000_000;

    public static double Measure()
    {
        var simulator = new SpinSimulator(Machines.Open(Machines.Find("Sizzling")!), brainType: 1);
        simulator.Run(Spins / 20, seed: 1); // compiles and warms up
        var watch = Stopwatch.StartNew();
        simulator.Run(Spins, seed: 1);
        return Spins / watch.Elapsed.TotalSeconds;
    }

    /// <summary>A sample's multiplier straight from an array, one outcome's pay from another: what no simulation can beat by much.</summary>
    public static double MeasureBareLoop()
    {
        var table = new SizzlingMachine().CreateOdds()[0];
        var wins = Enumerable.Range(0, table.SampleCount).Select(table.MultiplierOf).ToArray();
        Play(Spins / 20);
        var watch = Stopwatch.StartNew();
        Play(Spins);
        return Spins / watch.Elapsed.TotalSeconds;

        void Play(long spins)
        {
            var sums = new double[Environment.ProcessorCount];
            Parallel.For(0, sums.Length, core =>
            {
                var (random, sum) = (new RandomSource((ulong)core), 0.0);
                var pays = new float[40];
                for (var i = spins / sums.Length; i > 0; i--)
                {
                    var win = wins[random.Int(0, wins.Length)];
                    sum += win + pays[random.Int(0, pays.Length)];
                }

                sums[core] = sum;
            });
        }
    }
}
