/*
 * Checks that ParseVersion joins the digits before any hyphen, and gives 0 without digits or
 * beyond the int range.
 */
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Tests.Player;

public sealed class VersionTests
{
    [Theory]
    [InlineData("1.2.3", 123)]
    [InlineData("1.20.345", 120345)]
    [InlineData("v2.0-beta3", 20)]
    [InlineData("unknown", 0)]
    [InlineData("99999999999", 0)]
    public void The_version_is_one_number(string text, int expected) => Assert.Equal(expected, SettingsConstats.ParseVersion(text));
}
