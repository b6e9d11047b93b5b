using Velmarin.Rules.Balance;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content;

public sealed partial class AngelMachine
{
    public override IReadOnlyList<TileLook> Tiles => [TileLook.Large(SlotsFactory.SlotDefAngelNew, "angel", nameAt: -90) with
    {
        Progress = LiveOpsTemplates.AddAngel,
        StartPopup = LiveOpsItems.AngelPopup,
    }];

    protected override MachineLook CreateLook() => new(this, "angel")
    {
        NameAt = new(270, 140),
        CrestAt = new(270, 96),
        CellWidth = 122,
        Beside = AngelTemplate.AddCounter,
        SymbolSize = 114,
        HasRestPlates = true,
        HasBulbs = false,
        HasLitField = true,
        HasNameGlow = false,
        Scenery = screen => Effects.Twinkles(screen.AddBox("Twinkles", Canvas.At(270, 130), default), new(480, 130), perSecond: 1.2f),
        FeatureGame = AngelTemplate.Feature,
        PayTable = new(
            new PayCard(8) { Note = "All five lines: 125 bets." },
            new PayCard(7) { Note = "All five lines: 60 bets." },
            new PayCard(6) { Note = "All five lines: 40 bets." },
            new PayCard(5) { Note = "All five lines: 25 bets." },
            new PayCard(4) { Note = "All five lines: 20 bets." },
            new PayCard(3) { Note = "All five lines: 15 bets." },
            new PayCard(2) { Note = "All five lines: 10 bets." },
            new PayCard(1) { Note = "All five lines: 5 bets." })
        {
            Rules = "A symbol remembers each line that it wins.\nEight full symbols open the box of light.",
        },
    };
}
