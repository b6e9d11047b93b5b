namespace Velmarin.Platform;

/// <summary>What tweens and sequences share: a pooled slot whose version tells old handles from the present use.</summary>
internal abstract class Motion
{
    // Sums of frame times and float seconds never meet exactly.
    protected const double Tolerance = 1e-5;

    public int Version { get; private set; }
    public bool IsAlive { get; private set; }
    public long MadeIn { get; private set; }
    public object? Id { get; set; }

    /// <summary>A rectangle stands for its object.</summary>
    public object? Target { get; set => field = ObjectOf(value); }

    /// <summary>The sequence that moves this tween; none: it moves by itself.</summary>
    public SequenceMotion? Owner { get; set; }
    public double Delay { get; set => field = Math.Max(0, value); }
    public double TimeScale { get; set => field = Math.Max(0, value); }
    public bool Unscaled { get; set; }

    /// <summary>A part pauses with its whole sequence.</summary>
    public bool Paused
    {
        get => Owner?.Paused ?? field;
        set
        {
            if (Owner is null)
                field = value;
            else
                Owner.Paused = value;
        }
    }

    public Action? OnStart { get; set; }
    public Action? OnStep { get; set; }
    public Action? OnEnd { get; set; }
    protected double Time { get; set; }

    public void Open(long frame)
    {
        IsAlive = true;
        MadeIn = frame;
        Time = Delay = 0;
        TimeScale = 1;
        Unscaled = Paused = false;
    }

    /// <summary>Moves on by seconds that the own time scale has not touched yet.</summary>
    public void Step(double seconds)
    {
        Time += seconds * TimeScale;
        if (Time + Tolerance >= Delay)
            MoveTo(Math.Max(0, Time - Delay));
    }

    /// <summary>Brings everything to where it stands at a time after the delay, and ends when that is the end.</summary>
    protected abstract void MoveTo(double time);

    /// <summary>True when the thing in motion is gone.</summary>
    public virtual bool IsOrphan => Target is IDestroyable { IsDestroyed: true };

    public abstract void Kill(bool finish);

    /// <summary>Frees the slot first, so that the callback finds its own tween ended and may start the next.</summary>
    protected void Close(bool tell)
    {
        var (action, target) = (OnEnd, Target);
        IsAlive = false;
        Version++;
        Forget();
        if (tell)
            Call(action, "end", target);
    }

    protected virtual void Forget()
    {
        Id = Target = null;
        OnStart = OnStep = OnEnd = null;
        Owner = null;
    }

    public bool Matches(object key) => Same(Id, key) || Same(Target, ObjectOf(key));

    private static object? ObjectOf(object? key) => key is LayoutRect rect ? rect.Object : key;

    private static bool Same(object? mine, object? key) =>
        ReferenceEquals(mine, key) || (key is string or ValueType && key.Equals(mine));

    protected static void Call(Action? action, string part, object? target)
    {
        if (action is null)
            return;
        try
        {
            action();
        }
        catch (Exception error)
        {
            Report(error, part, target);
        }
    }

    protected static void Report(Exception error, string part, object? target) =>
        World.Current.Log.Report(error, $"{part} of a tween of {Describe(target)}");

    private static string Describe(object? target) => target switch
    {
        SceneObject o => o.Path,
        Component c => $"{c.GetType().Name} on {c.Owner?.Path}",
        null => "a value",
        _ => target.ToString() ?? "",
    };
}
