/*
 * Checks how StringHelper writes amounts: grouped currency, the short K/M/B form and the form with
 * up to two decimals. The currency theory changes the current culture for each row, so it alone
 * has state to put back.
 */
using System.Globalization;
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tests.Foundation;

public sealed class AmountTests
{
    [Theory]
    [InlineData("en-US", 0, false, "0")]
    [InlineData("en-US", 1_234_567, true, "$1,234,567")]
    [InlineData("en-US", -1_000, true, "$-1,000")]
    [InlineData("de-DE", 1_234_567, false, "1.234.567")]
    [InlineData("sk-SK", 9_223_372_036_854_775_807, false, "9\u00A0223\u00A0372\u00A0036\u00A0854\u00A0775\u00A0807")]
    public void Amounts_follow_the_culture(string culture, long value, bool prefix, string expected)
    {
        // The finally block restores this even when the assertion throws; otherwise later code on
        // the same thread would format by the row's culture.
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        try
        {
            Assert.Equal(expected, StringHelper.FormatCurrency(value, prefix));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    /// <summary>
    /// Both sides go through the formatter, so the check holds in any culture. The cut is toward
    /// zero: -0.9 reads like 0, where rounding down would give -1.
    /// </summary>
    [Theory]
    [InlineData(1234.99, 1234)]
    [InlineData(-0.9, 0)]
    public void Decimals_are_cut_off(double value, long shown) =>
        Assert.Equal(StringHelper.FormatCurrency(shown, true), StringHelper.FormatCurrency(value, true));

    /// <summary>
    /// The unit is chosen before rounding: 999,950 is 999.95 thousand, which rounds to 1000 and
    /// stays in K. B is the largest unit here, and the negative amount is written out in full.
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(1_000, "1K")]
    [InlineData(1_050, "1.1K")] // half away from zero
    [InlineData(12_345, "12.3K")]
    [InlineData(999_950, "1000K")]
    [InlineData(1_234_567, "1.2M")]
    [InlineData(1_250_000_000, "1.3B")]
    [InlineData(1_234_000_000_000, "1234B")]
    [InlineData(-5_000_000, "-5,000,000")]
    [InlineData(-0.4, "0")]
    public void Short_amounts(double value, string expected) =>
        Assert.Equal(expected, StringHelper.FormatNumberToShortString(value));

    /// <summary>
    /// The decimals shrink as the number grows: 12.34k keeps two, 123.456k becomes 123.5k, and
    /// 99.999999M rounds up to a bare 100M.
    /// </summary>
    [Theory]
    [InlineData(9_999, "9,999")]
    [InlineData(12_340, "12.34k")]
    [InlineData(123_456, "123.5k")]
    [InlineData(1_234_567, "1.23M")]
    [InlineData(99_999_999, "100M")]
    [InlineData(123_456_789, "123.5M")]
    public void Numbers_with_up_to_two_decimals(long value, string expected) =>
        Assert.Equal(expected, StringHelper.FormatNumber(value));
}
