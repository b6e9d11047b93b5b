using Silk.NET.OpenGL;

namespace Velmarin.Platform;

/// <summary>Where pictures go: a window with an OpenGL context that belongs to the game's thread.</summary>
public interface IGraphicsDevice
{
    /// <summary>Size of the drawing area in pixels.</summary>
    internal (int Width, int Height) PixelSize { get; }

    /// <summary>False while minimised: nothing is drawn then.</summary>
    internal bool IsShown { get; }
    internal nint FindFunction(string name);

    /// <summary>None where a second thread can't reach the card. The calling thread keeps its own context.</summary>
    internal ISecondContext? OpenSecond();

    /// <summary>Shows what was drawn.</summary>
    internal void Present();
}

/// <summary>The picture side of a world. Without a device it only lists what it would draw.</summary>
public sealed partial class Graphics : IDisposable
{
    private readonly IGraphicsDevice? device;
    private readonly Margins? margins;
    private DrawList list = new();
    private bool isDrawing;
    private bool keepsPicture;

    internal Graphics(IGraphicsDevice? device)
    {
        this.device = device;
        if (device is null)
            return;
        var gl = GL.GetApi(device.FindFunction);
        Renderer = new Renderer(gl);
        margins = new Margins(Renderer, Order);
        FitScreen(World.Current.Screen);
    }

    /// <summary>Living textures that callers own.</summary>
    public int OwnedTextures { get; internal set; }

    /// <summary>False in a headless world.</summary>
    public bool HasWindow => device is not null;

    /// <summary>The drawing order, shared with the pointer.</summary>
    internal DrawOrder Order { get; } = new();
    internal Renderer? Renderer { get; }
    internal long FrameCount { get; private set; }

    /// <summary>None before the first picture, which comes sooner without it, and where the system allows none.</summary>
    internal CardFeeder? Feeder { get; private set; }

    /// <summary>What will be drawn later, to be compiled now.</summary>
    public MaterialsAhead Ahead { get; } = new();

    /// <summary>How long the game has stood still in all, until pictures were there.</summary>
    internal double WaitedSeconds { get; set; }

    /// <summary>
    /// So much of the card is for pages of baked art, drawn or not: a player who comes back to a screen needn't wait for them. A start
    /// needs more.
    /// </summary>
    internal long BytesToKeep { get; set; } = 256 << 20;

    /// <summary>Above that, those that were not drawn for so long are let go.</summary>
    internal int FramesToKeep { get; set; } = 600;

    /// <summary>Textures on the card that can be let go and loaded again.</summary>
    internal List<Texture> Reloadable { get; } = [];

    internal PagesForLater Later { get; } = new();

    /// <summary>While it is listed what the next frame will draw: nobody is to wait for what is missing.</summary>
    internal bool IsPreparing { get; private set; }

    /// <summary>How many pages were asked for and haven't come yet.</summary>
    internal int Coming { get; set; }

    /// <summary>While pictures that were asked for are still on their way.</summary>
    public bool IsLoading => Coming > 0;

    /// <summary>Pages on their way to the card: one a frame, or all would go there with the first picture that shows them.</summary>
    internal Queue<Texture> Arrived { get; } = [];

    /// <summary>Tells the game how many pixels its picture has in the window as it is now.</summary>
    internal void FitScreen(Screen screen)
    {
        if (device is null)
            return;
        var (width, height) = device.PixelSize;
        var place = PicturePlace.In(width, height);
        (screen.PixelWidth, screen.PixelHeight) = (place.Width, place.Height);
    }

    /// <summary>Draws the frame into the window; a headless world only lists its quads when asked.</summary>
    internal void Frame()
    {
        var keeps = keepsPicture;
        keepsPicture = false;
        ForgetCapture();
        if (device is not { IsShown: true })
            return;
        if (keeps)
        {
            PrepareDrawn();
        }
        else
        {
            DrawWindow(waitForTextures: FrameCount == 0); // the first picture is whole
            device.Present();
        }

        if (Arrived.TryDequeue(out var page)) // not handed over by the feeder
            page.Use(wait: false);
        if (FrameCount == 1 && device.OpenSecond() is { } second)
            Feeder = new CardFeeder(Renderer!, second);
        FrameCount++;
        if (FrameCount % 6 == 0)
            LetGoOfUnused();
    }

    /// <summary>
    /// The window keeps what it shows for this frame. For when the scene still looks like that, though much is new behind it: making it
    /// and drawing it are then two frames' work, and its pictures are on their way meanwhile.
    /// </summary>
    public void KeepPicture() => keepsPicture = true;

    /// <summary>What would be drawn now, in order; for tests.</summary>
    public IReadOnlyList<Graphic> ListDrawn()
    {
        var graphics = new List<Graphic>();
        foreach (var (item, _) in Order.Update(World.Current.Scene))
        {
            if (item is Graphic graphic)
                graphics.Add(graphic);
        }

        return graphics;
    }

    /// <summary>Begins to load all pictures of a tree, also of one that has not joined the scene yet.</summary>
    public void PreparePictures(SceneObject tree)
    {
        var graphics = new List<Graphic>();
        tree.GetAll(graphics, inactiveToo: true);
        foreach (var graphic in graphics)
            graphic.ShownTexture?.Preload();
    }

    /// <summary>Begins to load those pictures of a tree that are seen at once, before all that is wanted later. Answers them.</summary>
    public IReadOnlyList<Texture> PrepareFirst(SceneObject tree, Func<Graphic, bool> isSeen)
    {
        var graphics = new List<Graphic>();
        tree.GetAll(graphics, inactiveToo: true);
        var textures = graphics.Where(isSeen).Select(graphic => graphic.ShownTexture).OfType<Texture>().Distinct().ToList();
        foreach (var texture in textures)
            texture.PreloadFirst();
        return textures;
    }

    /// <summary>The quads of the scene as it is now; valid until the next drawing.</summary>
    internal DrawList ListQuads(float pixelsPerUnit = 1)
    {
        list.Begin(pixelsPerUnit);
        foreach (var (item, clip) in Order.Update(World.Current.Scene))
        {
            if (item is not Graphic graphic)
                continue;
            if (clip != list.Clip)
                list.SetClip(clip, Order.Clip(clip));
            var before = list.QuadCount;
            try
            {
                graphic.Draw(list);
            }
            catch (Exception error)
            {
                list.CutTo(before);
                World.Current.Log.Report(error, graphic, "drawing");
            }
        }

        return list;
    }

    /// <summary>The whole window with its margins, as the scene is now; none without a window. For pictures of tools and tests.</summary>
    public Pixels? ReadWindow()
    {
        if (device is null)
            return null;
        var (width, height) = device.PixelSize;
        var data = new byte[width * height * 4];
        DrawWindow(waitForTextures: true); // what was shown can't be read back everywhere
        Renderer!.Gl.ReadPixels<byte>(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, data.AsSpan());
        for (var i = 3; i < data.Length; i += 4)
            data[i] = 255;
        return new Pixels(width, height, data);
    }

    /// <summary>Compiles a material's shader now instead of at its first drawing.</summary>
    public void Prepare(Material material)
    {
        if (Renderer is not null)
            material.Program ??= Renderer.Find(material.Source, material.KeywordBits);
    }

    /// <summary>Frees everything on the card; the window stays.</summary>
    public void Dispose()
    {
        Feeder?.Dispose();
        Renderer?.Dispose();
    }

    private void DrawWindow(bool waitForTextures)
    {
        var (width, height) = device!.PixelSize;
        var place = PicturePlace.In(width, height);
        Renderer!.Clear();
        Draw(place, waitForTextures, withDebug: true);
        margins!.Draw(place, width, height);
    }

    private void Draw(PicturePlace place, bool waitForTextures, bool withDebug = false)
    {
        isDrawing = true;
        try
        {
            var seconds = (float)(World.Current.Clock.Time % 3600);
            var quads = ListQuads(place.Height / Screen.Height);
            if (withDebug)
            {
                World.Current.Debug.Draw(quads);
                Ahead.AddNext(quads);
            }

            if (quads.HasMissing())
                Texture.LoadNow(quads.Textures()); // a moment's wait is not seen, a hole is
            Renderer!.Draw(quads, Order, place, seconds, waitForTextures);
        }
        finally
        {
            isDrawing = false;
        }
    }

    private void PrepareDrawn()
    {
        IsPreparing = true;
        foreach (var texture in ListQuads(World.Current.Screen.PixelHeight / Screen.Height).Textures())
            texture.PreloadFirst();
        IsPreparing = false;
    }

    // One at a time: the driver takes a while for each, and a screen that has gone leaves many.
    private void LetGoOfUnused()
    {
        if (IsLoading)
            return;
        var (bytes, oldest) = (0L, 0);
        for (var i = 0; i < Reloadable.Count; i++)
        {
            bytes += Reloadable[i].BytesOnCard;
            if (Reloadable[i].LastUse < Reloadable[oldest].LastUse)
                oldest = i;
        }

        if (bytes <= BytesToKeep || FrameCount - Reloadable[oldest].LastUse < FramesToKeep)
            return;
        Reloadable[oldest].LetGo();
        Reloadable.RemoveAt(oldest);
    }
}
