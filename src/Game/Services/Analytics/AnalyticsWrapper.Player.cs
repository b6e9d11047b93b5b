/*
 * Reports the player's steps outside the spins: start and login, consent, tutorial, popups,
 * promotions, events and finished tournaments. Each method only names an event and its values and
 * passes them to CustomChannelTrack, which decides whether they are sent. A common value replaces
 * an event's own value of the same name, so a name added here must differ from those in
 * GetAnyEventProperies.
 */
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Game.Services;

// The player's way through the game, its events and tournaments.
public sealed partial class AnalyticsWrapper
{
    public static void TrackFirstRun() => CustomChannelTrack("first_run");
    public static void TrackQelGames() => CustomChannelTrack("games", new EventValue("count", 0));
    /// <summary>
    /// The profile is read even while the channel is off, because arguments are evaluated before
    /// CustomChannelTrack checks the switch.
    /// </summary>
    public static void TrackSessionLogin() => CustomChannelTrack("session_login", new EventValue("is_anonymous", PlayerProfile.Current.IsAnonymous ? 1 : 0));
    public static void TrackClearedLocalStorage() => CustomChannelTrack("local_storage_cleared");
    public static void TrackGDPR(string action) => CustomChannelTrack("gdpr_popup", new EventValue("action", action));
    /// <summary>
    /// This event's name ends with an underscore; "group_test" without it is the common value that
    /// carries the profile's test group.
    /// </summary>
    public static void TrackGroup(string version) => CustomChannelTrack("group_test_", new EventValue("version", version));
    public static void TrackUpdateNewVersion(string info) => CustomChannelTrack("update_new_version", new EventValue("info", info));
    public static void TrackTutorialStep(string stepId) => CustomChannelTrack("tutorial_step", new EventValue("stepId", stepId));
    public static void TrackImpression(string popupId) => CustomChannelTrack("impression", new EventValue("popup_id", popupId));

    public static void TrackMiniEvents(MiniEventAnalayticsType type, string eventID) =>
        CustomChannelTrack("mini_event", new EventValue("type", $"{type}"), new EventValue("event", eventID));

    public static void TrackLiveOps(LiveOpsAnalayticsType type, string? slotID, float progress) =>
        CustomChannelTrack("live_ops", new EventValue("type", $"{type}"), new EventValue("progress", progress));

    /// <summary>
    /// Passes the tournament's figures on unchanged, so whoever fills the data must have finished
    /// it before this call.
    /// </summary>
    public static void TrackSocialFinished(TournamentTrackingData data) => CustomChannelTrack(
        "social_slot",
        new EventValue("tournament_type", data.tournamentName),
        new EventValue("prize_pool", data.prizePool),
        new EventValue("prize_won", data.prizeWin),
        new EventValue("spins", data.spins),
        new EventValue("target_position", data.targetPosition),
        new EventValue("real_position", data.realPosition),
        new EventValue("players", data.playersCount),
        new EventValue("duration", data.tournamentLength),
        new EventValue("time_left_when_joined", data.joinTime),
        new EventValue("time_left_after_last_spin", data.leaveTime),
        new EventValue("finished_active", data.finishedActive));

    public static void TrackCrossPromo(string packageName, string info, int impression) => CustomChannelTrack(
        "cross_promo", new EventValue("packageName", packageName), new EventValue("info", info), new EventValue("impression", impression));
}
