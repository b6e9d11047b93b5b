/*
 * Builds a gallery page whose eight windows each show a toolkit component that moves something.
 * Build makes the pictures first and then hands them to the component that drives them, so the
 * order within a window matters. Larger set-ups have helpers of their own. Flights do not repeat
 * by themselves here: FlyAgain starts them over and over.
 */
using Velmarin.Content;
using Velmarin.Later.Foundation;
using Velmarin.Later.UiToolkit;

namespace Velmarin.Later.Gallery;

/// <summary>Things of the toolkit that move by themselves.</summary>
public static class MovingPage
{
    public const string Path = "Gallery/Moving";

    private const string Coin = "icons/coin";

    public static SceneObject Build()
    {
        var page = GalleryTemplate.NewPage("Moving");
        AddSea(page.AddWindow(0, "Sea"));
        AddStars(page.AddWindow(1, "Stars"));
        AddFlight(page.AddWindow(2, "Flight"));
        page.AddWindow(3, "Swing").AddSprite(Coin, scale: 0.5f).Object.Add(new SinMove { _Distance = 50, _Speed = 3, _Angle = 90 });
        var bounce = page.AddWindow(4, "Bounce").AddSprite(Coin, scale: 0.5f).Object;
        bounce.Add(new SinMove { _MoveType = 1, _Distance = 60, _Speed = 4, _ShiftY = -30 });
        var belt = page.AddWindow(5, "Belt");
        // The mover sits on the window and moves the coin inside it.
        belt.Add(new LeftRightMove { _Target = belt.AddSprite(Coin, scale: 0.5f).Object, _DimesionX = new(100, -100) });
        var turning = page.AddWindow(6, "Frames").AddImage("icons/coin-turn-0", default, new(110)).Object;
        // Eight pictures, coin-turn-0 to coin-turn-7, at 12 a second make one round in two thirds
        // of a second. The image above starts with the first of them.
        turning.Add(new SpriteSheet { m_Sprites = [.. Enumerable.Range(0, 8).Select(i => World.Current.Resources.Sprite($"icons/coin-turn-{i}"))], _Fps = 12 });
        turning.Add(new ColorBasicAnimator { GlobalTimeSettings = new() { Duration = 3 } });
        AddPages(page.AddWindow(7, "Pages"));
        return page;
    }

    private static void AddSea(SceneObject on)
    {
        // An object of its own, so that the shift to the lower left moves the water and leaves the
        // window alone.
        var sea = on.Child("Sea");
        sea.LocalPosition = new(-78, -60, 0);
        var water = sea.Add(new Particles { Setup = new() { Sprite = World.Current.Resources.Sprite("ui/glow"), Size = (16, 16) } });
        // Gets the particles made just above; both sit on the same object.
        sea.Add(new ParticleSea
        {
            _ParticleSystem = water,
            spacing = 6.5f,
            heightScale = 70,
            colorGradient = [(0.2f, Rgba.Hex("#1B2FA8")), (0.5f, Rgba.Hex("#2FB8FF")), (0.8f, Rgba.White)],
        });
    }

    private static void AddStars(SceneObject on)
    {
        Vector2[] places = [new(-45, 30), new(0, 50), new(45, 30), new(-25, -25), new(25, -25)];
        // The stars are made at 0.4, the same size that the animation has as its default. Change
        // both together.
        on.Add(new StarAnimation { sprites = [.. places.Select(place => on.AddSprite("icons/star", place, 0.4f))], _DefaultScale = 0.4f, _OffsetScale = 0.15f });
    }

    private static void AddFlight(SceneObject window)
    {
        var on = window.Child("Stage"); // the coins begin in their own size
        // Everything below is placed in the stage's larger measure: the goal at (125, 150) stands
        // at (50, 60) in the window.
        on.LocalScale = new(0.4f, 0.4f, 1);
        var goal = on.AddSprite("ui/glow", new(125, 150));
        // One curve from the lower left to the goal. Its last node repeats the goal's place, so
        // move both together. The handle B of the first node and the handle A of the last bend it.
        var curve = on.Child("Curve").Add(new PolyBezier
        {
            bezier = new()
            {
                nodes = [new(-150, -150, 0), new(125, 150, 0)],
                handlesA = [default, new(-100, 220, 0)],
                handlesB = [new(-170, 80, 0), default],
            },
        });
        var coins = new List<Graphic>();
        for (var i = 0; i < 6; i++)
            coins.Add(on.AddSprite(Coin));
        // All six coins share the one curve.
        var flight = on.Add(new ProgressingAnimation { beziers = [curve], sprites = coins, GoalFlare = goal });
        on.Add(new FlyAgain { Flight = flight });
    }

    /// <summary>
    /// The initialisers run in the order written, so the three pictures are added to the window
    /// before the buttons. They stand at the same place, and the browser gets them in the order of
    /// the names.
    /// </summary>
    private static void AddPages(SceneObject on) => on.Add(new PageBrowser
    {
        Pages = [.. new[] { Coin, "icons/gem", "icons/trophy" }.Select(picture => on.AddImage(picture, new(0, 20), new(90)).Object)],
        PrevButton = on.AddRoundButton("Previous", "icons/arrow-left-glyph", ButtonColor.Violet, new(-40, -58), 44),
        NextButton = on.AddRoundButton("Following", "icons/arrow-right-glyph", ButtonColor.Violet, new(40, -58), 44),
    });

    private sealed class FlyAgain : Component
    {
        private const float Every = 3;

        public required ProgressingAnimation Flight { get; init; }

        protected override void HandleFirstActive()
        {
            base.HandleFirstActive();
            // Begins with the first activation, shortly after it, and then repeats with Every as
            // the interval.
            Invoke(() => Flight.Animate(5), 0.1f, Every);
        }
    }
}
