/*
 * Measures a crowded scene of sprites and labels that never stop moving. Build fills the world,
 * FrameTimes.Measure runs it and a bare loop in turn, and Take yields the time and then the
 * memory. The limit is no fixed number but the bare loop's median from the same measurement.
 */
using Velmarin.Content;

namespace Velmarin.Bench;

/// <summary>500 sprites that turn and travel, and 40 texts in moving boxes, against the same quads in a bare loop.</summary>
internal static class DrawingBench
{
    private const int Sprites = 500;
    private const int Texts = 40;

    public static IEnumerable<Figure> Take()
    {
        var times = FrameTimes.Measure("drawing", Build);
        yield return new Figure(
            "500 moving sprites, 40 texts: a frame", $"{times.Median:0.000} ms", "no more than bare", times.Median <= times.Bare,
            $"bare loop {times.Bare:0.000} ms ({times.Quads} quads), ratio {times.Median / times.Bare:0.00}");
        yield return times.Memory;
    }

    private static void Build(World world)
    {
        // Measure calls Build twice, for the kept pictures and for the timing; both start from the
        // same seed.
        var random = new RandomSource(1);
        // Paths that the catalogue lacks are dropped, but at least one must remain, or the index
        // below fails.
        var pictures = new[] { "icons/coin", "icons/gem", "machines/books/s1", "machines/books/s5", "ui/badge-blue" }
            .Where(world.Resources.Catalogue.Paths.Contains).Select(world.Resources.Sprite).ToArray();
        for (var i = 0; i < Sprites; i++)
        {
            var item = world.Scene.Create("sprite");
            item.LocalPosition = Place();
            item.LocalScale = new Vector3(0.2f);
            // Sprites with the same picture are created one after another: with five pictures, 0
            // to 99 take the first and 100 to 199 the second.
            item.Add(new SpriteGraphic { Sprite = pictures[i * pictures.Length / Sprites] });
            item.LocalTo(Place(), random.Float(1, 3)).Loops(-1, backAndForth: true);
            item.AngleBy(360, random.Float(2, 5)).Ease(Ease.Linear).Loops(-1);
        }

        for (var i = 0; i < Texts; i++)
        {
            var box = world.Scene.Create("box");
            box.AddRect().SetSize(120, 30);
            // Four columns and ten rows: box 5 stands at (-70, 320), the last one at (190, -320).
            box.LocalPosition = new Vector3(-200 + i % 4 * 130, 400 - i / 4 * 80, 0);
            var text = new SceneObject("text");
            text.AddRect().Fill();
            text.Add(new Label { Text = (12_345_678 + i * 7_654_321).ToString("0", System.Globalization.CultureInfo.InvariantCulture), Style = TextStyles.Gold, Size = 20 });
            text.SetParent(box);
            box.Rect!.SizeTo(new Vector2(160, 40), random.Float(1, 2)).Loops(-1, backAndForth: true);
        }

        Vector3 Place() => new(random.Float(-240, 240), random.Float(-450, 450), 0);
    }
}
