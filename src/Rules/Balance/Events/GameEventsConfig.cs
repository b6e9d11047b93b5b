using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Balance;

/// <summary>One mini event.</summary>
/// <param name="EventID">Remembered as the last event that began.</param>
/// <param name="IconPath">The picture of its tile, for which the lobby has no place yet.</param>
/// <param name="Duration">In hours.</param>
/// <param name="StartPopupID">The path of the popup that announces it, once.</param>
/// <param name="Modificators">On as long as the event.</param>
/// <param name="Description">The caption of its tile and popup.</param>
/// <param name="MessageID">The channel of the tile's play button.</param>
public sealed record GameEventDefinition(
    string EventID,
    string IconPath,
    float Duration,
    string StartPopupID,
    IModificator[] Modificators,
    string Description,
    int MessageID);

/// <summary>The mini events in their order: one a day.</summary>
public sealed class GameEventsConfig
{
    public GameEventDefinition[] Events =
    [
        new(
            "PiggyDoubleCollect",
            "MiniEvents/miniEvents_TweakPiggyDoubleCoins_01",
            Duration: 24,
            ScreenPaths.PiggyDoubleCollectEvent,
            [new PiggyDoubleCollectModificator(2)],
            "2X\nMORE COINS",
            ChannelID.PIGGY_DOUBLE_COLLECT),
        new(
            "GemBooster",
            "MiniEvents/miniEvents_TweakGems_01",
            Duration: 24,
            ScreenPaths.GemBoosterEvent,
            [new GemBoosterModificator(2)],
            "COLLECT GEMS FASTER!",
            ChannelID.GEM_BOOSTER),
        new(
            "PiggyFasterFill",
            "MiniEvents/miniEvents_TweakPiggyRefill_01",
            Duration: 24,
            ScreenPaths.PiggyFasterFillEvent,
            [new PiggyFasterFillModificator(2)],
            "FILL YOUR PIGGY FASTER!",
            ChannelID.PIGGY_FASTER_FILL),
        new(
            "XPBooster",
            "MiniEvents/miniEvents_TweakXP_01",
            Duration: 24,
            ScreenPaths.XPBoosterEvent,
            [new XPBoosterModificator(2)],
            "COLLECT XP FASTER!",
            ChannelID.XP_BOOSTER),
    ];
}
