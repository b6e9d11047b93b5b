using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotEngine;

/// <summary>The whole game with a machine open, for tests that spin.</summary>
internal sealed class MachineGame : IDisposable
{
    /// <summary>In the window before a machine of two sizes.</summary>
    private const string SmallMachine = "Classic/Play";

    // A tournament's tile leads to the choice of tournaments first.
    private static readonly TileLook[] Known = [.. Content.Machines.All.Where(machine => machine is not SocialMachine).Select(machine => machine.Tiles[0])];

    private static readonly string[] ForHighLevels = [SlotsFactory.SlotDefAphrodite];

    /// <summary>A tile of every machine.</summary>
    public static TheoryData<string> Tiles => new(Known.Select(tile => tile.Name));

    /// <summary>Starting at a level skips a device's first spins, unless it is a new one. A machine that needs a higher one gets it.</summary>
    public MachineGame(string tile, DataFolders? data = null, bool newDevice = false, ulong seed = 1, int? level = 44, AudioMixer? audio = null)
    {
        Driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue, Data = data, Seed = seed, Audio = audio });
        Driver.World.Set(new StartOptions { IsQuiet = true, Level = ForHighLevels.Contains(tile) ? 60 : level, AllMachines = Array.Exists(Known, look => look.Name == tile && look.At is null) });
        if (Array.Exists(Known, look => look.Name == tile && look.StartPopup is not null))
            WaitForEvent(tile);
        Driver.World.Resources.Load<Template>("Game")!.Create();
        Driver.RunUntil(() => MainContextBootstrap.Instance.IsBootstrapInicialized).RunSeconds(1);
        if (newDevice)
            Driver.World.Storage.Settings.Delete(FirstSpins.Key);
        Open(tile);
    }

    /// <summary>
    /// Starts the feature game of a machine and ends in the middle of it: by a kill, or because the player leaves for the lobby.
    /// All that it was to bring must be paid then, once; answers it in bets.
    /// </summary>
    /// <param name="play">Up to the moment of the end.</param>
    public static double EndInFeature(string tile, TestFolder folder, bool isKilled, Action<MachineGame> play)
    {
        long before, won, bet;
        using (var game = new MachineGame(tile, folder.Folders))
        {
            PlayerProfile.Store();
            bet = game.Engine.Bet;
            before = Coins - bet;
            LevelEngineBoss.Instance!.ZadelFeatureHru();
            game.Driver.RunSeconds(0.5);
            play(game);
            won = game.Engine.Book.Unpaid;
            Assert.True(won > 0);
            if (!isKilled)
            {
                ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
                game.Driver.RunSeconds(2);
                Assert.Equal(before + won, Coins);
            }
        }

        using (new MachineGame(tile, folder.Folders))
            Assert.Equal(before + won, Coins);
        return (double)won / bet;
    }

    public Driver Driver { get; }
    public MasterEngine Engine => MasterEngine.Instance!;
    public static long Coins => ProfileHelper.GetSoftCurrency();

    public void Open(string tile)
    {
        MainMenuScreenView.Instance!._SlotGamesScroller.SelectSlot(tile); // it may stand far below
        Driver.Run().Tap(tile).RunUntil(() => MasterEngine.Instance is { State: SpinState.Start } || Driver.Find(SmallMachine) is not null).RunSeconds(0.5);
        if (Driver.Find(SmallMachine) is { } play)
            Driver.Tap(play).RunUntil(() => MasterEngine.Instance is { State: SpinState.Start }).RunSeconds(0.5);
    }

    /// <summary>All spins to come show this grid.</summary>
    public void Plan(params List<int> grid) => LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, SymbolTypes = grid };

    /// <summary>Moves the clock to the machine's event.</summary>
    private void WaitForEvent(string slotId)
    {
        var events = new LiveOpsConfig().Events;
        while (events[new LiveOpsService().GetCurrentEventInfo(Driver.Now).Index].SlotID != slotId)
            Driver.Now = Driver.Now.AddDays(1);
    }

    public void RunTo(SpinState state) => Driver.RunUntil(() => Engine.State == state);

    /// <summary>Collects what the spin has won, up to the next one.</summary>
    public void Finish() => Driver.RunUntil(() =>
    {
        PressOn(Driver, "Panel/Collect");
        return Engine.State == SpinState.Start;
    }, atMost: 60);

    /// <summary>Presses the first of these buttons that can be pressed, else collects a spin's win. False when there is nothing to press.</summary>
    public static bool PressOn(Driver driver, params ReadOnlySpan<string> buttons)
    {
        foreach (var name in buttons)
        {
            if (driver.Find(name)?.Get<Button>() is not { Interactable: true } button)
                continue;
            driver.Tap(button.Object);
            return true;
        }

        if (MasterEngine.Instance is not { State: SpinState.Claim } engine)
            return false;
        engine.SpinButtonClick();
        return true;
    }

    public void Dispose() => Driver.Dispose();
}
