/*
 * Draws a label's text as textured quads cut from the glyph atlas, and has the glyphs baked that
 * it needs. Draw and FindPictures prepare alike and in a fixed order: arrange the text, follow the
 * window's size, choose the size to bake, then resolve each placed glyph to its picture. The
 * pictures array runs parallel to the layout's glyphs, so a change of size or of the fonts'
 * version means resolving again. Draw then passes over all glyphs once per layer, while Place
 * turns each glyph's pixel measures into corners.
 */
namespace Velmarin.Platform;

// Layer by layer: all backs, then all faces, so that no outline covers its neighbour.
public sealed partial class Label
{
    private const int MovingFrames = 2;
    private Fonts? fonts;
    private GlyphSet? glyphs;
    /// <summary>
    /// Only the first layout.Count entries count; those behind them may be left from a longer text.
    /// </summary>
    private GlyphPicture[] pictures = [];
    private bool resolved;
    /// <summary>
    /// The Fonts.Version for which pictures was filled. After a newer one the old pictures point
    /// into freed textures and must not be drawn.
    /// </summary>
    private int resolvedVersion;
    private float bakedSize;
    private float drawnSize;
    /// <summary>
    /// Starts at -3, so that even in frame 0 the size counts as resting (0 + 3 &gt; 2) and the
    /// first text is baked at its true size.
    /// </summary>
    private long resizedFrame = -MovingFrames - 1;

    /// <summary>
    /// RimLow has no baked layer of its own: it is the Rim picture again, in another colour and
    /// lowered by the lip.
    /// </summary>
    private enum Layer { Shadow, RimLow, Rim, Back, Face }

    protected internal override void Draw(DrawList list)
    {
        var world = World.Current;
        if (Color.A <= 0 || !world.Graphics.HasWindow)
            return;
        Arrange();
        if (layout.Count == 0)
            return;
        var place = new Place(this, list, world.Screen);
        // Stands before all font work, so a label out of sight has nothing baked.
        if (!list.CanSee(place.Corner(0, 0), place.Corner(1, 0), place.Corner(1, 1), place.Corner(0, 1)))
            return;
        // Must come before the version check below: it may clear the atlas and raise Version,
        // which makes the pictures held here void.
        fonts!.FollowWindow();
        var frame = world.Clock.FrameNumber;
        ChooseBakedSize(frame);
        if (!resolved || resolvedVersion != fonts.Version)
            Resolve();
        if (world.Graphics.IsPreparing)
        {
            // Only starts the workers; nothing is drawn in this frame.
            fonts.BakeSoon(pictures.AsSpan(0, layout.Count));
            return;
        }

        // Waits until each picture is baked, also those that lost their place when their page was
        // emptied.
        fonts.BakeMissing(pictures.AsSpan(0, layout.Count));

        // Without a rim the shadow is baked into the Back layer, so a pass of its own would find
        // nothing.
        if (Style.HasRim)
        {
            if (Style.Shadow > 0)
                Draw(list, Layer.Shadow, place, frame);
            if (Style.RimLow.A > 0)
                Draw(list, Layer.RimLow, place, frame);
            Draw(list, Layer.Rim, place, frame);
        }

        Draw(list, Layer.Back, place, frame);
        Draw(list, Layer.Face, place, frame);
    }

    /// <summary>Bakes its glyphs in a world without a window, for the one that will draw the same text.</summary>
    internal void BakeAhead() => World.Current.Get<Fonts>().BakeAhead(FindPictures());

    /// <summary>Begins to bake its glyphs.</summary>
    internal void BakeSoon() => World.Current.Get<Fonts>().BakeSoon(FindPictures());

    /// <summary>Those that it needs as it is now, baked or not.</summary>
    internal ReadOnlySpan<GlyphPicture> FindPictures()
    {
        Arrange();
        if (layout.Count == 0)
            return [];
        fonts!.FollowWindow();
        ChooseBakedSize(World.Current.Clock.FrameNumber);
        if (!resolved || resolvedVersion != fonts.Version)
            Resolve();
        // A view of the label's own array: the next Resolve may overwrite it.
        return pictures.AsSpan(0, layout.Count);
    }

    /// <summary>A single new size is baked at once. While it moves from frame to frame, baked glyphs are stretched until it rests.</summary>
    private void ChooseBakedSize(long frame)
    {
        // Taken before resizedFrame moves, so a lone change bakes at once. Say a resting 20
        // becomes 24 in frame 100: 24 is baked. If it becomes 26 in frame 101, 24 is stretched
        // until frame 104, the first with 104 - 101 > 2.
        var rests = frame - resizedFrame > MovingFrames;
        if (drawnSize != fitted)
            (drawnSize, resizedFrame) = (fitted, frame);
        if (rests && bakedSize != fitted)
            (bakedSize, resolved) = (fitted, false);
    }

    private void Resolve()
    {
        if (pictures.Length < layout.Count)
            pictures = new GlyphPicture[Math.Max(layout.Count, pictures.Length * 2)];
        var tinted = default(GlyphSet);
        for (var i = 0; i < layout.Count; i++)
        {
            ref var glyph = ref layout.Glyphs[i];
            // Tinted glyphs come from a set with white faces, since a tint multiplies the face's
            // colour. That set is looked up once at most, and only if a glyph has a tint.
            var set = glyph.Tint is null ? glyphs! : tinted ??= fonts!.Glyphs(glyphs!.Tinted);
            pictures[i] = set.Picture(glyph.Glyph, fonts!.ToPixels(glyph.OwnSize > 0 ? glyph.OwnSize : bakedSize));
        }

        (resolved, resolvedVersion) = (true, fonts!.Version);
    }

    private void Draw(DrawList list, Layer layer, in Place place, long frame)
    {
        var color = Color.ToVector();
        // The rim is baked white, so its colour comes in here and one picture serves both rim
        // passes.
        if (layer == Layer.Rim)
            color *= Style.Rim.ToVector();
        else if (layer == Layer.RimLow)
            color *= Style.RimLow.ToVector();
        var drop = layer == Layer.RimLow ? Style.LipHeight * fitted : 0;
        foreach (var line in layout.Lines)
        {
            var left = LineX(place.Area, line);
            for (var i = line.First; i < line.End; i++)
            {
                var picture = pictures[i];
                var part = layer switch
                {
                    Layer.Shadow => picture.Shadow,
                    Layer.RimLow or Layer.Rim => picture.Rim,
                    Layer.Back => picture.Back,
                    _ => picture.Front,
                };
                // Blank glyphs such as a space, and layers the style lacks, have no page.
                if (part.Page is not { } page)
                    continue;
                // Keeps the page from being emptied for other glyphs: the atlas reuses only pages
                // idle for 120 frames.
                page.LastUse = frame;
                ref readonly var glyph = ref layout.Glyphs[i];
                var tint = color;
                // The face takes the whole tint; the other layers take only its alpha, so an
                // outline keeps its colour but fades with its letter.
                if (glyph.Tint is { } own)
                    tint *= layer == Layer.Face ? own.ToVector() : new Vector4(1, 1, 1, own.A);

                // Baked sizes are whole pixels: half a pixel more or less stays unstretched and sharp.
                var wanted = (glyph.OwnSize > 0 ? glyph.OwnSize : fitted) * fonts!.PixelsPerUnit;
                // Wanted 24.4 on a baked 24 gives 1; wanted 30 on 24 gives 1.25.
                var stretch = MathF.Abs(wanted - picture.Pixels) <= 0.5f ? 1 : wanted / picture.Pixels;
                var quad = list.Quad(page.Texture, Material);
                // Lifts may be shorter than the text; glyphs past its end are not lifted.
                var below = i < Lifts.Length ? drop - Lifts[i] : drop;
                if (Bend == 0)
                    place.Straight(quad, left, glyph, part, stretch, below);
                else
                    place.Bent(quad, left, glyph, part, stretch, below, Bend, layout.Width);
                SetColors(quad, part.Uv, tint);
            }
        }
    }

    private static void SetColors(Span<Vertex> quad, RectF uv, Vector4 color)
    {
        // Same corner order as in SetCorners: lower left, lower right, upper right, upper left.
        // The smaller v is below because glyphs are baked lowest row first.
        quad[0].Uv = new(uv.X, uv.Y);
        quad[1].Uv = new(uv.Right, uv.Y);
        quad[2].Uv = new(uv.Right, uv.Top);
        quad[3].Uv = new(uv.X, uv.Top);
        quad[0].Color = quad[1].Color = quad[2].Color = quad[3].Color = color;
    }

    /// <summary>Turns glyph places into corners. Texts that stand straight and unscaled lie on whole pixels.</summary>
    private readonly struct Place
    {
        private const float Air = 0.5f; // of the size: outlines and shadows stick out
        private readonly Matrix3x2 world;
        private readonly Vector2 pixels;
        private readonly float top;
        private readonly RectF bounds;
        private readonly bool whole;

        public Place(Label label, DrawList list, Screen screen)
        {
            world = label.Object.WorldMatrix;
            Area = label.Area;
            top = label.TextTop(Area);
            pixels = new(screen.PixelWidth / Screen.Width, screen.PixelHeight / Screen.Height);
            // Snapping makes sense only if the list has the screen's own scale and the matrix does
            // nothing but move.
            whole = MathF.Abs(list.PixelsPerUnit - pixels.Y) < 0.01f
                && MathF.Abs(world.M11 - 1) < 1e-4f && MathF.Abs(world.M22 - 1) < 1e-4f && MathF.Abs(world.M12) < 1e-4f && MathF.Abs(world.M21) < 1e-4f;
            // Bending lowers the text's ends by about 0.56 of Bend (see Bent), so its full amount
            // is room enough.
            var air = Air * label.fitted + MathF.Abs(label.Bend);
            var left = label.LineX(Area, new(0, 0, label.layout.Width));
            bounds = new(left - air, top - label.layout.Height - air, label.layout.Width + 2 * air, label.layout.Height + 2 * air);
        }

        public RectF Area { get; }

        public Vector2 Corner(int x, int y) => Vector2.Transform(new(bounds.X + x * bounds.Width, bounds.Y + y * bounds.Height), world);

        public void Straight(Span<Vertex> quad, float left, in PlacedGlyph glyph, in GlyphLayer part, float stretch, float drop)
        {
            if (!whole)
            {
                // From baked pixels to units. Both axes use the vertical scale, as glyphs are
                // baked for the window's height.
                var scale = stretch / pixels.Y;
                var corner = new Vector2(left + glyph.X + part.Left * scale, top + glyph.Y - drop + part.Bottom * scale);
                SetCorners(quad, corner, new(part.Width * scale, 0), new(0, part.Height * scale), world);
                return;
            }

            // The line begins on a whole pixel and so does each letter in it: moving texts don't shimmer.
            var x = MathF.Round((world.M31 + left + Screen.Width / 2) * pixels.X) + MathF.Round(glyph.X * pixels.X) + part.Left * stretch;
            // The drop is rounded apart from the baseline, so a lowered or lifted layer shifts by
            // whole pixels whatever the text's position.
            var y = MathF.Round((world.M32 + top + glyph.Y + Screen.Height / 2) * pixels.Y) - MathF.Round(drop * pixels.Y) + part.Bottom * stretch;
            var origin = new Vector2(x, y) / pixels - new Vector2(Screen.Width, Screen.Height) / 2;
            // Identity, because the world's offset is already in x and y.
            SetCorners(quad, origin, new(part.Width * stretch / pixels.X, 0), new(0, part.Height * stretch / pixels.Y), Matrix3x2.Identity);
        }

        public void Bent(Span<Vertex> quad, float left, in PlacedGlyph glyph, in GlyphLayer part, float stretch, float drop, float bend, float width)
        {
            // A parabola over one and a half times the text's width; each letter turns about its own foot.
            var scale = stretch / pixels.Y;
            var half = (part.Left + part.Width / 2f) * scale;
            // At least 0.75, so a text without width doesn't divide by zero.
            var reach = MathF.Max(width, 1) * 0.75f;
            var fromMiddle = (left + glyph.X + half - (bounds.X + bounds.Width / 2)) / reach;
            // The angle of the curve's slope: the derivative of the 1.25 * bend * fromMiddle²
            // below, hence 2.5, and once more over reach.
            var (sin, cos) = MathF.SinCos(MathF.Atan(-2.5f * bend * fromMiddle / reach));
            var (along, up) = (new Vector2(cos, sin), new Vector2(-sin, cos));
            // At the text's end fromMiddle is 0.5 / 0.75 = 2/3, so the foot sinks by 1.25 * 4/9,
            // about 0.56 of bend. A negative bend raises the ends.
            var foot = new Vector2(left + glyph.X + half, top + glyph.Y - drop - 1.25f * bend * fromMiddle * fromMiddle);
            var corner = foot - along * (part.Width * scale / 2) + up * (part.Bottom * scale);
            SetCorners(quad, corner, along * (part.Width * scale), up * (part.Height * scale), world);
        }

        private static void SetCorners(Span<Vertex> quad, Vector2 corner, Vector2 along, Vector2 up, in Matrix3x2 matrix)
        {
            quad[0].Position = Vector2.Transform(corner, matrix);
            quad[1].Position = Vector2.Transform(corner + along, matrix);
            quad[2].Position = Vector2.Transform(corner + along + up, matrix);
            quad[3].Position = Vector2.Transform(corner + up, matrix);
        }
    }
}
