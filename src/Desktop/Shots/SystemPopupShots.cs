using Velmarin.Game.Lobby;

namespace Velmarin.Desktop.Shots;

/// <summary>Options, consent and the small questions, over the lobby.</summary>
internal static class SystemPopupShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new Shot("consent", stage => stage.Show<GDPRScreenView>()).AtLevel(1),
        new Shot("need-level", stage => stage.Show<NeedLevelPopupView>(setUp: view => view.SetParams(25, ""))).AtLevel(1),
        new Shot("log-out", stage => stage.Show<LogOutPopupView>()).AtLevel(1),
        new Shot("offline", stage => stage.Show<NoInternetPopupView>()).AtLevel(1),
        new Shot("update", stage => stage.Show<UpdateVersionPopupView>()).AtLevel(1),
        new Shot("promotion", stage => stage.Show<CrossPromoPopupView>(setUp: view => view.SetParams(new() { LastServerReward = 50_000 }))).AtLevel(1),
        new Shot("credits", stage => stage.Show<CreditsPopupView>(seconds: 9)).AtLevel(1),
        new Shot("code", stage => stage.Show<ServiceKeyView>()).AtLevel(1),
    ];
}
