using System.Diagnostics;
using System.Numerics;
using SDL;

namespace Velmarin.Platform.Tests;

/// <summary>Real clicks and keys on a real window; skipped where there is no display or no xdotool.</summary>
[Collection("Window")]
public sealed class WindowInputTests : IClassFixture<TestWindow>, IDisposable
{
    private readonly GameWindow window;
    private readonly Driver driver;

    public WindowInputTests(TestWindow window)
    {
        Assert.SkipWhen(window.Window is null, window.Problem);
        Assert.SkipUnless(File.Exists("/usr/bin/xdotool"), "xdotool is missing.");
        this.window = window.Window!;
        driver = new Driver(seams => seams with { Graphics = this.window, Catalogue = new Catalogue() });
    }

    public void Dispose() => driver?.Dispose();

    [Fact]
    public void Every_quick_click_arrives_where_it_was_made()
    {
        var (pressed, released) = (0, 0);
        var area = driver.World.Scene.Create("area").Add(new ClickArea { Size = new Vector2(20, 20), Offset = new Vector2(100, 200) });
        area.Pressed.Add(() => pressed++);
        area.Released.Add(() => released++);

        // Away from where other programs' windows open: the tests of the program run at the same time.
        Play("windowmove %1 540 960 mousemove --window %1 370 280 click --repeat 8 --delay 2 1", () => released == 8);
        Assert.Equal(8, pressed);
        Play("mousemove --window %1 370 320 click 1", () => driver.World.Input.Pressed);
        Assert.Equal(8, pressed);
    }

    [Fact]
    public void Escape_is_the_back_key_and_closes_nothing()
    {
        Play("windowfocus --sync %1 key Escape", () => driver.World.Input.BackPressed);
        driver.Run(2);
        Assert.False(driver.World.HasEnded);
    }

    [Fact]
    public unsafe void Fingers_arrive_where_they_lie()
    {
        var fingers = driver.World.Input.Fingers;
        SDL3.SDL_SetEventEnabled((uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST, false); // to the windows of other tests
        Push(SDL_EventType.SDL_EVENT_FINGER_DOWN, 1, 0.5f, 0.5f);
        Push(SDL_EventType.SDL_EVENT_FINGER_DOWN, 2, 0.5f, 0.5f);
        Push(SDL_EventType.SDL_EVENT_FINGER_MOTION, 2, 1, 0);
        Assert.Equal((2, true, Vector2.Zero, new Vector2(270, 480)), (fingers.Count, fingers.HaveMoved, fingers[0], fingers[1]));
        Push(SDL_EventType.SDL_EVENT_FINGER_CANCELED, 1, 0, 0);
        Assert.Equal((1, false, new Vector2(270, 480)), (fingers.Count, fingers.HaveMoved, fingers[0]));
        driver.Feed(new(InputKind.Focus, On: false)).Run(); // their end may be told to another program
        Assert.Equal(0, fingers.Count);
        SDL3.SDL_SetEventEnabled((uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST, true);

        void Push(SDL_EventType kind, ulong finger, float x, float y)
        {
            var e = new SDL_Event { tfinger = new() { type = kind, fingerID = (SDL_FingerID)finger, x = x, y = y } };
            SDL3.SDL_PushEvent(&e);
            window.ReadEvents(driver.World);
            driver.Run();
        }
    }

    /// <summary>Runs frames while the tool acts on the window, until something holds. The limit only ends a test that hangs.</summary>
    private void Play(string actions, Func<bool> holds)
    {
        using var tool = Process.Start(new ProcessStartInfo("xdotool", $"search --sync --onlyvisible --name {TestWindow.Title} {actions}"))!;
        var clock = Stopwatch.StartNew();
        do
        {
            Assert.True(clock.Elapsed.TotalMinutes < 10, $"Nothing came of: {actions}");
            window.ReadEvents(driver.World);
            driver.Run();
        }
        while (!holds());
        tool.WaitForExit();
    }
}
