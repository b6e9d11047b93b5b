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

/// <summary>The same, cut off below a height of its frame, from 0 to 1.</summary>
public sealed class ClipRotation() : PictureEffect(Shader)
{
    public const string Shader = "vq/anim/ClipRotation";

    private static readonly ShaderValue Angle = "_Rotation";
    private static readonly ShaderValue Clip = "_ClipY";
    private float _Rotation;

    /// <summary>Radians in a second.</summary>
    public float _RotationSpeed { get; set; }
    public float _ClipY { get; set; }

    public override void Refresh() => Material.Set(Clip, _ClipY);

    protected override void UpdateInternal()
    {
        _Rotation = (_Rotation + GetDeltaTime() * _RotationSpeed) % MathF.Tau;
        Material.Set(Angle, _Rotation);
    }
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

    public void SetOffset(Vector2 offset)
    {
        uvOffset = offset - new Vector2(MathF.Floor(offset.X), MathF.Floor(offset.Y));
        Refresh();
    }

    protected override void UpdateInternal() => SetOffset(uvOffset + uvAnimationRate * GetDeltaTime());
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
