namespace Velmarin.Game.Services;

// Detailed reports. They have no receiver: what matters is what some of them do beside reporting.
public sealed partial class AnalyticsWrapper
{
    public static void TrackFirstRun() => CustomChannelTrack("first_run");
    public static void TrackQelGames() => CustomChannelTrack("games", new EventValue("count", 0));
    public static void TrackSessionLogin() => CustomChannelTrack("session_login");
    public static void TrackClearedLocalStorage() => CustomChannelTrack("local_storage_cleared");
    public static void TrackGDPR(string action) => CustomChannelTrack("gdpr_popup", new EventValue("action", action));
    public static void TrackGroup(string version) => CustomChannelTrack("group_test_", new EventValue("version", version));
    public static void TrackUpdateNewVersion(string info) => CustomChannelTrack("update_new_version", new EventValue("info", info));

    public static void TrackTutorialStep(string stepId) => CustomChannelTrack("tutorial_step", new EventValue("stepId", stepId));
    public static void TrackImpression(string popupId) => CustomChannelTrack("impression", new EventValue("popup_id", popupId));

    /// <summary>Before the bet is charged.</summary>
    public static void ReportSpinStart(long currentCoins, long bet, bool autoplay)
    {
    }

    public static void ReportSpinEnd(long currentCoins, long coinsWin, float totalWinMultiplier, bool featureGame)
    {
    }

    /// <summary>A decided card of the double-up gamble; after it the prize stands at winDouble.</summary>
    public static void ReportRisk(long playerCurrency, long doubleCoins, long winDouble, int riskLevelAchieved)
    {
    }

    public static void TrackDoubleRewardMax(long reward) => CustomChannelTrack("double_reward_max", new EventValue("reward", reward));

    public static void TrackFeatureBooks(params ReadOnlySpan<EventValue> properties) => CustomChannelTrack("feature_game_books", properties);

    public static void VideoRewarded(string wherePressed, float winMultiplier) =>
        CustomChannelTrack("video_rewarded", new EventValue("placement", wherePressed), new EventValue("win_multiplier", winMultiplier));

    /// <summary>The player leaves the game.</summary>
    public static void TrackSessionEnd()
    {
    }

    /// <summary>The player stops spinning, for whatever cause.</summary>
    public static void TrackSpinEnd(string endCause) => App.UserSpinCreditHistory.ActionSpinEnd();

    private static void CustomChannelTrack(string eventType, params ReadOnlySpan<EventValue> properties)
    {
    }
}
