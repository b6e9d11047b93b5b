using Velmarin.Game.App;

namespace Velmarin.Game.SlotEngine;

/// <summary>Lets a routine of the machine wait for windows. One that never comes holds nobody up for long.</summary>
public static class PopupWait
{
    private const float LongestOpening = 2;

    private static bool IsAnyOpen => ScreenHolder.Instance.openedPopups.Count > 0;

    /// <summary>Opens a window and waits until all are closed.</summary>
    public static Wait Show(Component host, Type view) => Wait.For(host.Run(Run(view)));

    public static Wait Show<T>(Component host)
        where T : ScreenView => Show(host, typeof(T));

    /// <summary>Waits until some window has opened and all are closed.</summary>
    public static Wait OpenedAndClosed(Component host) => Wait.For(host.Run(Run(null)));

    /// <summary>Whether a window has a template.</summary>
    public static bool Exists(Type view) => World.Current.Resources.Load<Template>(ScreenHolder.GetPathId(view)) is not null;

    private static IEnumerator<Wait> Run(Type? view)
    {
        if (view is not null)
        {
            if (!Exists(view))
                yield break;
            ScreenHolder.Instance.ShowScreen(view);
        }

        var latest = World.Current.Clock.RealTime + LongestOpening;
        yield return Wait.Until(() => IsAnyOpen || World.Current.Clock.RealTime > latest);
        yield return Wait.While(() => IsAnyOpen);
    }
}
