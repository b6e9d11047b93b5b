/*
 * Checks how a catalogue of makers and raw files serves a world's resources, and how a template
 * builds a tree of objects into a scene. A catalogue is filled, then frozen, then handed to a
 * driver; two worlds can share it, and each makes its own assets from it. The nested Files class
 * supplies raw bytes from memory.
 */
using System.Text;

namespace Velmarin.Platform.Tests;

public sealed class ResourcesTests
{
    [Fact]
    public void Assets_are_made_once_per_world_and_missing_ones_are_asked_for_once()
    {
        // Grows with each call of the maker, so the text of the asset tells which making it came
        // from: "1" in the first world, "2" in the second.
        var made = 0;
        var catalogue = new Catalogue();
        catalogue.Add("Words/B", () => new StringBuilder($"{++made}"));
        catalogue.Add("Words/A", () => new StringBuilder("a"));
        // Begins with the same letters as the folder "Words" but lies outside it, so LoadAll must
        // leave it out.
        catalogue.Add("Wordsmith", () => new StringBuilder("no"));
        catalogue.Template("Words/Object", () => new SceneObject("Object"));
        catalogue.Files("Raw", new Files());
        // A path can be taken once across kinds: "Words/A" already belongs to an asset, so a
        // template may not use it.
        Assert.Throws<ArgumentException>(() => catalogue.Template("Words/A", () => new SceneObject("")));
        Assert.Throws<ArgumentException>(() => catalogue.Files("Raw", new Files()));
        catalogue.Freeze();
        Assert.Throws<InvalidOperationException>(() => catalogue.Add("Late", () => ""));

        var warnings = 0;
        using var driver = new Driver(seams => seams with { Catalogue = catalogue, LogSink = _ => warnings++ });
        var resources = driver.World.Resources;
        Assert.Same(resources.Load<StringBuilder>("Words/B"), resources.Load<StringBuilder>("Words/B"));
        // A comes before B although B was added first, and the template in the same folder is left
        // out because it has another type.
        Assert.Equal(["a", "1"], resources.LoadAll<StringBuilder>("Words").Select(word => $"{word}"));
        // A wrong type is an error in the caller and throws, while a missing path gives null and
        // one warning, however often it is asked for.
        Assert.Throws<InvalidCastException>(() => resources.Load<Template>("Words/B"));
        Assert.Equal(0, warnings);
        Assert.Null(resources.Load<Template>("Missing"));
        Assert.Null(resources.Load<Template>("Missing"));
        Assert.Equal(1, warnings);
        Assert.Equal([1, 2], catalogue.Bytes("Raw/file")!.Value.ToArray());
        Assert.Null(catalogue.Bytes("Raw/other"));

        using var other = new Driver(seams => seams with { Catalogue = catalogue });
        Assert.Equal("2", $"{other.World.Resources.Load<StringBuilder>("Words/B")}");
    }

    [Fact]
    public void A_template_joins_with_all_fields_set_and_its_local_place_kept()
    {
        using var driver = new Driver();
        var notes = new List<string>();
        var template = new Template("Row", () =>
        {
            var row = new SceneObject("Row") { LocalPosition = new(5, 6, 0) };
            row.Child("Part").Add(new Recorder("part", notes));
            return row;
        });
        var parent = driver.World.Scene.Create("List");
        parent.LocalPosition = new(100, 0, 0);

        var part = template.Create<Recorder>(parent);
        Assert.Equal(["part created", "part enabled"], notes);
        // The place set inside the maker is kept as local: 100 of the parent plus 5 of the row.
        Assert.Equal(105, part.Object.Position.X);
        Assert.Null(template.Create().Parent);
        Assert.Equal(2, driver.World.Scene.Roots.Length);
        // The template has no such component. The failed call must leave nothing behind in the
        // scene, hence the second count of roots.
        Assert.Throws<InvalidOperationException>(() => template.Create<ClickArea>());
        Assert.Equal(2, driver.World.Scene.Roots.Length);
    }

    private sealed class Files : IAssetFiles
    {
        public IEnumerable<string> Paths => ["file"];
        public ReadOnlyMemory<byte>? Read(string path) => path == "file" ? new byte[] { 1, 2 } : null;
    }
}
