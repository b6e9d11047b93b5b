namespace Velmarin.Platform;

/// <summary>What lies on a touch screen, in world units, the first finger first. It is the pointer too: who needs one finger needs none of this.</summary>
public sealed class Fingers
{
    private readonly List<(ulong Id, Vector2 Position)> down = [];

    public int Count => down.Count;

    /// <summary>At least one of them moved in this frame.</summary>
    public bool HaveMoved { get; private set; }

    public Vector2 this[int index] => down[index].Position;

    /// <summary>Start of a frame.</summary>
    internal void Read(List<InputEvent> events)
    {
        HaveMoved = false;
        foreach (var e in events)
        {
            if (e.Kind == InputKind.Focus && !e.On)
                down.Clear(); // their end may never be told
            if (e.Kind is not (InputKind.FingerDown or InputKind.FingerMove or InputKind.FingerUp))
                continue;
            var index = down.FindIndex(finger => finger.Id == e.Finger);
            if (e.Kind == InputKind.FingerDown && index < 0)
                down.Add((e.Finger, e.Position));
            else if (e.Kind == InputKind.FingerUp && index >= 0)
                down.RemoveAt(index);
            else if (index >= 0)
                (down[index], HaveMoved) = ((e.Finger, e.Position), true);
        }
    }
}
