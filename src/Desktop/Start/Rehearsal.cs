using Velmarin.Content;
using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Store;
using Velmarin.Game.Tournaments;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Wheels;

namespace Velmarin.Desktop.Start;

/// <summary>
/// A game that nobody sees, on a worker: it opens the lobby, every machine and every window once. The real one then finds code
/// and types loaded, and the letters of the lobby and the machines' controls baked; those of all windows would take much memory.
/// </summary>
internal static class Rehearsal
{
    /// <summary>What a player opens first; all other windows follow.</summary>
    private static readonly string[] Usual =
    [
        ScreenPaths.Options, ScreenPaths.LuckyWheel, ScreenPaths.Shop, ScreenPaths.LevelUp, ScreenPaths.BigWin, ScreenPaths.VipProfile,
        ScreenPaths.NewMachine, ScreenPaths.PiggyFull, ScreenPaths.SpecialOffer,
    ];

    /// <summary>For the real game's world. Answers the errors: what fails here only jolts there.</summary>
    public static IReadOnlyList<string> Play(World real, CancellationToken end)
    {
        var materials = real.Graphics.Ahead;
        using var world = new World(WorldSeams.Quiet() with { Catalogue = GameContent.Catalogue });
        GameRun.Begin(world, new GameOptions { Game = new StartOptions { Level = 20, AllMachines = true } });
        RunUntil(() => MainContextBootstrap.Instance is { IsBootstrapInicialized: true }, 0.1);
        world.Graphics.BakeTextsAhead(real.Screen);
        SavedJson.Read<UserProfileVo>(SavedJson.Write(PlayerProfile.Current)); // the real game reads both
        SavedJson.Read<CityBuilderStorageVO>(SavedJson.Write(StartingCity.DEFAULT_CITY));

        var machines = SlotsFactory.DefinitionsList.DistinctBy(machine => machine._LevelPrefabId).Select(machine => machine._SlotId).ToList();
        var tile = world.Scene.FindFirst<SlotGameItem>()?.Object.Middle ?? default;
        foreach (var kind in new[] { InputKind.Move, InputKind.Press, InputKind.Release })
            world.Input.Feed(new InputEvent(kind, tile));
        Run(seconds: 0.3);
        OpenMachine(machines[0]); // all share most of their code and the letters of their controls
        world.Graphics.BakeTextsAhead(real.Screen);
        MasterEngine.Instance?.SpinButtonClick();
        Run(seconds: 5);
        materials.Collect(world.Graphics);

        LuckySpin.Take(); // the wheel's button does so before it opens
        // One wants a duel, which comes below, the other a tournament that was won.
        string[] unasked = [ScreenHolder.GetPathId<DevilPlayView>(), ScreenHolder.GetPathId<SocialPrizePopupView>()];
        foreach (var path in Usual.Union(ScreenViewPathAttribute.All).Except(unasked).Intersect(world.Resources.Catalogue.TemplatePaths))
        {
            if (end.IsCancellationRequested)
                return [];
            world.Jobs.Deliver(() => ScreenHolder.Instance.ShowScreen(path, view => (view as JackpotWinPopUpView)?.SetParams(1, JackpotManazer.JACKPOT_MINOR)));
            world.Frame(0.1);
            world.Frame(0.3);
            materials.Collect(world.Graphics);
            world.Jobs.Deliver(() => ScreenHolder.Instance.CloseAllPopups());
        }

        world.Outside.Adverts.Show(AdvertKind.Rewarded, "");
        PurchaseScript.Instance?.BuyProductById(GameProductIds.PIGGY_BANK_BREAK1, modifier: null, callback: null);
        Run(seconds: 1);
        world.Scene.FindByPath("PurchaseDialog/Panel/Buy")?.Get<Button>()?.Click();
        Run(seconds: 1);
        ScreenHolder.Instance.CloseAllPopups();
        new DevilDuel(SlotsFactory.SlotDefDevil).Start(bet: 1); // opens with its machine
        foreach (var machine in machines.Skip(1))
            OpenMachine(machine);
        return world.Log.Errors;

        void OpenMachine(string machine)
        {
            ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
            SlotGameItem.OpenSlot(machine);
            Run(seconds: 0.1);
            RunUntil(() => MasterEngine.Instance is { ActiveAndEnabled: true }, 0.05);
            Run(seconds: 0.2); // a window may open with it
            materials.Collect(world.Graphics);
        }

        void Run(double seconds)
        {
            for (; seconds > 0 && !end.IsCancellationRequested; seconds -= 0.1)
                world.Frame(0.1);
        }

        void RunUntil(Func<bool> isReached, double seconds)
        {
            for (var i = 0; i < 60 && !end.IsCancellationRequested && !isReached(); i++)
                world.Frame(seconds);
            world.Frame(seconds);
        }
    }
}
