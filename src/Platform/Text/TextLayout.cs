using System.Buffers;
using System.Text;

namespace Velmarin.Platform;

/// <summary>One glyph of a text. X and Y: origin on the baseline, in units from the text's upper left corner, y up.</summary>
internal struct PlacedGlyph
{
    public int Glyph;
    public Rune Character;

    /// <summary>Index of the character in the text.</summary>
    public int Source;

    /// <summary>Set by a tag; 0 = the text's own size.</summary>
    public float OwnSize;

    /// <summary>Set by a tag; null = the style's own fill.</summary>
    public Rgba? Tint;
    public float X;
    public float Y;
    public readonly bool IsBreak => Character.Value == '\n';
    public readonly bool IsSpace => Character.Value == ' ';
}

internal readonly record struct TextLine(int First, int End, float Width);

/// <summary>Reads a text with its tags and places its glyphs in lines. Reuses its arrays: counting numbers allocate nothing.</summary>
internal sealed class TextLayout
{
    private readonly TagStack<Rgba> colors = new();
    private readonly TagStack<float> sizes = new();
    private PlacedGlyph[] glyphs = new PlacedGlyph[16];
    private TextLine[] lines = new TextLine[1];
    private int lineCount;
    private FontFace face = null!;
    private float spacing;
    private float minSpace;
    private bool fixedDigits;

    public Span<PlacedGlyph> Glyphs => glyphs.AsSpan(0, Count);
    public ReadOnlySpan<TextLine> Lines => lines.AsSpan(0, lineCount);
    public int Count { get; private set; }
    public float Width { get; private set; }
    public float Height { get; private set; }

    public void Read(ReadOnlySpan<char> text, FontFace fontFace, TextStyle style, bool tags)
    {
        face = fontFace;
        (spacing, minSpace) = (style.Spacing, style.MinSpace);
        colors.Clear();
        sizes.Clear();
        Count = 0;
        var letters = false;
        var digits = 0;
        for (var at = 0; at < text.Length;)
        {
            if (tags && text[at] == '<' && ReadTag(text[at..]) is var tag and > 0)
            {
                at += tag;
                continue;
            }

            if (Rune.DecodeFromUtf16(text[at..], out var rune, out var used) != OperationStatus.Done)
                rune = Rune.ReplacementChar;
            Add(rune, at);
            letters |= Rune.IsLetter(rune);
            digits += Rune.IsDigit(rune) ? 1 : 0;
            at += used;
        }

        // Counting must not tremble, but "LEVEL 117" and "12" would gape.
        fixedDigits = !letters && digits > 2;
    }

    /// <summary>Places the glyphs at a size; a width above 0 breaks lines at spaces.</summary>
    public void Arrange(float size, float maxWidth)
    {
        lineCount = 0;
        Width = Height = 0;
        var first = 0;
        var x = 0f;
        var space = -1;
        var widthAtSpace = 0f;
        for (var i = 0; i < Count; i++)
        {
            ref var glyph = ref glyphs[i];
            if (glyph.IsBreak)
            {
                EndLine(first, i, x, size);
                (first, x, space) = (i + 1, 0, -1);
                glyph.X = Width;
                continue;
            }

            var own = glyph.OwnSize > 0 ? glyph.OwnSize : size;
            var advance = face.Advance(glyph.Glyph);
            var shift = 0f;
            if (!fixedDigits)
            {
                if (i > first && glyphs[i - 1].OwnSize == glyph.OwnSize)
                    x += face.Kerning(glyphs[i - 1].Character, glyph.Character) * own;
            }
            else if (Rune.IsDigit(glyph.Character) && glyph.Character.IsAscii)
            {
                shift = (face.DigitAdvance - advance) / 2;
                advance = face.DigitAdvance;
            }

            if (glyph.IsSpace)
            {
                (space, widthAtSpace) = (i, x);
                advance = MathF.Max(advance, minSpace);
            }

            glyph.X = x + shift * own;
            x += (advance + spacing) * own;
            if (maxWidth > 0 && !glyph.IsSpace && space >= first && x - spacing * own > maxWidth + 0.01f)
            {
                EndLine(first, space, widthAtSpace, size);
                i = space; // the word begins the next line
                (first, x, space) = (space + 1, 0, -1);
            }
        }

        EndLine(first, Count, x, size);
    }

    /// <summary>The left edge of the character at an index of the text, from its line's start; past the end the right edge.</summary>
    public float XOf(int index)
    {
        foreach (ref readonly var glyph in Glyphs)
        {
            if (glyph.Source >= index)
                return glyph.X;
        }

        return lineCount == 0 ? 0 : lines[lineCount - 1].Width;
    }

    private void EndLine(int first, int end, float width, float size)
    {
        var largest = first == end ? size : 0;
        for (var i = first; i < end; i++)
            largest = MathF.Max(largest, glyphs[i].OwnSize > 0 ? glyphs[i].OwnSize : size);
        if (first < end)
            width -= spacing * largest;

        // The capitals stand in the middle of the line's box.
        var height = face.LineHeight * largest;
        var baseline = -Height - (height + face.CapHeight * largest) / 2;
        for (var i = first; i < end; i++)
            glyphs[i].Y = baseline;
        Height += height;
        Width = MathF.Max(Width, width);
        if (lineCount == lines.Length)
            Array.Resize(ref lines, lineCount * 2);
        lines[lineCount++] = new(first, end, width);
    }

    private void Add(Rune rune, int source)
    {
        var glyph = rune.Value == '\n' ? 0 : face.Glyph(rune);
        if (glyph < 0)
            return;
        if (Count == glyphs.Length)
            Array.Resize(ref glyphs, Count * 2);
        glyphs[Count++] = new()
        {
            Glyph = glyph,
            Character = rune,
            Source = source,
            OwnSize = sizes.Latest(0),
            Tint = colors.Count > 0 ? colors.Latest(default) : null,
        };
    }

    /// <summary>Length of the tag that the text begins with; 0 = none, it is plain text.</summary>
    private int ReadTag(ReadOnlySpan<char> text)
    {
        var end = text.IndexOf('>');
        if (end < 0)
            return 0;
        var tag = text[1..end];
        if (tag.SequenceEqual("/color"))
            colors.Pop();
        else if (tag.SequenceEqual("/size"))
            sizes.Pop();
        else if (tag.StartsWith("color=#") && Rgba.TryHex(tag["color=".Length..], out var color) || tag.StartsWith("#") && Rgba.TryHex(tag, out color))
            colors.Push(color);
        else if (tag.StartsWith("size=") && float.TryParse(
            tag["size=".Length..], System.Globalization.NumberStyles.Float, System.Globalization.CultureInfo.InvariantCulture, out var size) && size is > 0 and < 1000)
            sizes.Push(size);
        else
            return 0;
        return end + 1;
    }

    private sealed class TagStack<T>
    {
        private readonly List<T> open = [];
        public int Count => open.Count;
        public void Clear() => open.Clear();
        public void Push(T value) => open.Add(value);
        public T Latest(T otherwise) => open.Count > 0 ? open[^1] : otherwise;

        public void Pop()
        {
            if (open.Count > 0)
                open.RemoveAt(open.Count - 1);
        }
    }
}
