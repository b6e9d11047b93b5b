/*
 * Hands reminders to the platform's notification service, turning the type into a category name on
 * the way.
 */
namespace Velmarin.Rules.Services;

/// <summary>Reminders that come when the game isn't played.</summary>
public static class NotificationWrapper
{
    public enum Types
    {
        Default = 0,
        Alert = 1,
        Wheel = 2,
        Coin = 3,
    }

    /// <summary>
    /// The id is the handle for CancelNotification, so callers must keep it stable.
    /// </summary>
    public static void Notification(int triggerinSeconds, string title, string text, int id, Types type) =>
        World.Current.Outside.Notifications.Schedule(id, triggerinSeconds, title, text, Category(type));

    public static void CancelNotification(int id) => World.Current.Outside.Notifications.Cancel(id);

    /// <summary>
    /// Default and undefined values both end as "default".
    /// </summary>
    private static string Category(Types type) => type switch
    {
        Types.Alert => "alert",
        Types.Wheel => "wheel",
        Types.Coin => "coin",
        _ => "default",
    };
}
