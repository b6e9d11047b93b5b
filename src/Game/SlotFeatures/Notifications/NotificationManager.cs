namespace Velmarin.Game.SlotFeatures;

/// <summary>Shows notices within the game.</summary>
public sealed class NotificationManager : Component
{
    /// <summary>None before it is made.</summary>
    public static NotificationManager? Instance => World.Current.Peek<NotificationManager>();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
