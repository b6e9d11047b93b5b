namespace Velmarin.Platform;

/// <summary>A handle of a running routine; stays valid for ever.</summary>
public readonly struct Routine
{
    public bool IsRunning => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
}

/// <summary>What a routine waits for.</summary>
public readonly struct Wait
{
    public static Wait Frame => throw new NotImplementedException();
    public static Wait EndOfFrame => throw new NotImplementedException();
    public static Wait FixedStep => throw new NotImplementedException();
    public static Wait Seconds(double seconds) => throw new NotImplementedException();
    public static Wait RealSeconds(double seconds) => throw new NotImplementedException();
    public static Wait Until(Func<bool> condition) => throw new NotImplementedException();
    public static Wait While(Func<bool> condition) => throw new NotImplementedException();
    public static Wait For(Routine routine) => throw new NotImplementedException();
}
