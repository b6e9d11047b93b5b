/*
 * Describes the look of the chip machine and adds a picture of the bonus wheel to its pay table.
 */
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

public sealed partial class ChipRunnerMachine
{
    public override IReadOnlyList<TileLook> Tiles => [TileLook.Small(SlotsFactory.SlotDefChipRunnerNew, "chip-runner")];

    /// <summary>
    /// The pay cards go by price, not by number: symbol 8 comes last because it pays 2 bets, less
    /// than the 8 of symbols 1 and 2, which share a card.
    /// </summary>
    protected override MachineLook CreateLook() => new(this, "chip-runner")
    {
        NameAt = new(270, 156),
        CrestAt = new(270, 108),
        HasRestPlates = true,
        RareSymbol = RedChip,
        Scenery = screen => Effects.Twinkles(screen.AddBox("Twinkles", Canvas.At(270, 130), default), new(480, 130), perSecond: 1.2f),
        FeatureGame = ChipRunnerTemplate.Template,
        Sounds = "casino-band",
        PayTable = new(
            new PayCard(RedChip) { Note = "Three red chips pay wherever they land, and win you a spin of the wheel." },
            new PayCard(7),
            new PayCard(6),
            new PayCard(5),
            new PayCard(4),
            new PayCard(3),
            new PayCard(1, 2),
            new PayCard(8))
        {
            MakeTable = AddWheel,
        },
    };

    /// <summary>
    /// Called through MakeTable when the pay table is built. The wheel is drawn by the same
    /// template as the feature game, and its texts go into the table beside the win texts, which
    /// are passed on as they came.
    /// </summary>
    private static PayTableChipRunner AddWheel(SceneObject list, IReadOnlyList<PayTableWinText> texts)
    {
        var cell = list.AddCell("Wheel", new(PayCells.Width, 470));
        cell.AddText("WHEEL BONUS", TextStyles.White, 25, new(0, 206));
        return new() { WinTexts = texts, KolesoTexts = ChipRunnerTemplate.AddWheel(cell, new(0, -24), 0.72f).Texts };
    }
}
