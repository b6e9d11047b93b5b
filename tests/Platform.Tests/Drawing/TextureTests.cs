/*
 * Checks textures by reading their bytes back: file decoding, ownership, updates in place and the
 * smaller levels. The driver supplies a world whose graphics count the textures that callers own,
 * and it also holds the tests to the error messages they announce.
 */
namespace Velmarin.Platform.Tests;

public sealed class TextureTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_picture_survives_its_file_the_right_way_up()
    {
        // The four pixels all differ, so a picture turned over or mirrored would not compare
        // equal.
        var pixels = new Pixels(2, 2, [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 0, 0, 0, 0]);
        using var texture = Texture.Decode(pixels.ToPng());
        Assert.Equal(pixels.Data, texture.Read().Data);
        Assert.Throws<InvalidDataException>(() => Texture.Decode([1, 2, 3]));
    }

    [Fact]
    public void Callers_own_what_they_got()
    {
        var graphics = driver.World.Graphics;
        var made = Texture.From(new Pixels(1, 1, new byte[4]));
        var captured = graphics.Capture(54, 96);
        Assert.Equal((54, 96, 2), (captured.Width, captured.Height, graphics.OwnedTextures));
        made.Dispose();
        // The second call must not lower the count again: three disposals of two textures have to
        // end at 0.
        made.Dispose();
        captured.Dispose();
        Assert.Equal((0, true), (graphics.OwnedTextures, made.IsDestroyed));
    }

    [Fact]
    public void Textures_of_the_cache_refuse_to_be_disposed()
    {
        var page = Texture.Lazy(1, 1, pixels => pixels.TryCopyTo(pixels));
        page.Dispose();
        Assert.False(page.IsDestroyed);
        driver.Expect("belongs to the cache").Run();
    }

    [Fact]
    public void Parts_are_replaced_in_place()
    {
        var atlas = Texture.Blank(3, 2);
        atlas.Update(1, 1, new Pixels(2, 1, [1, 1, 1, 1, 2, 2, 2, 2]));
        // One byte per pixel, row by row: in a width of 3, the place (1, 1) is pixel 4, so the new
        // values land in pixels 4 and 5.
        Assert.Equal([0, 0, 0, 0, 1, 2], atlas.Read().Data.Where((_, i) => i % 4 == 0));
        // Two pixels from x = 2 would end at 4, beyond the width of 3.
        Assert.Throws<ArgumentOutOfRangeException>(() => atlas.Update(2, 0, new Pixels(2, 1, new byte[8])));
    }

    [Fact]
    public void Smaller_levels_are_means()
    {
        byte[] levels = new byte[SmallerLevels.Size(5, 2)];
        byte[] reds = [0, 10, 20, 30, 99, 20, 30, 41, 51, 99]; // the odd column is left out
        for (var i = 0; i < reds.Length; i++)
            (levels[i * 4], levels[i * 4 + 3]) = (reds[i], 255);
        SmallerLevels.Fill(levels, 5, 2);
        // The levels follow each other: 5 x 2 pixels take 40 bytes, then come 2 x 1 and 1 x 1. The
        // means are (0 + 10 + 20 + 30) / 4 = 15 and (20 + 30 + 41 + 51) / 4 = 35.5, stored as 36.
        // The last is made from these two, 25.5 stored as 26; the base itself would give 25.25.
        Assert.Equal([15, 0, 0, 255, 36, 0, 0, 255, 26, 0, 0, 255], levels[40..]);
    }
}
