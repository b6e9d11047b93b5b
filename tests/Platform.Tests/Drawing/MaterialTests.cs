/*
 * Checks how materials take values, keywords and blending from a shader, how they are copied and
 * freed, and how kinds of material are drawn ahead of need. The constructor puts one shader,
 * "Test/Wave", into a catalogue of its own and gives that to the driver before any test makes a
 * material by name. Expected defaults are those written in the shader's text and its Blend.
 */
using System.Numerics;

namespace Velmarin.Platform.Tests;

public sealed class MaterialTests : IDisposable
{
    private readonly Driver driver;

    public MaterialTests()
    {
        var catalogue = new Catalogue();
        catalogue.Shader(new Shader("Test/Wave", """
            uniform float _Strength = 0.5;
            uniform vec4 _Tint = vec4(1.0, 0.5, 0.25, 1.0);
            uniform sampler2D _Noise;
            uniform vec4 _NoisePlace;
            void main() { result = Straight(_MainTex, uv) * color; }
            """) { Keywords = ["GLOW", "MASK"], Blend = (5, 1) });
        driver = new Driver(seams => seams with { Catalogue = catalogue });
    }

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Values_not_set_are_those_of_the_shader()
    {
        var material = new Material("Test/Wave");
        Assert.Equal(0.5f, material.GetFloat("_Strength"));
        Assert.Equal(new Rgba(1, 0.5f, 0.25f), material.GetColor("_Tint"));
        // The two parts of Blend are read like other values, under these names.
        Assert.Equal((5, 1), (material.GetInt("MySrcMode"), material.GetInt("MyDstMode")));
    }

    [Fact]
    public void A_copy_goes_its_own_way()
    {
        var first = new Material("Test/Wave");
        first.Set("_Strength", 2f);
        first.Keyword("MASK", true);
        var copy = first.Copy();
        copy.Set("_Strength", 3f);
        copy.Keyword("MASK", false);
        copy.Set("MyDstMode", 10);
        // The first keeps what it had before copying, including the 1 from the shader's Blend,
        // which it did not set itself.
        Assert.Equal((2f, true, 1), (first.GetFloat("_Strength"), first.HasKeyword("MASK"), first.GetInt("MyDstMode")));
        Assert.Equal((3f, false, 10), (copy.GetFloat("_Strength"), copy.HasKeyword("MASK"), copy.GetInt("MyDstMode")));
    }

    [Fact]
    public void Each_kind_is_drawn_ahead_once_and_unseen()
    {
        var (shared, bright) = (new Material("Test/Wave"), new Material("Test/Wave"));
        bright.Set("_Noise", driver.World.Graphics.Capture(1, 1)); // belongs to the unseen game
        bright.Keyword("GLOW", true);
        // Four pictures but two kinds: the copy has the keywords of shared, and the picture
        // without a material adds none.
        foreach (var material in new[] { shared, bright, shared.Copy(), null })
            driver.World.Scene.Create("picture").Add(new ImageGraphic { Material = material }).Object.AddRect().SetSize(10, 10);
        var ahead = new MaterialsAhead();
        ahead.Collect(driver.World.Graphics);
        // Collecting again must not queue the same kinds twice.
        ahead.Collect(driver.World.Graphics);

        var quads = driver.World.Graphics.ListQuads();
        var before = quads.QuadCount;
        // Five calls for two kinds: once the queue is empty, a call adds nothing.
        for (var i = 0; i < 5; i++)
            ahead.AddNext(quads);
        Assert.Equal(before + 2, quads.QuadCount);
        // All corners of the added quads are default and fall on one point, so they have no area
        // and leave no trace.
        Assert.All(quads.Vertices[(before * 4)..].ToArray(), corner => Assert.Equal(default, corner));
        // Sorted, because the order in which the kinds come doesn't matter.
        Assert.Equal([0ul, bright.KeywordBits], quads.Runs[^2..].ToArray().Select(run => run.Material!.KeywordBits).Order());
        // The materials drawn ahead must not hold the captured texture, so they can't be the
        // game's own ones.
        Assert.All(quads.Runs[^2..].ToArray(), run => Assert.Null(run.Material!.GetTexture("_Noise")));
    }

    [Fact]
    public void A_graphic_copies_its_material_once_and_frees_it()
    {
        var shared = new Material("Test/Wave");
        var graphic = driver.World.Scene.Create("graphic").Add(new SpriteGraphic { Material = shared });
        var own = graphic.OwnMaterial();
        Assert.NotSame(shared, own);
        Assert.Same(own, graphic.OwnMaterial());
        graphic.Object.Destroy();
        // The material is looked at after a frame has followed the destruction. Only the graphic's
        // own copy is freed, since others may still use the shared one.
        driver.Run();
        Assert.Equal((true, false), (own.IsDestroyed, shared.IsDestroyed));
    }

    [Fact]
    public void Offsets_keep_their_fraction()
    {
        var material = new Material("Test/Wave");
        material.SetOffset("_Noise", new Vector2(1000.25f, -0.25f));
        // Whole steps are dropped: 1000.25 becomes 0.25, and -0.25 becomes 0.75, counted up from
        // the next lower whole number.
        Assert.Equal(new Vector4(1, 1, 0.25f, 0.75f), material.PlaceOf("_Noise"));
    }

    [Fact]
    public void Wrong_names_are_told()
    {
        var material = new Material("Test/Wave");
        AssertTold("Test/Nothing", () => _ = new Material("Test/Nothing"));
        // The name is misspelt on purpose. Each of the four wrong values must be refused with an
        // ArgumentException whose message contains it.
        AssertTold("_Strenght", () => material.Set("_Strenght", 1f));
        AssertTold("SHINY", () => material.Keyword("SHINY", true));
        AssertTold("4", () => material.Set("MySrcMode", 4));
    }

    private static void AssertTold(string name, Action wrong) => Assert.Contains(name, Assert.Throws<ArgumentException>(wrong).Message, StringComparison.Ordinal);
}
