namespace Velmarin.Platform;

/// <summary>A value picked along its rectangle's width, Min at the left.</summary>
public sealed class Slider : Widget
{
    private float value;
    private bool isPressed;

    public float Min { get; set; }
    public float Max { get; set; } = 1;

    /// <summary>Reads between Min and Max.</summary>
    public float Value
    {
        get => Math.Clamp(value, Min, Math.Max(Min, Max));
        set
        {
            if (this.value == value)
                return;
            this.value = value;
            LookChanged.Dispatch();
        }
    }

    /// <summary>The player moved it; code that writes Value does not raise it.</summary>
    public Signal<float> Changed { get; } = new();

    internal override bool KeepsDrags => true;

    internal override void PointerDown(Vector2 world)
    {
        isPressed = true;
        PointerMoved(world);
    }

    internal override void PointerMoved(Vector2 world)
    {
        if (!isPressed || Object.Rect is not { Width: > 0 } rect)
            return;
        var part = Math.Clamp((Object.ToLocal(new Vector3(world, 0)).X - rect.Area.X) / rect.Width, 0, 1);
        var before = Value;
        Value = Min + (Max - Min) * part;
        if (Value != before)
            Changed.Raise(Value, this);
    }

    internal override void PointerUp(Vector2 world) => isPressed = false;
    internal override void PointerLost() => isPressed = false;
}
