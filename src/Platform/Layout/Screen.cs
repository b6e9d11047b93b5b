namespace Velmarin.Platform;

/// <summary>The virtual screen: 540 x 960 units, origin in the middle, y up.</summary>
public sealed class Screen
{
    public const float Width = 540;
    public const float Height = 960;

    /// <summary>Size of the picture in the window.</summary>
    public int PixelWidth { get; internal set; } = 540;
    public int PixelHeight { get; internal set; } = 960;
    public static Vector2 ToWorld(Vector2 screen) => screen - new Vector2(Width / 2, Height / 2);
}
