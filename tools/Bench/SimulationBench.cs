/*
 * Sets four measurements of the simulator and its data against their limits. Take is an iterator:
 * each measurement runs only when the caller asks for its figure.
 */
namespace Velmarin.Bench;

/// <summary>The economy simulator, the machine data under it, and the balance tables.</summary>
internal static class SimulationBench
{
    public static IEnumerable<Figure> Take()
    {
        var opening = MachineDataOpening.Measure();
        yield return new Figure("opening a machine's data, slowest machine", $"{opening:0.0} ms", $"{MachineDataOpening.Limit} ms", opening <= MachineDataOpening.Limit);

        var tables = BalanceTablesBuilding.Measure();
        yield return new Figure("building all balance tables", $"{tables:0.0} ms", $"{BalanceTablesBuilding.Limit} ms", tables <= BalanceTablesBuilding.Limit);

        // Here more is better, so the comparison turns round; the bare loop's speed is shown for
        // comparison and decides nothing.
        var speed = SimulationSpeed.Measure();
        yield return new Figure(
            "simulated spins a second, all cores", $"{speed / 1e6:0.0} million", $"{SimulationSpeed.Limit / 1e6} million", speed >= SimulationSpeed.Limit,
            $"bare draws {SimulationSpeed.MeasureBareLoop() / 1e6:0.0} million");

        var bytes = SimulationMemory.Measure();
        // 200 bytes over 50,000 spins are 0.004 a spin: printed as 0, but still above the limit.
        yield return new Figure("... memory allocated by a spin", $"{bytes:0.##} bytes", $"{SimulationMemory.Limit} bytes", bytes <= SimulationMemory.Limit);
    }
}
