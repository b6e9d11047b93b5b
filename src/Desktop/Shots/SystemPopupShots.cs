using Velmarin.Game.App;
using Velmarin.Game.Lobby;

namespace Velmarin.Desktop.Shots;

/// <summary>Options, consent and the small questions, over the lobby.</summary>
internal static class SystemPopupShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new("consent", Show<GDPRScreenView>),
        new("need-level", stage => Show<NeedLevelPopupView>(stage, view => view.SetParams(25, ""))),
        new("log-out", Show<LogOutPopupView>),
        new("offline", Show<NoInternetPopupView>),
        new("update", Show<UpdateVersionPopupView>),
        new("credits", Show<CreditsPopupView>),
        new("code", Show<ServiceKeyView>),
    ];

    private static IEnumerator<Wait> Show<T>(Stage stage)
        where T : ScreenView => Show<T>(stage, callback: null);

    private static IEnumerator<Wait> Show<T>(Stage stage, Action<T>? callback)
        where T : ScreenView
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(1);
        ScreenHolder.Instance.ShowScreen(callback);
        yield return Wait.Seconds(typeof(T) == typeof(CreditsPopupView) ? 9 : 1);
    }
}
