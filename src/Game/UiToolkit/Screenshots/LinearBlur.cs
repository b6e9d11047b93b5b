using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Velmarin.Game.UiToolkit;

/// <summary>A box blur as moving averages along rows, then columns. The edge goes on beyond the picture; the result is opaque.</summary>
public static class LinearBlur
{
    private const int Parts = 4; // side by side

    public static Pixels Blur(Pixels image, int radius, int iterations)
    {
        // Two pictures that take turns, one of them borrowed: each new one is large enough to bring the next collection nearer.
        var borrowed = ArrayPool<byte>.Shared.Rent(image.Data.Length);
        var (result, between) = (image with { Data = new byte[image.Data.Length] }, image with { Data = borrowed });
        for (var i = 0; i < iterations; i++)
        {
            BlurLines(i == 0 ? image : result, between, radius, horizontal: true);
            BlurLines(between, result, radius, horizontal: false);
        }

        ArrayPool<byte>.Shared.Return(borrowed);
        return iterations > 0 ? result : image;
    }

    /// <summary>One pass along rows or columns.</summary>
    public static Pixels OneDimensialBlur(Pixels image, int radius, bool horizontal)
    {
        var result = image with { Data = new byte[image.Data.Length] };
        BlurLines(image, result, radius, horizontal);
        return result;
    }

    private static void BlurLines(Pixels image, Pixels result, int radius, bool horizontal)
    {
        var (lines, length) = horizontal ? (image.Height, image.Width) : (image.Width, image.Height);
        var (lineStep, step) = horizontal ? (image.Width, 1) : (1, image.Width);
        Parallel.For(0, Parts, part =>
        {
            var from = MemoryMarshal.Cast<byte, uint>(image.Data);
            var to = MemoryMarshal.Cast<byte, uint>(result.Data.AsSpan());
            for (var line = lines * part / Parts; line < lines * (part + 1) / Parts; line++)
                BlurLine(from[(line * lineStep)..], to[(line * lineStep)..], length, step, radius);
        });
    }

    // PERF: each popup that opens waits for it: no calls for each pixel.
    // The colours of a pixel are summed at once, 16 bits for each, and multiplied instead of divided.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // else the compiler watches it for a while, at twice the time
    private static void BlurLine(ReadOnlySpan<uint> from, Span<uint> to, int length, int step, int radius)
    {
        const int Shift = 22;
        var last = length - 1;
        var window = 2 * radius + 1;
        var part = (1u << Shift) / (uint)window + 1;
        var sum = Spread(0x01010101) * (ulong)(window / 2); // rounds
        for (var i = -radius; i <= radius; i++)
            sum += Spread(from[Math.Clamp(i, 0, last) * step]);

        for (var i = 0; i <= last; i++)
        {
            var red = ((uint)sum & 0xFFFF) * part >> Shift;
            var green = ((uint)(sum >> 32) & 0xFFFF) * part >> Shift;
            var blue = ((uint)sum >> 16) * part >> Shift;
            to[i * step] = red | green << 8 | blue << 16 | 0xFF000000;
            var enters = i + radius + 1 < last ? i + radius + 1 : last;
            var leaves = i > radius ? i - radius : 0;
            sum += Spread(from[enters * step]);
            sum -= Spread(from[leaves * step]);
        }
    }

    // Red and blue below, green and alpha above.
    private static ulong Spread(uint color) => (color & 0x00FF00FF) | ((ulong)(color >> 8) & 0x00FF00FF) << 32;
}
