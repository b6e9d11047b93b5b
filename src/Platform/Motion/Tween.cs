namespace Velmarin.Platform;

/// <summary>
/// A handle that stays valid for ever: it knows that its own tween ended, and then every call does nothing.
/// A tween first moves in the frame after it was made. As part of a sequence it follows the sequence's time and pauses with it.
/// </summary>
public readonly struct Tween
{
    private readonly TweenMotion? motion;
    private readonly int version;

    internal Tween(TweenMotion motion) => (this.motion, version) = (motion, motion.Version);

    internal TweenMotion? Living => motion is not null && motion.Version == version && motion.IsAlive ? motion : null;

    public bool IsAlive => Living is not null;
    public bool IsPaused => Living is { Paused: true };

    /// <summary>Strength is the overshoot of the Back eases.</summary>
    public Tween Ease(Ease ease, float strength = 1.70158f)
    {
        if (Living is { } tween)
            (tween.Ease, tween.Strength, tween.Curve) = (ease, strength, null);
        return this;
    }

    /// <summary>Progress over the time from 0 to 1; the tween ends where the curve does.</summary>
    public Tween Ease(Curve curve)
    {
        Living?.Curve = curve;
        return this;
    }

    /// <summary>Comes once, before the first leg. The start value is read when it is over.</summary>
    public Tween Delay(float seconds)
    {
        Living?.Delay = seconds;
        return this;
    }

    /// <summary>The given value is applied at once, and the tween runs to the value the object had.</summary>
    public Tween From()
    {
        Living?.From(World.Current.Tweens);
        return this;
    }

    /// <summary>Counts legs: 2 back and forth = one pulse; -1 = endless.</summary>
    public Tween Loops(int legs, bool backAndForth = false)
    {
        if (Living is { } tween)
            (tween.Legs, tween.BackAndForth) = (legs == 0 ? 1 : legs, backAndForth);
        return this;
    }

    public Tween Id(object id)
    {
        Living?.Id = id;
        return this;
    }

    /// <summary>The object that keys find, in place of the one in motion; the tween dies with either.</summary>
    public Tween Target(object target)
    {
        Living?.Target = target;
        return this;
    }

    /// <summary>A factor on the speed; may change on the way.</summary>
    public Tween TimeScale(float factor)
    {
        Living?.TimeScale = factor;
        return this;
    }

    /// <summary>Follows real time, also while game time stands still.</summary>
    public Tween Unscaled()
    {
        Living?.Unscaled = true;
        return this;
    }

    /// <summary>Once, when the delay is over, before the start value is read.</summary>
    public Tween OnStart(Action action)
    {
        Living?.OnStart = action;
        return this;
    }

    /// <summary>After each move, the last one included.</summary>
    public Tween OnStep(Action action)
    {
        Living?.OnStep = action;
        return this;
    }

    /// <summary>Once, after the last leg; the tween is no longer alive then.</summary>
    public Tween OnEnd(Action action)
    {
        Living?.OnEnd = action;
        return this;
    }

    public void Pause() => Living?.Paused = true;
    public void Resume() => Living?.Paused = false;

    /// <summary>Leaves the value and calls nothing; with finish it jumps to the end value and calls OnEnd.</summary>
    public void Kill(bool finish = false) => Living?.Kill(finish);
}
