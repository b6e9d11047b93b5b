using Velmarin.Content;
using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Player;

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

    /// <summary>Readies the code of the lobby and the machines while the intro plays, once its pictures are there: they come without a jolt.</summary>
    public void PrepareLobby()
    {
        if (isGallery)
            return;
        work.Add(Task.Run(async () =>
        {
            await Task.Delay(TimeSpan.FromSeconds(1), end.Token);
            RehearseLobby();
        }));
    }

    /// <summary>Lets the workers end first: a program that ends under native code may crash.</summary>
    public void Dispose()
    {
        end.Cancel();
        Task.WhenAny(Task.WhenAll(work)).Wait(); // never fails, whatever they did
        end.Dispose();
    }

    private void RehearseLobby()
    {
        using var world = new World(WorldSeams.Quiet() with { Catalogue = GameContent.Catalogue });
        GameRun.Begin(world, new GameOptions { Game = new StartOptions { Level = 20 } });
        for (var i = 0; i < 60 && !end.IsCancellationRequested && MainContextBootstrap.Instance is not { IsBootstrapInicialized: true }; i++)
            world.Frame(0.1);
        world.Frame(0.1);
        world.Graphics.BakeTextsAhead();
        RehearseMachine(world);
        SavedJson.Read<UserProfileVo>(SavedJson.Write(PlayerProfile.Current)); // the real game reads both
        SavedJson.Read<CityBuilderStorageVO>(SavedJson.Write(StartingCity.DEFAULT_CITY));
    }

    /// <summary>The first machine of the lobby: all share most of their code and the letters of their controls.</summary>
    private void RehearseMachine(World world)
    {
        SlotGameItem.OpenSlot(SlotsFactory.LobbyDefinitions()[0]._SlotId);
        for (var i = 0; i < 20 && !end.IsCancellationRequested && MasterEngine.Instance is not { ActiveAndEnabled: true }; i++)
            world.Frame(0.05);
        world.Graphics.BakeTextsAhead();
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
