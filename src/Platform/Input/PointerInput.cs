namespace Velmarin.Platform;

/// <summary>Pointer, wheel and back key of the frame. The position is in world units.</summary>
public sealed class PointerInput
{
    /// <summary>Start of a frame: edges, then pointer events on click areas and widgets.</summary>
    internal void BeginFrame() => throw new NotImplementedException();

    /// <summary>Before the late steps: scroll views report moves.</summary>
    internal void ReportScrolls() => throw new NotImplementedException();

    public Vector2 Position => throw new NotImplementedException();

    /// <summary>True for the one frame of the press.</summary>
    public bool Pressed => throw new NotImplementedException();
    public bool Down => throw new NotImplementedException();
    public bool Released => throw new NotImplementedException();

    /// <summary>0.1 a notch, up positive.</summary>
    public float Wheel => throw new NotImplementedException();

    /// <summary>Escape, true for the frame of the press.</summary>
    public bool BackPressed => throw new NotImplementedException();
    public bool OverInterface => throw new NotImplementedException();

    /// <summary>No press begins while any living owner blocks.</summary>
    public void Block(IDestroyable owner) => throw new NotImplementedException();
    public void Unblock(IDestroyable owner) => throw new NotImplementedException();
    public bool IsBlocked => throw new NotImplementedException();

    /// <summary>Takes what the window or a test saw; it counts in the next frame, in order.</summary>
    public void Feed(in InputEvent e) => throw new NotImplementedException();
}

public enum InputKind { Move, Press, Release, Wheel, KeyDown, KeyUp, Text, Focus, Minimised }

public enum Key { None, Back, Enter, Left, Right, Home, End, Backspace, Delete, A, C, V, X }

/// <summary>One thing that the player did. Position in world units.</summary>
public readonly record struct InputEvent(
    InputKind Kind, Vector2 Position = default, float Amount = 0, Key Key = Key.None, bool Shift = false, bool Control = false, string? Text = null, bool On = false);

/// <summary>A plain rectangle that can be pressed, centred on its object plus the offset.</summary>
public sealed class ClickArea : Component
{
    public Vector2 Size { get; set; }
    public Vector2 Offset { get; set; }
    public Signal Pressed { get; } = new();
    public Signal Released { get; } = new();
    public bool Contains(Vector2 world) => throw new NotImplementedException();
}
