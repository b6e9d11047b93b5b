namespace Velmarin.Game.UiToolkit;

/// <summary>Lets a picture flow and swell like water. Its light can be turned up and down in time.</summary>
public sealed class WaterFxOld() : PictureEffect(Shader)
{
    public const string Shader = "vq/animation/WaterShader";

    private const float Period = 200; // the waves repeat then
    private static readonly ShaderValue MainOffset = "_MainOffset";
    private static readonly ShaderValue DistortOffset = "_DistortOffset";
    private static readonly ShaderValue Distort = "_Distort";
    private static readonly ShaderValue BrightnessValue = "_BrightnessM";

    private Vector2 uvOffset;
    private Vector2 uvOffset2;
    private float m_startBightness;
    private float m_brightnesTo;
    private float m_totalDuration;
    private float m_time;

    /// <summary>How far the picture and its waves move in a second, in widths and heights of it.</summary>
    public Vector2 uvMainTextureAnimaRate { get; set; } = Vector2.UnitX;
    public Vector2 uvDistortAnimRate { get; set; } = Vector2.UnitX;
    public float _DisortX { get; set; } = 1;
    public float _DisortY { get; set; } = 1;

    /// <summary>0 leaves the picture's own light.</summary>
    public float _Brightness { get; set; } = 1;

    public override void Refresh()
    {
        uvOffset = uvOffset2 = default;
        Set(Distort, new Vector2(_DisortX, _DisortY));
        SetBrightness(_Brightness);
    }

    public void SetBrightness(float value)
    {
        _Brightness = value;
        Material.Set(BrightnessValue, 2 * value + 1);
    }

    /// <summary>Fast at first, then slower.</summary>
    public void SetBrightnesAnimation(float to, float duration)
    {
        (m_startBightness, m_brightnesTo, m_totalDuration, m_time) = (_Brightness, to, duration, duration);
        if (duration <= 0)
            SetBrightness(to);
    }

    protected override void UpdateInternal()
    {
        if (m_time > 0)
        {
            m_time -= GetDeltaTime();
            var t = MathF.Sin((1 - m_time / m_totalDuration) * 1.57079f);
            SetBrightness(m_time <= 0 ? m_brightnesTo : m_startBightness + (m_brightnesTo - m_startBightness) * t);
        }

        var delta = (float)World.Current.Clock.RealDelta; // water flows on while the game is slowed down
        Set(MainOffset, uvOffset = Move(uvOffset, uvMainTextureAnimaRate * delta));
        Set(DistortOffset, uvOffset2 = Move(uvOffset2, uvDistortAnimRate * delta));
    }

    private static Vector2 Move(Vector2 offset, Vector2 way) => new((offset.X + way.X) % Period, (offset.Y + way.Y) % Period);
}
