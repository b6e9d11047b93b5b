using Velmarin.Content;
using Velmarin.Game.App;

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

    /// <summary>Readies the lobby's code while the intro plays, once its pictures are there: the lobby comes without a jolt.</summary>
    public static void PrepareLobby() => Task.Run(async () =>
    {
        await Task.Delay(TimeSpan.FromSeconds(1));
        RehearseLobby();
    });

    private static void RehearseLobby()
    {
        using var world = new World(WorldSeams.Quiet() with { Catalogue = GameContent.Catalogue });
        GameRun.Begin(world, new GameOptions { Game = new StartOptions { Level = 20 } });
        for (var i = 0; i < 60 && MainContextBootstrap.Instance is not { IsBootstrapInicialized: true }; i++)
            world.Frame(0.1);
        world.Frame(0.1);
        world.Graphics.ListDrawn();
        SavedJson.Read<UserProfileVo>(SavedJson.Write(UserModel.Instance.UserProfileVo)); // the real game reads one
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
