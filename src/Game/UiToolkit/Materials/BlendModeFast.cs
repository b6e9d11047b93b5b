namespace Velmarin.Game.UiToolkit;

/// <summary>How a picture mixes with what lies behind it, as far as the graphics card does it by itself.</summary>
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

    public static void SetBlendMode(Material material, BlendMode mode)
    {
        (int Source, int Destination)? factors = mode switch
        {
            BlendMode.NoAlpha => (3, 0),
            BlendMode.Alpha => (5, 10),
            BlendMode.Additive => (5, 1),
            BlendMode.Multiply => (2, 0),
            _ => null,
        };
        if (factors is not { } found)
        {
            World.Current.Log.Error("BLEND MODE NIEJE DEFINOVANY");
            return;
        }

        material.Set(MySrcMode, found.Source);
        material.Set(MyDstMode, found.Destination);
    }
}
