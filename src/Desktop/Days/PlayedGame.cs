using System.Numerics;
using Velmarin.Content;
using Velmarin.Desktop.Start;
using Velmarin.Game.App;
using Velmarin.Game.Screens;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;

namespace Velmarin.Desktop.Days;

/// <summary>One run of the whole game without a window, on data that outlives it, played by taps.</summary>
internal sealed class PlayedGame : IDisposable
{
    private const double Frame = 1 / 15.0;

    private readonly ManualTime time;
    private readonly World world;
    private readonly Action<string> fault;

    /// <summary>Answers when the lobby is there.</summary>
    public PlayedGame(string folder, DateTime now, ulong seed, int? level, Action<string> fault)
    {
        this.fault = fault;
        time = new ManualTime { UtcNow = now };
        world = new World(WorldSeams.Quiet() with { Time = time, Seed = seed, Data = DataFolders.Find(folder), Catalogue = GameContent.Catalogue });
        GameRun.Begin(world, new GameOptions { Game = new StartOptions { AllMachines = true, Level = level } });
        var (standIns, chance) = (world.Outside.StandIns!, new RandomSource(seed));
        standIns.Dialogs = new SlowPayments(standIns.Dialogs, chance);
        if (!RunUntil(() => MainContextBootstrap.Instance is { IsBootstrapInicialized: true }, 60))
            fault("The lobby didn't come.");
        if (chance.Int(0, 8) == 0 && RunUntil(StoreClient.Instance.IsInitialized, 5))
            standIns.Store.Mood = Mood.Refuse; // in this run no payment goes through
    }

    public DateTime Now => time.UtcNow;

    public static IReadOnlyList<ScreenItem> Popups => ScreenHolder.Instance.openedPopups;

    public void Run(double seconds)
    {
        for (; seconds > 0; seconds -= Frame)
        {
            time.Advance(TimeSpan.FromSeconds(Frame));
            world.Frame(Frame);
            if (world.Log.ErrorCount == 0)
                continue;
            foreach (var error in world.Log.Errors)
                fault(error);
            world.Log.ClearErrors();
        }
    }

    public bool RunUntil(Func<bool> holds, double atMost)
    {
        for (; !holds(); atMost -= Frame)
        {
            if (atMost <= 0)
                return false;
            Run(Frame);
        }

        return true;
    }

    public SceneObject? Find(string name) => world.Scene.FindByPath(name);

    /// <summary>Taps an object if it is there and can be used.</summary>
    public bool Tap(string name) => Find(name) is { } found && Tap(found);

    public bool Tap(SceneObject target)
    {
        var place = target.Middle;
        if (target.Get<Widget>() is { Interactable: false } || MathF.Abs(place.X) > Screen.Width / 2 || MathF.Abs(place.Y) > Screen.Height / 2)
            return false;
        Feed(InputKind.Move, place);
        Feed(InputKind.Press, place);
        Run(Frame);
        Feed(InputKind.Release, place);
        Run(Frame);
        return true;
    }

    /// <summary>The same once it is there and has come to rest; a player doesn't wait long.</summary>
    public bool WaitAndTap(string name, double atMost = 4)
    {
        if (!RunUntil(() => Find(name) is { } found && found.Get<Widget>() is not { Interactable: false }, atMost))
            return false;
        Run(0.8);
        return Tap(name);
    }

    public void Back() => Press(Key.Back);

    public void Press(Key key)
    {
        world.Input.Feed(new InputEvent(InputKind.KeyDown, Key: key));
        Run(Frame);
        world.Input.Feed(new InputEvent(InputKind.KeyUp, Key: key));
        Run(Frame);
    }

    public void FindAll<T>(List<T> found)
        where T : Component => world.Scene.FindAll(found);

    public void Quit()
    {
        world.Quit();
        Run(Frame);
    }

    /// <summary>All that was handed over is on the disk. Where the process ended now, the next start would find it so.</summary>
    public void Flush() => world.Storage.Flush();

    public void Dispose() => world.Dispose();

    private void Feed(InputKind kind, Vector2 place) => world.Input.Feed(new InputEvent(kind, place));
}
