using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Services;
using Velmarin.Rules.Tournaments;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.Services;

/// <summary>
/// The one place that reports what the player does. Buttons report "Class/Method", failures "Class/Method/ error: …".
/// Reports work from the start of the run; the component only listens.
/// </summary>
public sealed partial class AnalyticsWrapper : Component
{
    /// <summary>How long they stay open is reported.</summary>
    private static readonly string[] AllowedPopups = [ScreenPaths.CityShop, ScreenPaths.CityStatus];

    private static State Session => World.Current.Get<State>();

    /// <summary>Follows the screen manager's popups; the session's clock starts.</summary>
    public void InitializeAnalytics()
    {
        ScreenHolder.Instance.SIGNAL_SCREEN_CHANGED.Add(TrackScreenOpen);
        ScreenHolder.Instance.SIGNAL_POP_UP_CHANGED.Add(TrackScreenOpen);
        ScreenHolder.Instance.SIGNAL_CLOSE_POPUP.Add(OnPopupClosed);
        ScreenHolder.Instance.SIGNAL_POP_UP_CHANGED.Add(OnPopupChanged);
        TrackSessionStart();
    }

    /// <summary>Sends an event; once the profile is there, the player's common values follow its own.</summary>
    public static void FirebaseTrack(string eventType, params ReadOnlySpan<EventValue> parameters)
    {
        World.Current.Outside.Analytics.Log(eventType, IsPlayerKnown ? [.. parameters, .. CommonValues()] : parameters);
    }

    public static void TrackButtonClick(string buttonName) => FirebaseTrack("button_click", new EventValue("button_name", buttonName));

    /// <summary>The machine screen is told apart by its machine.</summary>
    public static void TrackScreenOpen(ScreenItem screenItem)
    {
        var id = screenItem.GetPathId();
        if (id == ScreenPaths.Machine && SlotsFactory.ChosenMachine is { } machine)
            id += "/" + machine._SlotId;
        FirebaseTrack("screen_open", new EventValue("screen_id", id));
    }

    /// <summary>Also goes to the log as an error.</summary>
    public static void TrackException(string messsage, bool trackToCustomChannel = false) => Reports.Fail(messsage);

    /// <summary>A line for the log alone.</summary>
    public static void TrackDebug(string messsage) => World.Current.Log.Info("Log w: " + messsage);

    public static void TrackLevelUp() => FirebaseTrack("level_up");

    public static void TrackSessionStart() => StartSession("process_start");

    /// <summary>The player came back after a long while: a new session by the numbers.</summary>
    public static void TrackSessionStartVirtual() => StartSession("session_start_virtual");

    /// <summary>Listens to the rules.</summary>
    protected override void HandleCreated()
    {
        base.HandleCreated();
        Reports.Failed.Add(SendException);
        Reports.ButtonClicked.Add(TrackButtonClick);
        Reports.GroupChosen.Add(TrackGroup);
        Reports.MiniEvent.Add(TrackMiniEvents);
        Reports.LiveOps.Add(TrackLiveOps);
        Reports.GameSessionEnds.Add(TrackGameSessionEnd);
        Reports.Paid.Add(TrackRealPayment);
        TournamentTrackingData.Finished.Add(TrackSocialFinished);
        HearCity();
    }

    private static void StartSession(string eventType)
    {
        Session.StartTime = World.Current.Clock.RealTime;
        CustomChannelTrack(eventType);
    }

    private static void SendException(string message) => FirebaseTrack("exception", new EventValue("exception_message", message));

    private static EventValue[] CommonValues()
    {
        var level = ProfileHelper.GetPlayerLevel();
        return
        [
            new("player_level", level),
            new("player_level_progress", Math.Round(level + ProfileHelper.GetLevelProgress(), 4, MidpointRounding.AwayFromZero)),
            new("player_credits", ProfileHelper.GetSoftCurrency()),
            new("player_session", ProfileHelper.GetPlayerSession()),
            new("player_min_bet", ProfileHelper.GetMinBetByPlayerLevel(level, "default")),
            new("player_max_bet", ProfileHelper.GetMaxBetByPlayerLevel(level, "default")),
            new("player_current_bet", GameModel.Instance._GameState.CurrentSelectedBet),
            new("player_total_spins", ProfileHelper.GetTotalSpins()),
            new("purchase_tier", ProfileHelper.GetCurrentPurchaseTier()),
            new("time_to_free_coins", (long)LuckySpin.GetLuckyTimerFloat()),
            new("session_duration", (long)(World.Current.Clock.RealTime - Session.StartTime)),
            new("app_version", SettingsConstats.APP_VERSION),
        ];
    }

    private void OnPopupChanged(ScreenItem item)
    {
        if (AllowedPopups.Contains(item.GetPathId()))
            SimpleTimer.CreateTimer(item.GetPathId());
    }

    private void OnPopupClosed(ScreenItem item, bool closeAll)
    {
        if (!AllowedPopups.Contains(item.GetPathId()))
            return;
        var seconds = SimpleTimer.GetSecondsElapsed(item.GetPathId());
        SimpleTimer.CreateTimer(item.GetPathId());
        if (seconds > 0)
            CustomChannelTrack("popup_closed", new EventValue("screenItem", item.GetPathId()), new EventValue("duration", seconds));
    }

    private sealed class State
    {
        /// <summary>Real time at the start of the session.</summary>
        public double StartTime { get; set; }

        /// <summary>Spins were made since the last report of them.</summary>
        public bool IsSpinning { get; set; }
        public SpinStatistics Spins { get; set; } = new();

        /// <summary>Since the start of the run.</summary>
        public SpinStatistics AllSpins { get; } = new();

        /// <summary>The machine of the latest spin.</summary>
        public string SlotType { get; set; } = "NotPlayed";

        /// <summary>The latest purchase's values; none without one.</summary>
        public EventValue[]? LastRealPaymentData { get; set; }
        public bool IsCustomChannelOn { get; set; } = true;
    }
}
