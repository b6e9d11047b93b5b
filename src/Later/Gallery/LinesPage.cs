/*
 * Builds a gallery page of eight windows, five with lines and three with a ticker, a frame counter
 * and a picture that hides itself. Build only sets things up; afterwards the components move by
 * themselves. The bead texture is shared by several lines and belongs to the Beads component on
 * the page, which frees it when it is destroyed. The wave gets its points in Build, and Waves then
 * rewrites their heights at each step.
 */
using Velmarin.Content;
using Velmarin.Later.UiToolkit;

namespace Velmarin.Later.Gallery;

/// <summary>Lines with a width, and small things that go on by themselves.</summary>
public static class LinesPage
{
    public const string Path = "Gallery/Lines";

    private static readonly Rgba Gold = Rgba.Hex("#FFC83C");
    private static readonly Vector2[] Corners = [new(-64, -50), new(-20, 55), new(20, -55), new(64, 50)];

    public static SceneObject Build()
    {
        var page = GalleryTemplate.NewPage("Lines");
        // Sits on the page and not in a window, because the lines of three windows draw with this
        // one texture.
        var beads = page.Add(new Beads()).Texture;
        var wave = page.AddWindow(0, "Wave").Child("Line").Add(new StrivelRenderer { _Texture = beads, tilingU = 1 / 24f, useStraightTangent = true });
        for (var i = 0; i <= 24; i++)
        {
            var colour = Rgba.Lerp(Rgba.Hex("#FF4FD8"), Rgba.Hex("#3FE0FF"), i / 24f);
            wave.points.Add(new() { pos = new(-72 + i * 6, 0), width = 4 + 10 * MathF.Sin(i * MathF.PI / 24), color = colour });
        }

        wave.Object.Add(new Waves { Line = wave });
        AddCorners(page.AddWindow(1, "Leaning corners"), new() { isStatic = true, colorTint = Gold });
        AddCorners(page.AddWindow(2, "Straight corners"), new() { isStatic = true, useStraightTangent = true, colorTint = Gold });
        AddCorners(page.AddWindow(3, "Light"), new() { _Texture = beads, tilingU = 1 / 24f, _BlendModeAdd = true }).Add(new StrivelRendererAnimator { _AnimationWidtth = true });
        AddCorners(page.AddWindow(4, "Dyed"), new() { _Texture = beads, tilingU = 1 / 24f, _Colorize = true, colorTint = Gold });
        var ticker = page.AddWindow(5, "Ticker").AddText("FREE COINS    DOUBLE GEMS    A LUCKY WHEEL", TextStyles.Gold, 20, default, default, TextAnchor.MiddleLeft);
        // The script goes on the text's parent and gets the text as the thing to handle.
        ticker.Object.Parent!.Add(new SpecialOfferButtonScript { textInfo = ticker.Object });
        var frames = page.AddWindow(6, "Frames a second").AddText("", TextStyles.Gold, 24).Object;
        frames.Add<FPSCounter>();
        frames.Add<FPSDisplay>();
        var passing = page.AddWindow(7, "Gone in 3 s").AddImage("icons/coin", default, new(110)).Object;
        passing.Add(new AutoDestroy { _AutoGameObjectVisibleFalse = true, _TimeToHide = 3 });
        return page;
    }

    /// <summary>
    /// Appends the zigzag to the given line, so hand over a new one each time. Answers the line's
    /// own object, to which a caller can add more, as the "Light" window does with its animator.
    /// </summary>
    private static SceneObject AddCorners(SceneObject on, StrivelRenderer line)
    {
        foreach (var corner in Corners)
            line.points.Add(new() { pos = corner, width = 10, color = Rgba.White });
        return on.Child("Line").Add(line).Object;
    }

    /// <summary>A row of soft beads without an end.</summary>
    private sealed class Beads : Component
    {
        private const int Side = 32;

        public Texture Texture { get; } = Draw();

        protected override void HandleDestroyed()
        {
            // The texture was made by this component, so it ends here with it.
            Texture.Dispose();
            base.HandleDestroyed();
        }

        private static Texture Draw()
        {
            var pixels = new byte[Side * Side * 4];
            for (var i = 0; i < Side * Side; i++)
            {
                // The pixel's centre, moved to a range from -1 to 1: column 0 gives 0.5 * 2 / 32 -
                // 1 = -0.97.
                var fromMiddle = new Vector2(i % Side + 0.5f, i / Side + 0.5f) * 2 / Side - Vector2.One;
                // Full light up to about 0.29 from the middle, since 1.4 * (1 - 0.29) is 1, then
                // falling to 0 at distance 1. The corners lie further out and are clamped to 0.
                var light = Math.Clamp(1.4f * (1 - fromMiddle.Length()), 0, 1);
                // All four channels get the same value, so the colour fades together with the
                // alpha.
                pixels.AsSpan(i * 4, 4).Fill((byte)(255 * light));
            }

            var texture = Texture.From(new Pixels(Side, Side, pixels));
            // Lets the single bead drawn here follow itself along a line.
            texture.Repeat = true;
            return texture;
        }
    }

    private sealed class Waves : Component
    {
        public required StrivelRenderer Line { get; init; }

        protected override void Step()
        {
            base.Step();
            var time = (float)World.Current.Clock.Time;
            Line.offsetU = -30 * time;
            // The height comes from x and the clock alone, never from the former height, so
            // nothing adds up over time. It stays within 40 of the middle, and the crests run to
            // the left at 48 a second, 2 * 24.
            foreach (var point in Line.points)
                point.pos = point.pos with { Y = 40 * MathF.Sin(point.pos.X / 24 + 2 * time) };
        }
    }
}
