namespace Velmarin.Platform;

/// <summary>A switch; a click turns it over.</summary>
public sealed class Toggle : Widget
{
    private bool isPressed;

    public bool On
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            LookChanged.Dispatch();
        }
    }

    /// <summary>The player switched it; code that writes On does not raise it.</summary>
    public Signal<bool> Changed { get; } = new();

    internal override void PointerDown(Vector2 world) => isPressed = true;

    internal override void PointerUp(Vector2 world)
    {
        var clicked = isPressed && PointerTargets.Covers(this, world);
        isPressed = false;
        if (!clicked)
            return;
        On = !On;
        Changed.Raise(On, this);
    }

    internal override void PointerLost() => isPressed = false;
}
