using Velmarin.Game.Screens;

namespace Velmarin.Game.SlotEngine;

/// <summary>Lets a routine of the machine wait for windows. One that never comes holds nobody up for long.</summary>
public static class PopupWait
{
    private const float LongestOpening = 2;

    private static bool IsAnyOpen => ScreenHolder.Instance.openedPopups.Count > 0;

    /// <summary>Opens a window and waits until all are closed.</summary>
    public static Wait Show(Component host, string path) => Wait.For(host.Run(Run(path)));

    /// <summary>Waits until some window has opened and all are closed.</summary>
    public static Wait OpenedAndClosed(Component host) => Wait.For(host.Run(Run(null)));

    /// <summary>Whether a window has a template.</summary>
    public static bool Exists(string path) => World.Current.Resources.Load<Template>(path) is not null;

    private static IEnumerator<Wait> Run(string? path)
    {
        if (path is not null)
        {
            if (!Exists(path))
                yield break;
            ScreenHolder.Instance.ShowScreen(path);
        }

        var latest = World.Current.Clock.RealTime + LongestOpening;
        yield return Wait.Until(() => IsAnyOpen || World.Current.Clock.RealTime > latest);
        yield return Wait.While(() => IsAnyOpen);
    }
}
