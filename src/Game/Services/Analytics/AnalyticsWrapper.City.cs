/*
 * Reports what happens in the player's city. HearCity subscribes to the rules' CityEvents, so
 * collected income, building operations and missing timers become reports as the rules raise them,
 * while the buildings button and a new city status are reported by direct calls. All of them end
 * in CustomChannelTrack, which drops them while the channel is off.
 */
using Velmarin.Rules.City;

namespace Velmarin.Game.Services;

// The city. What the rules do there is heard from them.
public sealed partial class AnalyticsWrapper
{
    public static void TrackBuildingsOpenButton() => CustomChannelTrack("buildings_button_open");

    /// <summary>The player's city has reached a new status.</summary>
    public static void TrackNewCityStatus() => CustomChannelTrack("city_status");

    public static void TrackCityMissingTimerError() => CustomChannelTrack("city_missing_timer_error");

    public static void TrackBuildingCollect(long reward) => CustomChannelTrack("city_collect", new EventValue("reward", reward));

    /// <summary>
    /// The operation becomes part of the event's name, so a new operation in the rules makes a new
    /// event.
    /// </summary>
    public static void TrackBuildingOperation(string operation, BuildingVO building, BuildingDefinition definition, long reward, long sellPrice) => CustomChannelTrack(
        "building_" + operation,
        new EventValue("screenItem", definition._BuildingDefinitionId),
        new EventValue("level", building.CurrentBuildingLevel),
        new EventValue("currency_1_cost", building.SpentExtraCurrency),
        new EventValue("sell_price_currency_1", sellPrice),
        new EventValue("reward", reward),
        new EventValue("category", $"{definition._Category}"));

    private static void HearCity()
    {
        // The rules hand over one amount, which goes out as the sell price; the reward is 0 here.
        CityEvents.Operation.Add((operation, building, definition, gems) => TrackBuildingOperation(operation, building, definition, reward: 0, sellPrice: gems));
        // One report covers the whole collection: shares of 100 and 250 give a reward of 350.
        CityEvents.Collected.Add(paid => TrackBuildingCollect(paid.Sum(share => share.Reward)));
        CityEvents.MissingTimer.Add(TrackCityMissingTimerError);
    }
}
