namespace Velmarin.Game.UiToolkit;

/// <summary>A box blur as moving averages along rows, then columns. The edge goes on beyond the picture; the result is opaque.</summary>
public static class LinearBlur
{
    public static Pixels Blur(Pixels image, int radius, int iterations)
    {
        for (var i = 0; i < iterations; i++)
            image = OneDimensialBlur(OneDimensialBlur(image, radius, horizontal: true), radius, horizontal: false);
        return image;
    }

    /// <summary>One pass along rows or columns.</summary>
    public static Pixels OneDimensialBlur(Pixels image, int radius, bool horizontal)
    {
        var result = new byte[image.Data.Length];
        var (rowStep, columnStep) = (image.Width * 4, 4);
        var (lines, length) = horizontal ? (image.Height, image.Width) : (image.Width, image.Height);
        var (lineStep, step) = horizontal ? (rowStep, columnStep) : (columnStep, rowStep);
        for (var line = 0; line < lines; line++)
            BlurLine(image.Data.AsSpan(line * lineStep), result.AsSpan(line * lineStep), length, step, radius);
        return new(image.Width, image.Height, result);
    }

    // PERF: written out, since each popup that opens waits for it.
    private static void BlurLine(ReadOnlySpan<byte> from, Span<byte> to, int length, int step, int radius)
    {
        var last = length - 1;
        var window = 2 * radius + 1;
        var half = window / 2;
        var (red, green, blue) = (0, 0, 0);
        for (var i = -radius; i <= radius; i++)
        {
            var at = Math.Clamp(i, 0, last) * step;
            red += from[at];
            green += from[at + 1];
            blue += from[at + 2];
        }

        for (var i = 0; i <= last; i++)
        {
            var at = i * step;
            to[at] = (byte)((red + half) / window);
            to[at + 1] = (byte)((green + half) / window);
            to[at + 2] = (byte)((blue + half) / window);
            to[at + 3] = 255;
            var leaves = Math.Max(i - radius, 0) * step;
            var enters = Math.Min(i + radius + 1, last) * step;
            red += from[enters] - from[leaves];
            green += from[enters + 1] - from[leaves + 1];
            blue += from[enters + 2] - from[leaves + 2];
        }
    }
}
