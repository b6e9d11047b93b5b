using System.Diagnostics;

namespace Velmarin.Platform;

/// <summary>
/// Fills the span (width x height x 4 bytes, premultiplied RGBA, lowest row first) and answers whether it could.
/// Called from any thread, perhaps again after the picture was let go.
/// </summary>
internal delegate bool PixelLoader(Span<byte> pixels);

/// <summary>
/// A picture for drawing. Who got it from Capture, From or Decode disposes it; those of the resources belong to the
/// cache, and disposing them is refused.
/// </summary>
public sealed class Texture : IDisposable, IDestroyable
{
    private readonly Graphics graphics;
    private readonly PixelLoader? loader;
    private byte[]? data; // all there is without a window; with one, what the card has not got yet
    private PagePixels? page; // the same for a page of baked art, with its smaller levels
    private readonly Owner owner;
    private PageLoad? loading;

    internal Texture(Graphics graphics, int width, int height, byte[]? data, Owner owner, PixelLoader? loader = null, uint handle = 0)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(width, 1);
        ArgumentOutOfRangeException.ThrowIfLessThan(height, 1);
        (this.graphics, this.data, this.owner, this.loader) = (graphics, data, owner, loader);
        (Width, Height, Handle) = (width, height, handle);
        if (owner == Owner.Caller)
            graphics.OwnedTextures++;
    }

    internal enum Owner { Caller, Cache, Layer }

    public int Width { get; }
    public int Height { get; }
    public bool IsDestroyed { get; private set; }

    /// <summary>Coordinates beyond 0 to 1 repeat the picture instead of its edge. Set it before the first drawing.</summary>
    public bool Repeat { get; set; }

    /// <summary>True once it can be drawn without waiting for its pixels.</summary>
    public bool IsReady => loader is null || Handle != 0 || page is not null || !graphics.HasWindow;

    /// <summary>The card's name for it, 0 = not there.</summary>
    internal uint Handle { get; private set; }

    /// <summary>What a page takes there, with its smaller levels.</summary>
    internal long BytesOnCard => Handle == 0 ? 0 : SmallerLevels.Size(Width, Height);

    /// <summary>Its pixels are not there, though perhaps on their way.</summary>
    internal bool IsMissing => !IsReady && !IsDestroyed;

    /// <summary>The frame in which it was last drawn or asked for.</summary>
    internal long LastUse { get; private set; }

    public static Texture From(Pixels pixels) =>
        new(World.Current.Graphics, pixels.Width, pixels.Height, (byte[])Checked(pixels).Clone(), Owner.Caller);

    /// <summary>Reads a PNG, JPEG or WebP file; throws when it holds no picture.</summary>
    public static Texture Decode(ReadOnlySpan<byte> file)
    {
        var pixels = Pixels.Decode(file) ?? throw new InvalidDataException("The file holds no picture.");
        return new(World.Current.Graphics, pixels.Width, pixels.Height, pixels.Data, Owner.Caller);
    }

    /// <summary>
    /// A page of baked art that belongs to the cache. Its pixels are loaded when it is first drawn, which waits for them,
    /// or earlier in a job by <see cref="Preload"/>, and let go when others need the room and it has not been drawn for a while.
    /// </summary>
    internal static Texture Lazy(int width, int height, PixelLoader load) =>
        new(World.Current.Graphics, width, height, data: null, Owner.Cache, load);

    /// <summary>
    /// A texture of the layer itself, such as a glyph atlas, that is filled part by part: see <see cref="Update"/> and <see cref="Free"/>.
    /// What was never filled is undefined: clearing megabytes would be felt in the frame that needs one more letter.
    /// </summary>
    internal static Texture Blank(int width, int height)
    {
        var graphics = World.Current.Graphics;
        return graphics.Renderer is { } renderer
            ? new(graphics, width, height, data: null, Owner.Layer, handle: renderer.Textures.Create(width, height, []))
            : new(graphics, width, height, new byte[width * height * 4], Owner.Layer);
    }

    /// <summary>Replaces a part; (x, y) is its lower left corner in pixels.</summary>
    internal void Update(int x, int y, Pixels part)
    {
        Checked(part);
        if (x < 0 || y < 0 || x + part.Width > Width || y + part.Height > Height)
            throw new ArgumentOutOfRangeException(nameof(part), "The part lies outside the texture.");
        if (Handle != 0)
        {
            graphics.Renderer!.Textures.Update(Handle, x, y, part);
            return;
        }

        var whole = data ?? throw new InvalidOperationException("This texture has no pixels to replace.");
        for (var row = 0; row < part.Height; row++)
            part.Data.AsSpan(row * part.Width * 4, part.Width * 4).CopyTo(whole.AsSpan(((y + row) * Width + x) * 4));
    }

    /// <summary>Begins to load the pixels. When they are there they stay for a while, as if they had been drawn.</summary>
    public void Preload()
    {
        LastUse = graphics.FrameCount;
        if (!IsReady && loading is null && !IsDestroyed)
            BeginLoading();
    }

    // A method of its own: its lambda would cost memory at every call.
    private void BeginLoading()
    {
        var load = loading = NewLoad();
        graphics.Coming++;
        World.Current.Jobs.RunAsync(_ => graphics.Later.Run(load), _ =>
        {
            graphics.Coming--;
            EndLoading();
            if (Handle == 0)
                graphics.Arrived.Enqueue(this);
        });
    }

    /// <summary>The same before all that is wanted later.</summary>
    internal void PreloadFirst()
    {
        Preload();
        loading?.RunNow();
    }

    public Pixels Read()
    {
        ObjectDisposedException.ThrowIf(IsDestroyed, this);
        if (Handle != 0)
            return new Pixels(Width, Height, graphics.Renderer!.Textures.Read(Handle, Width, Height));
        if (data is not null)
            return new Pixels(Width, Height, data.AsSpan().ToArray());
        var pixels = new byte[Width * Height * 4];
        if (loader is null)
        {
            // A capture without a window: opaque black.
            for (var i = 3; i < pixels.Length; i += 4)
                pixels[i] = 255;
        }
        else if (!loader(pixels))
        {
            throw new InvalidDataException("The texture's pixels cannot be read.");
        }

        return new Pixels(Width, Height, pixels);
    }

    public void Dispose()
    {
        if (owner == Owner.Cache)
            World.Current.Log.Error("A texture of the resources was disposed; it belongs to the cache.");
        else
            Free();
    }

    /// <summary>Ends it whoever owns it; twice is harmless.</summary>
    internal void Free()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        if (owner == Owner.Caller)
            graphics.OwnedTextures--;
        data = null;
        page?.Dispose();
        page = null;
        LetGo();
    }

    /// <summary>The card's name, 0 while the pixels are on their way.</summary>
    internal uint Use(bool wait)
    {
        LastUse = graphics.FrameCount;
        if (Handle != 0 || IsDestroyed)
            return Handle;
        if (loader is not null)
            return UsePage(wait);
        if (data is null)
            return 0;
        Handle = graphics.Renderer!.Textures.Create(Width, Height, data, Repeat);
        data = null;
        return Handle;
    }

    private uint UsePage(bool wait)
    {
        if (page is null)
        {
            if (!wait)
            {
                Preload();
                return 0;
            }

            LoadNow([this]);
            if (page is null)
                return Handle; // it went straight to the card
        }

        Handle = graphics.Renderer!.Textures.Create(Width, Height, page!.Span, Repeat, SmallerLevels.Count);
        page.Dispose();
        page = null;
        graphics.Reloadable.Add(this);
        return Handle;
    }

    /// <summary>Frees the card's memory; the texture stays and may load again.</summary>
    internal void LetGo()
    {
        if (Handle != 0)
            graphics.Renderer?.Textures.Delete(Handle);
        Handle = 0;
    }

    /// <summary>
    /// Waits until the pixels of several textures are there: they can be drawn when the call returns. Workers do it all, and for the game
    /// this time doesn't pass.
    /// </summary>
    internal static void LoadNow(IReadOnlyCollection<Texture> textures)
    {
        var missing = textures.Where(texture => texture.IsMissing).Distinct().ToList();
        if (missing.Count == 0)
            return;
        var start = Stopwatch.GetTimestamp();
        Task.WhenAll(missing.Select(texture => (texture.loading ??= texture.NewLoad()).RunNow())).WaitForEnd();
        foreach (var texture in missing)
            texture.EndLoading();
        World.Current.Graphics.WaitedSeconds += Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    private PageLoad NewLoad()
    {
        var (load, width, height, repeat, feeder) = (loader!, Width, Height, Repeat, graphics.Feeder);
        return new PageLoad(async () =>
        {
            var pixels = Load(load, width, height);
            var name = pixels is null || feeder is null ? 0 : await feeder.Hand(pixels, width, height, repeat).ConfigureAwait(false);
            if (name == 0)
                return new LoadedPage(pixels, 0);
            pixels!.Dispose();
            return new LoadedPage(null, name);
        });
    }

    /// <summary>Takes over what came; nothing when that has happened, or when the page was let go since and is on its way again.</summary>
    private void EndLoading()
    {
        if (loading?.End is not { IsCompleted: true } ended)
            return;
        loading = null;
        var (pixels, name) = ended.IsCompletedSuccessfully ? ended.Result : default;
        if (name == 0)
        {
            Accept(pixels, ended.Exception?.InnerException?.Message);
            return;
        }

        graphics.Renderer!.Textures.Adopt(name);
        (Handle, LastUse) = (name, graphics.FrameCount);
        if (IsDestroyed)
            LetGo();
        else
            graphics.Reloadable.Add(this);
    }

    /// <summary>All levels of the pixels; from any thread.</summary>
    internal static PagePixels? Load(PixelLoader load, int width, int height)
    {
        var pixels = new PagePixels(SmallerLevels.Size(width, height));
        if (load(pixels.Span[..(width * height * 4)]))
        {
            SmallerLevels.Fill(pixels.Span, width, height);
            return pixels;
        }

        pixels.Dispose();
        return null;
    }

    /// <summary>Takes over what <see cref="Load"/> answered.</summary>
    internal void Accept(PagePixels? loaded, string? error)
    {
        if (loaded is null)
        {
            World.Current.Log.Error($"A page of pictures cannot be read. {error}");
            loaded = new PagePixels(SmallerLevels.Size(Width, Height)); // stays clear and is not tried again each frame
            loaded.Span.Clear();
        }

        if (page is null && Handle == 0 && !IsDestroyed)
            page = loaded;
        else
            loaded.Dispose();
    }

    private static byte[] Checked(Pixels pixels) =>
        pixels.Data.Length == pixels.Width * pixels.Height * 4
            ? pixels.Data
            : throw new ArgumentException($"{pixels.Width} x {pixels.Height} pixels need four bytes each, not {pixels.Data.Length} in all.");
}
