/*
 * Checks that a debug button takes a press before the scene does, and that it does so just while
 * the debug display is on. The tool's button lies over a click area as large as the screen, so one
 * tap could reach both, and the two counters show which got it.
 */
namespace Velmarin.Platform.Tests;

public sealed class DebugGuiTests
{
    [Fact]
    public void Its_buttons_get_the_press_before_the_scene_and_only_while_it_is_on()
    {
        using var driver = new Driver();
        var tool = driver.World.Scene.Create("Tool").Add<Tool>();
        var area = driver.World.Scene.Create("Area").Add(new ClickArea { Size = new(540, 960) });
        var pressed = 0;
        area.Pressed.Add(() => pressed++);
        // The scene counts from its middle with y upwards, the debug display from the top left:
        // this is (15, 15) there, within the button.
        var place = new System.Numerics.Vector2(-270 + 15, 480 - 15);

        driver.Run().Tap(place);
        Assert.Equal((0, 1), (tool.Clicks, pressed));
        driver.World.Debug.IsOn = true;
        driver.Run().Tap(place);
        Assert.Equal((1, 1), (tool.Clicks, pressed));
        Assert.Equal(["Add", "1"], driver.World.Debug.Texts);
        driver.Tap(default(System.Numerics.Vector2));
        Assert.Equal((1, 2), (tool.Clicks, pressed));
    }

    private sealed class Tool : Component
    {
        public int Clicks { get; private set; }

        protected override void DrawDebug(DebugGui gui)
        {
            if (gui.Button(new(10, 10, 100, 30), "Add"))
                Clicks++;
            gui.Label(new(10, 50, 100, 30), $"{Clicks}");
        }
    }
}
