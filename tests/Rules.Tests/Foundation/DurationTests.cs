/*
 * Checks the texts made from a number of seconds, and the arithmetic of the serializable date and
 * time span. The tests share no state; each calls the helpers directly and compares with fixed
 * values.
 */
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tests.Foundation;

public sealed class DurationTests
{
    /// <summary>
    /// Simple and digital let the hours run past 24, while the suffix style splits off days: 90,000
    /// seconds are 25h or 1d 1h. The one-unit style cuts minutes and hours down, so 35,999 gives 9
    /// hours, but changes to days at ten hours and rounds those up: 25 hours are 2 days.
    /// </summary>
    [Theory]
    // seconds, simple, digital, one unit, with suffixes
    [InlineData(-1, "", "", "", "")]
    [InlineData(0, "", "00:00", "last minute", "0m 0s")]
    [InlineData(0.5, "", "00:00", "last minute", "0m 0s")]
    [InlineData(65, "1m 5s", "01:05", "1 minute", "1m 5s")]
    [InlineData(3599, "59m 59s", "59:59", "59 minutes", "59m 59s")]
    [InlineData(3600, "1h", "01:00:00", "1 hour", "1h 0m 0s")]
    [InlineData(7200, "2h", "02:00:00", "2 hours", "2h 0m 0s")]
    [InlineData(35999, "9h 59m 59s", "09:59:59", "9 hours", "9h 59m 59s")]
    [InlineData(36000, "10h", "10:00:00", "1 day", "10h 0m 0s")]
    [InlineData(86400, "24h", "24:00:00", "1 day", "1d 0h 0m 0s")]
    [InlineData(90000, "25h", "25:00:00", "2 days", "1d 1h 0m 0s")]
    [InlineData(360000, "100h", "100:00:00", "5 days", "4d 4h 0m 0s")]
    public void Styles(float seconds, string simple, string digital, string sort, string suffix) =>
        Assert.Equal(
            (simple, digital, sort, suffix),
            (DateTimeHelper.GetFormatByType(seconds, FormatType.SIMPLE), DateTimeHelper.GetFormatByType(seconds, FormatType.DIGITAL),
                DateTimeHelper.GetFormatByType(seconds, FormatType.SORT), DateTimeHelper.GetFormatByType(seconds, FormatType.SUFFIX)));

    [Fact]
    public void Saved_times_compare_ticks_and_round_to_milliseconds()
    {
        var local = new DateTime(2024, 1, 31, 12, 0, 0, DateTimeKind.Local);
        var saved = new SerializableDateTime(local);
        // The kinds differ but the ticks are equal, and no time zone is applied, so this holds on
        // a machine in any zone.
        Assert.True(saved == new DateTime(2024, 1, 31, 12, 0, 0, DateTimeKind.Utc));
        // February has no 31st, so the day falls back to the month's last, the 29th in a leap
        // year.
        Assert.Equal(new DateTime(2024, 2, 29, 12, 0, 0), saved.AddMonths(1).DateTime);
        // 0.0016 seconds are 1.6 milliseconds, which round to 2.
        Assert.Equal(TimeSpan.FromMilliseconds(2), saved.AddSeconds(0.0016) - local);
        Assert.Equal(TimeSpan.FromHours(2), new SerializableTimeSpan(TimeSpan.FromMinutes(90)) + TimeSpan.FromMinutes(30));
    }

    /// <summary>
    /// 360,000 / 3,600 = 100 hours, which widen the first field instead of wrapping at 24.
    /// </summary>
    [Theory]
    [InlineData(5, "00:00:05")]
    [InlineData(3725, "01:02:05")]
    [InlineData(360_000, "100:00:00")]
    public void Hours_go_on_past_a_day(float seconds, string time) => Assert.Equal(time, QelUtils.FormatTime(seconds));
}
