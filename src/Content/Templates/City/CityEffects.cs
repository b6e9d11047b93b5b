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

    private static Sprite[] Pictures(string name, int count) =>
        [.. Enumerable.Range(1, count).Select(i => World.Current.Resources.Sprite($"city/scene/{name}-{i}"))];

    private static SceneObject Make(string name, ParticleSetup setup)
    {
        var root = new SceneObject(name);
        root.Add(new Particles { Setup = setup, WhenDone = WhenDone.Destroy, ShapeSize = new(160, 20) });
        return root;
    }
}
