/*
 * Holds a date-time as a bare tick count and hands it back as a DateTime whenever calendar work is
 * needed. Each operation that moves the time builds a new value and leaves this one alone; steps
 * in seconds, minutes, hours and days all pass through AddMilliseconds and share its rounding. The
 * operators set this type against a plain DateTime, in either order, so two wrapped values are
 * compared by unwrapping one of them first.
 */
namespace Velmarin.Rules.Foundation;

/// <summary>A point in time in saved records. Its kind isn't kept: only ticks are compared.</summary>
public struct SerializableDateTime
{
    /// <summary>
    /// A default value has 0 ticks and reads as midnight on 1 January of year 1.
    /// </summary>
    [Saved]
    private long _ticks;

    /// <summary>
    /// Nothing is converted to UTC here: one instant read as local time and as UTC gives two
    /// different values wherever the zone has an offset.
    /// </summary>
    public SerializableDateTime(DateTime dateTime) => _ticks = dateTime.Ticks;

    public DateTime DateTime
    {
        // The result has the kind Unspecified, so ToUniversalTime would treat it as local time.
        readonly get => new(_ticks);
        set => _ticks = value.Ticks;
    }

    public readonly SerializableDateTime Date => new(DateTime.Date);
    public readonly int Month => DateTime.Month;
    public readonly int Day => DateTime.Day;

    /// <summary>
    /// A result outside the years 1 to 9999 throws ArgumentOutOfRangeException, as with DateTime
    /// itself.
    /// </summary>
    public readonly SerializableDateTime Add(TimeSpan timeSpan) => new(DateTime + timeSpan);
    public readonly SerializableDateTime Add(SerializableTimeSpan timeSpan) => new(DateTime + timeSpan.TimeSpan);
    public readonly SerializableDateTime AddTicks(long ticks) => new(DateTime.AddTicks(ticks));

    // Fractions are rounded to the millisecond, which the platform's own operations no longer do.
    public readonly SerializableDateTime AddMilliseconds(double milliseconds) =>
        Add(TimeSpan.FromMilliseconds((long)Math.Round(milliseconds, MidpointRounding.AwayFromZero)));

    /// <summary>
    /// With 1.2346 seconds, 1234.6 is rounded and the time moves by 1235 ms; 0.0004 seconds move it
    /// by nothing.
    /// </summary>
    public readonly SerializableDateTime AddSeconds(double seconds) => AddMilliseconds(seconds * 1000);
    public readonly SerializableDateTime AddMinutes(double minutes) => AddMilliseconds(minutes * 60_000);
    public readonly SerializableDateTime AddHours(double hours) => AddMilliseconds(hours * 3_600_000);
    public readonly SerializableDateTime AddDays(double days) => AddMilliseconds(days * 86_400_000);
    /// <summary>
    /// A day that the target month lacks becomes its last one: 31 January plus one month is 28 or
    /// 29 February.
    /// </summary>
    public readonly SerializableDateTime AddMonths(int months) => new(DateTime.AddMonths(months));
    public readonly SerializableDateTime AddYears(int years) => new(DateTime.AddYears(years));
    public readonly SerializableDateTime Subtract(TimeSpan timeSpan) => new(DateTime - timeSpan);
    public readonly TimeSpan Subtract(DateTime dateTime) => DateTime - dateTime;

    public static TimeSpan operator -(SerializableDateTime a, DateTime b) => new(a._ticks - b.Ticks);
    public static TimeSpan operator -(DateTime a, SerializableDateTime b) => new(a.Ticks - b._ticks);
    public static bool operator >(SerializableDateTime a, DateTime b) => a._ticks > b.Ticks;
    public static bool operator >(DateTime a, SerializableDateTime b) => a.Ticks > b._ticks;
    public static bool operator <(SerializableDateTime a, DateTime b) => a._ticks < b.Ticks;
    public static bool operator <(DateTime a, SerializableDateTime b) => a.Ticks < b._ticks;
    public static bool operator >=(SerializableDateTime a, DateTime b) => a._ticks >= b.Ticks;
    public static bool operator >=(DateTime a, SerializableDateTime b) => a.Ticks >= b._ticks;
    public static bool operator <=(SerializableDateTime a, DateTime b) => a._ticks <= b.Ticks;
    public static bool operator <=(DateTime a, SerializableDateTime b) => a.Ticks <= b._ticks;
    /// <summary>
    /// Unlike Equals, this accepts a plain date-time: with the same ticks, == is true while Equals
    /// is false.
    /// </summary>
    public static bool operator ==(SerializableDateTime a, DateTime b) => a._ticks == b.Ticks;
    public static bool operator ==(DateTime a, SerializableDateTime b) => a.Ticks == b._ticks;
    public static bool operator !=(SerializableDateTime a, DateTime b) => a._ticks != b.Ticks;
    public static bool operator !=(DateTime a, SerializableDateTime b) => a.Ticks != b._ticks;

    /// <summary>A plain date-time is never equal.</summary>
    public override readonly bool Equals(object? obj) => obj is SerializableDateTime other && other._ticks == _ticks;
    public override readonly int GetHashCode() => _ticks.GetHashCode();
}
