/*
 * Builds a page with a grid of ease curves above and a grid of effects below. AddCurve draws a
 * curve from the same ease that EaseRun then uses to move the coin, so the two agree. AddEffect
 * puts an effect, made for the whole screen, on a reduced stage behind a clipped window, and
 * Repeat restarts those that would end.
 */
namespace Velmarin.Content;

/// <summary>Every ease as a curve with a coin that runs along it, and the kit's effects.</summary>
public static class MotionPage
{
    public const string Path = "Gallery/Motion";

    public static SceneObject Build()
    {
        const int Columns = 5;
        var page = GalleryTemplate.NewPage("Motion");
        page.AddCaption("EASES", 76);
        var eases = Enum.GetValues<Ease>();
        // Five in a row: i = 7 is column 2, row 1, at (270, 228). Five rows end at y 540; a sixth
        // would run into the caption at 560.
        for (var i = 0; i < eases.Length; i++)
            AddCurve(page, eases[i], Canvas.At(62 + i % Columns * 104, 138 + i / Columns * 90));

        page.AddCaption("PARTICLES, LIGHT", 560);
        AddEffect(page, "Fountain", 0, on => Repeat(on, Effects.CoinFountain(on, 520)), -240);
        AddEffect(page, "Sparks", 1, on => Repeat(on, Effects.Sparks(on, 40, 220)));
        AddEffect(page, "Embers", 2, on => Effects.Embers(on, 300, 24), -220);
        AddEffect(page, "Confetti", 3, on => Repeat(on, Effects.Confetti(on)), 300);
        AddEffect(page, "Fireworks", 4, on => Effects.Fireworks(on, new(280, 260), float.PositiveInfinity));
        AddEffect(page, "Rain", 5, on => Repeat(on, Effects.CoinRain(on)), 300);
        AddEffect(page, "Rays", 6, on =>
        {
            Effects.Rays(on.Child("Rays"), "celebrations/rays-gold", 0.72f);
            Effects.Glow(on.Child("Glow"), Rgba.Hex("#FFB52A"), 1.6f, 0.5f, 0.9f);
            on.AddImage("icons/trophy", default, new(240));
        });
        AddEffect(page, "Sweep", 7, on =>
        {
            on.AddImage("icons/coin", default, new(280)).Object.Add(new LightSweep { Every = 1.6f });
            Effects.Twinkles(on, new(300, 280), 5);
        });
        return page;
    }

    private static void AddCurve(SceneObject page, Ease ease, Vector2 at)
    {
        var way = new Vector2(66, 32);
        var cell = page.AddBox($"{ease}", at, new(98, 84));
        cell.FillWith("ui/row");
        cell.AddText($"{ease}", TextStyles.Quiet, 12, new(0, -31));
        var field = cell.AddBox("Field", new(0, 9), default);
        var line = field.Add(new LineGraphic { Width = 2.5f, StartColor = Rgba.Hex("#5FD9FF"), EndColor = Rgba.Hex("#FFD84F") });
        // Taking off half a unit centres the curve on the field: an ease from 0 to 1 leads from
        // (-33, -16) to (33, 16), the corners between which the coin runs.
        for (var i = 0; i <= 80; i++)
            line.Points.Add((new Vector2(i / 80f, Tweens.Evaluate(ease, i / 80f)) - new Vector2(0.5f)) * way);
        var coin = field.AddImage("icons/coin", -way / 2, new(16)).Object;
        cell.Add(new EaseRun { Coin = coin, Ease = ease, To = way / 2 });
    }

    // Effects are made for the whole screen: here each is seen through a small window.
    private static void AddEffect(SceneObject page, string name, int index, Action<SceneObject> add, float y = 0)
    {
        var cell = page.AddBox(name, Canvas.At(75 + index % 4 * 130, 664 + index / 4 * 190), new(124, 180));
        cell.FillWith("ui/row");
        var window = cell.AddBox("Window", new(0, 8), new(116, 156));
        window.Add<ClipRect>();
        // Two levels: the stage carries the scale and, for repeated effects, the Repeating
        // component; the child carries the effect and can be switched off without its keeper.
        var stage = window.Child("Stage");
        stage.LocalScale = new(0.36f, 0.36f, 1);
        var on = stage.Child("Effect");
        // Measured before the stage's scale: 300 becomes 108, above the window's upper edge at 78,
        // so confetti and rain start out of sight.
        on.LocalPosition = new(0, y, 0);
        add(on);
        cell.AddText(name, TextStyles.Quiet, 13, new(0, -78));
    }

    /// <summary>
    /// Needs a parent above the effect's object, because Repeating switches that object off and on.
    /// </summary>
    private static void Repeat(SceneObject on, Particles particles) => on.Parent!.Add(new Repeating { Effect = on, Particles = particles });
}
