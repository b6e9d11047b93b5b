/*
 * Checks the life of a SlotPopup through a small subclass. Show takes the window from its machine
 * to the screen holder, runs OnShow and then stays open; ClosePopup ends the coroutine and puts
 * the window back.
 */
using System.Numerics;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Later.SlotEngine;

namespace Velmarin.Later.Tests.SlotEngine;

public sealed class SlotPopupTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_window_holds_its_plug_in_until_it_is_closed()
    {
        var screens = driver.World.Scene.Create("Screens");
        screens.Add<ScreenHolder>();
        var machine = driver.World.Scene.Create("Machine");
        var host = machine.Add<MasterEngineCoroutines>();
        var place = machine.Child("Window");
        place.Active = false;
        var window = place.Add(new Window { PopupPanel = place.Child("Panel"), UseColor = true, DesiredColor = Rgba.Black });
        // The second round proves that closing restores enough for the same window to open again.
        for (var i = 0; i < 2; i++)
        {
            var shown = host.Run(window.Show());
            // No time has passed yet, so the panel still has zero scale.
            Assert.Equal((true, screens, Vector3.Zero), (place.Active, place.Parent, window.PopupPanel.LocalScale));
            // OnShow needs just one second; a coroutine still running after 30 is waiting for the
            // close.
            driver.RunSeconds(30);
            Assert.Equal((true, i + 1), (shown.IsRunning, window.Openings));
            window.ClosePopup();
            driver.Run();
            Assert.Equal((false, false, machine), (shown.IsRunning, place.Active, place.Parent));
        }
    }

    private sealed class Window : SlotPopup
    {
        public int Openings { get; private set; }

        protected override IEnumerator<Wait> OnShow()
        {
            yield return Wait.Seconds(1);
            // Counted after the wait, so it proves that OnShow ran to its end.
            Openings++;
        }
    }
}
