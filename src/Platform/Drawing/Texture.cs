namespace Velmarin.Platform;

/// <summary>Premultiplied RGBA, four bytes a pixel, lowest row first.</summary>
public sealed record Pixels(int Width, int Height, byte[] Data);

/// <summary>A picture for drawing. Who got it from Capture, From or Decode disposes it; those of the resources belong to the cache.</summary>
public sealed class Texture : IDisposable, IDestroyable
{
    public int Width => throw new NotImplementedException();
    public int Height => throw new NotImplementedException();
    public bool IsDestroyed => throw new NotImplementedException();
    public Pixels Read() => throw new NotImplementedException();
    public static Texture From(Pixels pixels) => throw new NotImplementedException();
    public static Texture Decode(ReadOnlySpan<byte> file) => throw new NotImplementedException();
    public void Dispose() => throw new NotImplementedException();
}

/// <summary>A part of a texture with its native size. Slice: left, top, right, bottom in units.</summary>
public sealed record Sprite(Texture Texture, RectF Pixels, Vector2 Pivot, float PixelsPerUnit, bool Packed)
{
    public string Name { get; init; } = "";
    public Vector4 Slice { get; init; }

    /// <summary>Clear edge around the drawing for shadows and glows, in units.</summary>
    public float Pad { get; init; }
    public Vector2 Size => new(Pixels.Width / PixelsPerUnit, Pixels.Height / PixelsPerUnit);

    /// <summary>The part of the texture, (0,0,1,1) for a whole one.</summary>
    public RectF Uv => throw new NotImplementedException();
}

/// <summary>The picture side of a world.</summary>
public sealed class Graphics
{
    internal Graphics(IGraphicsDevice? device) => throw new NotImplementedException();

    /// <summary>The drawing order, shared with the pointer.</summary>
    internal DrawOrder Order => throw new NotImplementedException();

    /// <summary>Draws the frame into the window; a headless world only lists its quads when asked.</summary>
    internal void Frame() => throw new NotImplementedException();

    /// <summary>What would be drawn now, in order; for tests.</summary>
    public IReadOnlyList<Graphic> ListDrawn() => throw new NotImplementedException();

    /// <summary>The scene as it is in this moment, opaque. The caller disposes it.</summary>
    public Texture Capture(int width, int height) => throw new NotImplementedException();

    /// <summary>Living textures that callers own.</summary>
    public int OwnedTextures => throw new NotImplementedException();

    /// <summary>False in a headless world.</summary>
    public bool HasWindow => throw new NotImplementedException();
}

/// <summary>Where pictures go: a window, or nothing.</summary>
public interface IGraphicsDevice;
