namespace Velmarin.Bench;

/// <summary>All measurements. Each stands in a file of its own and adds a line here.</summary>
internal static class MeasurementList
{
    public static readonly Measurement[] All =
    [
        new("drawing", DrawingBench.Take), // the first: what the compiler has seen before would change it
        new("city", CityBench.Take),
        new("frames", FramesBench.Take),
        new("machines", MachinesBench.Take),
        new("openings", OpeningsBench.Take),
        new("clock", ClockBench.Take),
        new("start", StartBench.Take),
        new("memory", MemoryBench.Take),
        new("simulation", SimulationBench.Take),
    ];
}
