/*
 * Drives one iterator of waits on behalf of a host component. Turn checks whether the stored wait
 * is over and hands on to Advance, which steps the iterator until it yields a wait that still
 * holds. A routine ends when its iterator finishes or throws, when a condition throws, or through
 * Stop; End then does the bookkeeping and Close disposes the iterator.
 */
namespace Velmarin.Platform;

/// <summary>One running routine.</summary>
internal sealed class RoutineRun(Routines all, Component host, IEnumerator<Wait> steps)
{
    private const int MostStepsInARow = 1000;
    private Wait wait;
    private double due;
    private long since;
    private bool stepping;

    public Component Host => host;
    public bool Ended { get; private set; }
    public WaitKind WaitsFor => wait.Kind;

    public bool IsWaitingFor(RoutineRun other) => !Ended && !stepping && wait.Kind == WaitKind.Routine && wait.On == other;

    /// <summary>Goes on if its wait is over; in its one turn of the frame.</summary>
    public void Turn(GameClock clock)
    {
        if (Ended || stepping)
            return;
        // A wait yielded in frame 7 is ready in frame 8 at the earliest, even for zero seconds;
        // only a wait for a routine may go on in the same frame. End of frame and fixed step never
        // get ready here and need a direct call of Advance.
        var later = clock.FrameNumber > since;
        var ready = wait.Kind switch
        {
            WaitKind.Frame => later,
            WaitKind.Seconds => later && clock.Time >= due - GameClock.Hair,
            WaitKind.RealSeconds => later && clock.RealTime >= due - GameClock.Hair,
            WaitKind.Until or WaitKind.While => later && IsOver(),
            WaitKind.Routine => IsOver(),
            _ => false,
        };
        if (ready)
            Advance(clock);
    }

    /// <summary>Runs up to the next wait that is not over yet.</summary>
    public void Advance(GameClock clock)
    {
        for (var row = 0; Step(); row++)
        {
            since = clock.FrameNumber;
            // Seconds(2) yielded at game time 10 is due at 12; kinds without a time ignore the
            // value.
            due = wait.Time + (wait.Kind == WaitKind.RealSeconds ? clock.RealTime : clock.Time);
            if (row == MostStepsInARow)
            {
                all.Log.Error($"{Name} went on {row} times without a wait.");
                // A frame wait is never over at once, so this leaves the loop and the routine goes
                // on next frame.
                wait = Wait.Frame;
            }

            if (!IsOver())
                return;
        }
    }

    public void Stop()
    {
        if (Ended)
            return;
        End();
        // When stopped from inside its own step, Step closes it once MoveNext has returned.
        if (!stepping)
            Close();
    }

    private string Name => $"Routine {steps.GetType().Name} of {host.GetType().Name} on {host.Owner?.Path}";

    private bool Step()
    {
        if (Ended)
            return false;
        var more = false;
        stepping = true;
        // Cleared so that a routine that finishes or throws does not make Close stop the one it
        // waited for earlier.
        wait = default;
        try
        {
            more = steps.MoveNext();
            if (more)
                wait = steps.Current;
        }
        catch (Exception error)
        {
            all.Log.Report(error, Name);
        }

        stepping = false;
        if (more && !Ended)
            return true;
        if (!Ended)
            End();
        Close();
        all.GoOnAfter(this);
        return false;
    }

    // Only conditions and routines can be over at once.
    private bool IsOver()
    {
        try
        {
            // A handle without a run counts as ended.
            return wait.Kind switch
            {
                WaitKind.Until => ((Func<bool>)wait.On!)(),
                WaitKind.While => !((Func<bool>)wait.On!)(),
                WaitKind.Routine => wait.On is not RoutineRun { Ended: false },
                _ => false,
            };
        }
        catch (Exception error)
        {
            all.Log.Report(error, Name);
            Stop();
            return false;
        }
    }

    private void End()
    {
        Ended = true;
        // Must run once per routine, or the host's count goes wrong; callers test Ended first.
        host.Object.RoutineCount--;
        all.HasEnded = true;
    }

    // Nobody else would end what only this one waited for.
    private void Close()
    {
        if (wait.On is RoutineRun inner && !all.IsAwaited(inner))
            inner.Stop();
        try
        {
            steps.Dispose();
        }
        catch (Exception error)
        {
            all.Log.Report(error, Name);
        }
    }
}
