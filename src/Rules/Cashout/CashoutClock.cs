namespace Velmarin.Rules.Cashout;

/// <summary>The reward layer's own time in UTC: the server's once it is known, until then the device's.</summary>
public sealed class CashoutClock
{
    /// <summary>How far the device is ahead, in ticks; 0 while unknown.</summary>
    private long timeOffset;

    public static CashoutClock Instance => World.Current.Get<CashoutClock>();

    public static DateTime Now => World.Current.Clock.UtcNow.AddTicks(-Instance.timeOffset);

    /// <summary>The server's time in milliseconds since 1970. A time that no calendar knows counts as unknown.</summary>
    public void Set(long milliseconds)
    {
        const long Latest = 253_402_300_799_999;
        timeOffset = milliseconds is > 0 and <= Latest
            ? World.Current.Clock.UtcNow.Ticks - DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).Ticks
            : 0;
    }
}
