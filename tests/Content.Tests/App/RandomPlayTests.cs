/*
 * Plays the whole game at random and checks after each step that the screen on top is still open.
 * Each seed makes one run of 150 steps, a tap or the back key, with a short random pause after it.
 * The names of what was tapped are kept as a road, so a failure tells how the game got there.
 */
using Velmarin.Game.App;
using Velmarin.Game.Screens;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Player;

namespace Velmarin.Content.Tests.App;

/// <summary>A player who taps wherever something can be tapped, and now and then the back key.</summary>
public sealed class RandomPlayTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4, true)]
    [InlineData(5, true)]
    public void Whatever_is_tapped_a_living_screen_remains(ulong seed, bool allMachines = false)
    {
        // The seed feeds the game as well as the choice of taps below, so a failing case can be
        // run again by its number.
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue, Seed = seed });
        if (allMachines)
            driver.World.Set(new StartOptions { Level = 44, AllMachines = true });
        driver.World.Resources.Load<Template>("Game")!.Create();
        driver.RunUntil(() => MainContextBootstrap.Instance.IsBootstrapInicialized).RunSeconds(1);
        var chance = new RandomSource(seed);
        var road = new List<string>();

        for (var i = 0; i < 150; i++)
        {
            var widgets = new List<Component>();
            driver.World.Scene.FindAll(widgets);
            widgets.RemoveAll(item => item is not (Widget { Interactable: true } or ClickArea) || !IsOnScreen(item));
            // With the exit question on top only the back key is used, so no random tap can answer
            // it.
            var canLeave = ScreenHolder.Instance.openedPopups is [.., var last] && last.IsScreen<ExitGamePopupView>();
            if (widgets.Count == 0 || canLeave || chance.Int(0, 8) == 0)
            {
                road.Add("back");
                driver.Back();
            }
            else
            {
                var target = widgets[chance.Int(0, widgets.Count)].Object;
                road.Add(target.Name);
                driver.Tap(target);
            }

            driver.RunSeconds(chance.Float(0.1f, 1.5f));
            var screens = ScreenHolder.Instance;
            // The last popup in the list counts as the top; without popups it is the current
            // screen.
            var top = screens.openedPopups.Count > 0 ? screens.openedPopups[^1] : screens.currentScreenItem!;
            Assert.True(top.Screen!.IsOpened, $"{top.GetPathId()} is not seen after {string.Join(", ", road.TakeLast(12))}");
        }
    }

    /// <summary>
    /// Positions count from the middle of the screen, and just the widget's centre is tested: one
    /// that is half outside still counts while its centre is inside.
    /// </summary>
    private static bool IsOnScreen(Component item) =>
        MathF.Abs(item.Object.Position.X) < Screen.Width / 2 && MathF.Abs(item.Object.Position.Y) < Screen.Height / 2;
}
