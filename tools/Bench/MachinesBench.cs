/*
 * Times how long five machines take to open from the lobby, then measures the frames of a shown
 * win. OpenAll starts the game in a new world and opens the tiles one after another; Take calls it
 * twice and judges the slowest tile by its better time. The win's scene goes through
 * FrameTimes.Measure instead, which calls BuildWin. Frame holds each step to real time, so that an
 * opening includes what the player would wait.
 */
using System.Diagnostics;
using Velmarin.Content;
using Velmarin.Desktop.Start;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Player;

namespace Velmarin.Bench;

/// <summary>How fast machines open from the lobby, and their frames while a win is shown.</summary>
internal static class MachinesBench
{
    private const double LongestOpening = 150;
    private const float Endless = 1e6f;

    private static readonly string[] Tiles = ["mystic-book", "sizzling", "multi-joker", "vampire", "running-tiger"];

    public static IEnumerable<Figure> Take()
    {
        var (first, second) = (OpenAll(), OpenAll());
        // The better of two runs for each tile, then the slowest tile: 140 and 170 ms for one, 120
        // and 110 for another give 140.
        var opening = first.Zip(second, Math.Min).Max(); // others use the processor too
        yield return new Figure("tap on a tile to a machine that can spin", $"{opening:0} ms", $"{LongestOpening} ms", opening <= LongestOpening);

        foreach (var row in FrameTimes.Measure("win", BuildWin, warmUp: 5).Rows("shown win"))
            yield return row;
    }

    /// <summary>Opens each machine for the first time in a run; answers the milliseconds that the player waits.</summary>
    private static double[] OpenAll()
    {
        using var window = GameWindow.Open("Bench", 540, 960, out var problem) ?? throw new StartException(problem);
        using var services = new StandIns();
        using var world = new World(WorldSeams.Quiet() with
        {
            Graphics = new BenchDevice(window, isSilent: true),
            Outside = services.Services,
            Catalogue = GameContent.Catalogue,
        });
        window.FitScreen(world);
        GameRun.Begin(world, new() { Game = new StartOptions { Level = 44, IsQuiet = true } });
        return [.. Tiles.Select(tile => Open(world, tile))];
    }

    private static double Open(World world, string tile)
    {
        // Ten seconds of game time, run without pauses, bring up the lobby at the start and again
        // after the machine before.
        for (var i = 0; i < 60 * 10; i++)
            world.Frame(1 / 60.0);
        var place = world.Scene.FindByName(tile)?.Middle ?? throw new InvalidOperationException($"The lobby has no tile {tile}.");
        world.Input.Feed(new(InputKind.Move, place));
        world.Input.Feed(new(InputKind.Press, place));
        // The press is not timed: the sum starts only after the release.
        for (var i = 0; i < 5; i++) // a finger rests for a moment
            Frame(world);
        world.Input.Feed(new(InputKind.Release, place));
        var time = 0.0;
        // Whole frames are added up, each at least 16.7 ms, so the limit of 150 ms leaves room for
        // eight of them.
        while (MasterEngine.Instance is not { ActiveAndEnabled: true })
            time += Frame(world);
        // Back to the lobby, where the next call looks for its tile.
        ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
        return time;
    }

    /// <summary>One frame as the player sees it: workers go on while the loop waits.</summary>
    internal static double Frame(World world)
    {
        var start = Stopwatch.GetTimestamp();
        world.Frame(1 / 60.0);
        // Fills a short frame up to 16.7 ms; a longer one returns at once with its full time.
        SpinWait.SpinUntil(() => Stopwatch.GetElapsedTime(start).TotalMilliseconds >= 1000 / 60.0);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static void BuildWin(World world)
    {
        world.Resources.Load<Template>(MachineStand.Path)!.Create();
        var engine = MachineStand.Open("Sizzling");
        foreach (var reel in engine.Cylinders)
        {
            // Stretched before the spin, so that the win's animations do not run out while frames
            // are counted.
            foreach (var animation in reel._valecItems.SelectMany(cell => cell.AnimObjects))
                animation.Duration = Endless;
        }

        // The outcome must be set before the click that starts the spin.
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, SymbolTypes = [1, 3, 2, 1, 4, 3, 1, 5, 2, 2, 3, 4, 5, 2, 3] };
        engine.SpinButtonClick();
    }
}
