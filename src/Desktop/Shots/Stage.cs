using System.Numerics;

namespace Velmarin.Desktop.Shots;

/// <summary>What the steps of a scenario can do, beside waiting.</summary>
internal sealed class Stage(World world) : Component
{
    public World World => world;

    /// <summary>The first active object of that name, or the end of its path: "Shop/Close".</summary>
    public SceneObject Find(string name) =>
        FindIn(world.Scene.Roots, name.Split('/')) ?? throw new InvalidOperationException($"There is no active object {name}.");

    public bool Has(string name) => FindIn(world.Scene.Roots, name.Split('/')) is not null;

    /// <summary>Waits until an object is there.</summary>
    public Wait Appears(string name) => Wait.Until(() => FindIn(world.Scene.Roots, name.Split('/')) is not null);

    /// <summary>Presses and releases in the middle of an object, through the real road of a click.</summary>
    public Wait Tap(string name)
    {
        var target = Find(name);
        var middle = target.ToWorld(new Vector3(target.Rect?.Area.Center ?? target.Get<ClickArea>()?.Offset ?? default, 0));
        return Tap(new Vector2(middle.X, middle.Y));
    }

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

    private static SceneObject? FindIn(ReadOnlySpan<SceneObject> among, string[] names)
    {
        foreach (var item in among)
        {
            if (!item.ActiveInScene)
                continue;
            if (Fits(item, names))
                return item;
            if (FindIn(item.Children, names) is { } found)
                return found;
        }

        return null;
    }

    private static bool Fits(SceneObject? item, string[] names)
    {
        for (var i = names.Length - 1; i >= 0; i--, item = item.Parent)
        {
            if (item is null || item.Name != names[i])
                return false;
        }

        return true;
    }
}
