/*
 * Builds a page of five windows, each with one moving thing of the toolkit. The components are set
 * up while the page is built and then run by themselves, except for the stretched line: its nested
 * Swings component gives the line new ends on a timer.
 */
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>Things of the toolkit that move by themselves.</summary>
public static class MoreMotionPage
{
    public const string Path = "Gallery/MoreMotion";

    public static SceneObject Build()
    {
        var page = GalleryTemplate.NewPage("More motion");
        AddWay(page.AddWindow(0, "Points"));
        page.AddWindow(1, "Turning").AddImage("icons/coin", default, new(130)).Object.Add(new ClipRotation { _RotationSpeed = 1, _ClipY = 0.2f });
        page.AddWindow(2, "Fire").AddImage("icons/trophy", default, new(140)).Object.Add(new FireSpriteSheet());
        var shiny = page.AddWindow(3, "Shine").AddImage("popups/welcome-bonus", default, new(150, 110)).Object;
        shiny.Add<DynamicMaterial>();
        shiny.Add(new ShinyAnimator { GlobalTimeSettings = new() { Duration = 2 } });
        AddStretched(page.AddWindow(4, "Stretched"));
        return page;
    }

    private static void AddWay(SceneObject on)
    {
        Vector2[] places = [new(-50, -50), new(0, 60), new(50, -50)];
        // PointsMove takes scene objects as its points, so each place gets a faint glow; they are
        // added before the coin and so lie behind it.
        var points = places.Select((place, i) => on.AddSprite("ui/glow", place, 0.3f).Object).ToList();
        on.AddSprite("icons/coin", scale: 0.4f).Object.Add(new PointsMove { _Positions = points, _Speed = 120, _Loop = true, _FistPositionSet = true });
    }

    private static void AddStretched(SceneObject on)
    {
        var beam = on.AddImage("ui/glow", default, new(10, 24));
        beam.Material = KitMaterials.Light;
        on.Add(new Swings { Line = on.Add(new CustomLineRenderer { _Line = beam.Object }) });
    }

    private sealed class Swings : Component
    {
        private bool isUp;

        public required CustomLineRenderer Line { get; init; }

        protected override void HandleFirstActive()
        {
            base.HandleFirstActive();
            // Gives the line its resting ends at once, so that it has a place before the first
            // swing.
            Line.SetPositions(new(-60, -50), new(60, -50), 0);
            Invoke(Swing, 0.3f, 1.5f);
        }

        private void Swing()
        {
            // Flipped first, so the first call raises the line and the second brings it back to
            // the ends set in HandleFirstActive.
            isUp = !isUp;
            Line.SetPositions(isUp ? new(-20, 60) : new(-60, -50), isUp ? new(50, -10) : new(60, -50), 1);
        }
    }
}
