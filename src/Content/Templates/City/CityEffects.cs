/*
 * Builds the particle effects that buildings show when they land, change their look, are accepted
 * or lie in ruins. The public builders each describe a short burst and pass it to Make, which
 * wraps it in a new object that destroys itself when the particles are done. That object has no
 * parent yet, so the caller must place it in the scene. AddSmoke goes another way: it hangs a
 * child on an existing ruin and has no end of its own.
 */
namespace Velmarin.Content;

/// <summary>Short effects at a building. Each ends by itself.</summary>
public static class CityEffects
{
    /// <summary>A landing building raises dust along its foot.</summary>
    public static SceneObject BuildDust() => Make("Dust", new()
    {
        Frames = Pictures("dust", 3),
        RandomFrame = true,
        Bursts = [new(0, 14)],
        Duration = 0.1f,
        Life = (0.4f, 0.8f),
        Speed = (20, 90),
        Direction = (10, 170),
        Size = (24, 56),
        Angle = (0, 360),
        Drag = 3,
        SizeOverLife = new(new CurveKey(0, 0.5f), new CurveKey(1, 1.3f)),
        ColorOverLife = [(0, Rgba.White.Fade(0.9f)), (1, Rgba.White.Fade(0))],
        Most = 14,
    });

    /// <summary>Stars fly out of a building with a new look.</summary>
    public static SceneObject BuildStars() => Make("Stars", new()
    {
        Sprite = World.Current.Resources.Sprite("city/scene/star-bit"),
        Bursts = [new(0, 14)],
        Duration = 0.1f,
        Life = (0.7f, 1.2f),
        Speed = (220, 460),
        Direction = (40, 140),
        Size = (16, 36),
        Angle = (0, 72),
        Spin = (-200, 200),
        Gravity = new(0, -640),
        ColorOverLife = [(0, Rgba.White), (0.7f, Rgba.White), (1, Rgba.White.Fade(0))],
        Most = 14,
    });

    /// <summary>A ruin still smokes a little.</summary>
    internal static void AddSmoke(SceneObject ruin, float height)
    {
        var smoke = ruin.Child("Smoke");
        // Nine tenths of the given height, so smoke over a ruin 200 high starts at 180. The tiny
        // third coordinate keeps it just off the ruin's own depth.
        smoke.LocalPosition = new(34, height * 0.9f, 0.0001f);
        // Endless duration, so Make and its Destroy are not used here. About 1.1 puffs a second,
        // each living 2.4 to 3.4 seconds, keep roughly three or four in the air, below the limit
        // of 6.
        smoke.Add(new Particles
        {
            Setup = new()
            {
                Frames = Pictures("smoke", 3),
                RandomFrame = true,
                Rate = 1.1f,
                Duration = float.PositiveInfinity,
                Life = (2.4f, 3.4f),
                Speed = (14, 24),
                Direction = (70, 100),
                Size = (20, 38),
                Spin = (-12, 12),
                SizeOverLife = new(new CurveKey(0, 0.5f), new CurveKey(1, 1.5f)),
                ColorOverLife = [(0, Rgba.White.Fade(0)), (0.25f, Rgba.White.Fade(0.6f)), (1, Rgba.White.Fade(0))],
                Most = 6,
            },
        });
    }

    /// <summary>Sparkles rise around an accepted one.</summary>
    public static SceneObject BuildSparkles() => Make("Sparkles", new()
    {
        Frames = [.. new[] { "gold", "cyan", "pink" }.Select(color => World.Current.Resources.Sprite("city/scene/sparkle-" + color))],
        RandomFrame = true,
        Bursts = [new(0, 16)],
        Rate = 30,
        Duration = 0.5f,
        Life = (0.6f, 1.2f),
        Speed = (90, 320),
        Direction = (50, 130),
        Size = (20, 48),
        Drag = 1.6f,
        SizeOverLife = new(new CurveKey(0, 0), new CurveKey(0.3f, 1), new CurveKey(1, 0)),
        Most = 40,
    });

    /// <summary>One rocket rises over a roof and opens.</summary>
    public static SceneObject BuildRocket()
    {
        // One particle plays both rocket and burst: its size stays at 5 to 8 percent until 45
        // percent of its life, then jumps to 90 percent by 70 percent.
        var root = Make("Rocket", new()
        {
            Frames = [.. new[] { "magenta", "gold", "cyan", "green", "violet" }.Select(color => World.Current.Resources.Sprite("celebrations/firework-" + color))],
            RandomFrame = true,
            Bursts = [new(0, 1)],
            Duration = 0.1f,
            Life = (1.1f, 1.4f),
            Speed = (640, 760),
            Direction = (86, 94),
            Size = (150, 210),
            Drag = 2.6f,
            SizeOverLife = new(new CurveKey(0, 0.05f), new CurveKey(0.45f, 0.08f), new CurveKey(0.7f, 0.9f), new CurveKey(1, 1.05f)),
            ColorOverLife = [(0, Rgba.White), (0.75f, Rgba.White), (1, Rgba.White.Fade(0))],
            Most = 1,
        });
        // Set afterwards because Make takes only the setup. Get finds the Particles that Make has
        // just added.
        root.Get<Particles>()!.Material = KitMaterials.Light;
        return root;
    }

    /// <summary>
    /// Counts from 1, so "dust" with 3 gives dust-1, dust-2 and dust-3.
    /// </summary>
    private static Sprite[] Pictures(string name, int count) =>
        [.. Enumerable.Range(1, count).Select(i => World.Current.Resources.Sprite($"city/scene/{name}-{i}"))];

    private static SceneObject Make(string name, ParticleSetup setup)
    {
        var root = new SceneObject(name);
        // The same flat area of 160 by 20 serves every effect built here, whatever the size of the
        // building.
        root.Add(new Particles { Setup = setup, WhenDone = WhenDone.Destroy, ShapeSize = new(160, 20) });
        return root;
    }
}
