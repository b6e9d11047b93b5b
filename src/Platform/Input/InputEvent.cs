namespace Velmarin.Platform;

public enum InputKind { Move, Press, Release, Wheel, KeyDown, KeyUp, Text, Focus, Minimised, FingerDown, FingerMove, FingerUp }

public enum Key { None, Back, Enter, Tab, Space, Left, Right, Home, End, Backspace, Delete, A, C, V, X }

/// <summary>
/// One thing that the player did, or the window. Position in world units. Amount: notches of the wheel, up positive.
/// Held keys repeat their KeyDown. On: the window has the focus, or is minimised.
/// Finger: which one on a touch screen.
/// </summary>
public readonly record struct InputEvent(
    InputKind Kind, Vector2 Position = default, float Amount = 0, Key Key = Key.None, bool Shift = false, bool Control = false, string? Text = null, bool On = false,
    ulong Finger = 0);
