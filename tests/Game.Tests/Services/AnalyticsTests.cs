/*
 * Checks the events that AnalyticsWrapper sends while there is no player profile. Its static
 * methods need the component in the scene, and the Recorder, set in through the driver's seams,
 * turns each event into one line of text.
 */
using Velmarin.Game.Services;

namespace Velmarin.Game.Tests.Services;

public sealed class AnalyticsTests
{
    [Fact]
    public void Before_the_profile_is_there_an_event_has_its_own_values_only()
    {
        var log = new Recorder();
        using var driver = new Driver(seams => seams with { Outside = seams.Outside with { Analytics = log } });
        // TrackException writes to the log as well as sending its event, so the line is announced
        // beforehand.
        driver.Expect("Log e: Class/Method/ error: gone");
        driver.World.Scene.Create("Context").Add<AnalyticsWrapper>();

        AnalyticsWrapper.TrackButtonClick("Popup/Close");
        AnalyticsWrapper.TrackException("Class/Method/ error: gone");
        AnalyticsWrapper.TrackLevelUp();

        Assert.Equal(["button_click button_name=Popup/Close", "exception exception_message=Class/Method/ error: gone", "level_up"], log.Events);
    }

    private sealed class Recorder : IAnalytics
    {
        public List<string> Events { get; } = [];

        public void Log(string name, ReadOnlySpan<EventValue> values)
        {
            var text = name;
            // The first of text, whole number and real number that is not null gets written.
            foreach (var value in values)
                text += $" {value.Name}={value.Text ?? value.Int?.ToString() ?? value.Real?.ToString()}";
            Events.Add(text);
        }
    }
}
