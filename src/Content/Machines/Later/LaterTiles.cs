using Velmarin.Rules.Balance;

namespace Velmarin.Content;

/// <summary>The tiles of machines to come. A machine takes its own along into its folder.</summary>
internal static class LaterTiles
{
    public static IReadOnlyList<TileLook> All { get; } =
    [
        TileLook.Large(SlotsFactory.SlotDefAphrodite, "aphrodite", nameAt: -133),
        TileLook.Large(SlotsFactory.SlotDefDevil, "devil"),
        TileLook.Large(SlotsFactory.SlotDefAngelNew, "angel"),
        TileLook.Small(SlotsFactory.SlotDefAphroditeMega, "aphrodite", "tile-mega", nameAt: -36, word: "MEGA"),
        TileLook.Large(SlotsFactory.SlotDefGoldenPyramid, "golden-pyramid"),
        TileLook.Small(SlotsFactory.SlotDefAphroditeHuge, "aphrodite", "tile-huge", nameAt: -36, word: "HUGE"),
    ];
}
