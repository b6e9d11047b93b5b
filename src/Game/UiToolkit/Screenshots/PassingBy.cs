namespace Velmarin.Game.UiToolkit;

/// <summary>For what only passes by in front of the game, such as a notice: it is in no picture behind a window.</summary>
public sealed class PassingBy : Component
{
    private static readonly Vector3 OutOfSight = new(0, 4 * Screen.Height, 0);
    private Vector3 place;

    internal static List<PassingBy> FindAll()
    {
        var all = new List<PassingBy>();
        World.Current.Scene.FindAll(all);
        return all;
    }

    // Moved, not switched off: its motions and sounds would begin anew.
    internal void StepAside()
    {
        place = Object.LocalPosition;
        Object.LocalPosition = OutOfSight;
    }

    internal void Return() => Object.LocalPosition = place;
}
