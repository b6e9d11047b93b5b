/*
 * Checks the conversions between Rgba and hex text or packed numbers, and the comparison with a
 * small tolerance.
 */
using Velmarin.Game.Foundation;
using Velmarin.Later.Foundation;

namespace Velmarin.Later.Tests.Foundation;

public sealed class ColorTests
{
    [Theory]
    [InlineData("#ff0000", 1, 0, 0, 1)]
    [InlineData("0x00FF00", 0, 1, 0, 1)]
    [InlineData("0000FF7", 0, 0, 1, 1)]
    [InlineData("FF000080", 1, 0, 0, 128 / 255f)]
    public void Colours(string hex, float r, float g, float b, float a)
    {
        var color = new Rgba(r, g, b, a);
        Assert.Equal(color, ColorHelper.HexToColor(hex));
        Assert.True(color.IsEqualTo(color with { R = r + 0.00005f }));
        Assert.False(color.IsEqualTo(color with { G = g + 0.001f }));
        // Channels are clipped to 0 to 1 first, and 0.5 * 255 = 127.5 is cut down to 7F.
        Assert.Equal("#FF7F00", new Rgba(2, 0.5f, -1).ToHexString());
        // The bytes run red, green, blue, alpha from the highest down.
        Assert.True(ColorHelper.UIntToColor(0xFF000080).IsEqualTo(new(1, 0, 0, 128 / 255f)));
    }
}
