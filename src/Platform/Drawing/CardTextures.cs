using Silk.NET.OpenGL;

namespace Velmarin.Platform;

/// <summary>Textures on the graphics card, by name.</summary>
internal sealed unsafe class CardTextures(GL gl) : IDisposable
{
    private const int MostSpares = 3;
    private readonly HashSet<uint> living = [];
    private readonly Dictionary<uint, (int Width, int Height)> targets = [];
    private readonly List<uint> spares = []; // targets too; the oldest first

    public int Count => living.Count;

    /// <summary>Moves on whenever something else than before is bound to the first unit.</summary>
    public int Binds { get; private set; }

    /// <summary>Data holds the levels one after the other and may be longer; none leaves the picture undefined.</summary>
    public uint Create(int width, int height, ReadOnlySpan<byte> data, bool repeat = false, int levels = 1)
    {
        Binds++;
        gl.ActiveTexture(TextureUnit.Texture0);
        var name = Make(gl, width, height, data, repeat, levels);
        living.Add(name);
        return name;
    }

    /// <summary>
    /// To be drawn into; what it shows is undefined. Each window that opens needs two and soon gives them back: the driver needn't make
    /// room anew.
    /// </summary>
    public uint CreateTarget(int width, int height)
    {
        var name = spares.Find(spare => targets[spare] == (width, height));
        if (name == 0)
        {
            name = Create(width, height, []);
            targets.Add(name, (width, height));
        }

        spares.Remove(name);
        living.Add(name);
        return name;
    }

    /// <summary>Takes over what <see cref="Make"/> answered on another thread.</summary>
    public void Adopt(uint name) => living.Add(name);

    /// <summary>The same in any context; the picture stays bound there.</summary>
    public static uint Make(GL gl, int width, int height, ReadOnlySpan<byte> data, bool repeat, int levels)
    {
        var name = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, name);
        // Before the pixels: the driver then makes room for all levels at once.
        var wrap = (int)(repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        var shrink = levels > 1 ? TextureMinFilter.LinearMipmapNearest : TextureMinFilter.Linear;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)shrink);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, levels - 1);

        fixed (byte* first = data)
        {
            var from = first;
            for (var level = 0; level < levels; level++)
            {
                var (w, h) = (SmallerLevels.Length(width, level), SmallerLevels.Length(height, level));
                gl.TexImage2D(
                    TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)w, (uint)h, 0, PixelFormat.Rgba, PixelType.UnsignedByte, from);
                from += w * h * 4;
            }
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
            targets.Remove(name);
        }

        gl.DeleteTexture(name);
    }

    public void Dispose()
    {
        foreach (var name in living.Concat(spares))
            gl.DeleteTexture(name);
        living.Clear();
        spares.Clear();
    }

    private void Bind(uint name)
    {
        Binds++;
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, name);
    }
}
