using Velmarin.Game.Foundation;

namespace Velmarin.Game.UiToolkit;

/// <summary>Runs a light over the picture of its object, through the colour effect there.</summary>
public sealed class ShinyAnimator : TimeAnimatorEngine
{
    private static readonly ShaderValue DISTORTION = "_Distortion";
    private static readonly ShaderValue LITESIZE = "_LightSize";
    private static readonly ShaderValue INTENSITY = "_Intensity";
    private static readonly ShaderValue COLORSHINY = "_ColorShiny";
    private static readonly ShaderValue ONLYLIGHT = "_OnlyLight";
    private static readonly ShaderValue LIGHTBUMP = "_LightBump";
    private static readonly ShaderValue Shape = "_MainTex2";
    private static readonly ShaderValue Way = "_ShinyWay";

    public enum ShinyType
    {
        /// <summary>Slanted.</summary>
        CLASSIC = 0,
        LEFT = 1,
        TOP = 2,

        /// <summary>A ring that opens.</summary>
        CENTER = 3,

        /// <summary>The shape of <see cref="ShinyTexture"/>.</summary>
        CUSTOM = 4,
    }

    public ShinyType _ShinyType { get; set; }

    /// <summary>As large as the picture and bright where the light is. Setting one chooses it; other types leave it for later.</summary>
    public Texture? ShinyTexture
    {
        get;
        set
        {
            field = value;
            if (value is not null)
                _ShinyType = ShinyType.CUSTOM;
        }
    }

    /// <summary>Where the light is at the start and at the end: 1.18 before the picture, 0 beyond it.</summary>
    public Vector2 ShinyMove { get; init; } = new(1.18f, 0);

    /// <summary>The light's colours over time, alpha its strength.</summary>
    public IReadOnlyList<(float Time, Rgba Color)> ShinyColor { get; init; } = [(0, Rgba.White)];

    /// <summary>A part of the picture.</summary>
    public float LightSize { get; init; } = 0.25f;
    public float Intensity { get; init; } = 1;

    /// <summary>1 shows the picture in the light alone.</summary>
    public float LightOnly { get; init; }

    /// <summary>How far the picture's bright parts bend the light.</summary>
    public float LightBump { get; init; } = 0.18f;

    private DynamicMaterial? m_DynamicMaterial => field ??= Object.Get<DynamicMaterial>();

    protected override void UpdateProgress(float progressValue, bool turnOff)
    {
        m_DynamicMaterial?.SetShiny(!turnOff);
        if (turnOff || m_DynamicMaterial?.GetMaterials() is not { } materials)
            return;
        for (var i = 0; i < materials.Count; i++)
            MoveLight(materials[i], Math.Clamp(progressValue, 0, 1));
    }

    private void MoveLight(Material material, float progress)
    {
        material.Set(DISTORTION, ShinyMove.X + (ShinyMove.Y - ShinyMove.X) * progress);
        material.Set(COLORSHINY, Gradient.At(ShinyColor, progress));
        material.Set(LITESIZE, LightSize);
        material.Set(INTENSITY, Intensity);
        material.Set(ONLYLIGHT, LightOnly);
        material.Set(LIGHTBUMP, LightBump);
        var isCustom = _ShinyType == ShinyType.CUSTOM && ShinyTexture is not null;
        material.Keyword(DynamicMaterial.ShinyTexture, isCustom);
        if (isCustom)
            material.Set(Shape, ShinyTexture);
        material.Set(Way, _ShinyType switch
        {
            ShinyType.LEFT or ShinyType.CUSTOM => new(1, 0, 0, 0),
            ShinyType.TOP => new(0, -1, 0, 0),
            ShinyType.CENTER => new(0, 0, 2, 0),
            _ => new Vector4(1, 0.3f, 0, 0),
        });
    }
}
