/*
 * Lists the shots of the gallery pages, each tied to a template path. Two of them also pass a step
 * iterator that taps buttons on the stage; the others have no steps of their own.
 */
using Velmarin.Content;

namespace Velmarin.Desktop.Shots;

internal static class GalleryShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new("gallery", stage => Turn(stage)) { Template = GalleryTemplate.Path },
        new("gallery-controls") { Template = ControlsPage.Path },
        new("gallery-bars") { Template = BarsPage.Path },
        new("gallery-text") { Template = TextPage.Path },
        new("gallery-motion") { Template = MotionPage.Path },
        new("gallery-pictures") { Template = PictureEffectsPage.Path },
        new("gallery-blending") { Template = BlendingPage.Path },
        new("gallery-more-motion") { Template = MoreMotionPage.Path },
        new("gallery-wheels", stage => SpinWheel(stage)) { Template = WheelsPage.Path },
        new("gallery-popup") { Template = PopupPage.Path },
    ];

    private static IEnumerator<Wait> SpinWheel(Stage stage)
    {
        // Both wheels are tapped one after the other, so the single long wait afterwards has to
        // cover the later one too.
        yield return Wait.Seconds(0.5f);
        yield return stage.Tap("SpinSkin");
        yield return stage.Tap("SpinFun");
        yield return Wait.Seconds(7.5f);
    }

    private static IEnumerator<Wait> Turn(Stage stage)
    {
        yield return Wait.Seconds(0.5f);
        // Two taps move on from the page that opens first; the waits around them leave time before
        // the first tap and after the last.
        yield return stage.Tap("Gallery/Next");
        yield return stage.Tap("Gallery/Next");
        yield return Wait.Seconds(0.5f);
    }
}
