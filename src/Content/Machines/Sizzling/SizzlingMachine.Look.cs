/*
 * Sets out the machine's small lobby tile, its embers, its advert and the order of its pay cards.
 * The star is named by the constant that the pay table uses, while the other cards give plain
 * symbol numbers, which must follow any renumbering there.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

public sealed partial class SizzlingMachine
{
    public override IReadOnlyList<TileLook> Tiles =>
        [TileLook.InLobby("sizzling", SlotsFactory.SlotDefSizzling, TileSize.Small, at: new(402.5f, 212), nameAt: new(0, -53))];

    protected override MachineLook CreateLook() => new(this, "sizzling")
    {
        WinFaces = [7],
        RareSymbol = Star,
        Scenery = screen => Effects.Embers(screen.AddBox("Embers", Canvas.At(270, 720), default)),
        WinPitch = 1.1225f,
        PayTable = new(
            new PayCard(Star) { Note = "Stars pay wherever they land." },
            new PayCard(7) { IsWide = true, IsLit = true },
            new PayCard(5),
            new PayCard(6),
            new PayCard(1),
            new PayCard(2),
            new PayCard(3),
            new PayCard(4)),
        Advert = new("Sevens on fire!", Rgba.Hex("#B80F33"), "s1", "s7", "s5"),
    };
}
