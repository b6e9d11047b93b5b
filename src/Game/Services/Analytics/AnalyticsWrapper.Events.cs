/*
 * Reports mini events and live events through CustomChannelTrack; the type is sent as the enum
 * member's name, so renaming a member changes the reported value.
 */
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Services;

// The game's events.
public sealed partial class AnalyticsWrapper
{
    public static void TrackMiniEvents(MiniEventAnalayticsType type, string eventID) =>
        CustomChannelTrack("mini_event", new EventValue("type", $"{type}"), new EventValue("event", eventID));

    public static void TrackLiveOps(LiveOpsAnalayticsType type, string? slotID, float progress) =>
        CustomChannelTrack("live_ops", new EventValue("type", $"{type}"), new EventValue("progress", progress));
}
