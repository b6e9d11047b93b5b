namespace Velmarin.Platform;

/// <summary>Where one layer of a glyph lies. Left and Bottom: pixels from the glyph's origin, y up.</summary>
internal readonly record struct GlyphLayer(GlyphPage? Page, int Left, int Bottom, int Width, int Height, RectF Uv);

/// <summary>A glyph in one style and size. It is baked when it is first drawn, and again after its page was given to others.</summary>
internal sealed class GlyphPicture(FontFace face, int glyph, TextStyle style, int pixels)
{
    public FontFace Face => face;
    public int Glyph => glyph;
    public TextStyle Style => style;
    public int Pixels => pixels;
    public bool IsBaked { get; set; }
    public GlyphLayer Shadow { get; set; }
    public GlyphLayer Rim { get; set; }
    public GlyphLayer Back { get; set; }
    public GlyphLayer Front { get; set; }
}

/// <summary>A texture filled with glyphs in rows.</summary>
internal sealed class GlyphPage(int size)
{
    private readonly List<Row> rows = [];
    private readonly List<GlyphPicture> pictures = [];
    private int top;

    public Texture Texture { get; } = Texture.Blank(size, size);

    /// <summary>Number of the frame in which a text last used it.</summary>
    public long LastUse { get; set; }

    public bool TryPlace(BakedLayer layer, GlyphPicture owner, out GlyphLayer placed)
    {
        placed = default;
        if (FindPlace(layer.Width, layer.Height) is not var (x, y))
            return false;
        Texture.Update(x, y, new Pixels(layer.Width, layer.Height, layer.Data));
        pictures.Add(owner);
        // The outermost pixels are clear and stay out: what lies beside them can't shine through.
        var uv = new RectF((x + 1f) / size, (y + 1f) / size, (layer.Width - 2f) / size, (layer.Height - 2f) / size);
        placed = new(this, layer.Left + 1, layer.Bottom + 1, layer.Width - 2, layer.Height - 2, uv);
        return true;
    }

    public void Empty()
    {
        foreach (var picture in pictures)
            picture.IsBaked = false;
        pictures.Clear();
        rows.Clear();
        top = 0;
    }

    private (int X, int Y)? FindPlace(int width, int height)
    {
        if (width > size)
            return null;
        foreach (var row in rows)
        {
            // A row takes glyphs that fill at least two thirds of it.
            if (height <= row.Height && height * 3 >= row.Height * 2 && row.Right + width <= size)
            {
                row.Right += width;
                return (row.Right - width, row.Y);
            }
        }

        if (top + height > size)
            return null;
        rows.Add(new Row(top, height) { Right = width });
        top += height;
        return (0, top - height);
    }

    private sealed class Row(int y, int height)
    {
        public int Y => y;
        public int Height => height;
        public int Right { get; set; }
    }
}

/// <summary>The pages of baked glyphs. When they are full, the page that was idle longest begins anew.</summary>
internal sealed class GlyphAtlas
{
    private const int PagesKept = 4;
    private const int IdleFrames = 120;
    private readonly List<GlyphPage> pages = [];
    private int pageSize = 1024;

    public void Place(GlyphPicture picture, in BakedGlyph baked, long frame)
    {
        picture.Shadow = Place(baked.Shadow, picture, frame);
        picture.Rim = Place(baked.Rim, picture, frame);
        picture.Back = Place(baked.Back, picture, frame);
        picture.Front = Place(baked.Face, picture, frame);
        picture.IsBaked = true;
    }

    /// <summary>Frees everything; pictures of before must not be drawn any more.</summary>
    public void Clear(int newPageSize)
    {
        foreach (var page in pages)
            page.Texture.Free();
        pages.Clear();
        pageSize = newPageSize;
    }

    private GlyphLayer Place(BakedLayer? layer, GlyphPicture picture, long frame)
    {
        if (layer is null)
            return default;
        foreach (var page in pages)
        {
            if (page.TryPlace(layer, picture, out var placed))
            {
                page.LastUse = frame;
                return placed;
            }
        }

        var next = pages.Count < PagesKept ? null : pages.MinBy(page => page.LastUse);
        if (next is null || next.LastUse + IdleFrames > frame)
            pages.Add(next = new GlyphPage(Math.Max(pageSize, Math.Max(layer.Width, layer.Height))));
        else
            next.Empty();
        next.LastUse = frame;
        return next.TryPlace(layer, picture, out var first) ? first : default;
    }
}
