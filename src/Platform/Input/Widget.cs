namespace Velmarin.Platform;

/// <summary>A control whose hit shape is its rectangle. Not interactable = greyed, swallows the press, says nothing.</summary>
public abstract class Widget : Component, IPressable
{
    public bool Interactable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (!value)
                PointerLost();
            LookChanged.Dispatch();
        }
    } = true;

    /// <summary>Raised when anything changes that is seen, also by code.</summary>
    public Signal LookChanged { get; } = new();

    /// <summary>A drag on it is its own: no scroll view takes it over.</summary>
    internal virtual bool KeepsDrags => false;

    internal virtual void PointerDown(Vector2 world) { }
    internal virtual void PointerMoved(Vector2 world) { }
    internal virtual void PointerUp(Vector2 world) { }

    /// <summary>The press ends without a result: switched off, or taken over by a scroll view.</summary>
    internal virtual void PointerLost() { }

    protected override void HandleDisabled()
    {
        PointerLost();
        base.HandleDisabled();
    }
}
