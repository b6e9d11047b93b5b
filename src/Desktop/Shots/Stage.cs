using System.Numerics;
using Velmarin.Game.Screens;

namespace Velmarin.Desktop.Shots;

/// <summary>What the steps of a scenario can do, beside waiting.</summary>
internal sealed class Stage(World world) : Component
{
    public World World => world;

    public Recording? Recording { get; init; }

    /// <summary>Marks what tools/shots --record shows: from the next picture on, past the steps' end if need be.</summary>
    public void Record(double seconds = 1.5) => Recording?.Start(seconds);

    /// <summary>The first active object of that name, or the end of its path: "Shop/Close".</summary>
    public SceneObject Find(string name) =>
        world.Scene.FindByPath(name) ?? throw new InvalidOperationException($"There is no active object {name}.");

    /// <summary>Waits until an object is there.</summary>
    public Wait Appears(string name) => Wait.Until(() => world.Scene.FindByPath(name) is not null);

    /// <summary>Opens a screen over the lobby and gives it time to arrive.</summary>
    public IEnumerator<Wait> Show<T>(double seconds = 1, Action<T>? setUp = null)
        where T : ScreenView
    {
        yield return Appears("Lobby");
        yield return Wait.Seconds(1);
        ScreenHolder.Instance.ShowScreen(setUp);
        yield return Wait.Seconds(seconds);
    }

    /// <summary>Presses and releases in the middle of an object, through the real road of a click.</summary>
    public Wait Tap(string name) => Tap(Find(name).Middle);

    public Wait Tap(Vector2 place)
    {
        world.Input.Feed(new InputEvent(InputKind.Move, place));
        world.Input.Feed(new InputEvent(InputKind.Press, place));
        world.Input.Feed(new InputEvent(InputKind.Release, place));
        return Wait.Frame;
    }

    public Wait Back()
    {
        world.Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.Back));
        world.Input.Feed(new InputEvent(InputKind.KeyUp, Key: Key.Back));
        return Wait.Frame;
    }
}
