using System.Collections.Concurrent;

namespace Velmarin.Platform;

/// <summary>Glyphs that a world without a window baked for the one that draws them: each is taken over once.</summary>
internal sealed class GlyphsAhead
{
    private readonly ConcurrentDictionary<Key, BakedGlyph> baked = [];

    /// <summary>From any thread.</summary>
    public void Add(GlyphPicture picture, float scale, in BakedGlyph glyph) => baked[Key.Of(picture, scale)] = glyph;

    public bool TryTake(GlyphPicture picture, float scale, out BakedGlyph glyph)
    {
        glyph = default;
        return !baked.IsEmpty && baked.TryRemove(Key.Of(picture, scale), out glyph);
    }

    /// <summary>Forgets those for pictures of another size.</summary>
    public void Keep(float scale)
    {
        foreach (var key in baked.Keys)
        {
            if (key.Scale != scale)
                baked.TryRemove(key, out _);
        }
    }

    private readonly record struct Key(TextStyle Style, int Glyph, int Pixels, float Scale)
    {
        public static Key Of(GlyphPicture picture, float scale) => new(picture.Style, picture.Glyph, picture.Pixels, scale);
    }
}
