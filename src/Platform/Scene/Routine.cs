namespace Velmarin.Platform;

/// <summary>A handle of a running routine; stays valid for ever.</summary>
public readonly struct Routine
{
    internal Routine(RoutineRun run) => Run = run;
    internal RoutineRun? Run { get; }
    public bool IsRunning => Run is { Ended: false };

    /// <summary>Ends it for good, also from inside, and with it the routine that it alone waits for; their finally blocks run.</summary>
    public void Stop() => Run?.Stop();
}

/// <summary>What a routine waits for.</summary>
public readonly struct Wait
{
    private Wait(WaitKind kind, double seconds = 0, object? on = null) => (Kind, Time, On) = (kind, seconds, on);
    internal WaitKind Kind { get; }
    internal double Time { get; }
    internal object? On { get; }

    /// <summary>The next frame.</summary>
    public static Wait Frame => default;

    /// <summary>After this frame's drawing.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    /// <summary>After the next fixed step, 50 in a second of game time.</summary>
    public static Wait FixedStep => new(WaitKind.FixedStep);

    /// <summary>The first later frame whose game time has reached it.</summary>
    public static Wait Seconds(double seconds) => new(WaitKind.Seconds, seconds);
    public static Wait RealSeconds(double seconds) => new(WaitKind.RealSeconds, seconds);

    /// <summary>Tested at once and then once a frame; a condition that already holds costs no frame.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Until, on: condition);
    public static Wait While(Func<bool> condition) => new(WaitKind.While, on: condition);

    /// <summary>Goes on in the frame in which the other routine ends, however it ends.</summary>
    public static Wait For(Routine routine) => new(WaitKind.Routine, on: routine.Run);
}

internal enum WaitKind { Frame, EndOfFrame, FixedStep, Seconds, RealSeconds, Until, While, Routine }
