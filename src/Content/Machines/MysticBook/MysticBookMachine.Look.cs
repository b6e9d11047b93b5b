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
}
