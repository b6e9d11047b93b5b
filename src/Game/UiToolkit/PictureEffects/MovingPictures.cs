namespace Velmarin.Game.UiToolkit;

/// <summary>Turns a picture within its own frame.</summary>
public sealed class ShaderRotationOld() : PictureEffect(Shader)
{
    public const string Shader = "vq/anim/AdvancedRotationScale";

    private static readonly ShaderValue Angle = "_rZ";
    private float m_currentRotationSpeed;

    /// <summary>Radians in a second.</summary>
    public float _RotationSpeed { get; init; }

    public override void Refresh()
    {
        Material.Set(Angle, m_currentRotationSpeed);
        m_currentRotationSpeed = (m_currentRotationSpeed + GetDeltaTime() * _RotationSpeed) % MathF.Tau;
    }

    protected override void UpdateInternal() => Refresh();
}

/// <summary>Lets a picture run through its own frame without an end.</summary>
public sealed class ScrollingUVs() : PictureEffect(Shader)
{
    public const string Shader = "vq/animation/Scroll";

    private static readonly ShaderValue Offset = "_Offset";
    private Vector2 uvOffset;

    /// <summary>Widths and heights of the picture in a second.</summary>
    public Vector2 uvAnimationRate { get; init; } = Vector2.UnitX;

    public override void Refresh() => Set(Offset, uvOffset);

    protected override void UpdateInternal()
    {
        uvOffset += uvAnimationRate * GetDeltaTime();
        uvOffset -= new Vector2(MathF.Floor(uvOffset.X), MathF.Floor(uvOffset.Y));
        Refresh();
    }
}

/// <summary>Shows a picture only where a second one, which runs over it without an end, is opaque.</summary>
public sealed class AlphaMaskBasic() : PictureEffect(Shader)
{
    public const string Shader = "vq/AlphaMaskRepeat";

    private static readonly ShaderValue Offset = "_Offset";
    private Vector2 offset;

    public required Sprite _Mask { get; init; }
    public float _OffsetXSpeed { get; init; }
    public float _OffsetYSpeed { get; init; }
    public bool _BlendModeAdd { get; init; }

    public override void Refresh()
    {
        SetMask(_Mask);
        SetBlend(_BlendModeAdd);
    }

    protected override void UpdateInternal()
    {
        offset += new Vector2(_OffsetXSpeed, _OffsetYSpeed) * GetDeltaTime();
        offset -= new Vector2(MathF.Floor(offset.X), MathF.Floor(offset.Y));
        Set(Offset, offset);
    }
}
