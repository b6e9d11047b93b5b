/*
 * Gives the four-reel joker machine its lobby tile and its look on screen. The numbers on the pay
 * cards are the symbol numbers of the pay table, shown from the joker and the dearest symbol down
 * to the cheapest, so a change of prices or numbering there must be followed here.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

public sealed partial class MultiJokerMachine
{
    public override IReadOnlyList<TileLook> Tiles =>
        [TileLook.InLobby("multi-joker", SlotsFactory.SlotDefMultiplay, TileSize.Large, at: new(402.5f, 495), nameAt: new(0, -118))];

    protected override MachineLook CreateLook() => new(this, "joker")
    {
        NameAt = new(270, 162),
        NameScale = 0.9f,
        CellWidth = 122,
        SymbolSize = 122,
        WinFaces = [Joker],
        Scenery = screen => Effects.Twinkles(screen.AddBox("Stars", Canvas.At(270, 130), default), new(520, 130), perSecond: 2),
        PayTable = new(
            new PayCard(Joker) { Note = "The joker stands in for every symbol and multiplies the win. Four jokers pay like four sevens." },
            new PayCard(7) { IsWide = true },
            new PayCard(6),
            new PayCard(5),
            new PayCard(4),
            new PayCard(3),
            new PayCard(2),
            new PayCard(1)),
        Advert = new("He who laughs wins!", Rgba.Hex("#E5199B"), "s7", "s8", "s1"),
    };
}
