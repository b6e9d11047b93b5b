/*
 * Keeps the running tweens and sequences of a world in one list and moves them once a frame.
 * MakeTween and MakeSequence take an instance from a pool or create one, open it and append it;
 * Frame steps those that stand alone and leaves the parts of a sequence to their owner. Ended
 * motions stay in the list until FreeEnded, the last step of Frame, returns them to the pools, so
 * no instance is handed out again while a loop may still meet it.
 */
namespace Velmarin.Platform;

/// <summary>The tweens and sequences of one world, moved in the order in which they were made.</summary>
internal sealed class TweenEngine
{
    private readonly List<Motion> running = new(256);
    private readonly Stack<TweenMotion> freeTweens = new(200);
    private readonly Stack<SequenceMotion> freeSequences = new(20);

    public TweenEngine()
    {
        // Reserved, not a limit.
        for (var i = 0; i < 200; i++)
            freeTweens.Push(new());
        for (var i = 0; i < 20; i++)
            freeSequences.Push(new());
    }

    /// <summary>Once a frame, after the steps.</summary>
    public void Frame(GameClock clock)
    {
        // Whatever a callback makes comes behind the present ones and starts in the next frame.
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            var motion = running[i];
            if (!motion.IsAlive || motion.Owner is not null)
                continue;
            // Asked before Paused, so a paused motion is dropped too when its object is gone.
            if (motion.IsOrphan)
                motion.Kill(finish: false);
            else if (!motion.Paused && motion.MadeIn != clock.FrameNumber)
                motion.Step(motion.Unscaled ? clock.RealDelta : clock.Delta);
        }
        FreeEnded();
    }

    public TweenMotion MakeTween()
    {
        var tween = freeTweens.Count > 0 ? freeTweens.Pop() : new();
        tween.Open(World.Current.Clock.FrameNumber);
        running.Add(tween);
        return tween;
    }

    public SequenceMotion MakeSequence()
    {
        var sequence = freeSequences.Count > 0 ? freeSequences.Pop() : new();
        sequence.Open(World.Current.Clock.FrameNumber);
        running.Add(sequence);
        return sequence;
    }

    /// <summary>Another running from-tween of the same subject and property.</summary>
    public TweenMotion? FindFrom(TweenMotion tween)
    {
        foreach (var motion in running)
        {
            if (motion != tween && motion.IsAlive && motion is TweenMotion other && other.IsSameFrom(tween))
                return other;
        }
        return null;
    }

    public int Kill(object key, bool finish)
    {
        // Sequences first: finishing one runs its parts in their order.
        var (count, killed) = (running.Count, 0);
        foreach (var parts in (ReadOnlySpan<bool>)[false, true])
        {
            for (var i = 0; i < count; i++)
            {
                var motion = running[i];
                // Reads as (Owner is not null) != parts: the first pass takes motions without an
                // owner, the second the parts. What has ended meanwhile fails IsAlive and is
                // neither killed again nor counted.
                if (!motion.IsAlive || motion.Owner is not null != parts || !motion.Matches(key))
                    continue;
                motion.Kill(finish);
                killed++;
            }
        }
        return killed;
    }

    public void Pause(object key, bool paused)
    {
        foreach (var motion in running)
        {
            if (motion.IsAlive && motion.Matches(key))
                motion.Paused = paused;
        }
    }

    private void FreeEnded()
    {
        var kept = 0;
        // Closes the gaps in place and keeps the order; kept is at most i, so no unread entry is
        // overwritten. With A alive, B ended and C alive, C moves to index 1 and one entry is cut
        // off.
        for (var i = 0; i < running.Count; i++)
        {
            var motion = running[i];
            if (motion.IsAlive)
                running[kept++] = motion;
            else if (motion is TweenMotion tween)
                freeTweens.Push(tween);
            else
                freeSequences.Push((SequenceMotion)motion);
        }
        running.RemoveRange(kept, running.Count - kept);
    }
}
