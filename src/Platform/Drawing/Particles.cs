/*
 * Declares the data of a particle effect: its settings, the state of one particle and the graphic
 * that carries both settings and switches. ParticleSetup can only be written while it is created,
 * so a variation is made with a "with" expression and assigned to Setup. One setup can therefore
 * serve several graphics.
 */
namespace Velmarin.Platform;

/// <summary>
/// Keep stands first and so has the value 0, which a graphic gets when WhenDone is not set.
/// </summary>
public enum WhenDone { Keep, Deactivate, Destroy }

/// <summary>One living particle, in local or world units as its setup says.</summary>
public record struct Particle(Vector2 Position, Vector2 Velocity, float Angle, float Spin, float Age, float Life, float Size, Rgba Color, int Frame);

public readonly record struct ParticleBurst(float Time, int Count);

/// <summary>
/// Two setups are equal only if their lists are the same objects, as records compare these by
/// reference.
/// </summary>
public sealed record ParticleSetup
{
    public Sprite? Sprite { get; init; }

    /// <summary>Sheet frames, played over the particle's life; or one picked at random.</summary>
    public IReadOnlyList<Sprite> Frames { get; init; } = [];
    public bool RandomFrame { get; init; }

    /// <summary>Frames a second; 0 = once over the life.</summary>
    public float FrameRate { get; init; }
    public float Rate { get; init; }
    public IReadOnlyList<ParticleBurst> Bursts { get; init; } = [];
    public float Duration { get; init; } = 1;
    public bool Loop { get; init; }
    /// <summary>
    /// A pair with equal ends is a fixed value. Life and Size start at (1, 1) because an unset pair
    /// would be (0, 0), as it is for Speed, Angle and Spin.
    /// </summary>
    public (float Min, float Max) Life { get; init; } = (1, 1);
    public (float Min, float Max) Speed { get; init; }

    /// <summary>Degrees, counter-clockwise from the right.</summary>
    public (float Min, float Max) Direction { get; init; } = (0, 360);
    public (float Min, float Max) Size { get; init; } = (1, 1);
    public (float Min, float Max) Angle { get; init; }
    public (float Min, float Max) Spin { get; init; }
    public Vector2 Gravity { get; init; }
    public float Drag { get; init; }
    public Curve? SizeOverLife { get; init; }
    /// <summary>
    /// Empty when not given, never null by default, unlike SizeOverLife.
    /// </summary>
    public IReadOnlyList<(float Time, Rgba Color)> ColorOverLife { get; init; } = [];
    public int Most { get; init; } = 100;
    public bool InWorld { get; init; }
}

public sealed class Particles : Graphic
{
    public required ParticleSetup Setup { get; set; }
    public void Play() => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public void Emit(int count) => throw new NotImplementedException();
    public bool IsAlive => throw new NotImplementedException();
    public Span<Particle> Living => throw new NotImplementedException();
    public Vector2 ShapeSize { get; set; }
    public bool PlayOnEnable { get; set; } = true;
    public WhenDone WhenDone { get; set; }
    protected internal override void Draw(DrawList list) => throw new NotImplementedException();
}
