/*
 * Gives the detailed reports their one way out. CustomChannelTrack checks the session's switch,
 * lets WithCommon add the player's common values, logs the event and hands back what was sent. The
 * common values are gathered anew for each report, from the profile, the city, the running events
 * and the VIP services, so they show the state at that moment. Until the player is known, a report
 * goes out with its own values only.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Services;

// Detailed reports. Each carries the player's common values, once he is known.
public sealed partial class AnalyticsWrapper
{
    /// <summary>Off while something plays by itself.</summary>
    public static bool TrackToCustomChannel
    {
        get => Session.IsCustomChannelOn;
        set => Session.IsCustomChannelOn = value;
    }

    /// <summary>
    /// GetAnyEventProperies reads the profile and the time manager, so both must be there before it
    /// runs.
    /// </summary>
    private static bool IsPlayerKnown => PlayerProfile.IsComplete && World.Current.Peek<TimeManager>() is not null;

    /// <summary>Answers all values that were sent: a common one replaces one of the event's own.</summary>
    internal static EventValue[] CustomChannelTrack(string eventType, params ReadOnlySpan<EventValue> properties)
    {
        // The empty answer tells the caller that nothing was sent; TrackGameSessionEnd then leaves
        // out its extended report.
        if (!TrackToCustomChannel)
            return [];
        var values = WithCommon(properties);
        World.Current.Outside.Analytics.Log(eventType, values);
        return values;
    }

    /// <summary>
    /// TrackRealPayment calls this directly, without CustomChannelTrack, so the switch is checked
    /// here too.
    /// </summary>
    private static EventValue[] WithCommon(ReadOnlySpan<EventValue> properties) =>
        TrackToCustomChannel && IsPlayerKnown ? Merge(properties, GetAnyEventProperies()) : [.. properties];

    /// <summary>
    /// Values in "more" win and keep the place of the one they replace; new names go to the end.
    /// Merging a=1, b=2 with b=3, c=4 gives a=1, b=3, c=4.
    /// </summary>
    private static EventValue[] Merge(ReadOnlySpan<EventValue> values, ReadOnlySpan<EventValue> more)
    {
        var merged = new List<EventValue>(values.Length + more.Length);
        merged.AddRange(values);
        foreach (var value in more)
        {
            var place = merged.FindIndex(known => known.Name == value.Name);
            if (place < 0)
                merged.Add(value);
            else
                merged[place] = value;
        }

        return [.. merged];
    }

    // In the order of the reports: the hosted ones first.
    private static EventValue[] GetAnyEventProperies()
    {
        // The slot type is put in after the first four hosted values, so CommonValues must give at
        // least four or the slicing throws.
        var hosted = CommonValues();
        var (profile, now) = (PlayerProfile.Current, TimeManager.Instance.GetCurrentTime());
        var activity = profile.PlayerRideVO.Stats;
        var (status, city) = (ProfileHelper.GetCityStatus(), CityHelper.GetCityInfo());
        // A default end stands for no live event and is reported as 0 hours; otherwise 90 minutes
        // left give 1.5.
        var liveOpsEnd = LiveOpsService.Instance?.End ?? default;
        var miniEvent = World.Current.Peek<IServiceManager>()?.Get<GameEventService>().GetActiveEvent();
        return
        [
            .. hosted.AsSpan(0, 4),
            new("slot_type", Session.SlotType),
            .. hosted.AsSpan(4),
            new("_NR_session_game_index", activity.GameSession),
            new("_NR_day_since_first_session", activity.DaysSinceFirstSession),
            new("_NR_retention_delay", activity.RetentionDelay),
            new("_NR_player_activity", activity.PlayerActivity),
            new("_NR_player_activity_week", activity.PlayerActivityLastWeek),
            new("_NR_RTP_history", SavedJson.Write(activity.RTPHistory)),
            new("_NR_global_payment_count", profile.PlayerRideVO.PaymentCountGlobal),
            new("group_test", profile.TestGroup),
            new("extra_currency_1", ProfileHelper.GetCurrencyById(CurrencyID.EXTRA_CURRENCY_1)),
            new("extra_currency_1_spent", profile.ExtraCurrency1Spent),
            new("city_status", status._Status),
            new("city_status_progress", status._Progress),
            new("total_income", city.DailySoftCurrencyIncomeTotal),
            new("city_buildings", city.Buildings),
            new("city_upgrades", city.Upgrades),
            new("city_decorations", city.Decorations),
            new("live_ops_active", GameModel.Instance._GameState.LiveOps.SlotID ?? ""),
            new("live_ops_time_left_hours", liveOpsEnd == default ? 0 : (liveOpsEnd - now).TotalHours),
            new("mini_events_active", miniEvent?.EventDefinition.EventID ?? "None"),
            new("mini_events_time_left_hours", miniEvent is null ? 0 : (miniEvent.NextEventStart - now).TotalHours),
            .. VipValues(),
        ];
    }

    private static EventValue[] VipValues()
    {
        // Without either service both VIP values are left out of the report, not sent as zero.
        if (VipService.Instance is not { } vip || ModificatorService.Instance?.Get<VipPointsModificator>() is not { } course)
            return [];
        // Convert changes its argument in place, so it gets a local copy and the total in the
        // service stays as it is.
        double points = vip.TotalSpend;
        course.Convert(ref points);
        return [new("vip_points", points), new("vip_status", $"{vip.GetVipStatusIndex()}")];
    }
}
