/*
 * Sets the book machine's lobby tile, its screen in the base game and the change of colours and
 * scenery for its free spins. CreateLook hands AddRisingSigns over as a callback, which fills the
 * scene object it is given with drifting signs. Symbol numbers and the named symbols come from the
 * rules half of the class, so pay cards and win faces depend on its numbering.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

public sealed partial class MysticBookMachine
{
    public override IReadOnlyList<TileLook> Tiles =>
        [TileLook.InLobby("mystic-book", SlotsFactory.SlotDefBooks, TileSize.Large, at: new(137.5f, 307), nameAt: new(0, -118))];

    protected override MachineLook CreateLook() => new(this, "books")
    {
        NameAt = new(270, 177),
        CrestAt = new(270, 100),
        HasRestPlates = true,
        HasBulbs = false,
        HasNameGlow = false,
        WinFaces = [6, 7, 8, 9, 10],
        RareSymbol = Book,
        Scenery = screen => Effects.Twinkles(screen.AddBox("Stars", Canvas.At(270, 130), default), new(520, 130), perSecond: 1.5f),
        FeatureGame = BooksFeatureTemplate.Template,
        FreeSpins = new()
        {
            Background = Rgba.Hex("#5A3CFF"),
            Strips = Rgba.Hex("#1EB4A0"),
            Rays = ("rays-gold", 0.6f),
            BelowReels = Rgba.Hex("#FFB02A").Fade(0.3f),
            WithinReels = Rgba.Hex("#00D8A0").Fade(0.42f),
            AroundReels = Rgba.Hex("#FFD04A"),
            Scenery = AddRisingSigns,
        },
        HasFeatureMusic = true,
        PayTable = new(
            new PayCard(Book) { Note = "Stands in for every symbol, and pays wherever it lands. Three or more start 10 free spins." },
            new PayCard(Pharaoh),
            new PayCard(Sphinx),
            new PayCard(6),
            new PayCard(7),
            new PayCard(1, 2),
            new PayCard(3, 4, 5))
        {
            Features = [new("FREE SPINS", "The book chooses a symbol. In the free spins it expands to fill its reels and pays on all lines, even with gaps. Three more books bring 10 more spins.")],
        },
        Advert = new("Open the book of wonders!", Rgba.Hex("#0E5AA8"), "s7", "s10", "s8"),
    };

    private static void AddRisingSigns(SceneObject behind)
    {
        // The particles never end by themselves, as their duration is infinite. At a rate of 7 and
        // a life of 4 at most, some 28 signs live at once, just under the limit of 30; a higher
        // rate or longer life would run into it. Size grows from 0 and shrinks back to 0, so signs
        // don't pop in or out.
        var signs = behind.AddBox("Signs", Canvas.At(270, 200), default).Add(new Particles
        {
            Setup = new()
            {
                Frames = [.. new[] { "ankh", "spark" }.Select(sign => World.Current.Resources.Sprite("machines/books/" + sign))],
                RandomFrame = true,
                Rate = 7,
                Duration = float.PositiveInfinity,
                Life = (2.5f, 4),
                Speed = (30, 65),
                Direction = (80, 100),
                Size = (16, 34),
                Angle = (-20, 20),
                Spin = (-20, 20),
                SizeOverLife = new(new CurveKey(0, 0), new CurveKey(0.2f, 1), new CurveKey(0.7f, 1), new CurveKey(1, 0)),
                Most = 30,
            },
        });
        // The signs start anywhere across the screen's width, in a band 60 high.
        signs.ShapeSize = new(Screen.Width, 60);
    }
}
