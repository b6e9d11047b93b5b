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

    private static void BlurLine(ReadOnlySpan<byte> from, Span<byte> to, int length, int step, int radius)
    {
        var window = 2 * radius + 1;
        var (red, green, blue) = (0, 0, 0);
        for (var i = -radius; i <= radius; i++)
            Add(from, i, 1);
        for (var i = 0; i < length; i++)
        {
            var at = i * step;
            to[at] = Mean(red);
            to[at + 1] = Mean(green);
            to[at + 2] = Mean(blue);
            to[at + 3] = 255;
            Add(from, i - radius, -1);
            Add(from, i + radius + 1, 1);
        }

        void Add(ReadOnlySpan<byte> pixels, int index, int sign)
        {
            var at = Math.Clamp(index, 0, length - 1) * step;
            red += sign * pixels[at];
            green += sign * pixels[at + 1];
            blue += sign * pixels[at + 2];
        }

        byte Mean(int sum) => (byte)((sum + window / 2) / window);
    }
}
