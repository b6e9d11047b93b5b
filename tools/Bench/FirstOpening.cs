using System.Globalization;
using Velmarin.Content;
using Velmarin.Desktop.Shots;
using Velmarin.Desktop.Start;

namespace Velmarin.Bench;

/// <summary>A run of the game in real time, with all that the real start prepares, in which one scenario of tools/shots is the first thing that opens.</summary>
internal sealed class FirstOpening
{
    private const double SecondsInLobby = 3;
    private const double LongestSeconds = 120;
    private readonly World world;
    private readonly Routine steps;
    private double before;
    private double lobby;
    private double worst;
    private double longestWait;
    private double waited;
    private bool isOpening;

    private FirstOpening(World world, Shot shot)
    {
        this.world = world;
        var stage = world.Scene.Create("Stage").Add(new Stage(world));
        steps = stage.Run(Steps(stage, shot));
    }

    /// <summary>Prints the milliseconds that the game's thread worked in the worst frame: of the lobby's arrival, and of the scenario; then how long it waited for pictures at most.</summary>
    public static int Play(string name)
    {
        var shot = ShotList.All.Single(shot => shot.Name == name);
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
        var opening = new FirstOpening(world, shot);
        MainLoop.Run(world, window, opening.Note);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{opening.lobby:0.00} {opening.worst:0.00} {opening.longestWait:0.00}"));
        foreach (var error in world.Log.Errors)
            Console.Error.WriteLine(error);
        return world.Log.Errors.Count > 0 ? 1 : 0;
    }

    private IEnumerator<Wait> Steps(Stage stage, Shot shot)
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(SecondsInLobby);
        isOpening = true;
        yield return Wait.For(stage.Run(shot.Steps!(stage)));
    }

    /// <summary>After each frame. The loop's rest takes no processor time.</summary>
    private void Note()
    {
        var time = ThreadTime.Milliseconds - before;
        var wait = world.Graphics.WaitedSeconds - waited;
        waited += wait;
        if (isOpening)
            (worst, longestWait) = (Math.Max(worst, time), Math.Max(longestWait, 1000 * wait));
        else if (world.Scene.FindByName("Lobby") is not null)
            lobby = Math.Max(lobby, time);
        if (!steps.IsRunning)
            world.Quit();
        else if (world.Clock.RealTime > LongestSeconds)
            throw new InvalidOperationException("The scenario comes to no end.");
        before = ThreadTime.Milliseconds;
    }
}
