/*
 * Leads from a completed profile to the visible lobby. UserModel calls InitUserProfileComplete at
 * each completion: the first call builds services, scripts and lobby, later ones only attach the
 * timer signal, see to the timer view and start the lucky spin. The order is binding, as the
 * income bonus is read from a modificator of the services, and InitGame arranges objects that
 * InitScripts made.
 */
using Velmarin.Game.Cashout;
using Velmarin.Game.City;
using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;
using Velmarin.Game.Player;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Store;
using Velmarin.Game.SystemPopups;
using Velmarin.Game.TopBar;
using Velmarin.Game.Tournaments;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.App;

// From the player's profile to the lobby.
public sealed partial class MainContextBootstrap
{
    /// <summary>The profile is complete, at each log-in: the first time everything that needs it is built, up to the lobby.</summary>
    public void InitUserProfileComplete()
    {
        TimeManager.Instance.SignalTimeManagerChanged.Add(SaveTimers);
        // Later log-ins pass here too, before the early return below; unchecked, each would add
        // another view.
        if (Object.Get<TimerManazerView>() is null)
            Object.Add<TimerManazerView>();
        if (_isProfileInitialized)
        {
            LuckySpin.Start(); // another player may have no timer yet
            return;
        }

        // Set before the building starts, so that a completion arriving during it takes the short
        // way above instead of building twice.
        _isProfileInitialized = true;
        UserModel = UserModel.Instance;
        InitServices();
        CityRecord.Start();
        World.Current.Storage.KeepCopy(); // the player and his city could be read
        LuckySpin.Start();
        IncomeControler.Instance!.AddBonus = ModificatorService.Instance!.Get<BuildingsVipModificator>()!.CalculateReturn;
        InitScripts();
        InitGame();
    }

    private void InitServices() => Services.Initialize(
    [
        new GameEventService(),
        new LiveOpsService(),
        new ModificatorService(),
        new VipService(),
    ]);

    private void InitScripts()
    {
        OfferScreens.Init();
        PiggyShow.Init();
        SlotsFactory.Init(PlayerProfile.Current.TestGroup);
        MakeOnCanvas<ObjectPoolGO>("ObjectPoolGo");
        Object.Add<RateUsMediator>();
        Object.Add<LevelEngineBoss>();
        DebugMenu.Init();
        Object.Add<PurchaseScript>();
        LoadResourcesCache.Instance.LoadAndInit("Prefabs/OponentsHelper", Object);
        Object.Add<LoopHelper>();
        MakeOnCanvas<EffectHelper>("EffectHelper");
        MakeOnCanvas<TutorialController>("Tutorial").Tapped.Add(CityTutorial.GoOn);
        ScreenHolder.Instance.InitScreensAfterLoading();
        ScreenHolder.Instance.AddCustomScreenItem<CityBuilderScreenView>(new(null, isPopup: false, hideScreensUnder: false, initPreloader: true));
        VipTierUps.Init();
        CashoutController.Instance.Startup();
        GameActionListenerManager.Instance.ActionStartApplication();
    }

    private void InitGame()
    {
        var state = GameModel.Instance._GameState;
        // Counted apart from the profile's SessionCounter, which UserModel has already raised by
        // now.
        state.SessionCounter++;
        state.CanAutoSetbetOnStart = true;
        SaveGameState();

        // From the back: screens, loading overlay, coin flights, pool, and what else there is.
        var screens = ScreenHolder.Instance;
        // Each call puts its object behind those moved before, so the calls run against the final
        // order: the pool goes first and ends up frontmost of the four, the screens last and
        // rearmost.
        ObjectPoolGO.Instance!.Object.ToBack();
        EffectHelper.Instance!.Object.ToBack();
        screens.PreloaderContailer!.ToBack();
        screens.Object.ToBack();

        LoadResourcesCache.Instance.LoadAndInit("SocialManager", Object);
        LoadResourcesCache.Instance.LoadAndInit("LoadGame/NotificationManager", Object);
        // Compares the two stored start counts, then raises them, so a second call in the same run
        // would count one start twice.
        UserModel.CheckLocalProfileDeleted();
        Object.Add<AdsController>();
        screens.ShowScreen<MainMenuScreenView>();
        World.Current.Jobs.Deliver(() => KeepIntro(frames: 6));
        // From here on IsRunning holds; until then HandleFocus and HandlePause do nothing.
        IsBootstrapInicialized = true;
        screens.DestroyScreen<LoadGameIntroScript>();
        screens.DestroyScreen<LoadGameLoginScript>();
        screens.DestroyScreen<LoadGameLoading>();
    }

    // A moment more, in which the lobby's letters and pictures get ready.
    private static void KeepIntro(int frames)
    {
        var graphics = World.Current.Graphics;
        graphics.KeepPicture();
        // Beginning with 6, the picture is kept at most six times, with frames going from 6 down
        // to 1, and fewer once nothing is loading.
        if (frames > 1 && graphics.IsLoading)
            World.Current.Jobs.Deliver(() => KeepIntro(frames - 1));
    }

    private static void SaveTimers()
    {
        PlayerProfile.MarkChanged(); // they lie in it
        SaveGameState();
    }

    private static void SaveGameState() => GameModel.Instance.MarkChanged();
}
