/*
 * Pictures the intro at two moments, three templates without the game, which get the default wait,
 * and the passage from the intro to the lobby.
 */
namespace Velmarin.Desktop.Shots;

internal static class StartShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new("intro-rising", _ => Wait(0.75f)),
        new("intro", _ => Wait(2.45f)),
        new("loading") { Template = "LoadGame/LoadGameLoading" },
        new("login") { Template = "LoadGame/LoadGameLogin" },
        new("waiting") { Template = "Prefabs/PreloaderContainer" },
        new Shot("intro-to-lobby", IntroToLobby).AtLevel(24),
    ];

    private static IEnumerator<Wait> IntroToLobby(Stage stage)
    {
        // Needs the qualifier, because a plain Wait here means this class's own method.
        yield return Platform.Wait.Seconds(3);
        stage.Record(1);
        yield return Platform.Wait.Seconds(0.5);
    }

    private static IEnumerator<Wait> Wait(float seconds)
    {
        yield return Platform.Wait.Seconds(seconds);
    }
}
