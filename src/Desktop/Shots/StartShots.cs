namespace Velmarin.Desktop.Shots;

internal static class StartShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new("intro-rising", _ => Wait(0.75f)),
        new("intro", _ => Wait(2.45f)),
    ];

    private static IEnumerator<Wait> Wait(float seconds)
    {
        yield return Platform.Wait.Seconds(seconds);
    }
}
