namespace Velmarin.Game.UiToolkit;

/// <summary>Lets flames run up a picture, within its shape.</summary>
public sealed class FireSpriteSheet() : PictureEffect(Shader)
{
    public const string Shader = "vq/anim/FireSheet";

    private static readonly ShaderValue Fading = "_Alpha";
    private static readonly ShaderValue Speed = "_Value1";
    private static readonly ShaderValue Strength = "_Value2";
    private static readonly ShaderValue Height = "_Value3";
    private static readonly ShaderValue Wind = "_Value4";

    /// <summary>False keeps the flames as they are, whatever is set.</summary>
    public bool ActiveChange { get; set; } = true;
    public float _Alpha { get; set; } = 1;

    /// <summary>The flames' speed: 64 is that of a camp fire.</summary>
    public float _Value1 { get; set; } = 64;

    /// <summary>Their strength.</summary>
    public float _Value2 { get; set; } = 1;

    /// <summary>Their height, in parts of the picture.</summary>
    public float _Value3 { get; set; } = 1;

    /// <summary>How far the wind bends them.</summary>
    public float _Value4 { get; set; }

    public override void Refresh()
    {
        Material.Set(Fading, 1 - _Alpha);
        Material.Set(Speed, _Value1);
        Material.Set(Strength, _Value2);
        Material.Set(Height, _Value3);
        Material.Set(Wind, _Value4);
    }

    protected override void UpdateInternal()
    {
        if (ActiveChange)
            Refresh();
    }
}
