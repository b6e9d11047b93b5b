namespace Velmarin.Game.Foundation;

/// <summary>Says that the device is online, and holds the wall-clock reading that the timers start from.</summary>
public sealed class InternetChecker : Component
{
    private bool m_DispatchServerTime;

    /// <summary>None before it is made.</summary>
    public static InternetChecker Instance => World.Current.Peek<InternetChecker>()!;

    public Signal<bool> SignalStatusChanged { get; } = new();
    public Signal SignalRefreshServerTime { get; } = new();
    public bool IsInternetAvailable { get; private set; }
    public bool FirstCheckingInProgress { get; set; }

    /// <summary>The device's local time at the last check.</summary>
    public DateTime ServerTimeUtc { get; private set; }

    public void CheckConnection()
    {
        var isNews = !IsInternetAvailable || FirstCheckingInProgress;
        IsInternetAvailable = true;
        if (isNews)
        {
            FirstCheckingInProgress = false;
            SignalStatusChanged.Dispatch(true);
        }

        ServerTimeUtc = World.Current.Clock.LocalNow;
        if (m_DispatchServerTime)
        {
            m_DispatchServerTime = false;
            SignalRefreshServerTime.Dispatch();
        }
    }

    /// <summary>Reads the clock again and tells so: a desktop may have slept while the game was out of focus.</summary>
    public void RefreshServerTime()
    {
        m_DispatchServerTime = true;
        CheckConnection();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        FirstCheckingInProgress = true;
        CheckConnection();
    }
}
