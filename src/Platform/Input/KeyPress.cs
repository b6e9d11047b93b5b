namespace Velmarin.Platform;

/// <summary>
/// Turns Space and Enter into a press of the button or click area that takes keys, from the key's way down to its way up. Meanwhile the
/// pointer rests, as a finger would lie on it.
/// </summary>
internal sealed class KeyPress
{
    private readonly bool[] isDown = new bool[2]; // held keys repeat
    private Key pressing;
    private Vector2 at;
    private Vector2 pointer;
    private bool isAway;

    /// <summary>Changes a frame's events; no press begins unless the pointer is free.</summary>
    public void Translate(List<InputEvent> events, bool isFree)
    {
        if (isAway && pressing == Key.None)
        {
            events.Insert(0, new(InputKind.Move, pointer)); // a frame late: the release's own frame still looks at its place
            isAway = false;
        }

        for (var i = 0; i < events.Count; i++)
        {
            var e = events[i];
            switch (e.Kind)
            {
                case InputKind.KeyDown when e.Key is Key.Enter or Key.Space:
                    ref var wasDown = ref isDown[e.Key == Key.Enter ? 0 : 1];
                    if (!wasDown && isFree && pressing == Key.None && Target() is { } target)
                    {
                        (pressing, at) = (e.Key, target.Object.Middle);
                        events[i] = new(InputKind.Press, at);
                    }

                    wasDown = true;
                    break;
                case InputKind.KeyUp when e.Key is Key.Enter or Key.Space:
                    isDown[e.Key == Key.Enter ? 0 : 1] = false;
                    if (pressing != e.Key)
                        break;
                    (pressing, isAway) = (Key.None, true);
                    events[i] = new(InputKind.Release, at);
                    break;
                case InputKind.Move or InputKind.Press or InputKind.Release:
                    pointer = e.Position;
                    if (pressing != Key.None)
                        events[i] = new(InputKind.Move, at);
                    break;
            }
        }
    }

    /// <summary>The frontmost one that a pointer could press too.</summary>
    private static Component? Target()
    {
        var world = World.Current;
        var drawn = world.Graphics.Order.Update(world.Scene);
        for (var i = drawn.Length - 1; i >= 0; i--)
        {
            if (drawn[i].Item is var item and (Button { TakesKeys: true } or ClickArea { TakesKeys: true })
                && PointerTargets.Find(world, item.Object.Middle).Target == item)
                return item;
        }

        return null;
    }
}
