namespace Velmarin.Platform;

/// <summary>How large a window opens whose size nobody chose: as meant in the screen's scale, or smaller, so that all of it is seen.</summary>
internal static class FirstSize
{
    private const float Frame = 48, Least = 0.25f; // title bar and borders: a window tells its own only once it is open

    /// <summary>All in the desktop's units, which the scale says how many make one of those that the size is meant in. The proportion stays.</summary>
    public static (int Width, int Height) Fit(int width, int height, float scale, int freeWidth, int freeHeight)
    {
        scale = Math.Max(1, scale);
        var room = Math.Min((float)freeWidth / width, (freeHeight - Frame * scale) / height);
        scale = Math.Max(Least, Math.Min(scale, room));
        return ((int)(width * scale), (int)(height * scale));
    }
}
