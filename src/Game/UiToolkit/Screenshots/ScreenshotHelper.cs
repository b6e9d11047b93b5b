namespace Velmarin.Game.UiToolkit;

/// <summary>Pictures of the screen as it is now, to be put behind popups. The caller disposes the sprite's texture.</summary>
public static class ScreenshotHelper
{
    /// <summary>A small blurred picture, to be stretched over the screen.</summary>
    public static Sprite TakeScreenshot(int widthSize, int blurRadius, int blurIterations)
    {
        var screen = World.Current.Screen;
        var height = (int)((float)screen.PixelHeight / screen.PixelWidth * widthSize);
        using var sharp = World.Current.Graphics.Capture(widthSize, height);
        return new Sprite(Texture.From(LinearBlur.Blur(sharp.Read(), blurRadius, blurIterations)));
    }

    /// <summary>A sharp picture in the window's own resolution; it is as large as the screen.</summary>
    public static Sprite TakeScreenshotFullScreen()
    {
        var screen = World.Current.Screen;
        return new Sprite(World.Current.Graphics.Capture(screen.PixelWidth, screen.PixelHeight), screen.PixelWidth / Screen.Width);
    }
}
