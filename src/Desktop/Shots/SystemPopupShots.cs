using Velmarin.Game.App;
using Velmarin.Game.Lobby;

namespace Velmarin.Desktop.Shots;

/// <summary>Options, consent and the small questions, over the lobby.</summary>
internal static class SystemPopupShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new Shot("consent", Show<GDPRScreenView>).AtLevel(1),
        new Shot("need-level", stage => Show<NeedLevelPopupView>(stage, view => view.SetParams(25, ""))).AtLevel(1),
        new Shot("log-out", Show<LogOutPopupView>).AtLevel(1),
        new Shot("offline", Show<NoInternetPopupView>).AtLevel(1),
        new Shot("update", Show<UpdateVersionPopupView>).AtLevel(1),
        new Shot("promotion", stage => Show<CrossPromoPopupView>(stage, view => view.SetParams(new() { LastServerReward = 50_000 }))).AtLevel(1),
        new Shot("credits", Show<CreditsPopupView>).AtLevel(1),
        new Shot("code", Show<ServiceKeyView>).AtLevel(1),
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
