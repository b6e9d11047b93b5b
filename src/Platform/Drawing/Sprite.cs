namespace Velmarin.Platform;

/// <summary>
/// A part of a texture with its native size. Pixels counts from the lower left corner, the pivot in parts of the
/// size. Slice: left, top, right, bottom in units, clear edge included. Sprites own nothing.
/// </summary>
public sealed record Sprite(Texture Texture, RectF Pixels, Vector2 Pivot, float PixelsPerUnit, bool Packed)
{
    /// <summary>A whole texture as one sprite.</summary>
    public Sprite(Texture texture, float pixelsPerUnit = 1)
        : this(texture, new RectF(0, 0, texture.Width, texture.Height), new Vector2(0.5f), pixelsPerUnit, Packed: false)
    {
    }

    public string Name { get; init; } = "";
    public Vector4 Slice { get; init; }

    /// <summary>Clear edge around the drawing for shadows and glows, in units.</summary>
    public float Pad { get; init; }

    /// <summary>Native size in units, clear edge included.</summary>
    public Vector2 Size => new(Pixels.Width / PixelsPerUnit, Pixels.Height / PixelsPerUnit);

    /// <summary>The drawing's own size, without its clear edge.</summary>
    internal Vector2 InnerSize => Size - new Vector2(2 * Pad);

    /// <summary>What it covers around its pivot, in units.</summary>
    internal RectF Area => new(-Pivot.X * Size.X, -Pivot.Y * Size.Y, Size.X, Size.Y);

    /// <summary>The part of the texture, (0,0,1,1) for a whole one.</summary>
    public RectF Uv { get; } = new(
        Pixels.X / Texture.Width, Pixels.Y / Texture.Height, Pixels.Width / Texture.Width, Pixels.Height / Texture.Height);
}
