namespace Velmarin.Platform;

/// <summary>Game time (scaled), real time since start, and the wall clock. Times are in seconds and constant within a frame.</summary>
public sealed class GameClock
{
    /// <summary>Sums of deltas miss a round time by less than this: ten times 0.01 s have reached 0.1 s.</summary>
    internal const double Hair = 1e-9;
    private const double LongestDelta = 0.1;
    private readonly ITimeSource wall;
    private readonly double[] lastDeltas = new double[10];
    private double scale = 1;

    internal GameClock(ITimeSource wall) => this.wall = wall;

    public double Time { get; private set; }

    /// <summary>Game time since the last frame: at most 0.1 s times the scale, so a dragged window causes no jump.</summary>
    public double Delta { get; private set; }

    /// <summary>The mean of the last 10 deltas.</summary>
    public double SmoothDelta { get; private set; }
    public double RealTime { get; private set; }
    public double RealDelta { get; private set; }
    public long FrameNumber { get; private set; }

    /// <summary>0 and more; counts from the next frame.</summary>
    public double Scale
    {
        get => scale;
        set
        {
            if (!(value >= 0 && double.IsFinite(value)))
                throw new ArgumentOutOfRangeException(nameof(value), value, "A time scale is 0 or more.");
            scale = value;
        }
    }

    /// <summary>The player's wall clock. It has no kind: .NET's own conversions would use the machine's zone.</summary>
    public DateTime LocalNow => DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(UtcNow, wall.Zone), DateTimeKind.Unspecified);
    public DateTime UtcNow => DateTime.SpecifyKind(wall.UtcNow, DateTimeKind.Utc);

    internal void Advance(double realSeconds)
    {
        RealDelta = Math.Max(0, realSeconds);
        RealTime += RealDelta;
        var unscaled = Math.Min(RealDelta, LongestDelta);
        Delta = unscaled * scale;
        Time += Delta;

        lastDeltas[FrameNumber % lastDeltas.Length] = unscaled;
        FrameNumber++;
        var known = (int)Math.Min(FrameNumber, lastDeltas.Length);
        var sum = 0.0;
        for (var i = 0; i < known; i++)
            sum += lastDeltas[i];
        SmoothDelta = sum / known * scale;
    }
}
