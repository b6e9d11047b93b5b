namespace Velmarin.Game.UiToolkit;

// What the shader reads. Its numbers are steeper than those of the component.
public partial class DynamicMaterial
{
    public const string Shader = "DynamicMaterial/ColorOperation";

    /// <summary>The keyword of the light that runs over the picture.</summary>
    public const string Shiny = "SHINY";

    /// <summary>The light has the shape of a texture.</summary>
    public const string ShinyTexture = "SHINY_TEXTURE";

    // Of those modes in which faded parts are no matter of alpha.
    public const string Multiply = "MULTIPLY";
    public const string Overlay = "OVERLAY";

    private static readonly ShaderValue SaturationValue = "_Saturation";
    private static readonly ShaderValue HueValue = "_Hue";
    private static readonly ShaderValue ContrastValue = "_Contrast";
    private static readonly ShaderValue BrightnessAdditiveValue = "_BrightnessAdditive";
    private static readonly ShaderValue BrightnessMultiplyValue = "_BrightnessMultiply";
}
