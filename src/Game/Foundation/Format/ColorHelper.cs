/*
 * Splits a packed colour into four bytes and scales each by 1/255, so 255 becomes 1.
 */
namespace Velmarin.Game.Foundation;

public static class ColorHelper
{
    /// <summary>Reads 0xRRGGBBAA.</summary>
    public static Rgba UIntToColor(uint color)
    {
        const float One = 0.003921569f;
        return new((color >> 24) * One, (color >> 16 & 255) * One, (color >> 8 & 255) * One, (color & 255) * One);
    }
}
