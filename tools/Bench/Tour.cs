using System.Diagnostics;
using System.Globalization;
using Velmarin.Desktop.Shots;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.Tournaments;
using Velmarin.Rules.Foundation;

namespace Velmarin.Bench;

/// <summary>
/// A run of the game in real time, with all that the real start prepares: the lobby comes and rests, then one thing after the other opens
/// for the first time. Notes how long each frame takes on the clock until its picture is shown, without the loop's rest.
/// </summary>
internal sealed class Tour : RealRun
{
    private const double SecondsOfRest = 5;
    private const double SecondsOpen = 1.5;
    private const double SecondsRead = 12; // long enough for the lobby's pages to go, were there no room for them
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
    public static int Play() => Play(new Shot("tour").AtLevel(50).WithAllMachines(), world => new Tour(world));

    protected override void BeforeFrame() => start = Stopwatch.GetTimestamp();

    protected override void AfterFrame()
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

    protected override void Print()
    {
        foreach (var (name, longest) in parts)
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{longest:0.0} {name}"));
    }

    private IEnumerator<Wait> Steps()
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Frame; // the intro's last, which builds it
        part = "lobby";
        yield return Wait.Seconds(SecondsOfRest);
        yield return Open("lucky wheel", () => stage.Tap("FreeSpin"), SecondsRead);
        yield return Open("shop", () => stage.Tap("BuyCoins"));
        yield return Open("options", () => stage.Tap("Menu"));
        yield return Open("city", () => ScreenHolder.Instance.ShowScreen(ScreenPaths.City));
        yield return Open("machine", () => stage.Tap("sizzling"));
        yield return Open("another machine", () => stage.Tap("mystic-book"));
        yield return Open("tournaments", () => SocialManager.Instance!.Logic.ShowSelection());
    }

    private Wait Open(string name, Action open, double seconds = SecondsOpen) => Wait.For(stage.Run(ThereAndBack(name, open, seconds)));

    private IEnumerator<Wait> ThereAndBack(string name, Action open, double seconds)
    {
        part = name;
        open();
        yield return Wait.Seconds(seconds);
        part = $"back from {name}";
        ScreenHolder.Instance.CloseAllPopups();
        if (world.Scene.FindByName("Lobby") is null)
            ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
        yield return Wait.Seconds(SecondsBetween);
    }
}
