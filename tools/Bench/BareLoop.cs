/*
 * Draws the world's current quads through Raylib's immediate calls, as a yardstick for the game's
 * own drawing. The constructor copies the quads while the game's context is current, then makes
 * and sets up a second context and returns to the game's. Frame and Picture draw into whichever
 * context is current, so call Enter before them and Leave after. Each Item holds what one
 * DrawTexturePro call needs, worked out once from the quad's corners so that Frame does little
 * besides drawing.
 */
using Raylib_cs;
using SDL;

namespace Velmarin.Bench;

/// <summary>
/// The least that drawing a picture costs with a plain immediate library: an array of the same quads, each moved a
/// little and drawn with one call. It has a context of its own, which shares the game's textures.
/// </summary>
internal sealed unsafe class BareLoop : IDisposable
{
    private readonly SDL_Window* window = SDL3.SDL_GL_GetCurrentWindow();
    private readonly SDL_GLContextState* game = SDL3.SDL_GL_GetCurrentContext();
    private readonly SDL_GLContextState* own;
    private readonly Item[] items;
    private float time;

    /// <summary>Takes over the quads that the world would draw now.</summary>
    public BareLoop(World world, bool isSilent)
    {
        // Comes before the new context, since Item.From asks the textures for their ids; sharing
        // makes these ids valid in both contexts.
        items = Read(world.Graphics.ListQuads(2));
        // Sharing is read when a context is created and applies to the one current then. It is
        // switched off again afterwards so that later contexts don't share by accident.
        SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 1);
        // Creating a context also makes it current, so the setup below goes to this one.
        own = SDL3.SDL_GL_CreateContext(window);
        SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 0);
        if (own is null)
            throw new StartException($"The bare loop gets no context: {SDL3.SDL_GetError()}.");
        var (width, height) = (540, 960);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Rlgl.LoadExtensions((delegate* unmanaged[Cdecl]<byte*, nint>)&SilentDriver.FindReal);
        Rlgl.GlInit(width, height);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.MatrixMode(MatrixMode.Projection);
        Rlgl.LoadIdentity();
        // Places count in pixels from the upper left with y downward, which is what Item.Place
        // holds.
        Rlgl.Ortho(0, width, height, 0, 0, 1);
        Rlgl.MatrixMode(MatrixMode.ModelView);
        Rlgl.LoadIdentity();
        Rlgl.DisableBackfaceCulling();
        // Swapped only after the setup, which had to go through the functions that FindReal gives.
        if (isSilent)
            Rlgl.LoadExtensions((delegate* unmanaged[Cdecl]<byte*, nint>)&SilentDriver.FindForBareLoop);
        Leave();
    }

    public int Quads => items.Length;

    public void Enter() => SDL3.SDL_GL_MakeCurrent(window, own);

    public void Leave() => SDL3.SDL_GL_MakeCurrent(window, game);

    public void Frame(bool moves = true)
    {
        if (moves)
            time += 1 / 60f;
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        for (var i = 0; i < items.Length; i++)
        {
            ref var item = ref items[i];
            // The item is changed in the array itself, so the shifts add up from frame to frame,
            // each at most 0.01 pixel. While time is still 0 nothing shifts.
            item.Place.X += MathF.Sin(time) * 0.01f;
            Raylib.DrawTexturePro(item.Texture, item.Source, item.Place, item.Origin, item.Angle, item.Color);
        }

        // Raylib only gathers the quads; without this call the last batch would stay undrawn.
        Rlgl.DrawRenderBatchActive();
    }

    /// <summary>The bare loop's picture, to see that both sides draw the same.</summary>
    public Pixels Picture()
    {
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        Frame(moves: false);
        var rows = Rlgl.ReadScreenPixels(540, 960); // highest row first
        var pixels = new byte[540 * 960 * 4];
        // Turns the rows round, so that the picture begins with the lowest: y = 0 takes row 959.
        for (var y = 0; y < 960; y++)
            new Span<byte>(rows + (959 - y) * 540 * 4, 540 * 4).CopyTo(pixels.AsSpan(y * 540 * 4));
        // The rows lie in the library's own memory, which the garbage collector doesn't free.
        Raylib.MemFree(rows);
        return new Pixels(540, 960, pixels);
    }

    public void Dispose()
    {
        Leave();
        SDL3.SDL_GL_DestroyContext(own);
    }

    private static Item[] Read(DrawList list)
    {
        var items = new List<Item>();
        var vertices = list.Vertices;
        for (var run = 0; run < list.Runs.Length; run++)
        {
            // A run reaches to the start of the next one, the last to the end of the list: with
            // starts 0 and 3 and five quads, the runs hold quads 0 to 2 and 3 to 4.
            var end = run + 1 < list.Runs.Length ? list.Runs[run + 1].First : list.QuadCount;
            for (var quad = list.Runs[run].First; quad < end; quad++)
                items.Add(Item.From(list.Runs[run].Texture, vertices.Slice(quad * 4, 4)));
        }

        return [.. items];
    }

    private struct Item
    {
        public Texture2D Texture;
        public Rectangle Source;
        public Rectangle Place;
        public Vector2 Origin;
        public float Angle;
        public Color Color;

        /// <summary>The corners go around the quad; screen places count from the upper left.</summary>
        public static Item From(Texture? texture, ReadOnlySpan<Vertex> corners)
        {
            var (a, b, c) = (corners[0], corners[1], corners[2]);
            var isFlat = MathF.Abs(a.Uv.Y - b.Uv.Y) <= MathF.Abs(a.Uv.X - b.Uv.X); // a to b runs along the picture's width
            // When a to b runs along the picture's height instead, the picture lies turned on its
            // page, and the two edges swap roles.
            var (right, up) = isFlat ? (b.Position - a.Position, c.Position - b.Position) : (c.Position - b.Position, b.Position - a.Position);
            var (width, height) = (texture?.Width ?? 1, texture?.Height ?? 1);
            var (left, lowest) = (MathF.Min(a.Uv.X, c.Uv.X), MathF.Min(a.Uv.Y, c.Uv.Y));
            var size = Vector2.Abs(c.Uv - a.Uv) * new Vector2(width, height);
            // Makes right point to where U grows, because the angle is taken from it.
            if ((isFlat ? b.Uv.X - a.Uv.X : c.Uv.X - b.Uv.X) < 0)
                right = -right;
            // Corners a and c lie opposite each other, so this is the centre. World places count
            // from the screen's middle with y upward: 0, 0 becomes 270, 480.
            var middle = (a.Position + c.Position) / 2;
            var (w, h) = (right.Length(), up.Length());
            // One corner's colour serves the whole quad. Its parts are multiplied by alpha below,
            // since Frame blends premultiplied colours: red 1 at alpha 0.5 becomes 127.
            var color = a.Color;
            return new Item
            {
                Texture = new Texture2D { Id = texture?.Use(wait: true) ?? Rlgl.GetTextureIdDefault(), Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 },
                Source = new Rectangle(left * width, lowest * height, size.X, -size.Y), // textures begin with the lowest row
                Place = new Rectangle(middle.X + 270, 480 - middle.Y, w, h),
                Origin = new Vector2(w / 2, h / 2),
                Angle = -MathF.Atan2(right.Y, right.X) * 180 / MathF.PI,
                Color = new Color(Part(color.X * color.W), Part(color.Y * color.W), Part(color.Z * color.W), Part(color.W)),
            };
        }

        private static int Part(float value) => (int)Math.Clamp(value * 255, 0, 255);
    }
}
