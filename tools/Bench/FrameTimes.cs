using System.Diagnostics;
using Velmarin.Content;

namespace Velmarin.Bench;

/// <summary>What whole frames of a scene cost, beside a bare loop that draws as many quads. Without the driver's share.</summary>
internal sealed record FrameTimes(double Median, double Slow, double Bare, long SteadyBytes, double MeanBytes, int Quads)
{
    /// <summary>The row that stands under a frame's time.</summary>
    public Figure Memory => new(
        "... memory allocated by it", $"{SteadyBytes} bytes", "0 bytes", SteadyBytes == 0, $"mean with rare events {MeanBytes:0.#} bytes");

    private const double MostInMiddle = 2;
    private const double MostWhenSlow = 4;
    private const int Blocks = 20;
    private const double WarmUpSeconds = 3; // until the compiler has seen what is called often
    private const int FramesInBlock = 60;

    /// <summary>The two rows of a scene of the game, whose frames have a limit.</summary>
    public IEnumerable<Figure> Rows(string name) =>
    [
        new(
            $"{name}: a frame, median and 99th percentile", $"{Median:0.00}, {Slow:0.00} ms", $"{MostInMiddle}, {MostWhenSlow} ms",
            Median <= MostInMiddle && Slow <= MostWhenSlow, $"bare loop {Bare:0.00} ms ({Quads} quads)"),
        Memory,
    ];

    /// <summary>Builds the scene in a fresh world, lets it run for a while and measures. The pictures of both sides are kept under the name.</summary>
    public static FrameTimes Measure(string name, Action<World> build, double warmUp = 3)
    {
        using var window = GameWindow.Open("Bench", 540, 960, out var problem) ?? throw new StartException(problem);
        KeepPictures(name, window, build, warmUp);

        using var services = new StandIns();
        using var world = Make(new BenchDevice(window, isSilent: true), services, window);
        build(world);
        Run(world, warmUp);
        using var bare = new BareLoop(world, isSilent: true);
        for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalSeconds < WarmUpSeconds;)
        {
            Run(world, seconds: 1);
            bare.Enter();
            for (var i = 0; i < FramesInBlock; i++)
                bare.Frame();
            bare.Leave();
        }

        var frames = new double[Blocks * FramesInBlock];
        var bareFrames = new double[frames.Length];
        var bytes = new long[frames.Length];
        for (var block = 0; block < Blocks; block++)
        {
            for (var i = 0; i < FramesInBlock; i++)
            {
                var (before, start) = (GC.GetAllocatedBytesForCurrentThread(), ThreadTime.Milliseconds);
                world.Frame(1 / 60.0);
                frames[block * FramesInBlock + i] = ThreadTime.Milliseconds - start;
                bytes[block * FramesInBlock + i] = GC.GetAllocatedBytesForCurrentThread() - before;
            }

            bare.Enter();
            for (var i = 0; i < FramesInBlock; i++)
            {
                var start = ThreadTime.Milliseconds;
                bare.Frame();
                bareFrames[block * FramesInBlock + i] = ThreadTime.Milliseconds - start;
            }

            bare.Leave();
        }

        if (world.Log.Errors is [var error, ..])
            throw new InvalidOperationException($"{name} is not measured in good order: {error}");
        Array.Sort(frames);
        Array.Sort(bareFrames);
        Array.Sort(bytes);
        return new FrameTimes(frames[frames.Length / 2], frames[frames.Length * 99 / 100], bareFrames[frames.Length / 2], bytes[bytes.Length / 2], bytes.Average(), bare.Quads);
    }

    // A loop that draws nothing is wonderfully fast: look at both.
    private static void KeepPictures(string name, GameWindow window, Action<World> build, double warmUp)
    {
        using var services = new StandIns();
        using var world = Make(new BenchDevice(window, isSilent: false), services, window);
        build(world);
        Run(world, warmUp);
        var folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "..", "bench-pictures")).FullName;
        File.WriteAllBytes(Path.Combine(folder, name + ".png"), world.Graphics.ReadWindow()!.ToPng());
        using var bare = new BareLoop(world, isSilent: false);
        bare.Enter();
        File.WriteAllBytes(Path.Combine(folder, name + "-bare.png"), bare.Picture().ToPng());
    }

    private static World Make(IGraphicsDevice device, StandIns services, GameWindow window)
    {
        var world = new World(WorldSeams.Quiet() with { Graphics = device, Outside = services.Services, Catalogue = GameContent.Catalogue });
        window.FitScreen(world);
        return world;
    }

    private static void Run(World world, double seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
            world.Frame(1 / 60.0);
    }
}
