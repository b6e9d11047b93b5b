/*
 * Runs a timed show of bursts from one component and two particle systems on the same object. On
 * builds both systems and hands them to the component, whose Step counts down a wait, moves the
 * object to a random spot and calls SetOff. SetOff emits one flash and a batch of sparks there,
 * then gives both the same kind. The show ends when the flash system stops emitting.
 */
namespace Velmarin.Content;

/// <summary>Sets off one firework after another at random places: a flash that opens, and sparks that hang and fall.</summary>
public sealed class Fireworks : Component
{
    private const int SparksEach = 34;
    /// <summary>
    /// The order matters: an index here is also the frame number in the flash system, whose Frames
    /// are built from this list.
    /// </summary>
    private static readonly (string Picture, Rgba Color)[] Kinds =
    [
        ("magenta", Rgba.Hex("#FF4FC8")), ("gold", Rgba.Hex("#FFB428")), ("cyan", Rgba.Hex("#3FE0FF")),
        ("green", Rgba.Hex("#7CF04A")), ("violet", Rgba.Hex("#A864FF")),
    ];
    private readonly RandomSource random = World.Current.EffectRandom;
    private Vector3 middle;
    private double wait;
    private int last;

    public required Particles Flashes { get; init; }
    public required Particles Sparks { get; init; }

    /// <summary>Fireworks open within this rectangle around the object's place.</summary>
    public required Vector2 Area { get; init; }

    /// <summary>Puts a show of some seconds on an object.</summary>
    internal static Fireworks On(SceneObject on, Vector2 area, float seconds)
    {
        var sprites = World.Current.Resources;
        // Room for seven bursts, 34 * 7 = 238 sparks at once.
        var sparks = on.Add(new Particles
        {
            Material = KitMaterials.Light,
            Setup = new()
            {
                Sprite = sprites.Sprite("ui/glow"),
                Duration = seconds,
                Life = (0.8f, 1.7f),
                Speed = (90, 420),
                Size = (12, 30),
                Gravity = new(0, -150),
                Drag = 2.4f,
                SizeOverLife = new(new CurveKey(0, 1), new CurveKey(0.6f, 0.8f), new CurveKey(1, 0)),
                Most = SparksEach * 7,
                InWorld = true,
            },
        });
        var flashes = on.Add(new Particles
        {
            Material = KitMaterials.Light,
            Setup = new()
            {
                Frames = [.. Kinds.Select(kind => sprites.Sprite($"celebrations/firework-{kind.Picture}"))],
                RandomFrame = true,
                Duration = seconds,
                Life = (0.9f, 1.2f),
                Size = (200, 340),
                Angle = (-20, 20),
                Gravity = new(0, -24),
                SizeOverLife = new(new CurveKey(0, 0.08f, 0, 6), new CurveKey(0.35f, 0.86f, 0.7f, 0.7f), new CurveKey(1, 1.06f)),
                ColorOverLife = [(0, Rgba.White), (0.4f, Rgba.White), (1, Rgba.White.Fade(0))],
                Most = 8,
                InWorld = true,
            },
        });
        return on.Add(new Fireworks { Flashes = flashes, Sparks = sparks, Area = area });
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        // Step moves the object itself, so its place is kept here and put back on disabling;
        // otherwise the next enabling would take the last burst's spot as the centre.
        middle = Object.LocalPosition;
        wait = 0;
    }

    protected override void HandleDisabled()
    {
        base.HandleDisabled();
        Object.LocalPosition = middle;
    }

    protected override void Step()
    {
        base.Step();
        wait -= World.Current.Clock.Delta;
        // The wait starts at 0, so the first burst comes without delay.
        if (wait > 0 || !Flashes.IsEmitting)
            return;
        wait = random.Float(0.22f, 0.55f);
        // Measured from the middle, not from the last spot, so bursts never drift away. An Area.X
        // of 200 gives offsets from -100 to 100.
        Object.LocalPosition = middle + new Vector3(random.Float(-0.5f, 0.5f) * Area.X, random.Float(-0.5f, 0.5f) * Area.Y, 0);
        SetOff();
    }

    private void SetOff()
    {
        // Needs Int to leave out its upper bound: steps of 1 to 4 among five kinds cannot come
        // back to the same one. From 3, a step of 4 gives 7 % 5 = 2.
        last = (last + random.Int(1, Kinds.Length)) % Kinds.Length; // never twice the same colour
        // The count before emitting marks where the new particles begin, which relies on Emit
        // appending them; older ones keep their frame.
        var flashes = Flashes.Living.Length;
        Flashes.Emit(1);
        foreach (ref var flash in Flashes.Living[flashes..])
            flash.Frame = last;
        var sparks = Sparks.Living.Length;
        Sparks.Emit(SparksEach);
        foreach (ref var spark in Sparks.Living[sparks..])
            spark.Color = Kinds[last].Color;
    }
}
