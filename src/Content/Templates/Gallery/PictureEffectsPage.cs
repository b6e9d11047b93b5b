/*
 * Shows one picture untouched and then under different shader effects, two cells in a row. Add
 * builds the cell and returns the object of the picture itself, on which Build then puts the
 * effect. Burning runs once per call, so the nested BurnAgain starts it again and again.
 */
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>The effects that draw a picture by a shader of its own.</summary>
public static class PictureEffectsPage
{
    public const string Path = "Gallery/Pictures";

    private const string Picture = "popups/welcome-bonus";

    public static SceneObject Build()
    {
        var page = GalleryTemplate.NewPage("Pictures");
        Add(page, 0, "As it is", Picture);
        Add(page, 1, "Water", Picture).Add(new WaterFxOld { uvMainTextureAnimaRate = default, _Brightness = 0.2f });
        var burning = Add(page, 2, "Burning", Picture);
        // The effect is added first, as its restarter needs it; both stand on the picture's
        // object.
        burning.Add(new BurnAgain { Effect = burning.Add(new DissolveEdgeFxOld()) });
        Add(page, 3, "Running", Picture).Add(new ScrollingUVs { uvAnimationRate = new(0.2f, 0) });
        Add(page, 4, "Turning", "icons/coin", new(150)).Add(new ShaderRotationOld { _RotationSpeed = 1 });
        Add(page, 5, "Masked", Picture).Add(new AlphaMaskBasic { _Mask = World.Current.Resources.Sprite("icons/coin")!, _OffsetXSpeed = 0.2f });
        return page;
    }

    private static SceneObject Add(SceneObject page, int index, string name, string picture, Vector2? size = null)
    {
        // Index 3 is column 1, row 1, at (398, 450).
        var cell = page.AddBox(name, Canvas.At(142 + index % 2 * 256, 210 + index / 2 * 240), new(248, 230));
        cell.FillWith("ui/row");
        cell.AddText(name, TextStyles.Quiet, 15, new(0, -98));
        return cell.AddImage(picture, new(0, 12), size ?? new(238, 154)).Object;
    }

    private sealed class BurnAgain : Component
    {
        public required DissolveEdgeFxOld Effect { get; init; }

        protected override void HandleFirstActive() => Run(Repeat());

        private IEnumerator<Wait> Repeat()
        {
            while (true)
            {
                Effect.AnimateProgress(1, 0, 3, delay: 0.5f);
                // Longer than the delay of 0.5 and the run of 3 together, so one run is over
                // before the next begins.
                yield return Wait.Seconds(4);
            }
        }
    }
}
