/*
 * Loads sprites by path through the driver's resources and compares their measures, borders,
 * texture and pixels with known values. xUnit creates the class anew for each case, so each one
 * has its own driver on the real catalogue.
 */
using System.Numerics;

namespace Velmarin.Content.Tests;

/// <summary>The baked packs as the game reads them.</summary>
public sealed class ArtTests : IDisposable
{
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });

    public void Dispose() => driver.Dispose();

    /// <summary>
    /// Pivots are fractions of the size: 4 / 153f lies 4 units above the lower edge of a picture
    /// 153 high.
    /// </summary>
    [Theory]
    [InlineData("ui/button-green-84", 104, 116, 0.5f, 0.5f, 2)]
    [InlineData("icons/pointing-hand", 200, 200, 0.15f, 0.87f, 1)] // at the fingertip, from the lower left
    [InlineData("machines/books/background", 540, 960, 0.5f, 0.5f, 2)] // has a page of its own
    [InlineData("city/buildings/BuildingBank", 182, 153, 0.5f, 4 / 153f, 2)] // stands on its foot
    public void A_picture_keeps_size_pivot_and_density_without_a_window(string path, float width, float height, float pivotX, float pivotY, float density)
    {
        var sprite = driver.World.Resources.Sprite(path);

        Assert.Equal(new Vector2(width, height), sprite.Size);
        Assert.Equal(pivotX, sprite.Pivot.X, 0.0001f);
        Assert.Equal(pivotY, sprite.Pivot.Y, 0.0001f);
        Assert.Equal(density, sprite.PixelsPerUnit);
    }

    [Fact]
    public void Cuts_and_padding_come_along()
    {
        var sprite = driver.World.Resources.Sprite("ui/button-green-84");

        Assert.Equal(new Vector4(44, 34, 44, 42), sprite.Slice);
        Assert.Equal(16, sprite.Pad);
    }

    [Fact]
    public void Pictures_of_a_page_share_its_texture()
    {
        var resources = driver.World.Resources;

        // Same, not Equal: both sprites must hold the one texture object.
        Assert.Same(resources.Sprite("machines/sizzling/s1").Texture, resources.Sprite("machines/sizzling/s2").Texture);
    }

    [Fact]
    public void The_pixels_stand_upright_at_their_place()
    {
        // The foot of a button is darker than its lit top.
        var sprite = driver.World.Resources.Sprite("ui/button-green-84");
        var page = sprite.Texture.Read();

        var (low, high) = (Green(0.25f), Green(0.7f));

        // A foot of 80 needs a top of at least 110. Rows read upside down would swap the two
        // samples and fail.
        Assert.InRange(low, 60, high - 30);

        int Green(float part)
        {
            var x = (int)(sprite.Pixels.X + sprite.Pixels.Width / 2);
            var y = (int)(sprite.Pixels.Y + sprite.Pixels.Height * part);
            // Four bytes a pixel, row after row; the 1 picks the second byte, green.
            return page.Data[(y * page.Width + x) * 4 + 1];
        }
    }
}
