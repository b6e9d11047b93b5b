namespace Velmarin.Platform;

/// <summary>One behaviour of a scene object. Hooks run as the scene layer's contract orders them.</summary>
public abstract class Component : IDestroyable
{
    public SceneObject Object => throw new NotImplementedException();
    public bool Enabled { get; set; }
    public bool ActiveAndEnabled => throw new NotImplementedException();
    public bool IsDestroyed => throw new NotImplementedException();
    public void Destroy() => throw new NotImplementedException();

    protected virtual void HandleCreated() { }
    protected virtual void HandleEnabled() { }
    protected virtual void HandleFirstActive() { }
    protected virtual void HandleDisabled() { }
    protected virtual void HandleDestroyed() { }
    protected virtual void StepBefore() { }
    protected virtual void Step() { }
    protected virtual void StepAfter() { }
    protected virtual void StepLate() { }
    protected virtual void StepFixed() { }
    protected virtual void HandleFocus(bool focused) { }
    protected virtual void HandlePause(bool paused) { }
    protected virtual void HandleQuit() { }
    protected virtual void DrawDebug(DebugGui gui) { }

    /// <summary>Runs a routine up to its first wait; it ends with the object's deactivation.</summary>
    public Routine Run(IEnumerator<Wait> steps) => throw new NotImplementedException();
    public void StopRoutines() => throw new NotImplementedException();

    /// <summary>Calls an action after game seconds; it goes on while the object is inactive.</summary>
    public void Invoke(Action action, float after, float every = 0) => throw new NotImplementedException();
    public void CancelInvoke(Action action) => throw new NotImplementedException();
}
