using System.Globalization;
using Velmarin.Content;
using Velmarin.Desktop.Shots;
using Velmarin.Desktop.Start;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Rules.Player;

namespace Velmarin.Bench;

/// <summary>A player who opens one thing after the other for the first time, in real time and with all that the real start prepares.</summary>
internal sealed class OpeningsTour
{
    /// <summary>Scenarios of tools/shots that begin in the lobby.</summary>
    private static readonly string[] Usual =
    [
        "options", "lucky-wheel", "wheel-win", "coin-shop", "purchase-reward", "lobby-coins", "vip-profile", "piggy-break", "offer-special", "offer-best-deal",
        "vip-level-up", "new-machines", "city-new-player", "city-shop-new-player", "machine-books", "books-feature-start", "machine-sizzling", "big-win", "gamble", "machine-joker",
        "machine-vampire", "machine-tigers", "jackpot-entry", "jackpot-wheel", "devil-duel", "tournaments", "aphrodite-start", "lucky-free-spins",
    ];

    private const double LongestSeconds = 120;
    private readonly string[] names;
    private readonly World world;
    private readonly Stage stage;
    private readonly Routine steps;
    private string opening = "";
    private double worst;
    private double before;
    private double since;

    private OpeningsTour(World world, string[] names)
    {
        (this.world, this.names) = (world, names);
        stage = world.Scene.Create("Stage").Add(new Stage(world));
        steps = stage.Run(Steps());
    }

    /// <summary>Prints a line for each opening: its name and the milliseconds of its worst frame. Without names it is the usual tour.</summary>
    public static int Play(string[] names)
    {
        using var ahead = new StartAhead(isGallery: false);
        using var window = GameRun.Open((540, 960));
        using var services = new StandIns();
        using var world = new World(WorldSeams.Quiet() with
        {
            Time = new SystemTime(new DateTime(2026, 1, 9, 12, 0, 0, DateTimeKind.Utc) - TimeProvider.System.GetUtcNow().UtcDateTime), // an event runs
            Graphics = window,
            Outside = services.Services,
            Catalogue = GameContent.Catalogue,
            Sound = true,
            JobsInline = false,
        });
        GameRun.Begin(world, new() { Game = new StartOptions { Level = 64, IsQuiet = true, AllMachines = true } });
        GameRun.PrepareRest(world, ahead);
        var tour = new OpeningsTour(world, names is [] ? Usual : names);
        MainLoop.Run(world, window, tour.Note);
        foreach (var error in world.Log.Errors)
            Console.Error.WriteLine(error);
        return world.Log.Errors.Count > 0 ? 1 : 0;
    }

    /// <summary>After each frame. The loop's rest takes no processor time.</summary>
    private void Note()
    {
        if (opening.Length > 0)
            worst = Math.Max(worst, ThreadTime.Milliseconds - before);
        if (!steps.IsRunning)
            world.Quit();
        else if (world.Clock.RealTime - since > LongestSeconds)
            throw new InvalidOperationException($"{opening} comes to no end.");
        before = ThreadTime.Milliseconds;
    }

    /// <summary>The frames from now on belong to another opening.</summary>
    private void Turn(string next)
    {
        if (opening.Length > 0)
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{opening}\t{worst:0.00}"));
        (opening, worst, since) = (next, 0, world.Clock.RealTime);
    }

    private IEnumerator<Wait> Steps()
    {
        yield return stage.Appears("Lobby");
        Turn("lobby");
        yield return Wait.Seconds(3);
        foreach (var name in names)
        {
            Turn(name);
            yield return Wait.For(stage.Run(ShotList.All.Single(shot => shot.Name == name).Steps!(stage)));
            Turn("back from " + name);
            ScreenHolder.Instance.CloseAllPopups();
            ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
            yield return Wait.Seconds(1);
        }

        Turn("");
    }
}
