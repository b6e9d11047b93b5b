using Velmarin.Content;

namespace Velmarin.Desktop.Shots;

internal static class GalleryShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new("gallery-controls") { Template = ControlsPage.Path },
        new("gallery-bars") { Template = BarsPage.Path },
        new("gallery-text") { Template = TextPage.Path },
        new("gallery-motion") { Template = MotionPage.Path },
        new("gallery-popup") { Template = PopupPage.Path },
    ];
}
