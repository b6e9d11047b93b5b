/*
 * Checks which of DOWN, HOLD, UP and CLICK a SaveMouseDown tells for a press, depending on its
 * length, its way and whether it stays switched on. MakeArea adds a click area of 100 and writes
 * the signals into a list in the order they come. The tests feed input through the driver and
 * compare the whole list, so a signal too many fails as well.
 */
using System.Numerics;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Tests.UiToolkit;

public sealed class SaveMouseDownTests
{
    /// <summary>
    /// A short hold time leaves a stretch in which a press is both hold and click: with 0.25 it
    /// lasts beyond 0.5 s but not to 0.8. With 1.25 the click reaches up to the hold. A way of 20
    /// still counts as standing still.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 0.2, 0, "DOWN UP CLICK")]
    [InlineData(0.25f, 0.5, 0, "DOWN HOLD UP CLICK")] // a hold doesn't end the press
    [InlineData(0.25f, 0.8, 0, "DOWN HOLD UP")]
    [InlineData(1.25f, 0.5, 0, "DOWN UP CLICK")]
    [InlineData(1.25f, 1.2, 0, "DOWN UP CLICK")] // no press comes to nothing
    [InlineData(1.25f, 1.3, 0, "DOWN HOLD UP")]
    [InlineData(0.25f, 0.1, 20, "DOWN UP CLICK")]
    [InlineData(0.25f, 0.1, 20.01f, "DOWN UP")]
    [InlineData(0.25f, 0.5, 25, "DOWN UP")] // dragged away before the hold
    public void A_press_becomes_what_time_and_distance_make_of_it(float holdTime, double seconds, float way, string expected)
    {
        using var driver = new Driver();
        var said = new List<string>();
        var press = MakeArea(driver, said);
        press.SetHoldTime(holdTime);

        // The move comes a frame after the press, so the press begins at zero and the distance is
        // measured from there. The last two frames give the click time to be told.
        driver.Press(Vector2.Zero).Run().Feed(new(InputKind.Move, new(way, 0))).RunSeconds(seconds).Release(new(way, 0)).Run(2);

        Assert.Equal(expected, string.Join(' ', said));
    }

    [Fact]
    public void A_press_that_follows_a_tap_in_the_same_frame_may_become_a_hold()
    {
        using var driver = new Driver();
        var said = new List<string>();
        MakeArea(driver, said);

        driver.Press(new(200, 0)).Run();
        // No frame runs between release and press, so both arrive together. The release belongs to
        // the touch at 200, outside the area, and must not end the new press.
        driver.Release(new(200, 0)).Press(Vector2.Zero).RunSeconds(0.5);

        Assert.Equal(["DOWN", "HOLD"], said);
    }

    [Fact]
    public void Switched_off_during_a_press_it_forgets_the_press()
    {
        using var driver = new Driver();
        var said = new List<string>();
        var press = MakeArea(driver, said);

        driver.Press(Vector2.Zero).Run();
        press.interactable = false;
        driver.Release(Vector2.Zero).Run(2);
        // Switching on again must not revive the old press: a second is long enough for a hold,
        // but none may come.
        press.interactable = true;
        driver.RunSeconds(1);

        Assert.Equal(["DOWN"], said);
    }

    private static SaveMouseDown MakeArea(Driver driver, List<string> said)
    {
        var area = driver.World.Scene.Create("Area");
        area.Add(new ClickArea { Size = new(100) });
        var press = area.Add<SaveMouseDown>();
        press.DOWN.Add(() => said.Add("DOWN"));
        press.UP.Add(() => said.Add("UP"));
        press.HOLD.Add(() => said.Add("HOLD"));
        press.CLICK.Add(() => said.Add("CLICK"));
        return press;
    }
}
