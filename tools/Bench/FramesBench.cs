using Velmarin.Desktop;

namespace Velmarin.Bench;

/// <summary>Whole screens of the game in steady state.</summary>
internal static class FramesBench
{
    private const double Middle = 2;
    private const double Slow = 4;

    private static readonly (string Name, GameOptions Options)[] Screens =
    [
        ("lobby", new()),
        ("gallery", new() { Gallery = true }),
    ];

    public static IEnumerable<Figure> Take()
    {
        foreach (var (name, options) in Screens)
        {
            var times = FrameTimes.Measure(name, world => GameRun.Begin(world, options), warmUp: 10);
            yield return new Figure(
                $"{name}: a frame, median and 99th percentile", $"{times.Median:0.00}, {times.Slow:0.00} ms", $"{Middle}, {Slow} ms",
                times.Median <= Middle && times.Slow <= Slow, $"bare loop {times.Bare:0.00} ms ({times.Quads} quads)");
            yield return new Figure("... memory allocated by it", $"{times.BytesPerFrame:0.#} bytes", "0 bytes", times.BytesPerFrame < 1);
        }
    }
}
