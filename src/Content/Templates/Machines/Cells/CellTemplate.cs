/*
 * Turns the look of a machine into symbol cells. The constructor reads the rules once and keeps
 * what all cells can share: pictures, win faces, scatters, wilds and sounds. Each call of Build
 * then makes a new tree with its own plate, badges and animation entries, because those entries
 * point at objects inside the cell. DefaultCylinderItem receives the entries, and SymbolLife
 * carries out the WinLook or DimLook they name.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;
using AnimType = Velmarin.Game.SlotEngine.CylinderItemAnimData.AnimType;
using SoundType = Velmarin.Game.SlotEngine.CylinderItemSoundData.SoundType;

namespace Velmarin.Content;

/// <summary>Builds the symbol cells of a machine. What they share is made once for each machine that opens.</summary>
public sealed class CellTemplate
{
    /// <summary>Before all of a winning cell.</summary>
    public const int InFront = 1003;

    /// <summary>
    /// The layers build on each other: the plate at 1000, the beating symbol at 1001 (AboveLines in
    /// SymbolLife), star and badges at 1002, InFront at 1003. Moving one means checking the others.
    /// </summary>
    private const int PlateOrder = 1000; // above paylines, below the symbol on it
    private const int StarOrder = 1002;
    private const float ScatterSeconds = 1.1f; // a great moment, whatever they pay

    private static readonly DimLook Dimmed = new(Rgba.Hex("#6C60B0"));
    /// <summary>
    /// For symbols without a winning face: they keep their picture and only beat.
    /// </summary>
    private static readonly WinLook Plain = new();

    private readonly MachineLook look;
    private readonly List<DefaultCylinderItem.SymbolGraphics> pictures;
    private readonly Dictionary<int, WinLook> faces;
    private readonly int[] scatters;
    /// <summary>
    /// One entry for each multiplier row, so a wild with factors 2 and 3 appears twice.
    /// </summary>
    private readonly List<(int Symbol, float Factor)> wilds;
    private readonly List<CylinderItemSoundData> sounds;

    public CellTemplate(MachineLook look)
    {
        // Comes first, because Picture reads this field while the lists below are filled.
        this.look = look;
        var symbols = look.Rules.CreateSymbols();
        pictures = [.. symbols.Select(symbol => new DefaultCylinderItem.SymbolGraphics(symbol.Type, Picture($"s{symbol.Type}")))];
        var payTable = look.Rules.CreatePayTable();
        scatters = [.. payTable.Where(table => table.IsType(ESymbolType.Scatter)).Select(table => table.ItemType)];
        wilds = [.. payTable.SelectMany(table => table.WildMulitpliers.Select(row => (table.ItemType, row.Win)))];
        // A symbol listed twice in WinFaces would throw here, as dictionary keys must be unique.
        faces = look.WinFaces.ToDictionary(symbol => symbol, symbol => new WinLook(Picture($"s{symbol}-win")));
        sounds = MakeSounds(look);
    }

    public SceneObject Build()
    {
        var cell = new SceneObject("Cell");
        // Eight less than the cell leaves a gap of 4 on each side.
        cell.AddRect().SetSize(look.CellWidth - 8, look.CellHeight - 8);
        var rest = look.HasRestPlates ? cell.FillWith(look.Picture("plate")) : null;
        // Must be set before SymbolLife is added: that keeps the colour it finds on creation and
        // multiplies its shades by it.
        rest?.Color = look.Tint;
        var plate = BuildPlate(cell);
        // Made before the symbol to lie behind it, but filled after it, because the grown plate
        // needs the symbol's rectangle.
        var grown = look.FeatureGame is null ? null : cell.AddBox("Grown", default, default);
        var symbol = cell.AddBox("Symbol", default, new(look.SymbolSize)).Add(new ImageGraphic { Material = MachineMaterials.Symbol });
        if (grown is not null)
        {
            if (look.FillGrown is { } fill)
                fill(grown);
            else
                FillGrownPlate(grown, symbol.Object.Rect!);
            // Switching it on later is what starts the pop in GrownPlate.
            grown.Active = false;
        }

        cell.Add(new SymbolLife { Symbol = symbol, Plate = rest });
        cell.Add<PoolableItemGO>();
        cell.Add(new DefaultCylinderItem
        {
            DefaultImage = symbol,
            DefaultImages = pictures,
            paypalImage = new(1, World.Current.Resources.Sprite("icons/wallet")),
            amazonImage = new(2, World.Current.Resources.Sprite("icons/gift-card")),
            AnimObjects = MakeAnimations(cell, plate),
            DisplayObjects = [.. MakeDisplays(cell, grown)],
            AllSoundData = sounds,
        });
        return cell;
    }

    /// <summary>What plug-ins put on the symbols that they have marked.</summary>
    private IEnumerable<CylinderItemDisplayData> MakeDisplays(SceneObject cell, SceneObject? grown)
    {
        // An iterator: the objects are made while Build spreads the result into its list, so it
        // must be run through only once for each cell.
        if (grown is not null)
            yield return new() { Module = ModuleType.FeatureGame, Displays = [new(grown)] };
        if (look.CollectMark.Length == 0)
            yield break;
        // All marked symbols share this one object, since a cell shows one symbol at a time.
        var mark = cell.AddSprite(look.Picture("collect-mark")).Object;
        mark.Active = false;
        foreach (var symbol in look.CollectMark)
            yield return new() { Module = ModuleType.Collecting, SymbolType = symbol, Displays = [new(mark)] };
    }

    /// <summary>
    /// The flash is the same picture again with a light material, and the star sits 20 in from the
    /// upper right corner: (55, 40) in a cell of 150 by 120. The plate stays off until an animation
    /// entry switches it on.
    /// </summary>
    private SceneObject BuildPlate(SceneObject cell)
    {
        var plate = cell.AddSprite(look.Picture("plate-win")).Object;
        plate.Name = "Plate";
        plate.Get<SpriteGraphic>()!.Order = PlateOrder;
        var flash = plate.AddSprite(look.Picture("plate-win"));
        (flash.Order, flash.Material) = (PlateOrder, KitMaterials.Light);
        var star = plate.AddSprite("ui/sparkle", new(look.CellWidth / 2f - 20, look.CellHeight / 2f - 20)).Object;
        (star.Get<SpriteGraphic>()!.Order, star.Get<SpriteGraphic>()!.Material) = (StarOrder, KitMaterials.Light);
        var sweep = plate.Add(new LightSweep { Every = 0, Seconds = 0.6f });
        plate.Add(new WinPlate { Flash = flash, Star = star, Sweep = sweep });
        plate.Active = false;
        return plate;
    }

    private void FillGrownPlate(SceneObject plate, LayoutRect symbol)
    {
        plate.AddSprite(look.Picture("plate-win")).Color = look.Grown.Tint;
        var flash = plate.AddSprite(look.Picture("plate-win"));
        (flash.Material, flash.Color) = (KitMaterials.Light, Rgba.White.Fade(0));
        var sparks = Effects.Sparks(plate.Child("Sparks"), 18, 90);
        // GrownPlate starts the sparks itself, so that a cell hidden and shown within one frame
        // does not throw them again.
        sparks.PlayOnEnable = false;
        plate.Add(new GrownPlate { Sparks = sparks, Flash = flash, Look = look.Grown, Symbol = symbol });
    }

    private List<CylinderItemAnimData> MakeAnimations(SceneObject cell, SceneObject plate)
    {
        // The list begins with the entry for cells that do not win; it dims them and shows no
        // plate.
        var animations = new List<CylinderItemAnimData> { new() { AnimationType = AnimType.NonWin, AnimateDefaultSo = [new(Dimmed)] } };
        // Union drops duplicates, so a scatter with a winning face gets one set of entries.
        // AllSymbolType stands for the symbols without entries of their own.
        foreach (var symbol in faces.Keys.Union(scatters).Append(DefaultCylinderItem.AllSymbolType))
        {
            animations.Add(Make(AnimType.PreAnim, symbol));
            AddWins(Make(AnimType.Normal, symbol));
        }

        // A win with wilds looks for entries of its factor alone.
        foreach (var (symbol, factor) in wilds)
        {
            AddWins(Make(AnimType.Normal, DefaultCylinderItem.AllSymbolType, factor));
            // The wild itself also shows its factor on a badge; other symbols in the win do not.
            // The badge has to be added before AddWins derives the timed entries.
            var wild = Make(AnimType.Normal, symbol, factor);
            wild.Animations.Add(new(AddBadge(cell, $"badge-x{factor}")));
            AddWins(wild);
        }

        // All wins of some free spins count several times.
        if (look.Rules.CreateFeatureGame() is MultipliedSpinsGameData { WinFactor: > 1 and var times })
        {
            // With a factor of 3 these entries have a JokerMultiplier of 3 and show the picture
            // "x3".
            var multiplied = Make(AnimType.Normal, DefaultCylinderItem.AllSymbolType, times);
            multiplied.Animations.Add(new(AddBadge(cell, $"x{times}")));
            AddWins(multiplied);
        }

        // What a plug-in has marked moves like all others.
        var usual = animations.ToArray();
        // Copies come from the array and not from the list, because adding to a list while reading
        // it throws. It also keeps the second block from copying what the first has added.
        if (look.FeatureGame is not null)
            animations.AddRange(usual.Select(entry => entry.In(ModuleType.FeatureGame)));
        if (look.Collecting is not null)
            animations.AddRange(usual.Select(entry => entry.In(ModuleType.Collecting)));

        return animations;

        // Without a factor an entry counts as 1. Every entry made here shows the cell's one plate,
        // and a symbol without a face falls back to Plain.
        CylinderItemAnimData Make(AnimType type, int symbol, float factor = 1) => new()
        {
            AnimationType = type,
            SymbolType = symbol,
            JokerMultiplier = factor,
            Animations = [new(plate)],
            AnimateDefaultSo = [new(faces.GetValueOrDefault(symbol, Plain))],
        };

        // The greatest first: of those with a factor the first that fits is taken.
        void AddWins(CylinderItemAnimData win)
        {
            // A scatter's pace of 0.6 seconds becomes 1.1, while one of 1.5 stays.
            var least = scatters.Contains(win.SymbolType) ? ScatterSeconds : 0;
            // Keeps the order of look.WinPaces, so that list must itself begin with the greatest
            // bets.
            foreach (var (bets, delay, duration) in look.WinPaces)
                animations.Add(win.From(bets, delay, MathF.Max(least, duration)));
        }
    }

    private SceneObject AddBadge(SceneObject cell, string picture)
    {
        // The lower right corner, 30 in from both edges: (45, -30) in a cell of 150 by 120.
        var badge = cell.AddBox(picture, new(look.CellWidth / 2f - 30, 30 - look.CellHeight / 2f), default);
        badge.AddSprite(look.Picture(picture), scale: 0.8f).Order = StarOrder;
        badge.Add(new PoppingIn { Seconds = 0.2f });
        badge.Active = false;
        return badge;
    }

    private static List<CylinderItemSoundData> MakeSounds(MachineLook look)
    {
        // The three Normal entries differ by ItemsCount: longer wins of 4 and 5 have their own
        // sounds, and the entry without a count covers the rest.
        return
        [
            new() { Type = SoundType.OnWinLineArrayIncremental, Sounds = [.. MachineAudio.RisingWins.Select(Win)] },
            new() { Type = SoundType.Normal, Sounds = [Win("win-small")] },
            new() { Type = SoundType.Normal, ItemsCount = 4, Sounds = [Win("win-medium")] },
            new() { Type = SoundType.Normal, ItemsCount = 5, Sounds = [Win("win-strong")] },
        ];

        SoundData Win(string sound) => new(MachineAudio.Win(look, sound));
    }

    private Sprite Picture(string name) => World.Current.Resources.Sprite(look.Picture(name));
}
