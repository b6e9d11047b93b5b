/*
 * Describes the look of the devil's machine: its tile, a screen that keeps room for the devil and
 * his lives, and its pay table.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content;

public sealed partial class DevilMachine
{
    public override IReadOnlyList<TileLook> Tiles => [TileLook.Large(SlotsFactory.SlotDefDevil, "devil", nameAt: -90) with
    {
        Progress = LiveOpsTemplates.AddDevil,
        StartPopup = LiveOpsItems.DevilPopup,
    }];

    /// <summary>
    /// Three reels of 150 take 450 in width, and ReelsX shifts them by 20 as the lives stand beside
    /// them. Symbols with equal prices share a card: 3 and 4 pay 2 bets, 1 and 2 pay 1.
    /// </summary>
    protected override MachineLook CreateLook() => new(this, "devil")
    {
        NameAt = new(270, 158),
        CrestAt = null, // the devil himself stands there
        CellWidth = 150,
        ReelsX = -20,
        Beside = DevilTemplate.AddLives,
        SymbolSize = 126,
        HasRestPlates = true,
        HasBulbs = false,
        HasLitField = true,
        HasNameGlow = false,
        RareSymbol = Devil,
        Scenery = screen => Effects.Embers(screen.AddBox("Embers", Canvas.At(270, 700), default), perSecond: 5),
        FeatureGame = DevilTemplate.Feature,
        PayTable = new(
            new PayCard(Devil) { Note = "Three or more start a dice duel." },
            new PayCard(8),
            new PayCard(7),
            new PayCard(6),
            new PayCard(5),
            new PayCard(3, 4),
            new PayCard(1, 2))
        {
            // The greatest loss is read from DevilSlot, so the text follows the rule when it
            // changes.
            InName = $"s{Devil}",
            Features = [new("DUEL", $"Each duel you win costs him a life. Take his last one to win his jackpot, which grows with your bets. A lost duel costs you up to {new DevilSlot().DEVIL_MAX_BANKROT_BET_MULTIPLIER} bets.")],
        },
    };
}
