namespace Velmarin.Rules.Cashout;

/// <summary>A moment as it is saved: ticks since 1601 in UTC, 0 when there is none.</summary>
public sealed class JsonDateTime
{
    public long value;

    public bool IsNull => value == 0;

    public static JsonDateTime Now => new() { value = CashoutClock.Now.ToFileTimeUtc() };

    /// <summary>How long ago it was; none without a moment.</summary>
    public TimeSpan? Age => IsNull ? null : TimeSpan.FromTicks(CashoutClock.Now.ToFileTimeUtc() - value);
}
