using System.Diagnostics;
using System.Globalization;
using Velmarin.Content;
using Velmarin.Desktop.Shots;
using Velmarin.Desktop.Start;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.Tournaments;
using Velmarin.Rules.Foundation;

namespace Velmarin.Bench;

/// <summary>
/// A run of the game in real time, with all that the real start prepares: the lobby comes and rests, then one thing after the other opens
/// for the first time. Notes how long each frame takes on the clock until its picture is shown, without the loop's rest.
/// </summary>
internal sealed class Tour
{
    private const double SecondsOfRest = 5;
    private const double SecondsOpen = 1.5;
    private const double SecondsBetween = 0.7;
    private readonly World world;
    private readonly Stage stage;
    private readonly Routine steps;
    private readonly List<(string Name, double Longest)> parts = [];
    private string part = "";
    private long start;

    private Tour(World world)
    {
        this.world = world;
        stage = world.Scene.Create("Stage").Add(new Stage(world));
        steps = stage.Run(Steps());
    }

    /// <summary>Prints a line for each part: the milliseconds of its longest frame, and its name.</summary>
    public static int Play()
    {
        var shot = new Shot("tour").AtLevel(50).WithAllMachines();
        using var ahead = new StartAhead(isGallery: false);
        using var window = GameRun.Open((540, 960));
        using var services = new StandIns();
        using var world = new World(WorldSeams.Quiet() with
        {
            Time = new SystemTime(shot.Options.Now!.Value - TimeProvider.System.GetUtcNow().UtcDateTime),
            Graphics = window,
            Outside = services.Services,
            Catalogue = GameContent.Catalogue,
            Sound = true,
            JobsInline = false,
        });
        GameRun.Begin(world, shot.Options);
        GameRun.PrepareRest(world, ahead);
        var tour = new Tour(world);
        MainLoop.Run(world, window, tour.Note, tour.Start);
        foreach (var (name, longest) in tour.parts)
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{longest:0.0} {name}"));
        foreach (var error in world.Log.Errors)
            Console.Error.WriteLine(error);
        return world.Log.Errors.Count > 0 ? 1 : 0;
    }

    private IEnumerator<Wait> Steps()
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Frame; // the intro's last, which builds it
        part = "lobby";
        yield return Wait.Seconds(SecondsOfRest);
        yield return Open("lucky wheel", () => stage.Tap("FreeSpin"));
        yield return Open("shop", () => stage.Tap("BuyCoins"));
        yield return Open("options", () => stage.Tap("Menu"));
        yield return Open("city", () => ScreenHolder.Instance.ShowScreen(ScreenPaths.City));
        yield return Open("machine", () => stage.Tap("sizzling"));
        yield return Open("another machine", () => stage.Tap("mystic-book"));
        yield return Open("tournaments", () => SocialManager.Instance!.Logic.ShowSelection());
    }

    private Wait Open(string name, Action open) => Wait.For(stage.Run(ThereAndBack(name, open)));

    private IEnumerator<Wait> ThereAndBack(string name, Action open)
    {
        part = name;
        open();
        yield return Wait.Seconds(SecondsOpen);
        part = $"back from {name}";
        ScreenHolder.Instance.CloseAllPopups();
        if (world.Scene.FindByName("Lobby") is null)
            ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
        yield return Wait.Seconds(SecondsBetween);
    }

    private void Start() => start = Stopwatch.GetTimestamp();

    private void Note()
    {
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (!steps.IsRunning)
            world.Quit();
        if (part.Length == 0)
            return;
        if (parts is [] || parts[^1].Name != part)
            parts.Add((part, 0));
        parts[^1] = (part, Math.Max(parts[^1].Longest, time));
    }
}
