/*
 * Lists the one shot that opens the foundation page by template and waits 6.2 real seconds.
 */
using Velmarin.Content;

namespace Velmarin.Desktop.Shots;

internal static class FoundationShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new("gallery-foundation", _ => BothCounts()) { Template = FoundationPage.Path },
    ];

    private static IEnumerator<Wait> BothCounts()
    {
        yield return Wait.RealSeconds(6.2);
    }
}
