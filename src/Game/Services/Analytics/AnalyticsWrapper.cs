using Velmarin.Game.App;

namespace Velmarin.Game.Services;

/// <summary>
/// The one place that reports what the player does. Buttons report "Class/Method", failures "Class/Method/ error: …".
/// Works from the start of the run, with or without the component.
/// </summary>
public sealed partial class AnalyticsWrapper : Component
{
    public static void FirebaseTrack(string eventType, params ReadOnlySpan<EventValue> parameters) =>
        World.Current.Outside.Analytics.Log(eventType, parameters);

    public static void TrackButtonClick(string buttonName) => FirebaseTrack("button_click", new EventValue("button_name", buttonName));

    public static void TrackScreenOpen(ScreenItem screenItem) => FirebaseTrack("screen_open", new EventValue("screen_id", screenItem.GetPathId()));

    /// <summary>Also goes to the log as an error.</summary>
    public static void TrackException(string messsage, bool trackToCustomChannel = false)
    {
        World.Current.Log.Error("Log e: " + messsage);
        FirebaseTrack("exception", new EventValue("exception_message", messsage));
    }

    /// <summary>A line for the log alone.</summary>
    public static void TrackDebug(string messsage) => World.Current.Log.Info("Log w: " + messsage);
}
