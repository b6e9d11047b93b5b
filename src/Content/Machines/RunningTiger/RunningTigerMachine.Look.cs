/*
 * Describes how the tiger machine appears: its lobby tile, its reels and scenery, the colours of
 * its free spins and its pay table. CreateLook gathers this as data and hands over AddLight,
 * AddFireflies and AddJackpot as callbacks, which add their objects to whatever scene object they
 * are given. The symbols and the figures of the bonus games come from the rules half of the class,
 * so that the two can't drift apart.
 */
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Balance;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content;

public sealed partial class RunningTigerMachine
{
    /// <summary>
    /// Progress receives the method itself, not its result, so the badge is made only when the
    /// callback is run.
    /// </summary>
    public override IReadOnlyList<TileLook> Tiles =>
    [
        TileLook.InLobby("running-tiger", SlotsFactory.SlotDefTigers, TileSize.Wide, at: new(270, 777), nameAt: new(98, -10)) with
        {
            Progress = TigersCollectingTemplate.AddBadge,
        },
    ];

    /// <summary>
    /// Reads games, which the constructor sets, so it must not be called before the constructor is
    /// done.
    /// </summary>
    protected override MachineLook CreateLook() => new(this, "tigers")
    {
        NameAt = new(268, 135),
        NameScale = 0.64f,
        CrestAt = null, // the jackpot's sign needs its place
        CellHeight = 92,
        SymbolSize = 88,
        HasRestPlates = true,
        HasBulbs = false,
        HasNameGlow = false,
        RareSymbol = Bonus,
        Scenery = AddLight,
        Foreground = screen => screen.AddImage("machines/tigers/leaves", Canvas.At(270, 855)),
        FeatureGame = TigersFeatureTemplate.Template,
        FreeSpins = new()
        {
            Background = Rgba.Hex("#3C6AFF"),
            Strips = Rgba.Hex("#3C6AFF"),
            Rays = ("rays-cyan", 0.5f),
            BelowReels = Rgba.Hex("#1E6AFF").Fade(0.3f),
            WithinReels = Rgba.Hex("#0A4ADC").Fade(0.35f),
            AroundReels = Rgba.Hex("#FFC23A"),
            Title = "banner",
            FillTitle = title => title.AddText("FREE SPINS", TextStyles.Gold, 56),
            Scenery = AddFireflies,
        },
        Collecting = TigersCollectingTemplate.Template,
        Grown = new(Rgba.White, SymbolSize: 100, Flashes: true),
        HasFeatureMusic = true,
        PayTable = new(
            new PayCard(Wild) { Note = "Stands in for every symbol but the bonus. Five pay like five elephants." },
            new PayCard(Bonus) { Note = "Three start free spins, wherever they land." },
            new PayCard(8),
            new PayCard(7),
            new PayCard(6),
            new PayCard(5),
            new PayCard(4),
            new PayCard(3, 2, 1))
        {
            // The prizes are built from the bonus games: pictures s11, s12 and s13 with 12, 8 and
            // 5 spins. A change to the games shows here by itself, but a new tiger also needs its
            // picture.
            MakeTable = AddJackpot,
            Features = [new("FREE SPINS", "Choose a tiger: it turns wild for this many free spins.",
                [.. games.GameTypes.Select(game => new PayPrize { Picture = $"s{game.FeatureItems[0]}", Count = $"{game.NumberOfSpins}" })]) { Columns = 3 }],
        },
        Advert = new("Follow the tiger's trail!", Rgba.Hex("#F0620E"), "s7", "s10", "s8"),
    };

    /// <summary>
    /// The shafts use the light material and breathe between 0.15 and 0.45, so they never reach
    /// full strength nor vanish.
    /// </summary>
    private static void AddLight(SceneObject screen)
    {
        var light = screen.AddImage("machines/tigers/light-shafts", Canvas.At(270, 350));
        light.Material = KitMaterials.Light;
        light.Object.Add(new Breathing { Least = 0.15f, Most = 0.45f, Seconds = 6 });
    }

    // Above and below the reels, which would hide them.
    private static void AddFireflies(SceneObject behind)
    {
        // Two separate swarms, one at each height, with the same setup.
        foreach (var y in (ReadOnlySpan<float>)[110, 660])
        {
            // The size curve peaks at a quarter and at three quarters of a life and sinks to 0.4
            // between them, so each fly glows twice before it goes out. The endless duration keeps
            // the swarm going for as long as its box exists.
            var flies = behind.AddBox("Fireflies", Canvas.At(270, y), default).Add(new Particles
            {
                Material = KitMaterials.Light,
                Setup = new()
                {
                    Sprite = World.Current.Resources.Sprite("ui/glow"),
                    Rate = 5,
                    Duration = float.PositiveInfinity,
                    Life = (2.5f, 4.5f),
                    Speed = (10, 35),
                    Size = (18, 40),
                    SizeOverLife = new(new CurveKey(0, 0), new CurveKey(0.25f, 1), new CurveKey(0.5f, 0.4f), new CurveKey(0.75f, 1), new CurveKey(1, 0)),
                    Colors = [Rgba.Hex("#FFF08A"), Rgba.Hex("#C8FF5A"), Rgba.Hex("#FFC83A")],
                    Most = 24,
                },
            });
            // Makes each swarm a strip as wide as the screen and 120 high, which keeps it near its
            // own height.
            flies.ShapeSize = new(Screen.Width, 120);
        }
    }

    /// <summary>
    /// Builds the jackpot's cell and returns the table object that holds the texts to be filled in
    /// later. The win texts are passed through unchanged.
    /// </summary>
    private static PayTableTigers AddJackpot(SceneObject list, IReadOnlyList<PayTableWinText> texts)
    {
        // The counter shares the eye's x of -177, while the jackpot's title, amount and note share
        // x = 48; move each group together.
        var cell = list.AddCell("Jackpot", new(PayCells.Width, 132));
        cell.ToBack(); // above the cards
        cell.AddGlow(new(-177, 12), new(180, 112));
        cell.AddImage("machines/tigers/eye", new(-177, 12), new(104));
        cell.AddText("JACKPOT", TextStyles.White, 25, new(48, 42));
        cell.AddNote($"Your {TigerEyes.Needed}th eye wins it.", 340).AnchoredPosition = new(48, -42);
        // Both texts start empty: the amount and the number of eyes aren't known here, and whoever
        // gets the table sets them.
        return new()
        {
            WinTexts = texts,
            JackPotText = cell.AddText("", TextStyles.Gold, 46, new(48, 4), new(340, 60)),
            JackPotCounterText = cell.AddText("", TextStyles.Cream, 24, new(-177, -36)),
        };
    }
}
