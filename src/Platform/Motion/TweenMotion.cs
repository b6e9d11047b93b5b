/*
 * Carries one property of one subject from a start to an end value over one or more legs. Set
 * fills a pooled instance; the first MoveTo runs Begin, which calls OnStart and reads the start
 * value, and each move turns time into progress, writes the interpolated value and calls OnStep.
 * The last move closes the tween. A callback may end its own tween, so the code after it compares
 * Version before going on.
 */
namespace Velmarin.Platform;

/// <summary>One value on its way.</summary>
internal sealed class TweenMotion : Motion
{
    private TweenProperty property = null!;
    private object subject = null!;
    private IDestroyable? life;
    private TweenValue start;
    private TweenValue end;
    private double duration;
    private bool relative;
    private bool isFrom;
    private bool hasStart;
    private bool begun;

    public Ease Ease { get; set; }
    public float Strength { get; set; }
    public Curve? Curve { get; set; }

    /// <summary>Below 0: endless.</summary>
    public int Legs { get; set; }
    public bool BackAndForth { get; set; }

    /// <summary>Seconds of all legs without the delay.</summary>
    public double Length => Legs < 0 ? double.PositiveInfinity : duration * Legs;

    public override bool IsOrphan => life is { IsDestroyed: true } || base.IsOrphan;

    public void Set(TweenProperty property, object subject, in TweenValue end, float seconds, bool relative)
    {
        (this.property, this.subject, this.end, this.relative) = (property, subject, end, relative);
        duration = Math.Max(0, seconds);
        // A LayoutRect lives as long as its Object. Other subjects, such as the Type that
        // Tweens.To passes, leave life null and the tween without a target.
        life = subject as IDestroyable ?? (subject as LayoutRect)?.Object;
        Target = life;
        (Ease, Strength, Curve) = (Tweens.DefaultEase, 1.70158f, null);
        (Legs, BackAndForth) = (1, false);
        isFrom = hasStart = begun = false;
    }

    /// <summary>Swaps the ends and applies the given value at once.</summary>
    public void From(TweenEngine engine)
    {
        if (isFrom)
            return;
        // With x at 10 and an end of 100, start becomes 100 and end 10; a relative 100 starts at
        // 110. If an older from-tween bound for 10 still holds x at 100, its 10 becomes the end,
        // not the 100 read here.
        var present = property.Read(subject);
        start = relative ? present + end : end;
        // An older one still holds the object away from its place: go where that one was going.
        end = engine.FindFrom(this) is { } older ? older.Replace() : present;
        isFrom = hasStart = true;
        property.Write(subject, start);
    }

    public bool IsSameFrom(TweenMotion other) =>
        isFrom && ReferenceEquals(subject, other.subject) && property.Equals(other.property);

    private TweenValue Replace()
    {
        var value = end;
        Kill(finish: false);
        return value;
    }

    /// <summary>The delay is over: tells so and reads the value to start from.</summary>
    public void Begin()
    {
        if (begun)
            return;
        begun = true;
        var version = Version;
        Call(OnStart, "start", Target);
        if (version == Version)
            ReadStart();
    }

    protected override void MoveTo(double time)
    {
        var version = Version;
        Begin();
        if (version != Version)
            return;

        // The last move cannot use Progress: with a duration of 1 and one leg, time 1 gives leg 1
        // and t 0, the start value again.
        var ends = time + Tolerance >= Length;
        Write(ends ? LastProgress() : Progress(time));
        Call(OnStep, "step", Target);
        if (ends && version == Version)
            Close(tell: true);
    }

    /// <summary>As part of a sequence.</summary>
    public void MovePart(double time) => MoveTo(time);

    public override void Kill(bool finish)
    {
        // An endless tween has no last value and an orphan no object to take it, so both end
        // without a jump and without OnEnd.
        finish &= Legs >= 0 && !IsOrphan;
        if (finish)
        {
            // Needed if the tween has not begun: a relative end is still a mere offset, and an
            // even number of back and forth legs ends on the start value.
            ReadStart();
            Write(LastProgress());
        }
        Close(finish);
    }

    protected override void Forget()
    {
        base.Forget();
        subject = null!;
        property = null!;
        life = null;
        Curve = null;
    }

    private void ReadStart()
    {
        if (hasStart)
            return;
        // Set before the read, so a read that throws is not tried again at the next move.
        hasStart = true;
        try
        {
            start = property.Read(subject);
            if (relative)
                end = start + end;
        }
        catch (Exception error)
        {
            start = end;
            Report(error, "value", Target);
        }
    }

    private void Write(double progress)
    {
        try
        {
            property.Write(subject, TweenValue.Lerp(start, end, progress));
        }
        catch (Exception error)
        {
            Report(error, "value", Target);
        }
    }

    private double Progress(double time)
    {
        if (duration <= 0)
            return 1;
        time = Math.Max(0, time); // a part may begin a hair early
        // With a duration of 2, back and forth, time 2.5 gives leg 1 and t 0.25; the odd leg runs
        // backwards, so 0.75 is eased.
        var leg = Math.Floor(time / duration);
        var t = time / duration - leg;
        return Eased((float)(BackAndForth && leg % 2 == 1 ? 1 - t : t));
    }

    private double LastProgress() => Eased(BackAndForth && Legs % 2 == 0 ? 0 : 1);

    private double Eased(float t)
    {
        if (Curve is null)
            return Eases.Evaluate(Ease, t, Strength);
        // At t = 1 a value of 0.99996 becomes 1, for which Lerp returns the end itself; a curve
        // ending at 0.5 keeps its 0.5.
        var value = Curve.Evaluate(t);
        // A curve that ends at one of the ends means exactly that end.
        return t is 0 or 1 && Math.Abs(value - MathF.Round(value)) < 1e-4f ? MathF.Round(value) : value;
    }
}
