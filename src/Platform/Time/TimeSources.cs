namespace Velmarin.Platform;

/// <summary>The wall clock of a run.</summary>
public interface ITimeSource
{
    DateTime UtcNow { get; }
    TimeZoneInfo Zone { get; }
}

/// <summary>The machine's clock, moved by a fixed offset.</summary>
public sealed class SystemTime(TimeSpan offset = default) : ITimeSource
{
    public DateTime UtcNow => TimeProvider.System.GetUtcNow().UtcDateTime + offset;
    public TimeZoneInfo Zone => TimeZoneInfo.Local;
}

/// <summary>A clock moved by hand; begins on a Monday at noon.</summary>
public sealed class ManualTime : ITimeSource
{
    public DateTime UtcNow { get; set; } = new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc);
    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;
    public void Advance(TimeSpan time) => UtcNow += time;
}
