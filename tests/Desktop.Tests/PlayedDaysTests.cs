using Velmarin.Desktop.Days;

namespace Velmarin.Desktop.Tests;

public sealed class PlayedDaysTests
{
    /// <summary>A new player, and one for whom every machine is open; crashes among their sittings.</summary>
    [Theory]
    [InlineData(1, null, null)]
    [InlineData(2, 60, 50_000_000_000)]
    public void Every_coin_and_gem_of_some_days_has_a_source(ulong seed, int? level, long? coins)
    {
        var output = new StringWriter();
        Assert.Empty(PlayedDays.Run(output, days: 3, seed, level, coins, spinsPerSession: 40));
        Assert.Contains("crash", output.ToString());
    }
}
