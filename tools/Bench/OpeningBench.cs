/*
 * Times the opening of each machine whose tile the lobby shows, with one row for each. Take starts
 * the game, lets the lobby settle, then opens the tiles in turn and goes back after each one. Open
 * feeds the tap and counts real time from the release until the machine is open and no pictures
 * are loading. Its frames go through PacedFrame, which keeps them at 60 a second or slower.
 */
using System.Diagnostics;
using SDL;
using Velmarin.Content;
using Velmarin.Desktop;
using Velmarin.Game.App;
using Velmarin.Game.Lobby;

namespace Velmarin.Bench;

/// <summary>From letting go of a lobby tile to the first picture of a machine that can be spun, each opened for the first time.</summary>
internal static class OpeningBench
{
    private const double Limit = 150;
    private const double Frame = 1 / 60.0;
    /// <summary>
    /// Real length in seconds of the last paced frame, which the next one gets as its step; the
    /// first gets 1/60.
    /// </summary>
    private static double last = Frame;
    private const int PressFrames = 5; // a quick tap

    public static IEnumerable<Figure> Take()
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
        GameRun.Begin(world, new GameOptions { Game = new StartOptions { Level = 40 } });
        for (var i = 0; i < 600; i++)
            world.Frame(Frame);

        // A copy, so that the loop does not walk the lobby's own list while machines open and
        // close.
        foreach (var tile in MainMenuScreenView.Instance!._SlotGamesScroller.Shown.ToArray())
        {
            var milliseconds = Open(world, tile);
            yield return new Figure($"{tile.m_Definition!._LevelPrefabId}: from tap to ready", $"{milliseconds:0} ms", $"{Limit:0} ms", milliseconds <= Limit);
            // Back to the lobby, with a second of game time before the next tile is tapped.
            ListaTopScript.Instace!.BackButtonClick();
            for (var i = 0; i < 60; i++)
                world.Frame(Frame);
        }
    }

    private static double Open(World world, SlotGameItem tile)
    {
        var at = new Vector2(tile.Object.Position.X, tile.Object.Position.Y);
        world.Input.Feed(new InputEvent(InputKind.Move, at));
        world.Input.Feed(new InputEvent(InputKind.Press, at));
        for (var i = 0; i < PressFrames; i++)
            PacedFrame(world);
        world.Input.Feed(new InputEvent(InputKind.Release, at));
        var start = Stopwatch.GetTimestamp();
        // One frame runs before the first check, so that the release is handled before the state
        // is read.
        do
            PacedFrame(world);
        while (!LevelScreenView.Instance!.IsMachineOpen || world.Graphics.IsLoading);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>In real time, as in play: pictures load meanwhile.</summary>
    private static void PacedFrame(World world)
    {
        var start = Stopwatch.GetTimestamp();
        world.Frame(last);
        var left = Frame - Stopwatch.GetElapsedTime(start).TotalSeconds;
        // A frame of 10 ms waits for 6.7 more. One of 40 ms gives a negative rest, which must not
        // reach the unsigned cast.
        if (left > 0)
            SDL3.SDL_DelayPrecise((ulong)(left * 1e9));
        // Taken after the delay, so it covers work and rest: after a frame of 40 ms the world next
        // moves on by 0.04 seconds.
        last = Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
