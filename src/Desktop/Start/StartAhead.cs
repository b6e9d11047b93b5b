using Velmarin.Content;

namespace Velmarin.Desktop.Start;

/// <summary>What workers do while the window opens and the intro plays, for a quick first picture and a smooth lobby. Nobody waits for it.</summary>
internal sealed class StartAhead : IDisposable
{
    private readonly CancellationTokenSource end = new();
    private readonly List<Task> work;
    private readonly bool isGallery;

    public StartAhead(bool isGallery)
    {
        this.isGallery = isGallery;
        work = [GraphicsDriver.LoadAhead()];
        if (!isGallery)
            work.Add(Task.Run(PrepareIntro));
    }

    /// <summary>Plays through the game unseen while the intro runs, once its pictures are there: nothing that opens for the first time jolts.</summary>
    public void PrepareLobby(World world)
    {
        if (isGallery)
            return;
        work.Add(Task.Run(async () =>
        {
            await Task.Delay(TimeSpan.FromSeconds(1), end.Token);
            try
            {
                foreach (var error in Rehearsal.Play(world, end.Token))
                    world.Log.Warning($"The rehearsal goes on after an error. {error}");
            }
            catch (Exception error)
            {
                world.Log.Warning($"The rehearsal broke off: what it hasn't played may jolt. {error}");
            }

            GC.Collect(2, GCCollectionMode.Forced, blocking: false); // what it leaves would else be cleared away while a window opens
        }));
    }

    /// <summary>Lets the workers end first: a program that ends under native code may crash.</summary>
    public void Dispose()
    {
        end.Cancel();
        Task.WhenAll(work).WaitForEnd();
        end.Dispose();
    }

    // The first frame of a game that nobody sees: the real one then finds its code and types loaded.
    private static void PrepareIntro()
    {
        GameContent.Catalogue.UnpackAhead("intro", "opening", "opening-company", "opening-coins", "loading-bar", "loading-well");
        using var world = new World(WorldSeams.Quiet() with { Catalogue = GameContent.Catalogue });
        GameRun.Begin(world, new GameOptions());
        world.Frame(0);
        world.Graphics.ListDrawn();
    }
}
