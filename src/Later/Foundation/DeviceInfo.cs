namespace Velmarin.Later.Foundation;

/// <summary>What is known about the device. A desktop says nothing of its density, which then counts as 160.</summary>
public sealed class DeviceInfo
{
    public string CODENAME = "";
    public string INCREMENTAL = "";
    public string RELEASE = "";
    public int SDK;
    public float Density;

    internal RectF? ScreenSize { get; set; }
}

/// <summary>Units that look equally large on screens of any density.</summary>
public static class DPIHelper
{
    public const int DEFAULT_DPI = 160;

    private static float Density => World.Current.Get<DeviceInfo>().Density;

    public static float GetDPI() => Density == 0 ? DEFAULT_DPI : Density;
    public static float GetScale() => GetDPI() / DEFAULT_DPI;
    public static int DpToPixel(float dp) => (int)(dp * GetScale() + 0.5f);
    public static int PixelToDp(float px) => (int)(px / GetScale() - 0.5f);

    /// <summary>The left, right, top and bottom of an edge, each converted.</summary>
    public static (int Left, int Right, int Top, int Bottom) DpToPixel((int Left, int Right, int Top, int Bottom) rectOffset) =>
        (DpToPixel(rectOffset.Left), DpToPixel(rectOffset.Right), DpToPixel(rectOffset.Top), DpToPixel(rectOffset.Bottom));

    /// <summary>The size at the first call; it stays the same for the whole run.</summary>
    public static RectF ScreenSizeDpUnit()
    {
        var screen = World.Current.Screen;
        return World.Current.Get<DeviceInfo>().ScreenSize ??= new(0, 0, PixelToDp(screen.PixelWidth), PixelToDp(screen.PixelHeight));
    }
}

public static class AndroidHelper
{
    public static int GetSdkLevel() => World.Current.Get<DeviceInfo>().SDK;
}

public static class ChlievHelper
{
    /// <summary>One step for each 2,000 up to 100,000, then one for each 200,000.</summary>
    public static int GetChiev(long findValue) => (int)(findValue < 100_000 ? findValue / 2_000 : findValue / 200_000 + 49);
}
