using Velmarin.Game.Sounds;

namespace Velmarin.Game.Wheels;

/// <summary>The pins between the fields knock against the pointer: each is heard, and throws the pointer aside.</summary>
public sealed class WheelPins : Component
{
    public const string Sound = "wheel-pin";

    /// <summary>Degrees of the wheel during which a pin pushes the pointer.</summary>
    private const float Contact = 5;
    private const float MostTilt = 17;
    private const float FallsBackWithin = 0.045f;
    private const float LeastBetweenKnocks = 0.05f;

    // A fast wheel rattles softly; its last pins count.
    private static readonly float[] Volumes = [0.4f, 0.55f, 0.75f, 1];

    private readonly AudioData[] knocks = [.. Volumes.Select(volume => new AudioData { Id = Sound, AudioUrl = "Sound/" + Sound, Volume = volume, CutType = EAudioCutType.CutOthers })];
    private float last;
    private float tilt;
    private double sinceKnock;
    private bool runs;

    /// <summary>The object that turns.</summary>
    public required SceneObject Wheel { get; init; }

    /// <summary>Hangs from its pivot, the tip downwards.</summary>
    public required SceneObject Pointer { get; init; }

    /// <summary>Pins stand in the middle between two fields.</summary>
    public int Count { get; set; } = 10;

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        last = Wheel.LocalAngle;
        Pointer.LocalAngle = tilt = 0;
        runs = false;
    }

    protected override void StepLate()
    {
        base.StepLate();
        var delta = World.Current.Clock.Delta;
        sinceKnock += delta;
        var angle = Wheel.LocalAngle;
        var turned = angle - last;
        last = angle;
        runs = turned == 0 ? runs : turned < 0;
        if (turned == 0 && tilt == 0)
            return; // at rest

        // Pins passed since the wheel stood at 0.
        var pins = -angle * Count / 360 + 0.5f;
        var before = -(angle - turned) * Count / 360 + 0.5f;
        if (turned < 0 && MathF.Floor(pins) > MathF.Floor(before) && turned > -180)
            Knock(turned / (float)Math.Max(delta, 1e-4));

        tilt *= MathF.Exp(-(float)delta / FallsBackWithin);
        var toNext = (MathF.Ceiling(pins) - pins) * 360 / Count;
        if (runs && toNext < Contact)
            tilt = MathF.Max(tilt, MostTilt * (1 - toNext / Contact));
        else if (turned == 0 && tilt < 0.05f)
            tilt = 0;
        Pointer.LocalAngle = tilt;
    }

    private void Knock(float speed)
    {
        tilt = MostTilt;
        if (sinceKnock < LeastBetweenKnocks)
            return;
        sinceKnock = 0;
        SoundModelNew.Instance?.Play(knocks[-speed switch { > 700 => 0, > 350 => 1, > 120 => 2, _ => 3 }]);
    }
}
