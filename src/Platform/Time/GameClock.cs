namespace Velmarin.Platform;

/// <summary>Game time (scaled), real time since start, and the wall clock. Times are in seconds and constant within a frame.</summary>
public sealed class GameClock
{
    public double Time { get; internal set; }
    public double Delta { get; internal set; }
    public double SmoothDelta { get; internal set; }
    public double RealTime { get; internal set; }
    public double RealDelta { get; internal set; }

    /// <summary>0 and more; counts from the next frame.</summary>
    public double Scale { get; set; } = 1;
    public long FrameNumber { get; internal set; }
    public DateTime LocalNow => throw new NotImplementedException();
    public DateTime UtcNow => throw new NotImplementedException();
}
