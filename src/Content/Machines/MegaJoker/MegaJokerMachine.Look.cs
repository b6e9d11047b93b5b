using Velmarin.Rules.Balance;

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
            new PayCard(Joker) { Note = "Stands for every symbol." },
            new PayCard(Basket) { Note = "Three open the fruit bonus." },
            new PayCard(9, 10),
            new PayCard(7, 8),
            new PayCard(5, 6),
            new PayCard(3, 4),
            new PayCard(1, 2))
        {
            Rules = "Wins count from the left reel on.\nThe fruit bonus pays 10 to 50 bets.",
        },
    };
}
