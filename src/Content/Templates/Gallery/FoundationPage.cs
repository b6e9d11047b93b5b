using Velmarin.Game.Foundation;

namespace Velmarin.Content;

/// <summary>Shows what the foundation moves: shapes of ways, clips, counting numbers and pooled coins.</summary>
public static class FoundationPage
{
    public const string Path = "Gallery/Foundation";

    public static SceneObject Build()
    {
        var page = new SceneObject("Foundation");
        page.AddRect().SetSize(Screen.Width, Screen.Height);
        page.Child("Background").Add(new SpriteGraphic { Sprite = Picture("lobby/background") });
        page.Child("Pool").Add<ObjectPoolGO>();
        Write(page, "Title", 0, 446, 500, 36, TextStyles.Gold, "FOUNDATION");

        AddShapes(Section(page, "Shapes of ways", 0, 284, 512, 268));
        AddTurning(Section(page, "Turns along its way", -130, 43, 252, 194));
        AddClip(Section(page, "Clip that ends", 130, 43, 252, 194));
        AddCounts(Section(page, "A million in two real seconds", 0, -130, 512, 132));
        AddFountain(Section(page, "Pooled coins", 0, -337, 512, 262));
        return page;
    }

    private static void AddShapes(SceneObject section)
    {
        var shapes = Enum.GetValues<PositionSettings.Shape>();
        for (var i = 0; i < shapes.Length; i++)
        {
            var row = i / 4;
            var cell = Child(section, $"{shapes[i]}", (i % 4 - 1.5f + row * 0.5f) * 124, 44 - row * 118);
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
            if (shapes[i] == PositionSettings.Shape.Range)
                (settings.Range, settings.StartPosition) = (new(56, 0), new(14, 0));

            var isRound = shapes[i] <= PositionSettings.Shape.RectangleUniform;
            Trace(cell, settings, Rgba.White.Fade(0.35f));
            var coin = cell.Child("Coin");
            coin.LocalScale = new(0.15f, 0.15f, 1);
            coin.Add(new SpriteGraphic { Sprite = Picture("icons/coin") });
            coin.Add(new TransformAnimatorUltimate { Position = true, PositionSettings = settings, GlobalTimeSettings = Timing(3, isYoyo: !isRound) });
            Write(cell, "Name", 0, -46, 124, 13, TextStyles.Quiet, $"{shapes[i]}");
        }
    }

    private static void AddTurning(SceneObject section)
    {
        var curve = new BezierComplex
        {
            nodes = [new(-74, 0, 0), new(0, 0, 0), new(74, 0, 0), new(0, 0, 0), new(-74, 0, 0)],
            handlesA = [new(-74, -56, 0), new(-36, 44, 0), new(74, -56, 0), new(36, 44, 0), new(-74, -56, 0)],
            handlesB = [new(-74, 56, 0), new(36, -44, 0), new(74, 56, 0), new(-36, -44, 0), new(-74, 56, 0)],
        };
        var settings = new PositionSettings
        {
            _Shape = PositionSettings.Shape.Path,
            _RotationByDirection = true,
            _PathEditor = new() { Path = [.. Enumerable.Range(0, 81).Select(i => curve.GetPointAtTime(i / 80f))] },
        };
        var field = Child(section, "Way", 0, -12);
        Trace(field, settings, Rgba.Hex("#5FD9FF").Fade(0.6f));
        var arrow = field.Child("Arrow");
        arrow.LocalScale = new(0.22f, 0.22f, 1);
        arrow.Add(new SpriteGraphic { Sprite = Picture("icons/arrow-right-glyph") });
        arrow.Add(new TransformAnimatorUltimate { Position = true, PositionSettings = settings, GlobalTimeSettings = Timing(4, isYoyo: false) });
    }

    private static void AddClip(SceneObject section)
    {
        var gift = Child(section, "Gift", 0, -2);
        gift.LocalScale = new(0.5f, 0.5f, 1);
        gift.Add(new SpriteGraphic { Sprite = Picture("icons/gift") });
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
        section.Add(new ClipCount { Animation = animation, Label = Write(section, "Ends", 0, -76, 230, 20, TextStyles.Cream, "") });
    }

    private static void AddCounts(SceneObject section)
    {
        var numbers = new List<(TextHelper, Label)>();
        foreach (var (name, x) in new[] { ("Time x 1", -124), ("Time x 5", 124) })
        {
            var field = Child(section, name, x, -4);
            Sliced(field, "ui/well-36", 224, 40);
            var number = Write(field, "Number", 0, 0, 210, 25, TextStyles.Cream, "0").Object.Add(new TextHelper { _prefix = "$", _UnScaledTime = true });
            numbers.Add((number, Write(field, "Seconds", 0, -36, 224, 17, TextStyles.Quiet, name)));
        }

        section.Add(new RealTimeCounts { Normal = numbers[0], Fast = numbers[1] });
    }

    private static void AddFountain(SceneObject section) => section.Add(new CoinPoolFountain
    {
        Coins = Child(section, "Coins", 0, -70),
        Label = Write(section, "Counts", 0, -112, 480, 20, TextStyles.Cream, ""),
    });

    private static SceneObject Section(SceneObject page, string title, float x, float y, float width, float height)
    {
        var section = Child(page, title, x, y);
        Sliced(section, "ui/row", width, height);
        Write(section, "Title", 0, height / 2 - 20, width, 17, TextStyles.Caption, title.ToUpperInvariant());
        return section;
    }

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

    private static SceneObject Mark(SceneObject on, float x, float y) => Child(on, "Mark", x, y);

    private static SceneObject Child(SceneObject parent, string name, float x, float y)
    {
        var child = parent.Child(name);
        child.LocalPosition = new(x, y, 0);
        return child;
    }

    private static void Sliced(SceneObject parent, string picture, float width, float height)
    {
        var ground = parent.Child("Ground");
        ground.AddRect().SetSize(width, height);
        ground.Add(new ImageGraphic { Sprite = Picture(picture), Mode = ImageMode.Sliced });
    }

    private static Label Write(SceneObject parent, string name, float x, float y, float width, float size, TextStyle style, string text)
    {
        var item = Child(parent, name, x, y);
        item.AddRect().SetSize(width, size * 1.4f);
        return item.Add(new Label { Style = style, Size = size, Text = text, Wrap = false });
    }

    private static Sprite Picture(string path) => World.Current.Resources.Sprite(path);
}
