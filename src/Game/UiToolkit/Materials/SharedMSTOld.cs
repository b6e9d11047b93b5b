namespace Velmarin.Game.UiToolkit;

/// <summary>Materials that many effects and backgrounds share, each made when first asked for.</summary>
public sealed class SharedMSTOld
{
    private const int One = 1, SourceColor = 3, SourceAlpha = 5, OneMinusSourceAlpha = 10;

    /// <summary>One a run.</summary>
    public static SharedMSTOld Instance => World.Current.Get<SharedMSTOld>();

    public Material MATERIAL_BASIC_TINT => field ??= new("vq/fast/Tint");
    public Material MATERIAL_DEFAULT_SPRITE => field ??= new("Sprites/Default");
    public Material MATERIAL_DEFAULT_NONE => field ??= new("vq/fast/SpriteNone");
    public Material MATERIAL_DEFAULT_NORMAL => field ??= new("vq/fast/SpriteAlpha");
    public Material MATERIAL_DEFAULT_ADD => field ??= new("vq/fast/SpriteAdd");
    public Material MATERIAL_DEFAULT_COLORIZE_ADD => field ??= Make("vq/dynamic/Colorize", SourceAlpha, One);
    public Material MATERIAL_DEFAULT_COLORIZE_NONE => field ??= Make("vq/dynamic/Colorize", SourceColor, 0);
    public Material MATERIAL_DEFAULT_COLORIZE_NORMAL => field ??= Make("vq/dynamic/Colorize", SourceAlpha, OneMinusSourceAlpha);
    public Material MATERIAL_BASIC_MASK_NORMAL => field ??= Make("vq/dynamic/BasicMask", SourceAlpha, OneMinusSourceAlpha);
    public Material MATERIAL_BASIC_MASK_NONE => field ??= Make("vq/dynamic/BasicMask", SourceColor, 0, "MASK_ADV");
    public Material MATERIAL_BASIC_MASK_ADD => field ??= Make("vq/dynamic/BasicMask", SourceAlpha, One);
    public Material MATERIAL_NON_RENDER => field ??= new("vq/fast/NonRender");

    private static Material Make(string shader, int source, int destination, string? keyword = null)
    {
        var material = new Material(shader);
        material.Set("MySrcMode", source);
        material.Set("MyDstMode", destination);
        if (keyword is not null)
            material.Keyword(keyword, on: true);
        return material;
    }
}
