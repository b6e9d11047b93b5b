namespace Velmarin.Platform;

/// <summary>The fonts, styles and baked glyphs of one world.</summary>
public sealed class Fonts
{
    private const double RestSeconds = 0.2;
    private readonly Dictionary<string, FontFace> faces = [];
    private readonly Dictionary<TextStyle, GlyphSet> sets = [];
    private readonly GlyphAtlas atlas = new();
    private readonly List<GlyphPicture> missing = [];
    private readonly Dictionary<GlyphPicture, Task<BakedGlyph>> underWay = [];
    private readonly World world = World.Current;
    private int height;
    private double changedAt;

    /// <summary>Pixels per unit for which glyphs are baked.</summary>
    internal float PixelsPerUnit => height / Screen.Height;

    /// <summary>Changes when all pictures became void.</summary>
    internal int Version { get; private set; }

    internal int ToPixels(float size) => Math.Clamp((int)MathF.Round(size * PixelsPerUnit), 1, 800);

    internal FontFace Face(string path)
    {
        if (!faces.TryGetValue(path, out var face))
        {
            var file = world.Resources.Catalogue.Bytes(path);
            if (file is null)
                world.Log.Warning($"No font at {path}: its texts have rough measures and are not drawn.");
            faces[path] = face = new FontFace(file);
        }

        return face;
    }

    internal GlyphSet Glyphs(TextStyle style)
    {
        if (!sets.TryGetValue(style, out var set))
            sets[style] = set = new GlyphSet(Face(style.Font), style);
        return set;
    }

    /// <summary>After a change of the window's size the atlas begins anew, but only when the size has rested.</summary>
    internal void FollowWindow(bool rests = false)
    {
        var now = world.Screen.PixelHeight;
        if (now == height)
        {
            changedAt = -1;
            return;
        }

        if (height > 0 && changedAt < 0)
            changedAt = world.Clock.RealTime;
        if (height > 0 && !rests && world.Clock.RealTime - changedAt < RestSeconds)
            return;
        height = now;
        changedAt = -1;
        atlas.Clear(now > 1100 ? 2048 : 1024);
        foreach (var set in sets.Values)
            set.Clear();
        underWay.Clear();
        world.Resources.Catalogue.Get<GlyphsAhead>().Keep(PixelsPerUnit);
        Version++;
    }

    internal void BakeMissing(ReadOnlySpan<GlyphPicture> pictures)
    {
        foreach (var picture in pictures)
        {
            if (!picture.IsBaked && !missing.Contains(picture))
                missing.Add(picture);
        }

        if (missing.Count == 0)
            return;
        Bake(missing);
        missing.Clear();
    }

    /// <summary>Bakes for the world with a window that shares this one's catalogue.</summary>
    internal void BakeAhead(ReadOnlySpan<GlyphPicture> pictures)
    {
        foreach (var picture in pictures)
        {
            if (picture.IsBaked)
                continue;
            world.Resources.Catalogue.Get<GlyphsAhead>().Add(picture, PixelsPerUnit, Bake(picture, PixelsPerUnit));
            picture.IsBaked = true;
        }
    }

    /// <summary>Bakes on workers what a text will need. Who draws it before they are done waits for the rest only.</summary>
    internal void BakeSoon(ReadOnlySpan<GlyphPicture> pictures)
    {
        foreach (var picture in pictures)
        {
            if (picture.IsBaked || underWay.ContainsKey(picture))
                continue;
            var baking = underWay[picture] = Begin(picture);
            world.Jobs.RunAsync(_ => baking, job =>
            {
                if (underWay.Remove(picture) && job.Error is null)
                    atlas.Place(picture, job.Result, world.Clock.FrameNumber);
            });
        }
    }

    private void Bake(List<GlyphPicture> missing)
    {
        var baking = missing.ConvertAll(picture => underWay.Remove(picture, out var begun) ? begun : Begin(picture));
        Task.WhenAll(baking).WaitForEnd(); // the game's thread only waits: it would begin a large letter when all others are done
        for (var i = 0; i < missing.Count; i++)
            atlas.Place(missing[i], baking[i].GetAwaiter().GetResult(), world.Clock.FrameNumber);
    }

    private Task<BakedGlyph> Begin(GlyphPicture picture)
    {
        var scale = PixelsPerUnit;
        if (world.Resources.Catalogue.Get<GlyphsAhead>().TryTake(picture, scale, out var ready))
            return Task.FromResult(ready);
        _ = picture.Face.Typeface; // opened here, for any thread
        return Task.Run(() => Bake(picture, scale));
    }

    private static BakedGlyph Bake(GlyphPicture picture, float scale) => picture.Face.Typeface is { } typeface
        ? GlyphBaker.Bake(typeface, (ushort)picture.Glyph, picture.Style, picture.Pixels, scale, picture.Face.CapHeight)
        : default;
}

/// <summary>All pictures of one style.</summary>
internal sealed class GlyphSet(FontFace face, TextStyle style)
{
    private readonly Dictionary<(int Glyph, int Pixels), GlyphPicture> pictures = [];

    public FontFace Face => face;

    /// <summary>The same look with a white face, for colours set by tags.</summary>
    public TextStyle Tinted { get; } = style with { Fill = [(0, Rgba.White)] };

    public GlyphPicture Picture(int glyph, int pixels)
    {
        if (!pictures.TryGetValue((glyph, pixels), out var picture))
            pictures[(glyph, pixels)] = picture = new GlyphPicture(face, glyph, style, pixels);
        return picture;
    }

    public void Clear() => pictures.Clear();
}
