namespace Velmarin.Game.Services;

// Detailed reports, without the player's common values.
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

    public static void TrackDoubleRewardMax(long reward) => CustomChannelTrack("double_reward_max", new EventValue("reward", reward));

    public static void TrackFeatureBooks(params ReadOnlySpan<EventValue> properties) => CustomChannelTrack("feature_game_books", properties);

    public static void VideoRewarded(string wherePressed, float winMultiplier) =>
        CustomChannelTrack("video_rewarded", new EventValue("placement", wherePressed), new EventValue("win_multiplier", winMultiplier));

    public static void TrackCrossPromo(string packageName, string info, int impression) => CustomChannelTrack(
        "cross_promo", new EventValue("packageName", packageName), new EventValue("info", info), new EventValue("impression", impression));

    private static void CustomChannelTrack(string eventType, params ReadOnlySpan<EventValue> properties) =>
        World.Current.Outside.Analytics.Log(eventType, properties);
}
