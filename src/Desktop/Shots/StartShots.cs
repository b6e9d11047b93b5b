namespace Velmarin.Desktop.Shots;

internal static class StartShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new("start"),
    ];
}
