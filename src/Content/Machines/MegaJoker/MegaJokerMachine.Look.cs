/*
 * Gives the mega joker machine its lobby tile, scenery, fruit bonus and pay table. The prizes of
 * the bonus are read from BasketBoard, so the pay table shows what the rules hold.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content;

public sealed partial class MegaJokerMachine
{
    public override IReadOnlyList<TileLook> Tiles => [TileLook.Small(SlotsFactory.SlotDefMegaJokerNew, "mega-joker")];

    protected override MachineLook CreateLook() => new(this, "mega-joker")
    {
        NameAt = new(270, 156),
        CrestAt = new(270, 103),
        HasRestPlates = true,
        RareSymbol = Basket,
        Scenery = screen => Effects.Twinkles(screen.AddBox("Twinkles", Canvas.At(270, 130), default), new(480, 130), perSecond: 1.2f),
        FeatureGame = MegaJokerTemplate.Template,
        Sounds = "casino-band",
        PayTable = new(
            new PayCard(Joker) { Note = "Stands in for every symbol but the basket. Five pay like five sevens." },
            new PayCard(Basket) { Note = "Three start the fruit bonus, wherever they land." },
            new PayCard(9, 10),
            new PayCard(7, 8),
            new PayCard(5, 6),
            new PayCard(3, 4),
            new PayCard(1, 2))
        {
            // The kind of fruit doubles as the symbol number in the picture's name: kind 1 shows
            // s1 with Prize(1), and so on up to Kinds. A kind added to the board needs a picture
            // of that name.
            Features = [new("FRUIT BONUS", "Pick baskets until you find three fruits of a kind. They pay:",
                [.. Enumerable.Range(1, BasketBoard.Kinds).Select(kind => new PayPrize { Picture = $"s{kind}", Bets = BasketBoard.Prize(kind) })])],
        },
    };
}
