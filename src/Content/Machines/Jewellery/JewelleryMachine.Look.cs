using Velmarin.Rules.Balance;

namespace Velmarin.Content;

public sealed partial class JewelleryMachine
{
    public override IReadOnlyList<TileLook> Tiles => [TileLook.Small(SlotsFactory.SlotDefJewelleryNew, "jewellery")];

    protected override MachineLook CreateLook() => new(this, "jewellery")
    {
        NameAt = new(270, 156),
        CrestAt = new(270, 103),
        HasRestPlates = true,
        RareSymbol = Box,
        Scenery = screen => Effects.Twinkles(screen.AddBox("Twinkles", Canvas.At(270, 130), default), new(480, 130), perSecond: 1.5f),
        FeatureGame = FreeSpinsTemplate.Jewellery,
        Sounds = "deep-sea",
        PayTable = new(
            new PayCard(Box) { IsWide = true, Note = "Three start 8 free spins,\nfour start 12, and five 20." },
            new PayCard(7),
            new PayCard(5, 6),
            new PayCard(3, 4),
            new PayCard(1, 2))
        {
            Rules = "Wins count from the left reel on.\nFour of a kind pay like three.",
        },
    };
}
