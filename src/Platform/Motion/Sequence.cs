namespace Velmarin.Platform;

/// <summary>
/// Parts on one time line; ends with its latest part. Finish a tween's settings before it is added: its length counts from then on.
/// Killing it kills its parts; finishing it runs everything still to come, in order.
/// </summary>
public readonly struct Sequence
{
    private readonly SequenceMotion? motion;
    private readonly int version;

    internal Sequence(SequenceMotion motion) => (this.motion, version) = (motion, motion.Version);

    private SequenceMotion? Living => motion is not null && motion.Version == version && motion.IsAlive ? motion : null;

    public bool IsAlive => Living is not null;
    public bool IsPaused => Living is { Paused: true };

    /// <summary>Starts when everything added so far has ended.</summary>
    public Sequence Append(Tween tween)
    {
        if (tween.Living is { } part)
            Living?.Append(part);
        return this;
    }

    /// <summary>Starts together with what was added last.</summary>
    public Sequence Join(Tween tween)
    {
        if (tween.Living is { } part)
            Living?.Join(part);
        return this;
    }

    public Sequence Insert(float at, Tween tween)
    {
        if (tween.Living is { } part)
            Living?.Insert(at, part);
        return this;
    }

    public Sequence Wait(float seconds)
    {
        Living?.Wait(seconds);
        return this;
    }

    /// <summary>Calls when everything added so far has ended.</summary>
    public Sequence Call(Action action)
    {
        Living?.Call(action);
        return this;
    }

    public Sequence CallAt(float at, Action action)
    {
        Living?.Call(at, action);
        return this;
    }

    public Sequence Delay(float seconds)
    {
        Living?.Delay = seconds;
        return this;
    }

    public Sequence Id(object id)
    {
        Living?.Id = id;
        return this;
    }

    /// <summary>The object that keys find; the sequence dies with it.</summary>
    public Sequence Target(object target)
    {
        Living?.Target = target;
        return this;
    }

    public Sequence Unscaled()
    {
        Living?.Unscaled = true;
        return this;
    }

    public Sequence OnStart(Action action)
    {
        Living?.OnStart = action;
        return this;
    }

    /// <summary>Once a frame, after the parts have moved.</summary>
    public Sequence OnStep(Action action)
    {
        Living?.OnStep = action;
        return this;
    }

    public Sequence OnEnd(Action action)
    {
        Living?.OnEnd = action;
        return this;
    }

    public void Pause() => Living?.Paused = true;
    public void Resume() => Living?.Paused = false;
    public void Kill(bool finish = false) => Living?.Kill(finish);
}
