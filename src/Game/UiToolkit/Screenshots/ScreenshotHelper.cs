namespace Velmarin.Game.UiToolkit;

/// <summary>Pictures of the screen as it is now, to be put behind popups. The caller disposes the sprite's texture.</summary>
public static class ScreenshotHelper
{
    /// <summary>A small blurred picture, to be stretched over the screen.</summary>
    public static Sprite TakeScreenshot(int widthSize = 200, int blurRadius = 2, int blurIterations = 2)
    {
        var screen = World.Current.Screen;
        var height = (int)((float)screen.PixelHeight / screen.PixelWidth * widthSize);
        using var sharp = Capture(widthSize, height);
        return new Sprite(Texture.From(LinearBlur.Blur(sharp.Read(), blurRadius, blurIterations)));
    }

    /// <summary>A sharp picture in the window's own resolution; it is as large as the screen.</summary>
    public static Sprite TakeScreenshotFullScreen()
    {
        var screen = World.Current.Screen;
        return new Sprite(Capture(screen.PixelWidth, screen.PixelHeight), screen.PixelWidth / Screen.Width);
    }

    private static Texture Capture(int width, int height)
    {
        var curtain = ScreenCurtain.Instance?.Object;
        if (curtain is not null)
            curtain.Active = false;
        var passing = PassingBy.FindAll();
        foreach (var notice in passing)
            notice.StepAside();
        try
        {
            return World.Current.Graphics.Capture(width, height);
        }
        finally
        {
            foreach (var notice in passing)
                notice.Return();
            if (curtain is not null)
                curtain.Active = true;
        }
    }
}
