using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Services;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Services;

/// <summary>
/// The one place that reports what the player does. Buttons report "Class/Method", failures "Class/Method/ error: …".
/// Reports work from the start of the run; the component only listens.
/// </summary>
public sealed partial class AnalyticsWrapper : Component
{
    private static readonly string[] AllowedPopups =
    [
        "Prefabs/CityPrefabs/CityShopPopUp",
        "Prefabs/CityPrefabs/CityStatusInfoPopup",
    ];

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

    /// <summary>Follows the adverts.</summary>
    public void InitAdsListeners()
    {
    }

    /// <summary>Sends an event; once the profile is there, the player's common values follow its own.</summary>
    public static void FirebaseTrack(string eventType, params ReadOnlySpan<EventValue> parameters)
    {
        var isKnown = PlayerProfile.IsComplete && World.Current.Peek<TimeManager>() is not null;
        World.Current.Outside.Analytics.Log(eventType, isKnown ? [.. parameters, .. CommonValues()] : parameters);
    }

    public static void TrackButtonClick(string buttonName) => FirebaseTrack("button_click", new EventValue("button_name", buttonName));

    /// <summary>The machine screen is told apart by its machine.</summary>
    public static void TrackScreenOpen(ScreenItem screenItem)
    {
        var id = screenItem.GetPathId();
        if (screenItem.GetPathId() == ScreenPaths.Machine && SlotsFactory.OpenMachine is { } machine)
            id += "/" + machine._SlotId;
        FirebaseTrack("screen_open", new EventValue("screen_id", id));
    }

    /// <summary>Also goes to the log as an error.</summary>
    public static void TrackException(string messsage, bool trackToCustomChannel = false) => Reports.Fail(messsage);

    /// <summary>A line for the log alone.</summary>
    public static void TrackDebug(string messsage) => World.Current.Log.Info("Log w: " + messsage);

    public static void TrackLevelUp() => FirebaseTrack("level_up");

    public static void TrackPurchaseFailed(string purchaseProductId, string gameProductId, string reason) => FirebaseTrack(
        "purchase_failed",
        new EventValue("purchase_product_id", purchaseProductId),
        new EventValue("game_product_id", gameProductId),
        new EventValue("failure_reason", reason));

    public static void TrackRealPayment(
        string paymentSystem, string purchaseToken, string purchaseProductId, string gameProductId,
        string currency, double grossAmount, double baseCost, long coinsBefore, long lastOpenVipTablePopupTicks)
    {
        TrackSpinEnd("real_payment");
        FirebaseTrack(
            "real_payment",
            new EventValue("payment_system", paymentSystem),
            new EventValue("purchase_token", purchaseToken),
            new EventValue("purchase_product_id", purchaseProductId),
            new EventValue("game_product_id", gameProductId),
            new EventValue("currency", currency),
            new EventValue("grossAmount", grossAmount),
            new EventValue("base_cost", baseCost),
            new EventValue("player_credits_before", coinsBefore));
    }

    public static void TrackSessionStart() => Session.StartTime = World.Current.Clock.RealTime;

    /// <summary>The player came back after a long while: a new session by the numbers.</summary>
    public static void TrackSessionStartVirtual() => TrackSessionStart();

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
            new("time_to_free_coins", (long)LuckyWheel.GetLuckyTimerFloat()),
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
    }
}
