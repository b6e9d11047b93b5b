/*
 * Answers the messages that a mini event's tile sends when its play button is pressed. The
 * constructor subscribes a handler for each kind of event, and each press is reported before
 * anything opens. The two building handlers share one pending wait, so that an earlier press
 * cannot open the shop over a later choice.
 */
using Velmarin.Game.City;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Lobby;

/// <summary>What the play button of a mini event's tile does. Made once a run.</summary>
public sealed class GameEventMessages
{
    private const string Bank = "BuildingBank-1";

    /// <summary>
    /// The wait for the city shop that the last discount press began; null before the first one.
    /// </summary>
    private TimeoutElement? delayedPopup;

    public GameEventMessages()
    {
        Messages<GameEventDefinition>.Subscribe(ChannelID.PIGGY_DOUBLE_COLLECT, OpenPiggyMessage);
        Messages<GameEventDefinition>.Subscribe(ChannelID.PIGGY_FASTER_FILL, OpenPiggyMessage);
        Messages<GameEventDefinition>.Subscribe(ChannelID.BUILDING_DISCOUNT, BuildingDiscountMessage);
        Messages<GameEventDefinition>.Subscribe(ChannelID.BUILDING_PRODUCTION_BOOSTER, BuildingProductionBoosterMessage);

        // The top bar and the level bar answer these by themselves.
        Messages<GameEventDefinition>.Subscribe(ChannelID.GEM_BOOSTER, ReportClick);
        Messages<GameEventDefinition>.Subscribe(ChannelID.XP_BOOSTER, ReportClick);
    }

    private void OpenPiggyMessage(GameEventDefinition gameEvent)
    {
        ReportClick(gameEvent);
        ListaTopScript.ShowPiggy();
    }

    private void BuildingDiscountMessage(GameEventDefinition gameEvent)
    {
        ReportClick(gameEvent);
        // Drops an older wait, so that quick presses open the shop once.
        delayedPopup?.Remove();
        ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
        // The city comes first and the shop follows 0.3 s later on top of it.
        delayedPopup = CallBackManager.Instance.AddCallBack(0.3f, () => ScreenHolder.Instance.ShowScreen(ScreenPaths.CityShop));
    }

    private void BuildingProductionBoosterMessage(GameEventDefinition gameEvent)
    {
        ReportClick(gameEvent);
        delayedPopup?.Remove();
        // The bank is selected in the callback given to ShowScreen; without a city logic nothing
        // is selected.
        ScreenHolder.Instance.ShowScreen(ScreenPaths.City, _ => CityBuilderGameLogic.Instance?.SelectBuilding(Bank));
    }

    private void ReportClick(GameEventDefinition gameEvent)
    {
        // The sound is left out when there is no sound model; the report goes out all the same.
        SoundModelNew.Instance?.Play(SoundIds.Click);
        Reports.MiniEvent.Dispatch(MiniEventAnalayticsType.Click, gameEvent.EventID);
    }
}
