using Velmarin.Content;
using Velmarin.Desktop.Shots;
using Velmarin.Desktop.Start;

namespace Velmarin.Bench;

/// <summary>A run of the game in real time, with all that the real start prepares, whose frames are measured.</summary>
internal abstract class RealRun
{
    /// <summary>Begins as a scenario does, runs until the world quits, then prints. Answers 1 when an error was logged.</summary>
    protected static int Play(Shot shot, Func<World, RealRun> begin)
    {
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
        var run = begin(world);
        MainLoop.Run(world, window, run.AfterFrame, run.BeforeFrame);
        run.Print();
        foreach (var error in world.Log.Errors)
            Console.Error.WriteLine(error);
        return world.Log.Errors.Count > 0 ? 1 : 0;
    }

    /// <summary>The loop's rest is over.</summary>
    protected virtual void BeforeFrame()
    {
    }

    protected abstract void AfterFrame();
    protected abstract void Print();
}
