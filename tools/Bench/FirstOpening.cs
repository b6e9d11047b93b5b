using System.Globalization;
using Velmarin.Desktop.Shots;

namespace Velmarin.Bench;

/// <summary>A run of the game in real time, with all that the real start prepares, in which one scenario of tools/shots is the first thing that opens.</summary>
internal sealed class FirstOpening : RealRun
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
        return Play(shot, world => new FirstOpening(world, shot));
    }

    /// <summary>The loop's rest takes no processor time.</summary>
    protected override void AfterFrame()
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

    protected override void Print() => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{lobby:0.00} {worst:0.00} {longestWait:0.00}"));

    private IEnumerator<Wait> Steps(Stage stage, Shot shot)
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(SecondsInLobby);
        isOpening = true;
        yield return Wait.For(stage.Run(shot.Steps!(stage)));
    }
}
