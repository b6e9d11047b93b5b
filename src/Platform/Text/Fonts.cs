namespace Velmarin.Platform;

/// <summary>The fonts, styles and baked glyphs of one world.</summary>
public sealed class Fonts
{
    private const double RestSeconds = 0.2;
    private readonly Dictionary<string, FontFace> faces = [];
    private readonly Dictionary<TextStyle, GlyphSet> sets = [];
    private readonly GlyphAtlas atlas = new();
    private readonly List<GlyphPicture> missing = [];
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
    internal void FollowWindow()
    {
        var now = world.Screen.PixelHeight;
        if (now == height)
        {
            changedAt = -1;
            return;
        }

        if (height > 0 && changedAt < 0)
            changedAt = world.Clock.RealTime;
        if (height > 0 && world.Clock.RealTime - changedAt < RestSeconds)
            return;
        height = now;
        changedAt = -1;
        atlas.Clear(now > 1100 ? 2048 : 1024);
        foreach (var set in sets.Values)
            set.Clear();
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

    /// <summary>Bakes what texts will need in the background. What is drawn before that is baked at once, as ever.</summary>
    internal void BakeSoon(IEnumerable<Label> labels)
    {
        var wanted = new HashSet<GlyphPicture>();
        foreach (var label in labels)
        {
            foreach (var picture in label.FindPictures())
            {
                if (!picture.IsBaked)
                    wanted.Add(picture);
            }
        }

        var (version, scale) = (Version, PixelsPerUnit);
        foreach (var picture in wanted)
        {
            _ = picture.Face.Typeface; // opened here, for any thread
            world.Jobs.Run(_ => Bake(picture, scale), job =>
            {
                if (job.Error is null && !picture.IsBaked && version == Version)
                    atlas.Place(picture, job.Result, world.Clock.FrameNumber);
            });
        }
    }

    private void Bake(List<GlyphPicture> missing)
    {
        var frame = world.Clock.FrameNumber;
        var scale = PixelsPerUnit;
        var ahead = world.Resources.Catalogue.Get<GlyphsAhead>();
        for (var i = missing.Count - 1; i >= 0; i--)
        {
            if (!ahead.TryTake(missing[i], scale, out var ready))
                continue;
            atlas.Place(missing[i], ready, frame);
            missing.RemoveAt(i);
        }

        if (missing.Count == 0)
            return;
        // The game's thread only waits: it would begin a large letter when all others are done.
        var baked = new BakedGlyph[missing.Count];
        var baking = Task.Run(() => Parallel.For(0, baked.Length, i => baked[i] = Bake(missing[i], scale)));
        baking.WaitForEnd();
        baking.GetAwaiter().GetResult();
        for (var i = 0; i < baked.Length; i++)
            atlas.Place(missing[i], baked[i], frame);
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
