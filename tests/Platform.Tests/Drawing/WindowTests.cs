/*
 * Draws small scenes in the shared window and checks the pixels that come back, along with the
 * loading of lazy textures and the allocations of a frame. Each test has its own driver and so its
 * own world, while the window is the same for the whole class. Most pictures are built with Fill,
 * where a later one covers the earlier ones, and are checked with AssertColor, which captures the
 * scene anew and looks at its middle. Tests that count frames call the driver or Graphics.Frame
 * themselves, because there the number of frames is what matters.
 */
using System.Numerics;

namespace Velmarin.Platform.Tests;

/// <summary>Real pictures from a real window; skipped where there is no display.</summary>
[Collection("Window")]
public sealed class WindowTests : IClassFixture<TestWindow>, IDisposable
{
    private readonly Driver driver;

    public WindowTests(TestWindow window)
    {
        // Skipping throws, so the driver below is only made when there is a window to draw in.
        Assert.SkipWhen(window.Window is null, window.Problem);
        driver = new Driver(seams => seams with { Graphics = window.Window, Catalogue = new Catalogue() });
    }

    private Graphics Graphics => driver.World.Graphics;

    public void Dispose() => driver?.Dispose();

    [Fact]
    public void A_capture_shows_a_change_made_one_line_earlier()
    {
        var image = Fill(new Rgba(1, 0, 0));
        AssertColor(255, 0, 0);
        // No frame is run between the change and the capture, so the capture itself has to draw
        // the scene as it now stands.
        image.Color = new Rgba(0, 0, 1);
        AssertColor(0, 0, 255);
        // AssertColor disposes its captures, so none may still be counted here.
        Assert.Equal(0, Graphics.OwnedTextures);
    }

    [Fact]
    public void A_smaller_capture_is_the_same_picture_until_the_scene_changes()
    {
        Fill(new Rgba(1, 0, 0));
        var corner = Fill(new Rgba(0, 1, 0));
        corner.Object.Rect!.AnchorMin = new(0.5f); // upper right
        // Stays alive while the small ones are taken. The first small capture sees an unchanged
        // scene; the second comes after a change of colour and must not show the earlier picture.
        using var large = Graphics.Capture(540, 960);
        Assert.Equal("red red red green", Corners());
        corner.Color = new Rgba(0, 0, 1);
        Assert.Equal("red red red blue", Corners());

        string Corners()
        {
            using var small = Graphics.Capture(54, 96);
            var pixels = small.Read().Data;
            // Rows begin at the bottom: the places are lower left, lower right, upper left and
            // upper right, which is why the corner image is named last. A pixel starts at (y * 54
            // + x) * 4.
            return string.Join(' ', new[] { (0, 0), (53, 0), (0, 95), (53, 95) }.Select(place => Name(pixels.AsSpan((place.Item2 * 54 + place.Item1) * 4, 4))));
        }

        static string Name(ReadOnlySpan<byte> pixel) => pixel switch
        {
            [255, 0, 0, 255] => "red",
            [0, 255, 0, 255] => "green",
            [0, 0, 255, 255] => "blue",
            _ => "?",
        };
    }

    /// <summary>
    /// The ground is (100, 100, 200) and the upper colour is red 200 with alpha 0.5. For 5 and 10,
    /// red is 200 * 0.5 + 100 * 0.5 = 150; with 1 as destination the ground is added whole, 100 +
    /// 100 = 200. A destination of 0 drops the ground: source 2 multiplies by the ground's colour,
    /// 200 * 100 / 255 = 78, source 3 by the colour itself, 200 * 200 / 255 = 157, and source 1
    /// leaves 200, untouched by alpha.
    /// </summary>
    [Theory]
    [InlineData(5, 10, 150, 50, 100)] // half red over (100, 100, 200)
    [InlineData(5, 1, 200, 100, 200)]
    [InlineData(2, 0, 78, 0, 0)]
    [InlineData(3, 0, 157, 0, 0)]
    [InlineData(1, 0, 200, 0, 0)]
    public void Blend_numbers_keep_their_meaning(int source, int destination, int red, int green, int blue)
    {
        Fill(new Rgba(100 / 255f, 100 / 255f, 200 / 255f));
        var material = new Material("Sprites/Default");
        material.Set("MySrcMode", source);
        material.Set("MyDstMode", destination);
        Fill(new Rgba(200 / 255f, 0, 0, 0.5f)).Material = material;
        AssertColor(red, green, blue);
    }

    [Fact]
    public void Textures_are_mixed_as_straight_colours()
    {
        using var half = Texture.From(new Pixels(1, 1, [100, 0, 0, 128])); // red 200 at half strength
        Fill(Rgba.White);
        Fill(new Rgba(0.5f, 1, 1)).Sprite = new Sprite(half);
        // The texture adds 100 * 0.5 = 50 to red, and the white ground shines through with 255 -
        // 128 = 127, together 177. Green and blue have only the 127.
        AssertColor(177, 127, 127);
    }

    [Fact]
    public void A_material_never_inherits_the_values_of_the_one_before()
    {
        var shader = new Shader("Test/Values", """
            uniform float _Red = 1.0;
            uniform sampler2D _Second;
            uniform vec4 _SecondPlace;
            void main()
            {
                result = vec4(_Red, Straight(_Second, uv * _SecondPlace.xy + _SecondPlace.zw).g, 0.0, 1.0);
            #ifdef BLUE
                result.b = _TexcoordAtlas.z;
            #endif
            }
            """) { Keywords = ["BLUE"] };
        driver.World.Resources.Catalogue.Shader(shader);
        using var green = Texture.From(new Pixels(2, 1, [0, 255, 0, 255, 0, 0, 0, 255]));
        using var wide = Texture.From(new Pixels(4, 1, new byte[16]));
        var first = new Material("Test/Values");
        first.Set("_Red", 0f);
        first.Set("_Second", green);
        // With a tiling of zero only the offset is left, so the whole image reads one place of the
        // texture: 0.75 is the centre of the black right pixel, 0.25 that of the green left one.
        first.SetTiling("_Second", Vector2.Zero);
        first.SetOffset("_Second", new Vector2(0.75f, 0));
        first.Keyword("BLUE", true);
        var image = Fill(Rgba.White);
        image.Material = first;
        image.Sprite = new Sprite(wide, new RectF(1, 0, 2, 1), default, 1, Packed: true);
        // Blue is the sprite's share of its texture's width, 2 of 4 pixels, so 0.5 or 128. It
        // reaches the shader only because the sprite is packed and the keyword is on.
        AssertColor(0, 0, 128);
        first.SetOffset("_Second", new Vector2(0.25f, 0));
        AssertColor(0, 255, 128);
        Fill(Rgba.White).Material = new Material("Test/Values");
        // This image is drawn right after the first with the same shader but sets nothing. It must
        // get the 1.0 declared for _Red, white for the missing texture and no BLUE, instead of
        // what the first material left behind.
        AssertColor(255, 255, 0);
    }

    [Fact]
    public void A_shader_can_mix_with_what_was_drawn_before()
    {
        driver.World.Resources.Catalogue.Shader(new Shader("Test/Difference", """
            uniform sampler2D _Behind;
            void main() { result = vec4(abs(texelFetch(_Behind, ivec2(gl_FragCoord.xy), 0).rgb - color.rgb), 1.0); }
            """));
        var difference = new Material("Test/Difference");
        Fill(new Rgba(0.2f, 0.4f, 1));
        Fill(new Rgba(1, 0.4f, 0.4f)).Material = difference;
        // The ground is (51, 102, 255) and the image (255, 102, 102), so the differences are 204,
        // 0 and 153. White over that gives 51, 255 and 102 below, which needs the second image to
        // see the result of the first.
        AssertColor(204, 0, 153);
        Fill(Rgba.White).Material = difference.Copy(); // the same one would count as one piece with it
        AssertColor(51, 255, 102);
    }

    [Fact]
    public void A_broken_shader_is_told_and_drawn_plainly()
    {
        driver.World.Resources.Catalogue.Shader(new Shader("Test/Broken", "void main() { result = nothing; }"));
        Fill(new Rgba(0, 1, 0)).Material = new Material("Test/Broken");
        // The image keeps its own colour, so a shader that fails to compile costs the effect and
        // not the picture.
        AssertColor(0, 255, 0);
        driver.Expect("Test/Broken").Run();
    }

    [Fact]
    public void Hidden_parts_are_ready_before_they_show()
    {
        var page = Texture.Lazy(1, 1, pixels => pixels.Length == 4);
        var window = driver.World.Scene.Create("Window");
        var hidden = window.Child("Hidden");
        hidden.Active = false;
        hidden.Add(new SpriteGraphic { Sprite = new Sprite(page) });
        var title = window.Child("Title").Add(new Label { Text = "LATER", Style = new() { Font = "Fonts/None", Fill = [(0, Rgba.White)] } });
        title.Object.Active = false;
        // Frames alone load nothing for inactive objects, which shows that the call below does the
        // work.
        driver.Run(frames: 2);
        Assert.False(page.IsReady);

        Graphics.PrepareHidden(window);
        driver.Run(frames: 2);
        Assert.True(page.IsReady);
        // Without this the loop below would pass on a label that has no letters at all.
        Assert.NotEqual(0, title.FindPictures().Length);
        foreach (var letter in title.FindPictures())
            Assert.True(letter.IsBaked);
    }

    [Fact]
    public void Pages_load_when_drawn_and_leave_when_not()
    {
        var loads = 0;
        var page = Texture.Lazy(2, 2, pixels =>
        {
            // Counts each load; the white pixels let the image's own green through unchanged.
            loads++;
            pixels.Fill(255);
            return true;
        });
        driver.Run(); // the first picture waits for all
        var image = Fill(new Rgba(0, 1, 0));
        image.Sprite = new Sprite(page);
        Assert.False(page.IsReady);
        driver.Run();
        Assert.True(page.IsReady); // at once: no frame has a hole
        AssertColor(0, 255, 0);
        Assert.Equal(1, loads);
        image.Enabled = false;
        // Being unused for longer than 10 frames is not enough to lose a page: it goes only when
        // the bytes kept are also over their limit, which is set to 0 below.
        Graphics.FramesToKeep = 10;
        driver.Run(60);
        Assert.True(page.IsReady); // there is room
        Graphics.BytesToKeep = 0;
        driver.Run(60);
        Assert.False(page.IsReady);
        image.Enabled = true;
        driver.Run();
        Assert.True(page.IsReady);
        AssertColor(0, 255, 0);
        // One load for the first showing and one after the page had left; the frames between
        // caused none.
        Assert.Equal(2, loads);
    }

    [Fact]
    public void A_kept_picture_puts_the_drawing_off_by_one_frame_and_loads_its_pages()
    {
        // Gets the first picture out of the way, since that one waits for its pages and would hide
        // the delay tested here.
        driver.Run();
        using var begun = new ManualResetEventSlim();
        var page = Texture.Lazy(1, 1, _ =>
        {
            begun.Set();
            return true;
        });
        Fill(Rgba.White).Sprite = new Sprite(page);
        Graphics.KeepPicture();
        // The kept picture stands in for this frame: loading begins, but the page is not ready
        // yet. Frame is called directly so that exactly one passes.
        Graphics.Frame();
        Assert.False(page.IsReady);
        // The loader runs apart from this thread, so its start has to be awaited before the next
        // frame. The minute only ends a test that hangs.
        Assert.True(begun.Wait(TimeSpan.FromMinutes(1), TestContext.Current.CancellationToken));
        Graphics.Frame();
        Assert.True(page.IsReady);
    }

    [Fact]
    public void Clips_cut_to_the_pixel()
    {
        var clip = driver.World.Scene.Create("clip");
        clip.AddRect().SetSize(100, 960);
        clip.Add<ClipRect>();
        Fill(new Rgba(1, 0, 0)).Object.SetParent(clip);
        using var picture = Graphics.Capture(540, 960);
        var row = picture.Read().Data.AsSpan(0, 540 * 4);
        var red = 0;
        // Whole-number division counts only full red: 255 gives 1, and a half covered edge pixel
        // gives 0.
        for (var x = 0; x < 540; x++)
            red += row[x * 4] / 255;
        // A clip of 100 in the middle of 540 runs from x = 220 to 319, so 219 is the last pixel
        // outside.
        Assert.Equal((100, 255, 0), (red, row[220 * 4], row[219 * 4]));
    }

    [Fact]
    public void More_quads_than_one_buffer_holds_are_all_drawn()
    {
        var mesh = new MeshGraphic();
        mesh.Mesh.Points.AddRange([new(-1, -1), new(1, -1), new(0, 1)]);
        // Makes 120,000 indices. The blue image comes after them, so the middle turns blue only if
        // drawing goes on past a full buffer and keeps its order.
        for (var i = 0; i < 40_000; i++)
            mesh.Mesh.Indices.AddRange([0, 1, 2]);
        driver.World.Scene.Create("mesh").Add(mesh);
        Fill(new Rgba(0, 0, 1));
        AssertColor(0, 0, 255);
    }

    [Fact]
    public void Steady_frames_allocate_nothing()
    {
        using var texture = Texture.From(new Pixels(1, 1, new byte[4]));
        var material = new Material("Sprites/Default");
        for (var i = 0; i < 50; i++)
        {
            var image = Fill(Rgba.White);
            image.Object.Rect!.SetSize(40, 60);
            // Materials change with every image and sprites with every third, so the measured
            // frames have to switch state often instead of drawing one uniform batch.
            image.Material = i % 2 == 0 ? material : null;
            image.Sprite = i % 3 == 0 ? new Sprite(texture) : null;
        }

        // What is built once for a new scene is allocated in these frames, before the measuring
        // starts.
        driver.Run(3);
        Assert.Equal(0, Allocations.In(() =>
        {
            for (var i = 0; i < 10; i++)
                Graphics.Frame();
        }));
    }

    /// <summary>
    /// Adds an image over the whole picture. Later calls lie in front of earlier ones, which the
    /// mixing tests rely on.
    /// </summary>
    private ImageGraphic Fill(Rgba color)
    {
        var thing = driver.World.Scene.Create("fill");
        thing.AddRect().Fill();
        return thing.Add(new ImageGraphic { Color = color });
    }

    /// <summary>The colour in the middle of the picture, give or take rounding.</summary>
    private void AssertColor(int red, int green, int blue)
    {
        using var picture = Graphics.Capture(54, 96);
        var pixel = picture.Read().Data.AsSpan((48 * 54 + 27) * 4, 4);
        Assert.Equal(255, pixel[3]);
        var seen = new Vector3(pixel[0], pixel[1], pixel[2]);
        // The distance is taken over all three channels together: one off in each is about 1.7 and
        // passes, three off in a single one fails.
        Assert.Equal(new Vector3(red, green, blue), seen, (a, b) => Vector3.Distance(a, b) < 3);
    }
}
