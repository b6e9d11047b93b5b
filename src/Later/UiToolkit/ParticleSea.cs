using Velmarin.Game.Foundation;

namespace Velmarin.Later.UiToolkit;

/// <summary>A net of particles that rises and sinks like the surface of a sea.</summary>
public sealed class ParticleSea : UpdateInEditorCore
{
    private const float Drift = 0.01f; // a frame

    private float perlinNoiseAnimX = Drift;
    private float perlinNoiseAnimY = Drift;

    public required Particles _ParticleSystem { get; init; }

    /// <summary>Particles to each side.</summary>
    public int seaResolution { get; init; } = 25;
    public float spacing { get; init; } = 0.25f;

    /// <summary>How far the waves are apart: greater numbers make them shorter.</summary>
    public float noiseScale { get; set; } = 0.2f;
    public float heightScale { get; set; } = 3;

    /// <summary>From the deepest to the highest place.</summary>
    public IReadOnlyList<(float Time, Rgba Color)> colorGradient { get; init; } = [(0, Rgba.White)];

    /// <summary>Degrees from which the sea is looked down upon; 0 shows it from the side.</summary>
    public float ViewAngle { get; init; } = 25;

    /// <summary>Lets the waves grow to their height, or lays them flat.</summary>
    public Tween DOPlay(bool start, float noise, float height, float duration)
    {
        Tweens.Kill(this);
        Tweens.To(() => heightScale, value => heightScale = value, start ? height : 0, duration).Target(this);
        return Tweens.To(() => noiseScale, value => noiseScale = value, start ? noise : 0, duration).Target(this);
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        _ParticleSystem.Setup = _ParticleSystem.Setup with
        {
            Most = seaResolution * seaResolution,
            Life = (float.MaxValue, float.MaxValue),
            Rate = 0,
            Bursts = [],
        };
    }

    protected override void OnUpdate()
    {
        var missing = seaResolution * seaResolution - _ParticleSystem.Living.Length;
        if (missing > 0)
            _ParticleSystem.Emit(missing); // at the start, and after it was hidden
        var living = _ParticleSystem.Living;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(ViewAngle));
        for (var i = 0; i < living.Length; i++)
        {
            var (column, row) = (i % seaResolution, seaResolution - 1 - i / seaResolution); // from far to near
            var height = PerlinNoise.At(noiseScale * column + perlinNoiseAnimX, noiseScale * row + perlinNoiseAnimY);
            living[i].Color = Gradient.At(colorGradient, height);
            living[i].Position = new(spacing * column, height * heightScale * cos + spacing * row * sin);
        }

        perlinNoiseAnimX += Drift;
        perlinNoiseAnimY += Drift;
    }
}

/// <summary>Soft hills and valleys without an end.</summary>
public static class PerlinNoise
{
    /// <summary>From 0 to 1; 0.5 at whole numbers.</summary>
    public static float At(float x, float y)
    {
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (u, v) = (x - column, y - row);
        var low = float.Lerp(Slope(column, row, u, v), Slope(column + 1, row, u - 1, v), Soft(u));
        var high = float.Lerp(Slope(column, row + 1, u, v - 1), Slope(column + 1, row + 1, u - 1, v - 1), Soft(u));
        return Math.Clamp(0.5f + float.Lerp(low, high, Soft(v)) * 0.7071f, 0, 1);
    }

    private static float Soft(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    /// <summary>The height beside a corner whose slope looks one of eight ways.</summary>
    private static float Slope(int column, int row, float x, float y)
    {
        var hash = (uint)column * 0x9E3779B1 ^ (uint)row * 0x85EBCA77;
        hash = (hash ^ hash >> 15) * 0xC2B2AE3D;
        const float Slant = 0.7071f;
        return (hash >> 29) switch
        {
            0 => x,
            1 => -x,
            2 => y,
            3 => -y,
            4 => (x + y) * Slant,
            5 => (x - y) * Slant,
            6 => (y - x) * Slant,
            _ => -(x + y) * Slant,
        };
    }
}
