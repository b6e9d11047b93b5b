using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;
using Velmarin.Game.Player;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content;

/// <summary>Runs a machine by itself, with a player of its own: for pictures, measurements and tests.</summary>
public static class MachineStand
{
    /// <summary>An empty place to begin with.</summary>
    public const string Path = "Machines/Stand";

    /// <summary>Makes the player, once a world, and opens a machine by its data id; the one before closes.</summary>
    public static MasterEngine Open(string machine, long coins = 10_000_000, int level = 30)
    {
        if (UserModel.Instance is null)
            MakePlayer(coins, level);
        Close();
        var screen = LevelScreenView.Instance!;
        SlotsFactory.ChosenMachine = new("SlotDef" + machine, machine, "", "", "", machine, 1, SlotsDefinition.SIZE_2x2, 1, ESlotCategory.Classic, canPromo: true);
        WinPrototypes.Instance.InitWinData(machine);
        var engine = LoadResourcesCache.Instance.LoadAndInit<MasterEngine>(machine, screen.Object)!;
        var bar = LoadResourcesCache.Instance.LoadAndInit<ListaBotScript>(BottomBarTemplate.Path)!;
        bar.Init(engine);
        engine.Init(bar);
        return engine;
    }

    /// <summary>Leaves the open machine, if there is one.</summary>
    public static void Close()
    {
        if (MasterEngine.Instance is not { } open)
            return;
        open.Deinit();
        open.Object.Destroy();
    }

    private static void MakePlayer(long coins, int level)
    {
        World.Current.Storage.Settings.Set(FirstSpins.Key, 6); // past the spins that always win
        var player = World.Current.Scene.Create("Player");
        LoadResourcesCache.Instance.LoadAndInit("LoadGame/SoundModelNew", player);
        var screens = player.Add(new ScreenHolder());
        player.Add<UserModel>().Init();
        new Context().Services.Initialize([new GameEventService(), new ModificatorService(), new VipService()]); // spins and popups ask for them
        player.Add<LevelEngineBoss>();
        player.Add<EffectHelper>();
        var screen = Boxes.NewScreen("LevelScreen");
        var view = screen.Add<LevelScreenView>();
        World.Current.Scene.Join(screen);

        // As in the game: windows stand in front of the machine, and hide it.
        screens.AddCustomScreenItem<LevelScreenView>(new(view, isPopup: false, hideScreensUnder: false));
        screens.ShowScreen<LevelScreenView>();

        var profile = PlayerProfile.Current;
        (profile.SoftCurrency, profile.PlayerLevel) = (coins, level);
        ProfileHelper.RefreshBetInfo(onInit: true);
    }

    private sealed class Context : IGameContext
    {
        public Context() => Services = new ServiceManager(this);

        public IServiceManager Services { get; }
    }
}
