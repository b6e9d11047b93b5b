using Velmarin.Content;

namespace Velmarin.Desktop;

/// <summary>What workers do while the command line is read and the window opens, for a quick first picture.</summary>
internal static class StartAhead
{
    /// <summary>Nobody waits for any of it; what isn't ready in time is made when it is needed.</summary>
    public static void Begin()
    {
        GraphicsDriver.LoadAhead();
        Task.Run(() =>
        {
            GameContent.Catalogue.UnpackAhead("intro", "opening", "opening-company", "opening-coins", "loading-bar", "loading-well");
            Rehearse();
        });
    }

    // The first frame of a game that nobody sees: the real one then finds its code and types loaded.
    private static void Rehearse()
    {
        using var world = new World(WorldSeams.Quiet() with { Catalogue = GameContent.Catalogue });
        GameRun.Begin(world, new GameOptions());
        world.Frame(0);
        world.Graphics.ListDrawn();
    }
}
