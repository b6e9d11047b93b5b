namespace Velmarin.Platform;

/// <summary>Clicked when a press begins and ends on it.</summary>
public sealed class Button : Widget
{
    private bool isPressed;

    public Signal Clicked { get; } = new();

    /// <summary>Space and Enter press it, while nothing covers it and no text field has the focus.</summary>
    public bool TakesKeys { get; set; }

    /// <summary>Pressed and held with the pointer inside; LookChanged tells of changes.</summary>
    public bool IsHeld
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            LookChanged.Raise(this);
        }
    }

    /// <summary>Runs the listeners whatever the button's state is.</summary>
    public void Click() => Clicked.Dispatch();

    internal override void PointerDown(Vector2 world) => isPressed = IsHeld = true;

    internal override void PointerMoved(Vector2 world) => IsHeld = isPressed && PointerTargets.Covers(this, world);

    internal override void PointerUp(Vector2 world)
    {
        var clicked = isPressed && PointerTargets.Covers(this, world);
        PointerLost();
        if (clicked)
            Clicked.Raise(this);
    }

    internal override void PointerLost() => isPressed = IsHeld = false;
}
