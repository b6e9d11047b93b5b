namespace Velmarin.Content;

/// <summary>
/// Ready effects: each puts its parts on the given object and returns the main one. One-shot effects may be told with
/// <see cref="Particles.WhenDone"/> to remove their object; hiding and showing the object plays them again.
/// </summary>
public static class Effects
{
    private static readonly Curve Swell = new(new CurveKey(0, 0), new CurveKey(0.5f, 1), new CurveKey(1, 0));
    private static readonly Curve Shrink = new(new CurveKey(0, 1), new CurveKey(1, 0, -2));
    private static readonly (float, Rgba)[] FadeOut = [(0, Rgba.White), (0.8f, Rgba.White), (1, Rgba.White.Fade(0))];

    /// <summary>Coins shoot up from the object to a height in units and fall past it, up to so many degrees to each side.</summary>
    public static Particles CoinFountain(SceneObject on, float height = 620, float seconds = 2.5f, float spread = 17, float perSecond = 56)
    {
        const float Gravity = 1500;
        var speed = MathF.Sqrt(2 * Gravity * height);
        return Add(on, Coins() with
        {
            Rate = perSecond,
            Duration = seconds,
            Life = (2.4f, 2.4f),
            Speed = (speed * 0.66f, speed),
            Direction = (90 - spread, 90 + spread),
            Size = (36, 70),
            Gravity = new(0, -Gravity),
            Most = 150,
        });
    }

    /// <summary>Coins fall over the whole width; the object stands above the upper edge.</summary>
    public static Particles CoinRain(SceneObject on, float seconds = 3)
    {
        var rain = Add(on, Coins() with
        {
            Rate = 34,
            Duration = seconds,
            Life = (2.2f, 2.2f),
            Speed = (60, 320),
            Direction = (265, 275),
            Size = (30, 66),
            Gravity = new(0, -620),
            Most = 90,
        });
        rain.ShapeSize = new(Screen.Width, 60);
        return rain;
    }

    /// <summary>Stars light up and die away over an area: gold, gems, titles.</summary>
    public static Particles Twinkles(SceneObject on, Vector2 area, float perSecond = 3)
    {
        var twinkles = AddLight(on, new()
        {
            Sprite = Picture("ui/sparkle"),
            Rate = perSecond,
            Duration = float.PositiveInfinity,
            Life = (0.5f, 0.8f),
            Size = (22, 52),
            Angle = (-12, 12),
            Spin = (-40, 40),
            SizeOverLife = Swell,
            Most = 40,
        });
        twinkles.ShapeSize = area;
        return twinkles;
    }

    /// <summary>One burst of sparks in all directions: something lands, locks in or breaks.</summary>
    public static Particles Sparks(SceneObject on, int count = 26, float reach = 150) => AddLight(on, new()
    {
        Sprite = Picture("ui/sparkle"),
        Bursts = [new(0, count)],
        Duration = 0.1f,
        Life = (0.35f, 0.8f),
        Speed = (reach, reach * 4),
        Size = (14, 44),
        Angle = (0, 90),
        Gravity = new(0, -380),
        Drag = 3.2f,
        SizeOverLife = Shrink,
        Colors = [Rgba.Hex("#FFE07A"), Rgba.Hex("#FFB428"), Rgba.Hex("#FF7A1E")],
        Most = count,
    });

    /// <summary>Glowing sparks rise from a strip, as over a fire.</summary>
    public static Particles Embers(SceneObject on, float width = Screen.Width, float perSecond = 9)
    {
        var embers = AddLight(on, new()
        {
            Sprite = Picture("ui/glow"),
            Rate = perSecond,
            Duration = float.PositiveInfinity,
            Life = (2, 4.5f),
            Speed = (60, 170),
            Direction = (75, 105),
            Size = (14, 42),
            SizeOverLife = Shrink,
            Colors = [Rgba.Hex("#FFE08A"), Rgba.Hex("#FFB03A"), Rgba.Hex("#FF6A1E")],
            Most = 60,
        });
        embers.ShapeSize = new(width, 10);
        return embers;
    }

    /// <summary>Paper falls over the whole width; the object stands above the upper edge.</summary>
    public static Particles Confetti(SceneObject on, float seconds = 3)
    {
        var confetti = Add(on, new()
        {
            Frames = Pictures("celebrations/confetti-", 1, 8),
            RandomFrame = true,
            Rate = 28,
            Bursts = [new(0, 30)],
            Duration = seconds,
            Life = (5, 6),
            Speed = (0, 420),
            Direction = (200, 340),
            Size = (16, 34),
            Angle = (0, 360),
            Spin = (-260, 260),
            Gravity = new(0, -300),
            Drag = 1.3f,
            ColorOverLife = FadeOut,
            Most = 200,
        });
        confetti.ShapeSize = new(Screen.Width, 120);
        return confetti;
    }

    /// <summary>Faint bubbles drift upwards all over the screen, as in the lobby.</summary>
    public static Particles Bubbles(SceneObject on)
    {
        const int Count = 26;
        const float Life = 14;
        var bubbles = AddLight(on, new()
        {
            Sprite = Picture("ui/bokeh"),
            Rate = Count / Life,
            Bursts = [new(0, Count)],
            Duration = float.PositiveInfinity,
            Life = (Life / 2, Life * 1.5f),
            Speed = (5, 11),
            Direction = (80, 100),
            Size = (6, 40),
            ColorOverLife = [(0, Rgba.White.Fade(0)), (0.2f, Rgba.White), (0.75f, Rgba.White), (1, Rgba.White.Fade(0))],
            Colors = [Rgba.White.Fade(0.28f), Rgba.White.Fade(0.18f), Rgba.White.Fade(0.1f)],
            Most = Count * 2,
        });
        bubbles.ShapeSize = new(Screen.Width, Screen.Height);
        return bubbles;
    }

    /// <summary>Fireworks open one after another within an area around the object. The sparks are the last to end.</summary>
    public static Fireworks Fireworks(SceneObject on, Vector2 area, float seconds = 4) => Content.Fireworks.On(on, area, seconds);

    /// <summary>A soft light that breathes behind the one thing that matters.</summary>
    public static SpriteGraphic Glow(SceneObject on, Rgba tint, float scale = 1, float least = 0.3f, float most = 0.5f)
    {
        on.LocalScale = new(scale, scale, 1);
        var glow = on.Add(new SpriteGraphic { Sprite = Picture("ui/glow"), Color = tint.Fade(least), Material = KitMaterials.Light });
        on.Add(new Breathing { Least = least, Most = most });
        return glow;
    }

    /// <summary>Rays that turn behind a hero or a title; "celebrations/rays-gold" stands best at scale 1.8.</summary>
    public static SpriteGraphic Rays(SceneObject on, string picture = "ui/rays-burst", float scale = 1, float alpha = 0.8f)
    {
        on.LocalScale = new(scale, scale, 1);
        var rays = on.Add(new SpriteGraphic { Sprite = Picture(picture), Color = Rgba.White.Fade(alpha), Material = KitMaterials.Light });
        on.Add(new Turning());
        return rays;
    }

    // A coin turns once in 0.4 s; each starts with another side.
    private static ParticleSetup Coins() => new()
    {
        Frames = Pictures("icons/coin-turn-", 0, 8),
        FrameRate = 20,
        Angle = (-25, 25),
        Spin = (-90, 90),
    };

    private static Particles Add(SceneObject on, ParticleSetup setup) => on.Add(new Particles { Setup = setup });

    private static Particles AddLight(SceneObject on, ParticleSetup setup) =>
        on.Add(new Particles { Setup = setup, Material = KitMaterials.Light });

    private static Sprite Picture(string path) => World.Current.Resources.Sprite(path);

    private static Sprite[] Pictures(string start, int first, int count) =>
        [.. Enumerable.Range(first, count).Select(number => Picture(start + number))];
}
