/*
 * Feeds formatted sums to a label through ShortSum and reads the text after one frame, in a world
 * with the culture of the case.
 */
using System.Globalization;

namespace Velmarin.Content.Tests.Kit;

public sealed class ShortSumTests
{
    /// <summary>
    /// Digits are cut, not rounded: $1,458,999,999 has ten digits, more than nine, and becomes
    /// 1.458 billion. Zeros at the end of the decimals go, so 2.000 is shown as $2B.
    /// </summary>
    [Theory]
    [InlineData("", 9, 3, "")]
    [InlineData("$0", 9, 3, "$0")]
    [InlineData("$999,999,999", 9, 3, "$999,999,999")]
    [InlineData("$1,458,999,999", 9, 3, "$1.458B")]
    [InlineData("$2,000,999,999", 9, 3, "$2B")]
    [InlineData("$110,526,000,000,000", 9, 3, "$110.526T")]
    [InlineData("$9,223,372,036,854,775,807", 9, 3, "$9223372.036T")]
    [InlineData("500", 3, 1, "500")]
    [InlineData("125,000", 3, 1, "125K")]
    [InlineData("3,590,000", 3, 1, "3.5M")]
    [InlineData("$103.278.999.999", 9, 3, "$103,278B", "de-DE")] // as a point groups the digits of sums beside it
    public void Long_sums_are_cut_to_what_is_read_at_a_glance(string whole, int full, int decimals, string expected, string culture = "")
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue, Culture = new CultureInfo(culture) });
        var shown = driver.World.Scene.Create("Sum").AddText("", TextStyles.Cream, 24);
        ShortSum.Before(shown, full, decimals).Text = whole;
        driver.Run();
        Assert.Equal(expected, shown.Text);
    }
}
