using System.Runtime.InteropServices;

namespace Velmarin.Platform;

/// <summary>
/// A picture's halves and quarters, for drawing it smaller without shimmer. Made by us in the loading job: without a
/// graphics card the driver takes a hundred times as long, on the game's thread.
/// </summary>
internal static class SmallerLevels
{
    /// <summary>The picture itself and two more: the gaps between baked pieces last for two.</summary>
    public const int Count = 3;

    /// <summary>Bytes of all levels, one after the other.</summary>
    public static int Size(int width, int height)
    {
        var size = 0;
        for (var level = 0; level < Count; level++)
            size += Length(width, level) * Length(height, level) * 4;
        return size;
    }

    public static int Length(int whole, int level) => Math.Max(1, whole >> level);

    /// <summary>Fills the levels behind the first.</summary>
    public static void Fill(Span<byte> levels, int width, int height)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(levels);
        for (var level = 1; level < Count; level++)
        {
            var whole = pixels[..(width * height)];
            pixels = pixels[(width * height)..];
            var (halfWidth, halfHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
            Halve(whole, width, height, pixels[..(halfWidth * halfHeight)], halfWidth);
            (width, height) = (halfWidth, halfHeight);
        }
    }

    private static void Halve(ReadOnlySpan<uint> from, int width, int height, Span<uint> to, int toWidth)
    {
        for (var y = 0; y < to.Length / toWidth; y++)
        {
            var lower = from.Slice(y * 2 * width, width);
            var upper = from.Slice(Math.Min(y * 2 + 1, height - 1) * width, width);
            var row = to.Slice(y * toWidth, toWidth);
            for (var x = 0; x < row.Length; x++)
            {
                var right = Math.Min(x * 2 + 1, width - 1);
                row[x] = Mean(lower[x * 2], lower[right], upper[x * 2], upper[right]);
            }
        }
    }

    // PERF: two colours at a time, each in 16 of the 32 bits.
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint half = 0x00FF00FF;
        const uint rounding = 0x00020002;
        var even = (a & half) + (b & half) + (c & half) + (d & half) + rounding;
        var odd = (a >> 8 & half) + (b >> 8 & half) + (c >> 8 & half) + (d >> 8 & half) + rounding;
        return (even >> 2 & half) | (odd >> 2 & half) << 8;
    }
}
