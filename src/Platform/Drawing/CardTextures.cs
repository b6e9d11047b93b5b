using Silk.NET.OpenGL;

namespace Velmarin.Platform;

/// <summary>Textures on the graphics card, by name.</summary>
internal sealed unsafe class CardTextures(GL gl) : IDisposable
{
    private readonly HashSet<uint> living = [];

    public int Count => living.Count;

    /// <summary>Moves on whenever something else than before is bound to the first unit.</summary>
    public int Binds { get; private set; }

    /// <summary>Data may be longer than the picture; none leaves it undefined. Shrinks: it is often drawn smaller than it is.</summary>
    public uint Create(int width, int height, ReadOnlySpan<byte> data, bool repeat = false, bool shrinks = false)
    {
        var name = gl.GenTexture();
        living.Add(name);
        Bind(name);
        fixed (byte* first = data)
        {
            gl.TexImage2D(
                TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, first);
        }

        var wrap = (int)(repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        var shrink = shrinks ? TextureMinFilter.LinearMipmapNearest : TextureMinFilter.Linear;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)shrink);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, shrinks ? 2 : 0); // the gaps between baked pieces last for two
        if (shrinks)
            gl.GenerateMipmap(TextureTarget.Texture2D);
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
        if (living.Remove(name))
            gl.DeleteTexture(name);
    }

    public void Dispose()
    {
        foreach (var name in living)
            gl.DeleteTexture(name);
        living.Clear();
    }

    private void Bind(uint name)
    {
        Binds++;
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, name);
    }
}
