namespace Velmarin.Platform;

/// <summary>One living particle, in local or world units as its setup says. Size and colour are its own, before the setup's course over life.</summary>
public record struct Particle(Vector2 Position, Vector2 Velocity, float Angle, float Spin, float Age, float Life, float Size, Rgba Color, int Frame);

/// <summary>Many particles at one time of the emission.</summary>
public readonly record struct ParticleBurst(float Time, int Count);

/// <summary>How particles are born, move and look. Ranges are drawn anew for each particle.</summary>
public sealed record ParticleSetup
{
    /// <summary>None, and no frames either: plain squares.</summary>
    public Sprite? Sprite { get; init; }

    /// <summary>Sheet frames, played over the particle's life; or one picked at random.</summary>
    public IReadOnlyList<Sprite> Frames { get; init; } = [];
    public bool RandomFrame { get; init; }

    /// <summary>Frames a second; 0 = once over the life.</summary>
    public float FrameRate { get; init; }

    /// <summary>Particles a second while it emits.</summary>
    public float Rate { get; init; }
    public IReadOnlyList<ParticleBurst> Bursts { get; init; } = [];

    /// <summary>Seconds of emission, after which it ends or, looping, begins anew.</summary>
    public float Duration { get; init; } = 1;
    public bool Loop { get; init; }
    public (float Min, float Max) Life { get; init; } = (1, 1);

    /// <summary>Units a second.</summary>
    public (float Min, float Max) Speed { get; init; }

    /// <summary>Degrees, counter-clockwise from the right.</summary>
    public (float Min, float Max) Direction { get; init; } = (0, 360);

    /// <summary>Width in units as drawn, clear edges included; the height follows the picture.</summary>
    public (float Min, float Max) Size { get; init; } = (1, 1);
    public (float Min, float Max) Angle { get; init; }

    /// <summary>Degrees a second.</summary>
    public (float Min, float Max) Spin { get; init; }

    /// <summary>Units a second, gained each second.</summary>
    public Vector2 Gravity { get; init; }

    /// <summary>Part of the speed lost in a second: 1 leaves about a third after one.</summary>
    public float Drag { get; init; }

    /// <summary>A factor on the size over the times 0 to 1.</summary>
    public Curve? SizeOverLife { get; init; }

    /// <summary>A factor on the colour over the times 0 to 1, in order of time.</summary>
    public IReadOnlyList<(float Time, Rgba Color)> ColorOverLife { get; init; } = [];

    /// <summary>Each particle gets one of these at random; none = white.</summary>
    public IReadOnlyList<Rgba> Colors { get; init; } = [];

    /// <summary>A full system drops new ones.</summary>
    public int Most { get; init; } = 100;

    /// <summary>Born particles stay in the world when the object moves on.</summary>
    public bool InWorld { get; init; }
}
