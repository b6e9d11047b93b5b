namespace Velmarin.Platform;

/// <summary>A control whose hit shape is its rectangle. Not interactable = greyed, swallows the press, says nothing.</summary>
public abstract class Widget : Component
{
    public bool Interactable { get; set; } = true;
}

public sealed class Button : Widget
{
    public Signal Clicked { get; } = new();

    /// <summary>Pressed and held with the pointer inside; raised on changes, for looks.</summary>
    public bool IsHeld => throw new NotImplementedException();

    /// <summary>Raised when IsHeld or Interactable changes.</summary>
    public Signal LookChanged { get; } = new();

    /// <summary>Runs the listeners whatever the button's state is.</summary>
    public void Click() => throw new NotImplementedException();
}

public sealed class Toggle : Widget
{
    public bool On { get; set; }
    public Signal<bool> Changed { get; } = new();

    /// <summary>Raised on every change of On, also by code, for looks.</summary>
    public Signal LookChanged { get; } = new();
}

public sealed class Slider : Widget
{
    public float Min { get; set; }
    public float Max { get; set; } = 1;
    public float Value { get; set; }
    public Signal<float> Changed { get; } = new();
    public Signal LookChanged { get; } = new();
}

public sealed class InputField : Widget
{
    public required Label Label { get; init; }
    public string Text { get; set; } = "";
    public int MaxLength { get; set; }
    public bool Focused { get; set; }

    /// <summary>Caret and selection as indices into the text.</summary>
    public int Caret => throw new NotImplementedException();
    public int SelectionStart => throw new NotImplementedException();
    public Signal<string> Changed { get; } = new();
    public Signal<string> Submitted { get; } = new();
    public Signal LookChanged { get; } = new();
}

public sealed class ScrollView : Widget
{
    public required SceneObject Content { get; init; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; }
    public bool WheelScrolls { get; set; } = true;
    public Vector2 Velocity { get; set; }

    /// <summary>1 = top and right, 0 = bottom and left.</summary>
    public Vector2 Normalized { get; set; }
    public Signal<Vector2> Moved { get; } = new();
    public void StopMovement() => throw new NotImplementedException();
}

/// <summary>Places its active children in one column or row and sizes its own rectangle.</summary>
public sealed class Stack : Component
{
    public bool Vertical { get; set; } = true;
    public float Spacing { get; set; }

    /// <summary>Left, top, right, bottom.</summary>
    public Vector4 Padding { get; set; }
    public void Rebuild() => throw new NotImplementedException();
}
