using Velmarin.Rules.Balance;

namespace Velmarin.Content;

/// <summary>The tiles of machines to come. A machine takes its own along into its folder.</summary>
internal static class LaterTiles
{
    public static IReadOnlyList<TileLook> All { get; } =
    [
        TileLook.Large(SlotsFactory.SlotDefGoldenPyramid, "golden-pyramid"),
    ];
}
