/*
 * Measures labels and glyphs in a world that uses the shipped catalogue. Most checks go through
 * Width, which lays out a text at size 100 and returns its width, so they compare widths instead
 * of pictures. The last test uses two worlds: the first bakes glyph pictures ahead, the second
 * takes them from the shared catalogue.
 */
namespace Velmarin.Content.Tests;

/// <summary>Measures of the shipped fonts, as labels give them.</summary>
public sealed class FontTests : IDisposable
{
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Counting_never_moves_a_digit()
    {
        Assert.Equal(Width("888,888"), Width("111,111"), 0.001f);
        Assert.True(Width("LEVEL 111") < Width("LEVEL 888")); // words keep their natural widths
    }

    /// <summary>
    /// At size 100 the pair must be 2 to 20 units narrower than its two letters measured apart.
    /// </summary>
    [Fact]
    public void Pairs_are_kerned() => Assert.InRange(Width("AV") - Width("A") - Width("V"), -20, -2);

    [Theory]
    [InlineData("1\u00A0234", "1 234")]
    [InlineData("1\u202F234", "1 234")]
    [InlineData("1\u2019234", "1'234")]
    [InlineData("1\u066C234", "1'234")]
    [InlineData("\u061C\u221212", "\u221212")]
    [InlineData("VIP 1\u202F234", "VIP 1 234")] // letters are kerned
    [InlineData("$1\u066B234B", "$1,234B")]
    public void Signs_of_every_culture_have_a_glyph(string text, string like)
    {
        foreach (var style in new[] { TextStyles.Cream, TextStyles.Quiet, TextStyles.BookName })
        {
            // A missing glyph would be a wide box.
            Assert.InRange(Width(text, style), Width(like, style) - 12, Width(like, style) + 12);
            // The signs before the last two characters must add more than 5 units, so a sign drawn
            // with no width fails too: for the minus sign before 12, the whole is compared with
            // "12" alone.
            Assert.True(Width(text, style) > Width(text[^2..], style) + 5);
        }
    }

    [Fact]
    public void Letters_baked_ahead_go_to_the_world_that_draws_the_same()
    {
        var size = 37;
        driver.World.Scene.Create("Label").Add(new Label { Style = TextStyles.Gold, Text = "%", Size = size });
        var screen = new Screen { PixelWidth = 1080, PixelHeight = 1920 };
        driver.World.Graphics.BakeTextsAhead(screen);

        using var other = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        (other.World.Screen.PixelWidth, other.World.Screen.PixelHeight) = (screen.PixelWidth, screen.PixelHeight);
        var fonts = other.World.Get<Fonts>();
        // Comes after the second screen has the size that was baked for, and before sizes are
        // turned into pixels below.
        fonts.FollowWindow();
        var glyph = fonts.Face(TextStyles.Gold.Font).Glyph(new('%'));
        bool Take(int size) => GameContent.Catalogue.Get<GlyphsAhead>().TryTake(
            new GlyphPicture(fonts.Face(TextStyles.Gold.Font), glyph, TextStyles.Gold with { }, fonts.ToPixels(size)), fonts.PixelsPerUnit, out _);
        // The order matters: size 47 was not baked and misses, size 37 is found once, and the
        // second try fails because taking a picture removes it.
        Assert.False(Take(size + 10));
        Assert.True(Take(size));
        Assert.False(Take(size));
    }

    private float Width(string text, TextStyle? style = null) =>
        driver.World.Scene.Create("Label").Add(new Label { Style = style ?? TextStyles.Cream, Text = text, Size = 100 }).TextWidth;
}
