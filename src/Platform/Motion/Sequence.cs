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
        if (Living is { } sequence)
            sequence.Delay = Math.Max(0, seconds);
        return this;
    }

    public Sequence Id(object id)
    {
        if (Living is { } sequence)
            sequence.Id = id;
        return this;
    }

    /// <summary>The object that keys find; the sequence dies with it.</summary>
    public Sequence Target(object target)
    {
        if (Living is { } sequence)
            sequence.Target = target is LayoutRect rect ? rect.Object : target;
        return this;
    }

    public Sequence TimeScale(float factor)
    {
        if (Living is { } sequence)
            sequence.TimeScale = Math.Max(0, factor);
        return this;
    }

    public Sequence Unscaled()
    {
        if (Living is { } sequence)
            sequence.Unscaled = true;
        return this;
    }

    public Sequence OnStart(Action action)
    {
        if (Living is { } sequence)
            sequence.OnStart = action;
        return this;
    }

    /// <summary>Once a frame, after the parts have moved.</summary>
    public Sequence OnStep(Action action)
    {
        if (Living is { } sequence)
            sequence.OnStep = action;
        return this;
    }

    public Sequence OnEnd(Action action)
    {
        if (Living is { } sequence)
            sequence.OnEnd = action;
        return this;
    }

    public void Pause() => SetPaused(true);
    public void Resume() => SetPaused(false);
    public void Kill(bool finish = false) => Living?.Kill(finish);

    private void SetPaused(bool paused)
    {
        if (Living is { } sequence)
            sequence.Paused = paused;
    }
}
