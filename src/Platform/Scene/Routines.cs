namespace Velmarin.Platform;

/// <summary>All running routines of a world, in order of starting.</summary>
internal sealed class Routines(GameClock clock, Log log)
{
    private readonly List<RoutineRun> runs = [];

    public Log Log => log;

    /// <summary>Some of the list are over and can go.</summary>
    public bool HasEnded { get; set; }

    public Routine Start(Component host, IEnumerator<Wait> steps)
    {
        if (host.IsDestroyed || host.Owner is not { ActiveInScene: true })
        {
            log.Error($"{host.GetType().Name} on {host.Owner?.Path} is inactive and can't run {steps.GetType().Name}.");
            return default;
        }

        var run = new RoutineRun(this, host, steps);
        runs.Add(run);
        host.Object.RoutineCount++;
        run.Advance(clock);
        return new Routine(run);
    }

    public void StopAll(Component host)
    {
        for (var i = 0; i < runs.Count; i++)
        {
            if (runs[i].Host == host)
                runs[i].Stop();
        }
    }

    public void StopAll(SceneObject host)
    {
        for (var i = 0; i < runs.Count; i++)
        {
            if (runs[i].Host.Owner == host)
                runs[i].Stop();
        }
    }

    /// <summary>Gives each its turn; those started meanwhile wait for the next frame.</summary>
    public void Frame()
    {
        for (int i = 0, last = runs.Count; i < last; i++)
            runs[i].Turn(clock);
        // Those stopped from outside or by an error wake who waits for them, still in this frame.
        for (int i = 0, last = HasEnded ? runs.Count : 0; i < last; i++)
        {
            if (runs[i].WaitsFor == WaitKind.Routine)
                runs[i].Turn(clock);
        }

        Tidy();
    }

    public void AfterFixedStep() => GoOn(WaitKind.FixedStep);

    public void EndFrame() => GoOn(WaitKind.EndOfFrame);

    /// <summary>Those that waited for an ended one go on in the same moment.</summary>
    public void GoOnAfter(RoutineRun ended)
    {
        for (var i = 0; i < runs.Count; i++)
        {
            if (runs[i].IsWaitingFor(ended))
                runs[i].Advance(clock);
        }
    }

    public bool IsAwaited(RoutineRun run)
    {
        for (var i = 0; i < runs.Count; i++)
        {
            if (runs[i].IsWaitingFor(run))
                return true;
        }

        return false;
    }

    private void GoOn(WaitKind kind)
    {
        // Those that begin this wait on the way are meant for the next time.
        var last = runs.Count;
        for (var i = 0; i < last; i++)
        {
            if (!runs[i].Ended && runs[i].WaitsFor == kind)
                runs[i].Advance(clock);
        }

        Tidy();
    }

    private void Tidy()
    {
        if (!HasEnded)
            return;
        HasEnded = false;
        runs.RemoveAll(static run => run.Ended);
    }
}
