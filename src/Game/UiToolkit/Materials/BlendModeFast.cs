namespace Velmarin.Game.UiToolkit;

/// <summary>How a picture mixes with what lies behind it: what the graphics card does by itself, and layered modes.</summary>
public static class BlendModeFast
{
    public const string MySrcMode = "MySrcMode";
    public const string MyDstMode = "MyDstMode";

    public enum BlendMode
    {
        NoAlpha = 0,
        Alpha = 1,
        Additive = 2,
        Multiply = 3,
        Overlay = 4,
    }

    /// <summary>The modes of layered pictures. Each needs what lies behind, so the picture is drawn by itself.</summary>
    public enum _BlendMode
    {
        Darken = 0,
        Multiply = 1,
        ColorBurn = 2,
        LinearBurn = 3,
        DarkerColor = 4,
        Lighten = 5,
        Screen = 6,
        ColorDodge = 7,
        LinearDodge = 8,
        LighterColor = 9,
        Overlay = 10,
        SoftLight = 11,
        HardLight = 12,
        VividLight = 13,
        LinearLight = 14,
        PinLight = 15,
        HardMix = 16,
        Difference = 17,
        Exclusion = 18,
        Subtract = 19,
        Divide = 20,
        Hue = 21,
        Saturation = 22,
        Color = 23,
        Luminosity = 24,
    }
}
