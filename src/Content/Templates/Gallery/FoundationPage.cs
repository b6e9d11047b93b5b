/*
 * Builds a page of moving samples for position shapes, a path with turning, a clip, counting
 * labels and pooled coins. Build adds the object pool and then five sections, each made by Section
 * and filled by a method of its own. Shapes and turning share Timing for their pace and Trace for
 * the line behind the moving picture, so line and picture follow the same settings. Places here
 * are measured from the centre of the page or section, with y upwards.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Content;

/// <summary>Shows what the foundation moves: shapes of ways, clips, counting numbers and pooled coins.</summary>
public static class FoundationPage
{
    public const string Path = "Gallery/Foundation";

    public static SceneObject Build()
    {
        var page = GalleryTemplate.NewPage("Foundation");
        page.Child("Pool").Add<ObjectPoolGO>();
        AddShapes(Section(page, "Shapes of ways", 0, 284, 512, 268));
        AddTurning(Section(page, "Turns along its way", -130, 43, 252, 194));
        AddClip(Section(page, "Clip that ends", 130, 43, 252, 194));
        AddCounts(Section(page, "A million in two real seconds", 0, -130, 512, 132));
        AddFountain(Section(page, "Pooled coins", 0, -337, 512, 262));
        return page;
    }

    /// <summary>
    /// Gives each value of the enum a cell with its way, a coin that runs along it and its name.
    /// </summary>
    private static void AddShapes(SceneObject section)
    {
        var shapes = Enum.GetValues<PositionSettings.Shape>();
        for (var i = 0; i < shapes.Length; i++)
        {
            var row = i / 4;
            // Four cells to a row, at -186, -62, 62 and 186. The second row is moved by half a
            // step, so that three cells are centred there, at -124, 0 and 124.
            var cell = section.AddBox($"{shapes[i]}", new((i % 4 - 1.5f + row * 0.5f) * 124, 44 - row * 118), default);
            // Range, ends, marks and path are filled in for every shape alike. The marks run down
            // from left to right and the plain positions up, so the two kinds of way can be told
            // apart.
            var settings = new PositionSettings
            {
                _Shape = shapes[i],
                Range = new(84, 44),
                _StartPosition = new(-40, -20),
                _EndPosition = new(40, 20),
                StartTransform = Mark(cell, -40, 20),
                EndTransform = Mark(cell, 40, -20),
                _PathEditor = new() { Path = [new(-42, -20, 0), new(-14, 22, 0), new(14, -20, 0), new(42, 22, 0)], ContinueToStart = false },
            };
            // Has to happen before Trace, which reads the points at once.
            if (shapes[i] == PositionSettings.Shape.Range)
                (settings.Range, settings.StartPosition) = (new(56, 0), new(14, 0));

            // Goes by the order of the enum: shapes up to RectangleUniform run round and start
            // over, later ones go back and forth. A value put into the enum at another place
            // changes sides here.
            var isRound = shapes[i] <= PositionSettings.Shape.RectangleUniform;
            // Drawn before the coin, so that the coin runs over the line.
            Trace(cell, settings, Rgba.White.Fade(0.35f));
            cell.AddSprite("icons/coin", scale: 0.15f).Object.Add(new TransformAnimatorUltimate { Position = true, PositionSettings = settings, GlobalTimeSettings = Timing(3, isYoyo: !isRound) });
            cell.AddText($"{shapes[i]}", TextStyles.Quiet, 13, new(0, -46));
        }
    }

    /// <summary>
    /// The way is 81 points from 0 to 1 inclusive. The first and the last coincide, which closes
    /// the loop, so the arrow needs no yoyo.
    /// </summary>
    private static void AddTurning(SceneObject section)
    {
        var settings = new PositionSettings
        {
            _Shape = PositionSettings.Shape.Path,
            _RotationByDirection = true,
            _PathEditor = new() { Path = [.. Enumerable.Range(0, 81).Select(i => Eight(i / 80f))] },
        };
        var field = section.AddBox("Way", new(0, -12), default);
        Trace(field, settings, Rgba.Hex("#5FD9FF").Fade(0.6f));
        field.AddSprite("icons/arrow-right-glyph", scale: 0.22f).Object.Add(new TransformAnimatorUltimate
        {
            Position = true,
            PositionSettings = settings,
            GlobalTimeSettings = Timing(4, isYoyo: false),
        });
    }

    /// <summary>
    /// Height swings twice while width swings once, which makes a lying eight: part 0 is (-74, 0),
    /// 1/4 is the crossing at (0, 0) and 1/2 is (74, 0).
    /// </summary>
    private static Vector3 Eight(float part) => new(-74 * MathF.Cos(part * MathF.Tau), 34 * MathF.Sin(2 * part * MathF.Tau), 0);

    private static void AddClip(SceneObject section)
    {
        var gift = section.AddSprite("icons/gift", new(0, -2), 0.5f).Object;
        // The gift rises from -12 to 24, is back at 0.9 s and rests until 1.2 s. The empty track
        // paths name no child, so the gift that carries the animation moves itself.
        var hop = new Clip
        {
            Name = "Hop",
            Length = 1.2f,
            Tracks =
            [
                Track.LocalPosition("", y: new Curve(new(0, -12), new(0.45f, 24), new(0.9f, -12), new(1.2f, -12))),
                Track.Angle("", new Curve(new(0, 0), new(0.3f, 10), new(0.6f, -10), new(0.9f, 0))),
            ],
        };
        var animation = gift.Add(new AnimationBasic { Animations = [hop], _AutoPlayIntex = AnimationBasic.AutoPlayIndex.Index });
        section.Add(new ClipCount { Animation = animation, Label = section.AddText("", TextStyles.Cream, 20, new(0, -76)) });
    }

    /// <summary>
    /// The order of the names matters: the first becomes Normal and the second Fast. Both count in
    /// unscaled time, since the title promises real seconds.
    /// </summary>
    private static void AddCounts(SceneObject section)
    {
        var numbers = new List<(TextHelper, Label)>();
        foreach (var (name, x) in new[] { ("Time x 1", -124), ("Time x 5", 124) })
        {
            var field = section.AddWell(name, new(x, -4), new(224, 40));
            var number = field.AddText("0", TextStyles.Cream, 25).Object.Add(new TextHelper { _prefix = "$", _UnScaledTime = true });
            numbers.Add((number, field.AddText(name, TextStyles.Quiet, 17, new(0, -36))));
        }

        section.Add(new RealTimeCounts { Normal = numbers[0], Fast = numbers[1] });
    }

    private static void AddFountain(SceneObject section) => section.Add(new CoinPoolFountain
    {
        Coins = section.AddBox("Coins", new(0, -70), default),
        Label = section.AddText("", TextStyles.Cream, 20, new(0, -112)),
    });

    /// <summary>
    /// The title is the object's name as written and the caption in capitals. The caption keeps 20
    /// below the upper edge whatever the height, for instance at 114 in a section of 268.
    /// </summary>
    private static SceneObject Section(SceneObject page, string title, float x, float y, float width, float height)
    {
        var section = page.AddBox(title, new(x, y), new(width, height));
        section.FillWith("ui/row");
        section.AddText(title.ToUpperInvariant(), TextStyles.Caption, 17, new(0, height / 2 - 20));
        return section;
    }

    /// <summary>
    /// Linear, so that the changes of pace that are seen come from the shape and not from easing.
    /// </summary>
    private static TimeControler Timing(float seconds, bool isYoyo) => new()
    {
        Duration = seconds,
        EaseFunction = TimeControler.EaseFunctions.Linear,
        TDimension = new() { YoyoEmulation = isYoyo },
    };

    private static void Trace(SceneObject on, PositionSettings settings, Rgba color)
    {
        var line = on.Child("Trace").Add(new LineGraphic { Width = 2, StartColor = color, EndColor = color });
        for (var i = 0; i <= 80; i++)
            line.Points.Add(settings.PointAt(i / 80f * 0.9999f)); // the very end may be the start again
    }

    /// <summary>
    /// A box without size or picture, there only to give a way its end. It is a child of the cell,
    /// so its place is measured from the same centre as the coin's.
    /// </summary>
    private static SceneObject Mark(SceneObject on, float x, float y) => on.AddBox("Mark", new(x, y), default);
}
