/*
 * Checks the corners that graphics add to the list of quads, from which areas, bounds, texture
 * places and sharpness are computed. Add puts a graphic on a rectangle of a given size in the
 * driver's scene, centred on the origin. Covered sums the areas of all listed quads and
 * AssertBounds compares their outer limits, so both expect only the tested graphic in the scene.
 */
using System.Numerics;

namespace Velmarin.Platform.Tests;

/// <summary>What the graphics add to the list: areas, places and parts of the texture.</summary>
public sealed class ShapeTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    [Theory]
    [InlineData(FillMethod.Horizontal, 0, 0)]
    [InlineData(FillMethod.Horizontal, 0.5f, 50 * 50)]
    [InlineData(FillMethod.Horizontal, 1, 100 * 50)]
    [InlineData(FillMethod.Vertical, 0.2f, 100 * 10)]
    [InlineData(FillMethod.Radial, 0, 0)]
    [InlineData(FillMethod.Radial, 0.125f, 100 * 50 / 8f)]
    [InlineData(FillMethod.Radial, 0.75f, 100 * 50 * 0.75f)]
    [InlineData(FillMethod.Radial, 1.5f, 100 * 50)]
    public void Filled_images_cover_their_part(FillMethod method, float amount, float expected)
    {
        // Radial parts are parts of the area: an eighth of 100 x 50 is 625, whereas a true angle
        // of 45 degrees from the upright would cover 312.5. An amount of 1.5 counts as 1.
        Add(new ImageGraphic { Mode = ImageMode.Filled, FillMethod = method, FillAmount = amount }, 100, 50);
        Assert.Equal(expected, Covered(), 0.5f);
    }

    [Fact]
    public void The_clear_edge_reaches_beyond_the_rectangle()
    {
        var sprite = Sprite(40, 40, pad: 10);
        var image = Add(new ImageGraphic { Sprite = sprite }, 100, 50); // its drawing of 20 x 20 fills the rectangle
        // The drawing grows from 20 x 20 to 100 x 50, by 5 and 2.5, and the pad with it: 50 + 10 *
        // 5 = 100 and 25 + 10 * 2.5 = 50.
        AssertBounds(-100, -50, 100, 50);
        image.Mode = ImageMode.Filled;
        image.FillAmount = 0.5f;
        // The cut lies in the middle of the rectangle, not of the padded area, and gets no clear
        // edge beyond it.
        AssertBounds(-100, -50, 0, 50);
        image.UseNativeSize();
        Assert.Equal(new Vector2(20, 20), new Vector2(image.Object.Rect!.Width, image.Object.Rect.Height));
    }

    [Fact]
    public void Sliced_images_keep_their_corners()
    {
        Add(new ImageGraphic { Sprite = Sprite(40, 40, pad: 5) with { Slice = new Vector4(15, 10, 12, 8) }, Mode = ImageMode.Sliced }, 100, 60);
        // Sliced images do not stretch the pad: 5 units beyond each side of 100 x 60.
        AssertBounds(-55, -35, 55, 35);
        var corner = driver.World.Graphics.ListQuads().Vertices[..4]; // lower left
        // The corner piece starts at (-55, -35) and keeps its 15 x 8 texture pixels, counted from
        // the edge of the texture with the pad: -55 + 15 = -40 and -35 + 8 = -27.
        Assert.Equal(new Vector2(-40, -27), corner[2].Position);
        Assert.Equal(new Vector2(15 / 40f, 8 / 40f), corner[2].Uv);
        Assert.Equal(9, driver.World.Graphics.ListQuads().QuadCount);
    }

    [Fact]
    public void Sliced_corners_shrink_together_in_a_small_rectangle()
    {
        // Two corners of 15 need 30 but have 15, so they are halved. Overlapping pieces would add
        // up to more than 15 * 60.
        Add(new ImageGraphic { Sprite = Sprite(40, 40, pad: 0) with { Slice = new Vector4(15, 15, 15, 15) }, Mode = ImageMode.Sliced }, 15, 60);
        AssertBounds(-7.5f, -30, 7.5f, 30);
        Assert.Equal(15 * 60, Covered(), 0.5f);
    }

    [Theory]
    [InlineData(100, 100, 0)]
    [InlineData(100, 40, 2)] // 40 units high in 10
    [InlineData(40, 100, 2)]
    public void A_squeezed_middle_is_as_sharp_as_the_corners(float width, float height, float levels)
    {
        Add(new ImageGraphic { Sprite = Sprite(70, 70, pad: 0) with { Slice = new Vector4(15) }, Mode = ImageMode.Sliced }, width, height);
        var vertices = driver.World.Graphics.ListQuads().Vertices;
        // Finer is the number of halvings: the middle of the texture is 70 - 2 * 15 = 40 high and
        // gets 40 - 30 = 10, a quarter, hence 2. At 100 x 100 the middle is stretched and stays at
        // 0.
        Assert.Equal(0, vertices[0].Finer); // a corner
        Assert.Equal(levels, vertices[4 * 4].Finer, 0.001f); // the middle
    }

    [Fact]
    public void Sprites_turn_and_scale_around_their_pivot()
    {
        var thing = driver.World.Scene.Create("sprite");
        thing.Add(new SpriteGraphic { Sprite = Sprite(40, 20, pad: 0) with { Pivot = Vector2.Zero, PixelsPerUnit = 2 } });
        thing.LocalPosition = new Vector3(5, 0, 0);
        thing.LocalAngle = 90;
        thing.LocalScale = new Vector3(2, 1, 1);
        // 40 x 20 pixels at 2 for each unit are 20 x 10, doubled across to 40 x 10. Turned by 90
        // degrees around the lower left corner, that reaches 40 up and 10 to the left of x = 5.
        AssertBounds(-5, 0, 5, 40);
    }

    [Fact]
    public void Lines_have_no_gap_at_a_corner()
    {
        var line = new LineGraphic { Width = 10 };
        // The point given twice has no direction and must not make a piece: two quads remain,
        // which are eight corners.
        line.Points.AddRange([new(0, 0), new(100, 0), new(100, 0), new(100, 100)]);
        driver.World.Scene.Create("line").Add(line);
        var vertices = driver.World.Graphics.ListQuads().Vertices;
        Assert.Equal(8, vertices.Length);
        // The second piece starts with exactly the corners where the first ends. They lie on the
        // slanted joint, 5 out from both stretches.
        Assert.Equal(vertices[1].Position, vertices[4].Position);
        Assert.Equal(vertices[2].Position, vertices[7].Position);
        Assert.Equal(new Vector2(105, -5), vertices[1].Position, (a, b) => Vector2.Distance(a, b) < 0.01f);

        line.Shown = 0.75f; // half of the second stretch
        // 0.75 of the length 200 ends halfway up the second stretch. Its inner side runs from 5 to
        // 100 and its outer one from -5 to 100, so their middles are at 52.5 and 47.5, and the
        // higher one sets the bound.
        AssertBounds(0, -5, 105, 52.5f); // cut between its two slanted ends
        line.Shown = 0.25f;
        AssertBounds(0, -5, 52.5f, 5);
        line.Shown = 0;
        Assert.Equal(0, driver.World.Graphics.ListQuads().QuadCount);
    }

    [Fact]
    public void What_cannot_be_seen_adds_nothing()
    {
        // One image is in full colour but far outside the view, the other is in view but fully
        // clear.
        Add(new ImageGraphic(), 10, 10).Object.Rect!.AnchoredPosition = new Vector2(0, 800);
        Add(new ImageGraphic { Color = Rgba.White.Fade(0) }, 10, 10);
        Assert.Equal(0, driver.World.Graphics.ListQuads().QuadCount);
    }

    private static Sprite Sprite(int width, int height, float pad) => new(Texture.Blank(width, height)) { Pad = pad };

    private T Add<T>(T graphic, float width, float height)
        where T : Graphic
    {
        var thing = driver.World.Scene.Create("graphic");
        thing.AddRect().SetSize(width, height);
        return thing.Add(graphic);
    }

    /// <summary>
    /// Sums half the cross product of each side, which gives a quad's area with a sign for its
    /// turning direction. The sign is dropped only at the end, so the quads must all turn the same
    /// way; overlaps count twice.
    /// </summary>
    private float Covered()
    {
        var area = 0f;
        var vertices = driver.World.Graphics.ListQuads().Vertices;
        for (var i = 0; i < vertices.Length; i += 4)
        {
            for (var corner = 0; corner < 4; corner++)
            {
                var (a, b) = (vertices[i + corner].Position, vertices[i + (corner + 1) % 4].Position);
                area += (a.X * b.Y - b.X * a.Y) / 2;
            }
        }

        return MathF.Abs(area);
    }

    private void AssertBounds(float left, float bottom, float right, float top)
    {
        // Starts from limits that any corner replaces. An empty list leaves them as they are, so
        // the check then fails.
        var (least, greatest) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var vertex in driver.World.Graphics.ListQuads().Vertices)
            (least, greatest) = (Vector2.Min(least, vertex.Position), Vector2.Max(greatest, vertex.Position));
        Assert.Equal(new Vector2(left, bottom), least, (a, b) => Vector2.Distance(a, b) < 0.01f);
        Assert.Equal(new Vector2(right, top), greatest, (a, b) => Vector2.Distance(a, b) < 0.01f);
    }
}
