/*
 * Checks two small timed components against a running scene: a text that moves from stop to stop,
 * and an object that hides itself after a while. Both tests let the driver pass the time and look
 * at places or states in between.
 */
using Velmarin.Later.UiToolkit;

namespace Velmarin.Later.Tests.UiToolkit;

public sealed class SmallWidgetTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_ticker_rests_at_each_stop_and_comes_in_again_from_the_right()
    {
        var text = driver.World.Scene.Create("Text");
        driver.World.Scene.Create("Ticker").Add(new SpecialOfferButtonScript { textInfo = text });
        // The seconds add up, so the text is looked at after 1.9, 3.9, 8.9 and 11.9 seconds.
        foreach (var (seconds, place) in new[] { (1.9, 0), (2, -122), (5, -257), (3, -387) })
        {
            driver.RunSeconds(seconds);
            Assert.Equal(place, text.LocalPosition.X, 1f);
        }

        driver.RunSeconds(0.2);
        Assert.InRange(text.LocalPosition.X, 1, 130);
    }

    [Fact]
    public void Things_hide_after_their_time_each_time_they_are_shown()
    {
        var (item, other) = (driver.World.Scene.Create("Item"), driver.World.Scene.Create("Other"));
        var hiding = item.Add(new AutoDestroy { Others = [other], _AutoDestroyChildreen = true });
        driver.RunSeconds(1.2);
        Assert.True(item.Active);
        hiding._AutoGameObjectVisibleFalse = true;
        driver.RunSeconds(1.2);
        Assert.Equal((false, true), (item.Active, other.IsDestroyed));
        item.Active = true;
        // The time counts anew from the showing: still there after 0.8 seconds, gone after 1.2.
        driver.RunSeconds(0.8);
        Assert.True(item.Active);
        driver.RunSeconds(0.4);
        Assert.False(item.Active);
    }
}
