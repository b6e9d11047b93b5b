namespace Velmarin.Game.UiToolkit;

/// <summary>Lets a picture run through its own frame, between two places or without an end.</summary>
public sealed class InfiniteMove() : PictureEffect(Shader)
{
    public const string Shader = "vq/anim/InfiniteMove2";

    private const string AlphaMask = "ALPHA_MASK";
    private static readonly ShaderValue Offset = "_Offset";
    private static readonly ShaderValue Scale = "_Scale";
    private static readonly ShaderValue _BrightnessKey = "_Brightness";

    /// <summary>Cuts the picture by its alpha; it stands still.</summary>
    public Sprite? _Mask { get; init; }
    public bool _BlendModeAdd { get; init; }

    /// <summary>Widths of the picture in a second.</summary>
    public float _OffsetXSpeed { get; set; }
    public float _OffsetYSpeed { get; set; }
    public float _OffsetX { get; set; }
    public float _OffsetY { get; set; }
    public float _ScaleX { get; set; } = 1;
    public float _ScaleY { get; set; } = 1;
    public float _Brightness { get; set; } = 1;

    /// <summary>Past X the offset starts again at Y; two equal numbers let it run.</summary>
    public Vector2 ZoneX { get; set; }
    public Vector2 ZoneY { get; set; }

    public override void Refresh()
    {
        SetBlend(_BlendModeAdd);
        Material.Keyword(AlphaMask, _Mask is not null);
        if (_Mask is not null)
            SetMask(_Mask);
    }

    protected override void UpdateInternal()
    {
        _OffsetX = Move(_OffsetX, _OffsetXSpeed, ZoneX);
        _OffsetY = Move(_OffsetY, _OffsetYSpeed, ZoneY);
        Set(Offset, new(_OffsetX, _OffsetY));
        Set(Scale, new(_ScaleX, _ScaleY));
        Material.Set(_BrightnessKey, _Brightness);
    }

    private float Move(float offset, float speed, Vector2 zone)
    {
        offset += GetDeltaTime() * speed;
        if (zone.X == zone.Y)
            return offset % 1;
        return (speed > 0 && offset > zone.X) || (speed < 0 && offset < zone.X) ? zone.Y : offset;
    }
}
