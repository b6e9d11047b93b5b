/*
 * Checks which settings ServerModel holds after it is given a text that is empty, partial,
 * complete or unreadable.
 */
using Velmarin.Game.Services;

namespace Velmarin.Game.Tests.Services;

public sealed class ServerModelTests
{
    [Theory]
    [InlineData("", 12, 80, 0)] // the built-in defaults
    [InlineData("{}", 0, 90, 0)] // a text that says nothing has plainer ones
    [InlineData("""{"Version":7,"UpdateReward":3}""", 7, 90, 3)]
    [InlineData("no record", 12, 80, 0)]
    public void A_text_replaces_the_whole_record(string text, int version, int delay, long reward)
    {
        using var driver = new Driver();
        // Only one row can cause this line, so Expect permits it without demanding it.
        driver.Expect("ServerModel InitConfig:'no record' is an invalid");
        var model = driver.World.Scene.Create("Server").Add<ServerModel>();
        var changes = 0;
        model.SignalServerConfigChanged.Add(() => changes++);

        model.UpdateConfig(text);

        var config = model.CurrentServerConfig;
        // The signal comes once in each case, even when the text was of no use.
        Assert.Equal((version, delay, reward, 1), (config.Version, config.ServerAdsConfig!.InterestialDelay, config.UpdateReward, changes));
        Assert.Equal(5, config.AdsInterstitial.Count);
    }
}
