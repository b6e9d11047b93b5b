namespace Velmarin.Platform;

/// <summary>Where the picture stands in its window or texture, in pixels from the lower left corner.</summary>
internal readonly record struct PicturePlace(int X, int Y, int Width, int Height)
{
    /// <summary>The greatest place that keeps the screen's shape, in the middle.</summary>
    public static PicturePlace In(int width, int height)
    {
        var scale = MathF.Min(width / Screen.Width, height / Screen.Height);
        var (w, h) = (Math.Max(1, (int)MathF.Round(Screen.Width * scale)), Math.Max(1, (int)MathF.Round(Screen.Height * scale)));
        return new((width - w) / 2, (height - h) / 2, w, h);
    }

    /// <summary>From pixels of the window, y up, to world units.</summary>
    public Vector2 ToWorld(Vector2 pixel) => new(
        ((pixel.X - X) / Width - 0.5f) * Screen.Width, ((pixel.Y - Y) / Height - 0.5f) * Screen.Height);
}
