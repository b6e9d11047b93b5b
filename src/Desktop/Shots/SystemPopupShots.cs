/*
 * Opens the system popups over the lobby for a player of level 1. Most need just Stage.Show; the
 * others first change the configuration or the debug mode, or go on to tap and type in what has
 * opened. Read, Promotion and Code run Show as a nested sequence and wait for its end.
 */
using Velmarin.Game.Services;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Player;

namespace Velmarin.Desktop.Shots;

/// <summary>Options, consent and the small questions, over the lobby.</summary>
internal static class SystemPopupShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new Shot("consent", stage => stage.Show<GDPRScreenView>()).AtLevel(1),
        new Shot("consent-terms", stage => Read(stage, "Terms")).AtLevel(1),
        new Shot("consent-privacy", stage => Read(stage, "Privacy")).AtLevel(1),
        new Shot("consent-data", stage => Read(stage, "Data")).AtLevel(1),
        new Shot("need-level", stage => stage.Show<NeedLevelPopupView>(setUp: view => view.SetParams(25, ""))).AtLevel(1),
        new Shot("log-out", stage => stage.Show<LogOutPopupView>()).AtLevel(1),
        new Shot("offline", stage => stage.Show<NoInternetPopupView>()).AtLevel(1),
        new Shot("always-online", stage => stage.Show<AllwaysOnlinePopupView>()).AtLevel(1),
        new Shot("update", stage => stage.Show<UpdateVersionPopupView>()).AtLevel(1),
        new Shot("promotion", Promotion).AtLevel(1),
        new Shot("credits", stage => stage.Show<CreditsPopupView>(seconds: 9)).AtLevel(1),
        new Shot("code", Code).AtLevel(1),
        new Shot("debug-menu", DebugMenu).AtLevel(1),
    ];

    private static IEnumerator<Wait> Read(Stage stage, string page)
    {
        yield return Wait.For(stage.Run(stage.Show<GDPRScreenView>()));
        // The page is the name of the button: "Terms" taps Consent/Panel/Terms.
        yield return stage.Tap("Consent/Panel/" + page);
        yield return Wait.Seconds(1);
    }

    private static IEnumerator<Wait> Promotion(Stage stage)
    {
        yield return stage.Appears("Lobby");
        // The offer has to be in the configuration before the check and the popup, as neither is
        // handed any items.
        ServerModel.Instance.UpdateConfig("""{"CrossPromoEnabled":true,"CrossPromoItems":[{"PackageName":"other","Reward":50000}]}""");
        // The answer is not used; the check runs for its effect on CrossPromo before the popup
        // opens.
        CrossPromo.Instance.CanShowCrossPromo();
        yield return Wait.For(stage.Run(stage.Show<CrossPromoPopupView>()));
    }

    private static IEnumerator<Wait> DebugMenu(Stage stage)
    {
        yield return stage.Appears("Lobby");
        // Debug mode goes on before the tap, and the second after it gives the Debug button time
        // to appear; Tap throws without it.
        GameModel.Instance.SetDebugMode(true);
        yield return Wait.Seconds(1);
        yield return stage.Tap("Debug");
        yield return Wait.Seconds(0.5);
    }

    private static IEnumerator<Wait> Code(Stage stage)
    {
        yield return Wait.For(stage.Run(stage.Show<ServiceKeyView>()));
        // The text is fed as input without a tap on a field first, so the view has to accept
        // typing as soon as it is open.
        stage.World.Input.Feed(new InputEvent(InputKind.Text, Text: "VELMARIN-SUMMER-2026-GIFT-4711-XYZ"));
        yield return stage.Tap("Code/Panel/Send");
        yield return Wait.Seconds(0.5);
    }
}
