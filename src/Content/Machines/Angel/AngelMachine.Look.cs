/*
 * Describes how the angel machine looks: its tile in the lobby, the places and sizes on its
 * screen, and its pay table. The rules come from the other half of the class, the feature and the
 * line counter from AngelTemplate.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content;

public sealed partial class AngelMachine
{
    /// <summary>
    /// An expression body, so each read builds a new list.
    /// </summary>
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
        WinPaces = [new(0, 0.1f, 3)], // as long as the line's light needs to its mark
        Scenery = screen => Effects.Twinkles(screen.AddBox("Twinkles", Canvas.At(270, 130), default), new(480, 130), perSecond: 1.2f),
        FeatureGame = AngelTemplate.Feature,
        PayTable = new([.. Enumerable.Range(1, AngelLines.Symbols).Reverse().Select(symbol => new PayCard(symbol) { AllLines = AngelLines.GetReward(symbol) })])
        {
            // The eight is written by hand, while the pay cards above follow AngelLines.Symbols,
            // from the highest symbol number down to 1. A change of that count needs this text
            // changed too.
            Features = [new("BOX OF LIGHT", "Each symbol remembers the lines it wins on. Once it has them all, it pays again and is full. Eight full symbols open the box, which holds a share of all your bets.")],
        },
    };
}
