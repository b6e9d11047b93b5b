namespace Velmarin.Game.UiToolkit;

// Layered blend modes: the shader reads what lies behind and mixes by itself. The running light is left out.
public partial class DynamicMaterial
{
    private Material? layered;

    private void ShowLayered()
    {
        layered ??= new(LayerStyleBlendMode.Shader);
        LayerStyleBlendMode.SetBlendMode(layered, _BlendMode);
        FillColors(layered);
        for (var i = 0; i < graphics.Count; i++)
        {
            if (graphics[i] is not Label)
                graphics[i].Material = layered;
        }
    }
}

/// <summary>The shader that mixes a picture with what lies behind it by one of 25 formulas, each behind a keyword.</summary>
public static class LayerStyleBlendMode
{
    public const string Shader = "DynamicMaterial/LayerStyleBlendModes";

    /// <summary>One for each mode, in their order.</summary>
    public static IReadOnlyList<string> Keywords { get; } =
        [.. Enum.GetNames<BlendModeFast._BlendMode>().Select(name => "BLENDMODES_MODE_" + name.ToUpperInvariant())];

    public static string ToShaderKeyword(BlendModeFast._BlendMode mode) => Keywords[(int)mode];

    /// <summary>Switches its keyword on and all others off.</summary>
    public static void SetBlendMode(Material material, BlendModeFast._BlendMode mode)
    {
        for (var i = 0; i < Keywords.Count; i++)
            material.Keyword(Keywords[i], i == (int)mode);
    }
}
