namespace Velmarin.Platform;

// The order of a frame, and the end of the run.
public sealed partial class World
{
    private const double FixedSeconds = 0.02;
    private const int MostFixedSteps = 10;
    private double fixedDue;
    private bool inFrame;
    private bool quitting;
    private bool pauseToldOnce;
    private bool paused;

    internal Routines Routines { get; }
    internal Invokes Invokes { get; } = new();

    /// <summary>True once a quit has taken effect.</summary>
    public bool HasEnded { get; private set; }

    /// <summary>Whether the window is in front.</summary>
    public bool HasFocus { get; private set; } = true;

    /// <summary>A turn in every frame for what is no component, before the components' main steps. After one that fails the others wait for the next frame.</summary>
    public Signal EachFrame { get; } = new();

    /// <summary>The run ends: the last chance to store something, after the components' quit hooks.</summary>
    public Signal Ending { get; } = new();

    /// <summary>The player closes the window. True keeps it open: he is asked something first.</summary>
    public Func<bool>? Closing { get; set; }

    /// <summary>Ends the run at the end of this frame: quit hooks, then everything is stored.</summary>
    public void Quit() => quitting = true;

    internal void Close() => Jobs.Deliver(() =>
    {
        if (Closing?.Invoke() != true)
            Quit();
    });

    /// <summary>One whole frame; draws only when there is a window.</summary>
    public void Frame(double realSeconds)
    {
        if (current != this || inFrame || HasEnded)
            throw new InvalidOperationException("A frame runs on the world's own thread, never inside another frame or after the end.");
        inFrame = true;
        try
        {
            RunFrame(realSeconds);
        }
        catch (Exception error)
        {
            Log.Report(error, "Frame"); // nothing of the game's: that is all guarded
            throw;
        }
        finally
        {
            inFrame = false;
        }
    }

    private void RunFrame(double realSeconds)
    {
        Storage.Open(); // the first frame finds out whether the data can be read
        Clock.Advance(realSeconds);
        Log.Frame();
        Audio.Frame(Clock.Time, Clock.RealDelta);
        seams.Outside.StandIns?.Notifications.Frame();
        Jobs.BeginFrame();
        Input.BeginFrame();

        Scene.RunFirstActivations();
        if (!pauseToldOnce)
        {
            pauseToldOnce = true;
            Scene.TellPause(paused);
        }

        RunFixedSteps();
        Scene.RunSteps(StepKinds.Before);
        Tell(EachFrame, nameof(EachFrame));
        Scene.RunSteps(StepKinds.Main);
        Scene.RunSteps(StepKinds.After);

        Invokes.Frame(Clock.Time);
        Tweens.Frame(Clock);
        Scene.RunSteps(StepKinds.Clip);
        Scene.RunSteps(StepKinds.Particles);

        Routines.Frame();

        Input.ReportScrolls();
        Scene.RunFirstActivations();
        Scene.RunSteps(StepKinds.Late);
        Scene.RunFirstActivations();
        Scene.RunLayout();

        Scene.RunEndHooks();
        Scene.RunFirstActivations(); // an end hook may have made something, and nothing is drawn before this

        Debug.Frame();
        if (!paused)
            Graphics.Frame();
        Routines.EndFrame();

        if (quitting)
            End();
        else
            Storage.EndFrame();
    }

    private void Tell(Signal signal, string name)
    {
        try
        {
            signal.Dispatch();
        }
        catch (Exception error)
        {
            Log.Report(error, name);
        }
    }

    private void RunFixedSteps()
    {
        fixedDue += Clock.Delta;
        var steps = (int)((fixedDue + GameClock.Hair) / FixedSeconds);
        fixedDue = Math.Max(0, fixedDue - steps * FixedSeconds);
        for (var i = Math.Min(steps, MostFixedSteps); i > 0; i--)
        {
            Scene.RunSteps(StepKinds.Fixed);
            Routines.AfterFixedStep();
        }
    }

    private void End()
    {
        Scene.TellQuit();
        Tell(Ending, nameof(Ending));
        Storage.EndFrame();
        Storage.Flush();
        HasEnded = true;
    }

    /// <summary>The window was minimised or restored: steps go on, drawing does not.</summary>
    internal void SetPaused(bool value)
    {
        if (paused == value)
            return;
        paused = value;
        if (pauseToldOnce)
            Scene.TellPause(value);
    }

    /// <summary>The window got or lost the focus.</summary>
    internal void SetFocus(bool value)
    {
        HasFocus = value;
        Scene.TellFocus(value);
    }
}
