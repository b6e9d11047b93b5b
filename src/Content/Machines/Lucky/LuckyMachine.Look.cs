/*
 * Gives the lucky machine its lobby tile, scenery, free spins colours and pay table. The card of
 * the coin and the table of clover prices are filled from Game, so they follow the numbers in
 * CreateFeatureGame. Machine keeps the finished look, so those numbers are read when the look is
 * first asked for.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

public sealed partial class LuckyMachine
{
    public override IReadOnlyList<TileLook> Tiles => [TileLook.Small(SlotsFactory.SlotDefLuckyNew, "lucky")];

    protected override MachineLook CreateLook() => new(this, "lucky")
    {
        NameAt = new(270, 156),
        CrestAt = new(270, 103),
        HasRestPlates = true,
        RareSymbol = Coin,
        Scenery = screen => Effects.Twinkles(screen.AddBox("Twinkles", Canvas.At(270, 130), default), new(480, 130), perSecond: 1.2f),
        FeatureGame = FreeSpinsTemplate.Lucky,
        FreeSpins = new()
        {
            Background = Rgba.Hex("#3C4CC8"),
            Strips = Rgba.Hex("#3CFF5A"),
            Rays = ("rays-gold", 0.4f),
            BelowReels = Rgba.Hex("#FFD23A").Fade(0.12f),
            WithinReels = Rgba.Hex("#12FF4A").Fade(0.3f),
            AroundReels = Rgba.Hex("#FFE14D"),
            Scenery = behind => Effects.Embers(behind.AddBox("Embers", Canvas.At(270, 240), default), perSecond: 7),
        },
        FillGrown = StayingWild.Fill,
        PayTable = new(
            new PayCard(Clover) { Note = "Stands in for every symbol but the coin. Five pay like five leprechauns." },
            new PayCard(Coin) { Note = TellStarts(Game.BonusSpins.Select(option => option.FreeSpins)) },
            new PayCard(7, 8),
            new PayCard(5, 6),
            new PayCard(3, 4),
            new PayCard(1, 2))
        {
            // The definition runs from 1 clover to 15, as Check demands, and is shown from the
            // top: 15 clovers with 500 bets first, 1 clover with 1 bet last. Enumerable.Reverse
            // returns a new sequence and leaves the definition as it is.
            Features = [new("FREE SPINS", "Only clovers count in the free spins, and they stay. The more you have at the end, the more they pay:",
                [.. Enumerable.Reverse(Game.WildsDefinition).Select(row => new PayPrize { Count = $"{row.DesiredWildCount}", Bets = row.Multiplier })])],
        },
    };
}
