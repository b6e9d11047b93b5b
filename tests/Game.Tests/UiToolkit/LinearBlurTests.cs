/*
 * Checks LinearBlur on a picture one pixel high and on the same values one pixel wide, which must
 * give equal bytes.
 */
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Tests.UiToolkit;

public sealed class LinearBlurTests
{
    /// <summary>
    /// Radius 2 averages five pixels, so 255 becomes 51. At the left edge the first pixel counts
    /// three times: (3 * 100) / 5 = 60.
    /// </summary>
    [Theory]
    [InlineData(2, "0 0 0 0 0 255 0 0 0 0", "0 0 0 51 51 51 51 51 0 0")]
    [InlineData(2, "100 0 0 0 0", "60 40 20 0 0")] // the edge counts on beyond the picture
    [InlineData(2, "0 0 0 0 100", "0 0 20 40 60")]
    [InlineData(0, "7 9", "7 9")]
    public void A_pass_averages_along_its_way(int radius, string row, string expected)
    {
        var values = row.Split(' ').Select(byte.Parse).ToArray();
        var data = values.SelectMany(value => new byte[] { value, 0, value, 10 }).ToArray();

        var across = LinearBlur.OneDimensialBlur(new Pixels(values.Length, 1, data), radius, horizontal: true);
        var down = LinearBlur.OneDimensialBlur(new Pixels(1, values.Length, data), radius, horizontal: false);

        Assert.Equal(expected, string.Join(' ', across.Data.Where((_, i) => i % 4 == 2)));
        Assert.Equal(across.Data, down.Data);
        // The input has an alpha of 10, but the result is opaque, even with radius 0.
        Assert.All(across.Data.Where((_, i) => i % 4 == 3), alpha => Assert.Equal(255, alpha));
    }
}
