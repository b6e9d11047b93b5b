/*
 * Plays tweens and calls along one time line. Adding turns a part into an item sorted by start;
 * MoveTo and a finishing Kill hand the time to RunTo, which passes the starts and ends up to it
 * before moving the running parts. Callbacks may kill this sequence or add to it, so Version is
 * compared after they run and the lists are read by index.
 */
namespace Velmarin.Platform;

/// <summary>Tweens and calls on one time line, kept in order of their starts.</summary>
internal sealed class SequenceMotion : Motion
{
    private readonly List<Item> items = [];
    private double length;
    private double latest;
    private bool begun;

    public void Set()
    {
        length = latest = 0;
        begun = false;
    }

    public void Append(TweenMotion tween) => Insert(length, tween);

    public void Join(TweenMotion tween) => Insert(latest, tween);

    /// <summary>
    /// Takes ownership of the tween and records its version, so that an item whose slot has moved
    /// on to another use no longer counts as alive. The tween's delay shifts its own start but not
    /// latest, so a joined tween counts from the undelayed time.
    /// </summary>
    public void Insert(double at, TweenMotion tween)
    {
        if (tween.Owner is not null)
            throw new InvalidOperationException("This tween is already part of a sequence");
        tween.Owner = this;
        Add(new(at + tween.Delay, tween.Length, tween, tween.Version, null));
        latest = at;
    }

    public void Wait(double seconds)
    {
        // Taken before length grows: with length 2, a wait of 1 lets Join start at 2 and Append at
        // 3.
        latest = length;
        length += Math.Max(0, seconds);
    }

    public void Call(Action action) => Call(length, action);

    public void Call(double at, Action action)
    {
        Add(new(at, 0, null, 0, action));
        latest = at;
    }

    public override void Kill(bool finish)
    {
        // An endless sequence has no end to run to, and one whose target is gone must not run its
        // remaining parts; both just close.
        finish &= !double.IsInfinity(length) && !IsOrphan;
        if (finish)
        {
            var version = Version;
            RunTo(length); // what was still to come happens now, in order
            if (version != Version)
                return;
        }
        Close(finish);
    }

    protected override void MoveTo(double time)
    {
        var version = Version;
        if (!begun)
        {
            begun = true;
            Call(OnStart, "start", Target);
        }
        if (version == Version)
            RunTo(time);
        if (version == Version)
            Call(OnStep, "step", Target);
        if (version == Version && time + Tolerance >= length)
            Close(tell: true);
    }

    protected override void Forget()
    {
        base.Forget();
        foreach (var item in items)
        {
            if (item.IsPartAlive)
                item.Tween!.Kill(finish: false);
        }
        items.Clear();
    }

    private void Add(in Item item)
    {
        var place = items.Count;
        // Stops at an equal start, so items of the same time keep the order in which they were
        // added.
        while (place > 0 && items[place - 1].At > item.At)
            place--;
        items.Insert(place, item);
        length = Math.Max(length, item.At + item.Length);
    }

    private void RunTo(double time)
    {
        // With A from 0 to 1 and B from 1 to 2, a first step to 1.5 begins A at moment 0, ends A
        // and begins B at moment 1, then moves B to 0.5.
        var version = Version;
        // A long frame passes several starts and ends: each moment in turn, so that a part starts from where the one before ended.
        for (var moment = NextMoment(); moment <= time + Tolerance; moment = NextMoment())
        {
            for (var i = 0; i < items.Count; i++)
            {
                Reach(i, moment + Tolerance);
                if (version != Version)
                    return;
            }
        }

        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            if (item.State == ItemState.Running)
                LivingPart(item)?.MovePart(time - item.At);
            if (version != Version)
                return;
        }
    }

    /// <summary>When the next part starts or ends.</summary>
    private double NextMoment()
    {
        var moment = double.PositiveInfinity;
        foreach (var item in items)
        {
            // A waiting item is next met at its start, a running one at its end. Done items and
            // dead tweens are left out, so the loop in RunTo comes to an end.
            if (item.State != ItemState.Done && (item.Action is not null || item.IsPartAlive))
                moment = Math.Min(moment, item.State == ItemState.Waiting ? item.At : item.At + item.Length);
        }
        return moment;
    }

    private void Reach(int index, double moment)
    {
        var item = items[index];
        if (item.State == ItemState.Done || item.At > moment)
            return;

        // A part whose start and end both lie within the moment goes straight from Waiting to
        // Done, moved to its full length without Begin being called here.
        var ends = item.At + item.Length <= moment;
        // Marked before the callbacks, which may add to this sequence.
        items[index] = item with { State = ends ? ItemState.Done : ItemState.Running };
        if (item.Action is not null)
            Call(item.Action, "call", Target);
        else if (ends)
            LivingPart(item)?.MovePart(item.Length);
        else if (item.State == ItemState.Waiting)
            LivingPart(item)?.Begin();
    }

    /// <summary>The item's tween unless it has ended; one whose object is gone ends here.</summary>
    private static TweenMotion? LivingPart(in Item item)
    {
        if (!item.IsPartAlive)
            return null;
        if (!item.Tween!.IsOrphan)
            return item.Tween;
        item.Tween.Kill(finish: false);
        return null;
    }

    private enum ItemState { Waiting, Running, Done }

    private readonly record struct Item(double At, double Length, TweenMotion? Tween, int Version, Action? Action, ItemState State = ItemState.Waiting)
    {
        public bool IsPartAlive => Tween is not null && Tween.Version == Version;
    }
}
