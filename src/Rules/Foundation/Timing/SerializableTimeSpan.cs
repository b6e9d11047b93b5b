/*
 * Holds a length of time as a tick count that can be saved, and turns it back into a TimeSpan for
 * reading, arithmetic and comparison. The operators take a plain TimeSpan on one side, and sums
 * and differences come out as plain TimeSpan too, so a result must be wrapped again before it is
 * stored.
 */
namespace Velmarin.Rules.Foundation;

/// <summary>A length of time in saved records.</summary>
public struct SerializableTimeSpan
{
    [Saved]
    private long _ticks;

    public SerializableTimeSpan(TimeSpan timeSpan) => _ticks = timeSpan.Ticks;

    public TimeSpan TimeSpan
    {
        readonly get => new(_ticks);
        set => _ticks = value.Ticks;
    }

    /// <summary>
    /// Days down to Milliseconds are the parts of one length, while the Total properties express
    /// all of it in one unit: 90 minutes have Hours 1, Minutes 30 and TotalHours 1.5. In a negative
    /// length the parts are negative too: -1 and -30.
    /// </summary>
    public readonly int Days => TimeSpan.Days;
    public readonly int Hours => TimeSpan.Hours;
    public readonly int Minutes => TimeSpan.Minutes;
    public readonly int Seconds => TimeSpan.Seconds;
    public readonly int Milliseconds => TimeSpan.Milliseconds;
    public readonly double TotalDays => TimeSpan.TotalDays;
    public readonly double TotalHours => TimeSpan.TotalHours;
    public readonly double TotalMinutes => TimeSpan.TotalMinutes;
    public readonly double TotalSeconds => TimeSpan.TotalSeconds;
    public readonly double TotalMilliseconds => TimeSpan.TotalMilliseconds;

    public readonly TimeSpan Subtract(TimeSpan timeSpan) => TimeSpan - timeSpan;
    public override readonly int GetHashCode() => _ticks.GetHashCode();

    /// <summary>
    /// Sums and differences beyond the range of TimeSpan throw OverflowException instead of
    /// wrapping round.
    /// </summary>
    public static TimeSpan operator -(SerializableTimeSpan a, TimeSpan b) => a.TimeSpan - b;
    public static TimeSpan operator -(TimeSpan a, SerializableTimeSpan b) => a - b.TimeSpan;
    public static TimeSpan operator +(SerializableTimeSpan a, TimeSpan b) => a.TimeSpan + b;
    public static TimeSpan operator +(TimeSpan a, SerializableTimeSpan b) => a + b.TimeSpan;
    public static bool operator >(SerializableTimeSpan a, TimeSpan b) => a.TimeSpan > b;
    public static bool operator >(TimeSpan a, SerializableTimeSpan b) => a > b.TimeSpan;
    public static bool operator <(SerializableTimeSpan a, TimeSpan b) => a.TimeSpan < b;
    public static bool operator <(TimeSpan a, SerializableTimeSpan b) => a < b.TimeSpan;
    public static bool operator >=(SerializableTimeSpan a, TimeSpan b) => a.TimeSpan >= b;
    public static bool operator >=(TimeSpan a, SerializableTimeSpan b) => a >= b.TimeSpan;
    public static bool operator <=(SerializableTimeSpan a, TimeSpan b) => a.TimeSpan <= b;
    public static bool operator <=(TimeSpan a, SerializableTimeSpan b) => a <= b.TimeSpan;
}
