namespace Velmarin.Game.Services;

public enum MiniEventAnalayticsType
{
    Started = 0,
    Click = 1,
}

public enum LiveOpsAnalayticsType
{
    Seen = 0,
    Started = 1,
    Played = 2,
    Finished = 3,
}

// The game's events.
public sealed partial class AnalyticsWrapper
{
    public static void TrackMiniEvents(MiniEventAnalayticsType type, string eventID) =>
        CustomChannelTrack("mini_event", new EventValue("type", $"{type}"), new EventValue("event", eventID));

    public static void TrackLiveOps(LiveOpsAnalayticsType type, string? slotID, float progress) =>
        CustomChannelTrack("live_ops", new EventValue("type", $"{type}"), new EventValue("progress", progress));
}
