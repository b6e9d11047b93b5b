using Silk.NET.OpenGL;

namespace Velmarin.Platform;

/// <summary>Textures on the graphics card, by name.</summary>
internal sealed unsafe class CardTextures(GL gl) : IDisposable
{
    private const int MostSpares = 3;
    private const int StripSize = 256 << 10;
    private readonly bool hasStorage = gl.IsExtensionPresent("GL_ARB_texture_storage");
    private readonly HashSet<uint> living = [];
    private readonly Dictionary<uint, (int Width, int Height, uint Frame)> targets = [];
    private readonly List<uint> spares = []; // targets too; the oldest first

    public int Count => living.Count;

    /// <summary>Moves on whenever something else than before is bound to the first unit.</summary>
    public int Binds { get; private set; }

    /// <summary>Data holds the levels one after the other and may be longer; none leaves the picture undefined.</summary>
    public uint Create(int width, int height, ReadOnlySpan<byte> data, bool repeat = false, int levels = 1)
    {
        Binds++;
        gl.ActiveTexture(TextureUnit.Texture0);
        var name = Make(width, height, data, repeat, levels);
        living.Add(name);
        return name;
    }

    /// <summary>
    /// To be drawn into; what it shows is undefined. Each window that opens needs two and soon gives them back: the driver needn't make
    /// room anew.
    /// </summary>
    public uint CreateTarget(int width, int height)
    {
        var name = spares.Find(spare => (targets[spare].Width, targets[spare].Height) == (width, height));
        if (name == 0)
        {
            name = Create(width, height, []);
            var frame = gl.GenFramebuffer();
            targets.Add(name, (width, height, frame));
            DrawInto(name);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, name, 0);
        }

        spares.Remove(name);
        living.Add(name);
        return name;
    }

    /// <summary>What is drawn from now on goes into a target, or into the window again.</summary>
    public void DrawInto(uint? target) => gl.BindFramebuffer(FramebufferTarget.Framebuffer, target is { } name ? targets[name].Frame : 0);

    /// <summary>Takes over what <see cref="Make"/> answered on another thread.</summary>
    public void Adopt(uint name) => living.Add(name);

    /// <summary>The same in any context, also on another thread; the picture stays bound there.</summary>
    public uint Make(int width, int height, ReadOnlySpan<byte> data, bool repeat, int levels)
    {
        var name = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, name);
        var wrap = (int)(repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        var shrink = levels > 1 ? TextureMinFilter.LinearMipmapNearest : TextureMinFilter.Linear;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)shrink);
        levels = Math.Min(levels, BitOperations.Log2((uint)Math.Max(width, height)) + 1); // no more than a tiny picture has
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, levels - 1);
        MakeRoom(width, height, levels);
        for (var level = 0; level < levels && !data.IsEmpty; level++)
        {
            var size = SmallerLevels.Length(width, level) * SmallerLevels.Length(height, level) * 4;
            Fill(level, SmallerLevels.Length(width, level), SmallerLevels.Length(height, level), data[..size]);
            data = data[size..];
        }

        return name;
    }

    public void Update(uint name, int x, int y, Pixels part)
    {
        Bind(name);
        fixed (byte* first = part.Data)
        {
            gl.TexSubImage2D(
                TextureTarget.Texture2D, 0, x, y, (uint)part.Width, (uint)part.Height, PixelFormat.Rgba, PixelType.UnsignedByte, first);
        }
    }

    /// <summary>Takes over a part of what was drawn to the bound target, at the same place.</summary>
    public void CopyDrawn(uint name, PicturePlace part)
    {
        Bind(name);
        gl.CopyTexSubImage2D(TextureTarget.Texture2D, 0, part.X, part.Y, part.X, part.Y, (uint)part.Width, (uint)part.Height);
    }

    public byte[] Read(uint name, int width, int height)
    {
        var data = new byte[width * height * 4];
        Bind(name);
        fixed (byte* first = data)
            gl.GetTexImage(TextureTarget.Texture2D, 0, PixelFormat.Rgba, PixelType.UnsignedByte, first);
        return data;
    }

    public void Delete(uint name)
    {
        if (!living.Remove(name))
            return;
        if (targets.ContainsKey(name))
        {
            spares.Add(name);
            if (spares.Count <= MostSpares)
                return;
            name = spares[0];
            spares.RemoveAt(0);
            targets.Remove(name, out var target);
            gl.DeleteFramebuffer(target.Frame);
        }

        gl.DeleteTexture(name);
    }

    public void Dispose()
    {
        foreach (var target in targets.Values)
            gl.DeleteFramebuffer(target.Frame);
        foreach (var name in living.Concat(spares))
            gl.DeleteTexture(name);
        living.Clear();
        spares.Clear();
        targets.Clear();
    }

    // All levels in one call, in which other contexts can go on drawing: clearing megabytes takes the driver a while.
    private void MakeRoom(int width, int height, int levels)
    {
        if (hasStorage)
        {
            gl.TexStorage2D(TextureTarget.Texture2D, (uint)levels, SizedInternalFormat.Rgba8, (uint)width, (uint)height);
            return;
        }

        for (var level = 0; level < levels; level++)
        {
            var (w, h) = (SmallerLevels.Length(width, level), SmallerLevels.Length(height, level));
            gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)w, (uint)h, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        }
    }

    // In strips: while a driver takes over pixels, nothing may be drawn with any texture.
    private void Fill(int level, int width, int height, ReadOnlySpan<byte> pixels)
    {
        var rows = Math.Max(1, StripSize / (width * 4));
        for (var y = 0; y < height; y += rows)
        {
            gl.TexSubImage2D(
                TextureTarget.Texture2D, level, 0, y, (uint)width, (uint)Math.Min(rows, height - y), PixelFormat.Rgba, PixelType.UnsignedByte,
                pixels[(y * width * 4)..]);
        }
    }

    private void Bind(uint name)
    {
        Binds++;
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, name);
    }
}
