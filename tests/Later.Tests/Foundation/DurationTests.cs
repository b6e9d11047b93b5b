/*
 * Checks two ways of writing a duration, with colons and with unit letters.
 */
using Velmarin.Later.Foundation;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Tests.Foundation;

public sealed class DurationTests
{
    /// <summary>
    /// Once a part is shown, the smaller ones stay even when zero: 360000 s are 100 hours, so 4
    /// days, 4 hours, 0 and 0. The digital form keeps a minute of 0 as well.
    /// </summary>
    [Theory]
    [InlineData(5, "0:05", "5s")]
    [InlineData(65, "01:05", "1m 5s")]
    [InlineData(3725, "01:02:05", "1h 2m 5s")]
    [InlineData(360_000, "04:04:00:00", "4d 4h 0m 0s")]
    public void Leading_parts_of_zero_are_left_out(float seconds, string digital, string countdown) =>
        Assert.Equal((digital, countdown), (DateTimeHelper.FormatTimeIntervalDigital(seconds), DateTimeHelper.FormatTimeIntervalCountdown(seconds)));
}
