using System.Runtime.InteropServices;
using Velmarin.Content;
using Velmarin.Desktop.Start;
using Velmarin.Game.Dialogs;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Bench;

/// <summary>
/// What a process holds after an hour of play: spin after spin on one machine after another, with the popups that come.
/// Played fast in a window of its own. Without a graphics card the driver keeps the pages of pictures in the process: they
/// don't count, as a card has memory of its own. The driver's code does.
/// </summary>
internal static class MemoryBench
{
    public const string HourOfPlay = "hour-of-play";
    private const int Limit = 350;
    private const int Minutes = 60;
    private const int MinutesPerMachine = 6;
    private const int FramesPerPicture = 30; // the rest is played unseen

    private static readonly string[] Tiles = ["mystic-book", "sizzling", "multi-joker", "vampire", "running-tiger"];

    public static IEnumerable<Figure> Take()
    {
        var lines = OwnProcess.Play(HourOfPlay);
        var (first, last) = (Read(lines[0]), Read(lines[^1]));
        yield return new Figure(
            "memory after an hour, without pictures and what is free", $"{last.Own} MB", $"{Limit} MB", last.Own <= Limit,
            $"the whole process {last.Whole} MB, {last.Pictures} of them pictures; after the first machine {first.Own} MB; collected heap {last.Managed} MB; {last.Spins} spins");
    }

    /// <summary>Prints a line for each machine: megabytes in all, without what is free, of pictures and of the collected heap, and spins so far.</summary>
    public static int Play()
    {
        using var ahead = new StartAhead(isGallery: false);
        using var window = GameWindow.Open("Bench", 540, 960, out var problem) ?? throw new StartException(problem);
        using var services = new StandIns();
        using var world = new World(WorldSeams.Quiet() with
        {
            Graphics = window,
            Outside = services.Services,
            Catalogue = GameContent.Catalogue,
            Sound = true,
            JobsInline = false,
        });
        window.FitScreen(world);
        world.Graphics.FramesToKeep /= FramesPerPicture;
        GameRun.Begin(world, new() { Game = new StartOptions { Level = 44, IsQuiet = true } });
        GameRun.PrepareRest(world, ahead);
        var player = new Player(world, window);
        player.Run(seconds: 10);
        for (var minute = 0; minute < Minutes; minute += MinutesPerMachine)
        {
            player.Open(Tiles[minute / MinutesPerMachine % Tiles.Length]);
            player.Run(MinutesPerMachine * 60);
            var whole = Environment.WorkingSet;
            FreeForGood(0); // the driver's pictures of before: a card would not keep them here
            Console.WriteLine($"{whole >> 20} {Environment.WorkingSet >> 20} {Pictures(world) >> 20} {GC.GetTotalMemory(forceFullCollection: false) >> 20} {player.Spins}");
        }

        if (world.Log.Errors is [var error, ..])
            throw new InvalidOperationException(error);
        return 0;
    }

    [DllImport("libc", EntryPoint = "malloc_trim")]
    private static extern int FreeForGood(nuint rest);

    private static long Pictures(World world) => world.Graphics.Reloadable.Sum(texture => texture.BytesOnCard);

    private static (int Whole, int Own, int Pictures, int Managed, int Spins) Read(string line)
    {
        var parts = line.Split(' ').Select(int.Parse).ToArray();
        return (parts[0], parts[1] - parts[2], parts[2], parts[3], parts[4]);
    }

    /// <summary>Taps on with steady hands.</summary>
    private sealed class Player(World world, GameWindow window)
    {
        private static readonly Vector2 GreatWin = new(0, -210); // where its button waits
        private int frames;
        private bool wasSpinning;

        public int Spins { get; private set; }

        public void Open(string tile)
        {
            ScreenHolder.Instance.CloseAllPopups();
            ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
            ProfileHelper.AddSoftCurrency(1_000_000_000_000);
            Run(seconds: 3);
            for (var tries = 0; MasterEngine.Instance is not { ActiveAndEnabled: true }; tries++)
            {
                if (tries == 10)
                    throw new InvalidOperationException($"{tile} does not open.");
                ScreenHolder.Instance.CloseAllPopups();
                Run(seconds: 1);
                Tap(tile);
                Run(seconds: 2);
            }
        }

        public void Run(int seconds)
        {
            for (var i = 0; i < seconds * 60; i++)
            {
                window.IsResting = ++frames % FramesPerPicture != 0;
                world.Frame(1 / 60.0);
                var isSpinning = MasterEngine.Instance is { IsSpinning: true };
                Spins += isSpinning && !wasSpinning ? 1 : 0;
                wasSpinning = isSpinning;
                if (MasterEngine.Instance is not null)
                    TapOn(isSpinning);
                if (frames % 60 == 0 && world.Scene.FindByName("AdvertCard")?.Get<AdvertCardView>() is { CloseButton: { Object.Active: true } close })
                    close.Click();
                if (frames % 900 == 0 && ScreenHolder.Instance.openedPopups.Count > 0)
                    ScreenHolder.Instance.CloseLastPopup(forceClose: true); // the player has seen enough
            }
        }

        // In turn the spin button and the place where great wins are collected; a finger rests for a moment.
        private void TapOn(bool isSpinning)
        {
            var place = frames % 60 < 30 ? Middle("Spin") : GreatWin;
            if (frames % 30 == 0 && !(isSpinning && place != GreatWin))
                Feed(place, InputKind.Move, InputKind.Press);
            else if (frames % 30 == 6)
                Feed(place, InputKind.Release);
        }

        private void Tap(string name) => Feed(Middle(name), InputKind.Move, InputKind.Press, InputKind.Release);

        private Vector2 Middle(string name) => world.Scene.FindByName(name)?.Middle ?? GreatWin;

        private void Feed(Vector2 place, params ReadOnlySpan<InputKind> kinds)
        {
            foreach (var kind in kinds)
                world.Input.Feed(new InputEvent(kind, place));
        }
    }
}
