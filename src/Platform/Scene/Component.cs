namespace Velmarin.Platform;

/// <summary>One behaviour of a scene object. Hooks run as the scene layer's contract orders them.</summary>
public abstract class Component : IDestroyable
{
    private SceneObject? owner;
    private bool enabled = true;

    /// <summary>The object that carries it; throws before it was added to one.</summary>
    public SceneObject Object => owner ?? throw new InvalidOperationException($"{GetType().Name} is on no object yet.");

    /// <summary>The component's own flag; on when made.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (owner is not { ActiveInScene: true } || !Created)
                return;
            if (value)
                owner.Scene!.Enter(this);
            else
                owner.Scene!.Leave(this);
        }
    }

    /// <summary>Enabled, and its object is active in the scene.</summary>
    public bool ActiveAndEnabled => enabled && !IsDestroyed && owner is { ActiveInScene: true };

    public bool IsDestroyed { get; internal set; }

    /// <summary>Gone from now on; its end hooks run at the end of the frame. Twice does nothing.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        owner?.RemoveComponent(this);
    }

    protected virtual void HandleCreated() { }
    protected virtual void HandleEnabled() { }

    /// <summary>Runs once, before the first step and the first drawing, never inside the creating call.</summary>
    protected virtual void HandleFirstActive() { }
    protected virtual void HandleDisabled() { }
    protected virtual void HandleDestroyed() { }
    protected virtual void StepBefore() { }
    protected virtual void Step() { }
    protected virtual void StepAfter() { }
    protected virtual void StepLate() { }

    /// <summary>Every 0.02 s of game time.</summary>
    protected virtual void StepFixed() { }
    protected virtual void HandleFocus(bool focused) { }

    /// <summary>False in the first frame, then as the window is minimised and restored.</summary>
    protected virtual void HandlePause(bool paused) { }
    protected virtual void HandleQuit() { }

    /// <summary>Draws over the finished picture while the developer switch is on.</summary>
    protected virtual void DrawDebug(DebugGui gui) { }

    /// <summary>Runs a routine up to its first wait; it ends with the object's deactivation.</summary>
    public Routine Run(IEnumerator<Wait> steps) => World.Current.Routines.Start(this, steps);
    public void StopRoutines() => World.Current.Routines.StopAll(this);

    /// <summary>Calls an action after game seconds; it goes on while the object is inactive.</summary>
    public void Invoke(Action action, float after, float every = 0) => World.Current.Invokes.Add(this, action, after, every);

    /// <summary>Removes all invokes of an equal action.</summary>
    public void CancelInvoke(Action action) => World.Current.Invokes.Cancel(this, action);

    // What the scene keeps about a component.
    internal SceneObject? Owner
    {
        get => owner;
        set => owner = value;
    }

    /// <summary>HandleCreated has run or is running.</summary>
    internal bool Created { get; set; }

    /// <summary>HandleEnabled has run, its HandleDisabled has not.</summary>
    internal bool Entered { get; set; }

    /// <summary>HandleFirstActive has run.</summary>
    internal bool Started { get; set; }

    /// <summary>The end hooks have run.</summary>
    internal bool Ended { get; set; }

    /// <summary>Changes with each enabling and disabling: entries of older stamps are dead.</summary>
    internal int Stamp { get; set; }

    internal void Call(Hook hook, bool on = false)
    {
        switch (hook)
        {
            case Hook.Created: HandleCreated(); break;
            case Hook.Enabled: HandleEnabled(); break;
            case Hook.FirstActive: HandleFirstActive(); break;
            case Hook.Disabled: HandleDisabled(); break;
            case Hook.Destroyed: HandleDestroyed(); break;
            case Hook.Focus: HandleFocus(on); break;
            case Hook.Pause: HandlePause(on); break;
            case Hook.Quit: HandleQuit(); break;
        }
    }

    internal void CallStep(StepKinds kind, GameClock clock)
    {
        switch (kind)
        {
            case StepKinds.Before: StepBefore(); break;
            case StepKinds.Main: Step(); break;
            case StepKinds.After: StepAfter(); break;
            case StepKinds.Late: StepLate(); break;
            case StepKinds.Fixed: StepFixed(); break;
            case StepKinds.Clip or StepKinds.Particles: ((IAnimatedComponent)this).Animate(clock); break;
            case StepKinds.Layout: ((ILayoutComponent)this).PlaceChildren(); break;
        }
    }

    internal void CallDebug(DebugGui gui) => DrawDebug(gui);
}

internal enum Hook { Created, Enabled, FirstActive, Disabled, Destroyed, Focus, Pause, Quit }
