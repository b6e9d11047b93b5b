/*
 * Follows a slot machine through the end of the timed event it belongs to. The first test steers
 * the event service by hand with a small event item and checks that a running spin is finished and
 * paid before the player is sent away. The second plays the whole game, moves the clock nine days
 * on and checks that bets land in the new turn of the duel. Both advance the game through the
 * driver, since screens and records change only as frames run.
 */
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.App;
using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.Machines;

/// <summary>A machine whose event goes on and ends while the player sits at it.</summary>
public sealed class EventMachineTests
{
    /// <summary>
    /// The event record, the event item and the opened machine all use this id; they must agree for
    /// the event to concern this machine.
    /// </summary>
    private const string SlotId = "SlotDefBooks";

    [Fact]
    public void Progress_is_followed_and_the_player_leaves_after_the_spin()
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        driver.World.Set(new StartOptions { IsQuiet = true, Level = 1 });
        driver.World.Resources.Load<Template>("Game")!.Create();
        // Open needs the level screen and the resource cache, so the game must have finished
        // starting up first.
        driver.RunUntil(() => MainContextBootstrap.Instance.IsBootstrapInicialized);
        var machine = Open();
        var events = LiveOpsService.Instance;
        var item = new EventItem();
        var record = GameModel.Instance._GameState.LiveOps;
        record.SlotID = SlotId;
        events.Init([item]);

        // The fall from 0.9 to 0.1 counts as one finished round. The last step of 0.00001 is too
        // small to be recorded, so the record stays at exactly 0.1.
        foreach (var progress in new[] { 0.4f, 0.9f, 0.1f, 0.10001f })
        {
            item.Progress = progress;
            driver.Run();
        }

        Assert.Equal((1, 0.1f), (record.FinishedCount, record.Progress));
        // Read reel by reel in threes, symbol 1 stands in row 0 of the first three reels. The
        // outcome is set before the click so that the spin is known to win.
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, SymbolTypes = [1, 2, 3, 1, 4, 5, 1, 6, 7, 2, 3, 4, 5, 6, 7] };
        machine.SpinButtonClick();
        machine.IsAutoSpin = true;
        // The event changes while the reels still turn: autoplay stops and the record is reset at
        // once, but no popup may open yet.
        events.ChooseEvent();
        Assert.Equal((false, 0, 0f), (machine.IsAutoSpin, record.FinishedCount, record.Progress));
        driver.RunUntil(() => machine.State == SpinState.Claim, atMost: 60);
        Assert.Equal((0, 0), (ScreenHolder.Instance.openedPopups.Count, item.Cleared)); // the win waits to be collected
        // In the Claim state this click collects the win instead of starting a spin, and only then
        // may the popup appear.
        machine.SpinButtonClick();
        driver.RunUntil(() => ScreenHolder.Instance.openedPopups.Count > 0);
        Assert.IsType<LoadGameLoading>(Assert.Single(ScreenHolder.Instance.openedPopups).Screen);
        Assert.Equal((SpinState.Start, 0, 0), (machine.State, machine.Book.Unpaid, item.Cleared));
    }

    /// <summary>Three events of three days take turns: after nine days the same machine is back.</summary>
    [Fact]
    public void What_is_collected_after_a_sleep_counts_in_the_turn_that_runs_then()
    {
        using var game = new MachineGame(SlotsFactory.SlotDefDevil);
        // A value unlike the 9 expected at the end, so a duel carried over from the old turn would
        // be noticed.
        DevilDuel.Find(SlotsFactory.SlotDefDevil).HPCurrent = 3;
        ProfileHelper.AddSoftCurrency(50_000_000);
        var coins = MachineGame.Coins;
        game.Driver.Now = game.Driver.Now.AddDays(9);
        // No frame has run since the clock jumped, so this click meets a game that still shows the
        // old turn; it must not take a bet.
        game.Engine.SpinButtonClick(); // before anything has told of the sleep
        Assert.Equal(coins, MachineGame.Coins);
        game.Driver.RunSeconds(1);
        Assert.IsType<LiveOpsEndPopup>(Assert.Single(ScreenHolder.Instance.openedPopups).Screen);
        game.Driver.Tap("Panel/Ok").RunSeconds(3);
        ScreenHolder.Instance.CloseAllPopups(); // the day's event

        game.Open(SlotsFactory.SlotDefDevil);
        game.Engine.SpinButtonClick();
        game.Driver.Run();
        // Leaves the machine with its spin under way; the bet must still be counted, and in the
        // new turn's record.
        ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
        game.Driver.Run();
        var duel = DevilDuel.Find(SlotsFactory.SlotDefDevil);
        Assert.Equal((9, true), (duel.HPCurrent, duel.TotalBetCoins > 0));
    }

    /// <summary>
    /// The definition and the win data are put in place before the machine is loaded, and the bar
    /// and the machine are then introduced to each other.
    /// </summary>
    private static MasterEngine Open()
    {
        var definition = SlotsFactory.GetDefinition(SlotId)!;
        LevelScreenView.Instance!._CurrentSlotsDefinition = definition;
        WinPrototypes.Instance.InitWinData(definition.SlotDataLevelPrefabId);
        var machine = LoadResourcesCache.Instance.LoadAndInit<MasterEngine>(definition._LevelPrefabId)!;
        var bar = LoadResourcesCache.Instance.LoadAndInit<ListaBotScript>("Prefabs/ListaBot")!;
        bar.Init(machine);
        machine.Init(bar);
        return machine;
    }

    private sealed class EventItem : ILiveOpsItem
    {
        /// <summary>
        /// Counts the calls of Clear, which the test expects to stay at zero up to its end.
        /// </summary>
        public int Cleared { get; private set; }
        public string Name => SlotId;
        public string SlotID => SlotId;
        public string StartPopupID => ScreenHolder.GetPathId<LoadGameLoading>();
        public string EndPopupID => ScreenHolder.GetPathId<LoadGameLoading>(); // any view will do
        public float Progress { get; set; }

        public bool BeginTurn(DateTime end) => true;

        public void Clear() => Cleared++;
    }
}
