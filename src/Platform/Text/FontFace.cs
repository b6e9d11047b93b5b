using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Velmarin.Platform;

/// <summary>One font's measures, all in parts of the font size. Drawing data is opened only when something is baked.</summary>
internal sealed class FontFace
{
    private const int NoGlyph = -1;
    private static readonly Feature[] KerningOnly =
        [Feature.Parse("kern=1"), Feature.Parse("liga=0"), Feature.Parse("clig=0"), Feature.Parse("calt=0")];

    private readonly ReadOnlyMemory<byte> file;
    private readonly Font? font;
    private readonly float unit = 1;
    private readonly Dictionary<int, int> glyphs = [];
    private readonly Dictionary<int, float> advances = [];
    private readonly Dictionary<int, float> kernings = [];

    /// <summary>Without a file everything has rough measures and no picture.</summary>
    public FontFace(ReadOnlyMemory<byte>? file)
    {
        if (file is null)
            return;
        this.file = file.Value;
        using var blob = CopyToBlob(this.file.Span);
        using var face = new Face(blob, 0);
        font = new Font(face);
        font.SetFunctionsOpenType();
        unit = 1f / face.UnitsPerEm;
        if (font.TryGetHorizontalFontExtents(out var extents))
            LineHeight = (extents.Ascender - extents.Descender + extents.LineGap) * unit;
        if (font.TryGetGlyphExtents((uint)Glyph(new Rune('H')), out var capital))
            CapHeight = capital.YBearing * unit;
        DigitAdvance = 0;
        for (var digit = '0'; digit <= '9'; digit++)
            DigitAdvance = MathF.Max(DigitAdvance, Advance(Glyph(new Rune(digit))));
    }

    public float CapHeight { get; } = 0.7f;
    public float LineHeight { get; } = 1.2f;

    /// <summary>The widest digit's.</summary>
    public float DigitAdvance { get; } = 0.55f;

    /// <summary>Opened on first use; may then be used from any thread.</summary>
    public SKTypeface? Typeface => field ??= font is null ? null : SKTypeface.FromData(SKData.CreateCopy(file.Span));

    /// <summary>The glyph of a character or of one that looks like it; -1 for characters that are never seen.</summary>
    public int Glyph(Rune character)
    {
        if (!glyphs.TryGetValue(character.Value, out var glyph))
            glyphs[character.Value] = glyph = FindGlyph(character.Value);
        return glyph;
    }

    public float Advance(int glyph)
    {
        if (font is null)
            return 0.55f;
        if (!advances.TryGetValue(glyph, out var advance))
            advances[glyph] = advance = font.GetHorizontalGlyphAdvance((uint)glyph) * unit;
        return advance;
    }

    /// <summary>Width of the pair less the widths of both; the characters must have glyphs.</summary>
    public float Kerning(Rune left, Rune right)
    {
        if (font is null)
            return 0;
        // Both fit: pairs beyond the basic plane have no kerning in any font of a game.
        if (left.Value > 0xFFFF || right.Value > 0xFFFF)
            return 0;
        var key = left.Value << 16 | right.Value;
        if (!kernings.TryGetValue(key, out var kerning))
            kernings[key] = kerning = MeasureKerning(font, left, right);
        return kerning;
    }

    // Blob.FromStream leaves the memory to the garbage collector while the font still reads it.
    private static unsafe Blob CopyToBlob(ReadOnlySpan<byte> file)
    {
        fixed (byte* first = file)
            return new Blob((nint)first, file.Length, MemoryMode.Duplicate);
    }

    private float MeasureKerning(Font font, Rune left, Rune right)
    {
        (left, right) = (Drawn(font, left), Drawn(font, right));
        if (left.Value == ' ' || right.Value == ' ')
            return 0; // some fonts all but close the gap before a V
        using var buffer = new Buffer();
        buffer.AddUtf16($"{left}{right}");
        buffer.GuessSegmentProperties();
        font.Shape(buffer, KerningOnly);
        var width = 0;
        foreach (var position in buffer.GetGlyphPositionSpan())
            width += position.XAdvance;
        return width * unit - Advance(Glyph(left)) - Advance(Glyph(right));
    }

    private int FindGlyph(int character)
    {
        if (character is < 0x20 or 0x061C or 0x200B or 0x200E or 0x200F or 0xFEFF)
            return NoGlyph;
        if (font is null)
            return character & 0xFFFF;
        return font.TryGetNominalGlyph(Drawn(font, new(character)).Value, out var glyph) ? (int)glyph : 0; // the font's own sign for "missing"
    }

    /// <summary>The character itself, or the one that the font has in its place.</summary>
    private static Rune Drawn(Font font, Rune character)
    {
        foreach (var like in LookAlikes(character.Value))
        {
            if (font.TryGetNominalGlyph(like, out _))
                return new(like);
        }

        return character;
    }

    // Signs that cultures put into amounts, and few fonts hold.
    private static int[] LookAlikes(int character) => character switch
    {
        0x00A0 or 0x2007 or 0x2009 or 0x202F => [character, ' '],
        0x2019 or 0x02BC => [character, '\''],
        0x066C => [character, 0x2019, '\''],
        0x066B => [character, ','],
        0x2212 => [character, 0x2013, '-'],
        0x2011 => [character, '-'],
        0x00D7 => [character, 'x'],
        _ => [character],
    };
}
