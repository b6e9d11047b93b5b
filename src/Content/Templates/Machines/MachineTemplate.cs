/*
 * Turns a MachineLook into a playable machine: a scene object with background, reel window,
 * housing and name, and the engine that runs it. Register enters the shared shaders, templates and
 * the shake clip, while Build makes one machine. Build's order matters twice: later children are
 * drawn over earlier ones, and SpinsLight finds finished parts by their names. Window, pinned
 * symbols and housing share one position and scale, so that they stay aligned. The helpers place
 * things by reel through ReelX, which keeps strips, lights and reels in the same columns.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Builds a machine around its reels; everything that differs is data.</summary>
public static class MachineTemplate
{
    private const float WindowWidth = 490;
    private const float FirstRow = 226; // the window's upper edge on the screen
    private const float WindowX = 270;
    /// <summary>
    /// Multiplied by the reel's index: the first reel gets 0 and a fifth one 4 * 0.0778 = 0.3112.
    /// </summary>
    private const float StartDelay = 0.0778f; // what a reel runs longer, less two cells' time: they come to rest in an even rhythm

    // A payline keeps its colour over all machines.
    private static readonly Rgba[] LineColors =
    [
        .. new[] { "#7CFF4A", "#FF4FD8", "#5FA8FF", "#2FD8F5", "#FFE14D", "#B58BFF", "#3CFFC0", "#FF7A3C", "#FF5A6E", "#E8FF5A" }.Select(Rgba.Hex),
    ];

    public static void Register(Catalogue catalogue)
    {
        MachineShaders.Register(catalogue);
        catalogue.Template(MachineStand.Path, () => new SceneObject("Stand"));
        catalogue.Template(BottomBarTemplate.Path, BottomBarTemplate.Build);
        catalogue.Screen<FreeSpinsRewardPopupView>(FreeSpinsRewardTemplate.Build);
        catalogue.Template(DebugMenu.Path, DebugMenuTemplate.Build);
        // The clip is entered under the id that MasterEngine knows, and Shake gives the clip the
        // same id as its name.
        catalogue.Add("Animations/" + MasterEngine.ShakeAnimationId, Shake);
    }

    public static SceneObject Build(string name, MachineLook look)
    {
        var machine = Boxes.NewPart(name);
        machine.AddImage(look.Picture("background")).Color = look.Tint;
        look.Scenery?.Invoke(machine);

        // Without ReelsAt the centre follows from the height, so the upper edge stays at FirstRow
        // for any number of rows: a height of 300 gives 226 + 150 = 376. A ReelsScale other than 1
        // grows or shrinks the window around that centre.
        var size = look.Rules.Size;
        var height = size.y * look.CellHeight;
        var at = look.ReelsAt ?? new(WindowX, FirstRow + height / 2f);
        var window = machine.AddBox("Window", Canvas.At(at.X, at.Y), new(WindowWidth, height));
        window.LocalScale = new(look.ReelsScale, look.ReelsScale, 1);
        window.Add<ClipRect>();
        AddStrips(look, window);
        // Added after the strips and before the reels, so that the lights shine behind the
        // symbols.
        var lights = AddLights(look, window);
        // Stands beside the window and not in it, because the window's ClipRect would cut off what
        // reaches over its edge. It takes over position and scale so that its symbols still meet
        // their cells.
        var pinned = machine.AddBox("Pinned", window.Rect!.AnchoredPosition, default);
        pinned.LocalScale = window.LocalScale;
        var reels = AddReels(look, window, pinned);
        window.AddImage(look.Picture("glass"));
        // Created after the glass, so that paylines are drawn over it.
        var lines = window.Child("Lines").Add(new HighlightLine2 { LineMultiplier = 13, _lineMaterial = MachineMaterials.Line });

        AddHousing(look, machine, window.Rect!.AnchoredPosition);
        pinned.ToFront(); // frames of pinned symbols reach over the housing
        if (look.HasName)
            AddName(look, machine);
        // Has to follow the housing and the name, since SpinsLight.Add finds both by name and uses
        // them without a check.
        if (look.FreeSpins is { } spins)
            SpinsLight.Add(look, spins, machine);
        look.Foreground?.Invoke(machine);

        // Given as a function, so the pictures aren't looked up while the machine is being built.
        machine.Add(new PicturesAhead { Find = () => FindLater(look) });
        MachineAudio.Prepare(look);
        // The engine gets parts that are already built: the reels from left to right, their cell
        // size and the template from which cells are made. The components added below need the
        // engine, so it can't come later.
        var engine = machine.Add(new MasterEngine
        {
            HighlightLine = lines,
            LinesColors = MakeColors(look.Rules.Lines),
            Cylinders = reels,
            CylinderPrefab = new Template(name + "/Cell", new CellTemplate(look).Build),
            _itemWidth = look.CellWidth,
            _itemHeight = look.CellHeight,
            SpinningSetup = SpinningSetup.Usual(size.x),
            Audio = MachineAudio.Of(look),
            WinBoard = new(Picture(look, "win-field"), Find(look, "win-field-lit"), Picture(look, "win-crest")),
            _featureGamePrefab = look.FeatureGame,
            collectingPrefab = look.Collecting,
        });
        // Begins fully transparent; WinShade raises its alpha while a win is counted. It is 8
        // units larger than the window, so 4 stand over on each side.
        var shade = window.AddImage("ui/white", default, new(WindowWidth + 8, height + 8));
        (shade.Color, shade.Order) = (Rgba.Black.Fade(0), WinShade.Order);
        window.Add(new WinShade { Engine = engine, Shade = shade });
        machine.Add(new ReelSounds { Engine = engine, Start = look.ReelSounds + "spin-start", Stops = MachineAudio.Stops(look) });
        // A RareSymbol of 0 stands for a machine without suspense; its lights then stay inactive.
        if (look.RareSymbol > 0)
            machine.Add(new ReelSuspense { Engine = engine, RareSymbol = look.RareSymbol, Lights = lights });
        return machine;
    }

    /// <summary>One picture of each page that a great win, a new level and the machine's own features show at once.</summary>
    private static Sprite[] FindLater(MachineLook look)
    {
        var sprites = World.Current.Resources;
        var celebrations = new[] { "rays-gold", "side-light", "amount-frame", "fireball", "coin-blurred-1", "laurel", "level-up" };
        // Sprites that share a texture are reduced to one, because a single sprite is enough to
        // bring in its whole page.
        return [.. celebrations.Select(name => sprites.Sprite("celebrations/" + name)), .. sprites.LoadAll<Sprite>(look.Folder).DistinctBy(sprite => sprite.Texture)];
    }

    private static void AddStrips(MachineLook look, SceneObject window)
    {
        for (var i = 0; i < look.Rules.Size.x; i++)
            window.AddImage(look.Picture("strip"), new(ReelX(look, i), 0)).Color = look.Tint;
        // Begins at 1 because dividers stand between reels: five reels have four. A loop of its
        // own puts them over all the strips.
        for (var i = 1; i < look.Rules.Size.x; i++)
            window.AddImage(look.Picture("divider"), new(ReelX(look, i) - look.CellWidth / 2f, 0));
        if (look.Beside is { } fill)
            fill(window);
        else
            AddPillars(look, window);
    }

    private static List<DefaultCylinder> AddReels(MachineLook look, SceneObject window, SceneObject pinned)
    {
        var (size, reels) = (look.Rules.Size, new List<DefaultCylinder>());
        // The centre of the lowest row, measured from the window's middle with y upwards: three
        // rows give (1 - 3) / 2 = -1 cell height, and a single row gives 0.
        var firstRow = (1 - size.y) * look.CellHeight / 2f;
        for (var i = 0; i < size.x; i++)
        {
            var reel = window.Child($"Reel{i}");
            var holder = pinned.Child($"Reel{i}");
            // Reel and holder get the same local position. As their parents are aligned too, a
            // symbol in the holder covers exactly its place in the reel.
            reel.LocalPosition = holder.LocalPosition = new(ReelX(look, i), firstRow, 0);
            var cylinder = reel.Add(new DefaultCylinder { StaticItemsHolder = holder, StartDelay = i * StartDelay });
            reel.Add(new ReelBlur { Reel = cylinder, SymbolSize = look.SymbolSize });
            reels.Add(cylinder);
        }

        return reels;
    }

    // Fewer reels leave room at the sides of the window.
    private static void AddPillars(MachineLook look, SceneObject window)
    {
        // The free width is split between both sides and a pillar is centred in each gap. Three
        // reels of 100 leave 190; the right gap runs from 150 to 245, and x = (490 - 95) / 2 =
        // 197.5. With less than 20 free, gaps under 10 a side, there are no pillars.
        var free = WindowWidth - look.Rules.Size.x * look.CellWidth;
        if (free < 20)
            return;
        var x = (WindowWidth - free / 2) / 2;
        window.AddImage(look.Picture("pillar"), new(-x, 0));
        window.AddImage(look.Picture("pillar"), new(x, 0));
    }

    private static SceneObject[] AddLights(MachineLook look, SceneObject window)
    {
        // One light for each reel, in the order of the reels: ReelSuspense uses the same index for
        // Lights and Cylinders.
        var lights = new SceneObject[look.Rules.Size.x];
        for (var i = 0; i < lights.Length; i++)
        {
            var light = window.AddImage("ui/glow", new(ReelX(look, i), 0), new(look.CellWidth * 1.5f, window.Rect!.Height * 1.9f));
            (light.Material, light.Color) = (KitMaterials.Light, Rgba.Hex("#FF9A12"));
            light.Object.Add(new Breathing { Least = 0.6f, Most = 1, Seconds = 0.3f, FadeIn = 0.12f });
            // Dark until ReelSuspense activates it for a reel that still runs.
            light.Object.Active = false;
            lights[i] = light.Object;
        }

        return lights;
    }

    private static void AddHousing(MachineLook look, SceneObject machine, Vector2 at)
    {
        var housing = machine.AddBox("Housing", at, default);
        housing.LocalScale = new(look.ReelsScale, look.ReelsScale, 1);
        if (look.HasBand)
            housing.AddImage(look.Picture("housing-band")).Color = look.Tint;
        housing.AddImage(look.Picture("housing"));
        // Without bulbs there is no TakingTurns under the housing, and SpinsLight finds no lamps
        // to change.
        if (!look.HasBulbs)
            return;
        var bulbs = housing.AddBox("Bulbs", default, default);
        bulbs.Add(new TakingTurns
        {
            First = bulbs.AddImage(look.Picture("bulbs-a")),
            Second = bulbs.AddImage(look.Picture("bulbs-b")),
        });
    }

    private static void AddName(MachineLook look, SceneObject machine)
    {
        if (look.HasNameGlow)
        {
            // Comes before the crest and the name, so that it glows behind them.
            var glow = machine.AddImage(look.Picture("name-glow"), Canvas.At(look.NameGlowAt.X, look.NameGlowAt.Y));
            glow.Material = KitMaterials.Light;
            glow.Object.Add(new Breathing { Least = 0.5f, Most = 1, Seconds = 3 });
        }

        if (look.CrestAt is { } crest)
            machine.AddSprite(look.Picture("crest"), Canvas.At(crest.X, crest.Y));
        machine.AddSprite(look.Picture("name"), Canvas.At(look.NameAt.X, look.NameAt.Y), look.NameScale).Object.Add<LightSweep>();
    }

    /// <summary>
    /// The reel's centre, counted from the middle of the row: five reels of 98 stand at -196, -98,
    /// 0, 98 and 196, shifted by ReelsX.
    /// </summary>
    private static float ReelX(MachineLook look, int reel) => look.ReelsX + (reel - (look.Rules.Size.x - 1) / 2f) * look.CellWidth;

    /// <summary>
    /// The enum's number is the count of paylines. There are ten colours, so the payline with index
    /// 10 takes the first one again.
    /// </summary>
    private static LinesColors MakeColors(ELinesDefinitions lines) => new()
    {
        Definiton = lines,
        Value = [.. Enumerable.Range(0, (int)lines).Select(line => LineColors[line % LineColors.Length])],
    };

    private static Sprite Picture(MachineLook look, string name) => World.Current.Resources.Sprite(look.Picture(name));

    /// <summary>
    /// Null for a machine without a lit field, so that its missing picture is never asked for.
    /// </summary>
    private static Sprite? Find(MachineLook look, string name) => look.HasLitField ? Picture(look, name) : null;

    /// <summary>The whole machine trembles before a great win, more and more.</summary>
    private static Clip Shake()
    {
        const float Seconds = 2.05f;
        const float Farthest = 9;
        const int Strokes = 34;
        // Scaling by this much moves the screen's side edges outwards by Strength * Farthest, as
        // far as the shift can pull them in at that stroke. At a width of 540 and full strength
        // that is 1 + 9 / 270 = 1.033.
        var grown = Along(i => 1 + Strength(i) * Farthest / (Screen.Width / 2)); // else the screen's edges would show
        return new()
        {
            Name = MasterEngine.ShakeAnimationId,
            Length = Seconds,
            Tracks = [Track.LocalPosition("", Tremble(1.9f), Tremble(2.6f)), Track.Scale("", grown)],
        };

        // Grows slowly at first, then faster. It is 0 at stroke 0 and is set to 0 at the last one,
        // so the clip begins and ends with the machine in its place.
        static float Strength(int stroke) => stroke == Strokes ? 0 : MathF.Pow((float)stroke / Strokes, 1.6f);
        static Curve Tremble(float turn) => Along(i => Farthest * MathF.Sin(i * turn) * Strength(i));
        // One key more than strokes, 35 in all and about 0.06 seconds apart, so that the last
        // falls exactly on the clip's end.
        static Curve Along(Func<int, float> value) => new([.. Enumerable.Range(0, Strokes + 1).Select(i => new CurveKey(Seconds * i / Strokes, value(i)))]);
    }
}
