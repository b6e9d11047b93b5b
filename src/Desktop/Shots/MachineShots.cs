/*
 * Scripts the shots of the slot machines at rest, spinning and winning. Everything goes through
 * Open, which finds a tile in the lobby, enters the machine and waits until its bottom bar is
 * there; the jackpot shots use it as well. Outcomes are made certain by writing a grid to
 * LevelEngineBoss before Spin is tapped. Later moments of a win are reached by chaining: Collect
 * runs Won, which runs Win, and Celebrated runs Tremble.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Shots;

/// <summary>The machines, opened from the lobby: at rest, with running reels and in a win.</summary>
internal static class MachineShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        At("machine-books", stage => Open(stage, "mystic-book")),
        At("machine-sizzling", Win),
        At("machine-sizzling-rest", stage => Open(stage, "sizzling")),
        At("machine-sizzling-held", Hold),
        At("machine-sizzling-spinning", Spin),
        At("machine-sizzling-stopped", Stop),
        At("machine-sizzling-win", Strong),
        At("machine-sizzling-won", Won),
        At("machine-sizzling-collect", Collect),
        At("machine-sizzling-suspense", Suspense),
        At("machine-sizzling-tremble", stage => Tremble(stage)),
        At("machine-sizzling-celebrated", Celebrated),
        At("machine-super-bet", SuperBet),
        At("machine-joker", stage => Open(stage, "multi-joker")),
        At("machine-joker-win", stage => Show(stage, "multi-joker", [7, 2, 3, 1, 8, 4, 5, 7, 6, 2, 3, 8], 0.7)),
        At("machine-books-win", stage => Show(stage, "mystic-book", [8, 2, 3, 1, 8, 4, 5, 3, 8, 2, 4, 9, 1, 2, 5], 0.7)),
        At("machine-vampire-win", stage => Show(stage, "vampire", [8, 2, 3, 1, 8, 4, 5, 3, 8], 0.7)),
        At("machine-tigers-win", stage => Show(stage, "running-tiger", [8, 2, 3, 1, 9, 8, 4, 5, 3, 8, 2, 4, 9, 8, 1, 2, 5, 1, 2, 3], 0.7)),
        At("machine-vampire", stage => Open(stage, "vampire")),
        At("machine-tigers", stage => Open(stage, "running-tiger")),
    ];

    /// <summary>In the window before a machine of two sizes.</summary>
    private const string SmallMachine = "Classic/Play";

    /// <summary>
    /// All these shots use level 44; the tile names given to Open have to exist in the lobby at
    /// that level.
    /// </summary>
    private static Shot At(string name, Func<Stage, IEnumerator<Wait>> steps) => new Shot(name, steps).AtLevel(44);

    /// <summary>Plays the open machine, a press a frame.</summary>
    internal static Wait PressOn()
    {
        // One press is made and a wait of one frame is handed back, so a caller can yield this in
        // a loop until the state it wants is reached.
        FeatureWindows.PressOn(MasterEngine.Instance!);
        return Wait.Frame;
    }

    /// <param name="spins">After three the next one neither wins for sure nor celebrates in a window.</param>
    internal static IEnumerator<Wait> Open(Stage stage, string tile, int spins = 3)
    {
        yield return stage.Appears("Lobby");
        // Stored before the machine is entered, so that its first spin already goes by this count.
        stage.World.Storage.Settings.Set(FirstSpins.Key, spins);
        // Sets the balances to fixed amounts, so a caller that needs more coins has to add them
        // after Open has finished.
        LobbyShots.MakeRich();
        yield return Wait.Seconds(1.5);
        MainMenuScreenView.Instance!._SlotGamesScroller.SelectSlot(tile); // it may stand far below
        yield return Wait.Frame;
        yield return stage.Tap(tile);
        // Some tiles lead straight to the machine and others to a window that asks for the size.
        // Either may come, so both are awaited, and only the second needs another tap.
        yield return Wait.Until(() => Finds("ListaBot") || Finds(SmallMachine));
        if (Finds(SmallMachine))
        {
            yield return Wait.Seconds(1);
            yield return stage.Tap(SmallMachine);
        }

        // Both ways meet here. For a tile without the window the bar is already there, and this
        // wait is over at once.
        yield return stage.Appears("ListaBot");
        yield return Wait.Seconds(1.5);

        bool Finds(string name) => stage.World.Scene.FindByPath(name) is not null;
    }

    // Almost long enough to spin on and on.
    private static IEnumerator<Wait> Hold(Stage stage)
    {
        yield return Wait.For(stage.Run(Open(stage, "sizzling")));
        stage.Record();
        // Only a press is fed, without a release, as a tap would let the button go. The point is
        // taken from the button itself, so it follows the layout.
        stage.World.Input.Feed(new InputEvent(InputKind.Press, stage.Find("Spin").Middle));
        yield return Wait.Seconds(1.2);
    }

    private static IEnumerator<Wait> Spin(Stage stage)
    {
        yield return Wait.For(stage.Run(Open(stage, "sizzling")));
        stage.Record(3);
        yield return stage.Tap("Spin");
        yield return Wait.Seconds(0.95);
    }

    // Told to stop while the last reels still wait for their start.
    private static IEnumerator<Wait> Stop(Stage stage)
    {
        yield return Wait.For(stage.Run(Open(stage, "sizzling")));
        stage.Record();
        yield return stage.Tap("Spin");
        // Short enough that the second tap falls into the start of the reels; a longer pause would
        // show an ordinary stop.
        yield return Wait.Seconds(0.1);
        yield return stage.Tap("Spin");
        yield return Wait.Seconds(0.5);
    }

    // A fine win while it is counted.
    private static IEnumerator<Wait> Win(Stage stage) => Show(stage, "sizzling", [1, 4, 7, 6, 7, 2, 7, 5, 3, 3, 7, 1, 8, 6, 2], 0.55);

    // Melons on two lines, and stars.
    private static IEnumerator<Wait> Strong(Stage stage) => Show(stage, "sizzling", [6, 8, 1, 6, 2, 8, 6, 3, 4, 6, 5, 8, 2, 6, 3], 0.6);

    /// <summary>
    /// The grid lists one symbol for each place of the machine, so its length depends on the tile:
    /// 9 for the vampire, 12 for the joker, 15 for the books and 20 for the tigers.
    /// </summary>
    private static IEnumerator<Wait> Show(Stage stage, string tile, List<int> grid, double seconds)
    {
        yield return Wait.For(stage.Run(Open(stage, tile)));
        MasterEngine.Instance!.SelectBet(5_000);
        // The bet was chosen in code and not with the buttons, so the bar has to be told to show
        // it.
        MasterEngine.Instance.ListaBot.RefreshBet();
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, SymbolTypes = grid };
        yield return stage.Tap("Spin");
        // Time is counted from the first win line and not from the tap, which keeps the moment the
        // same for machines whose reels run for different times. The grid therefore has to be one
        // that wins.
        yield return stage.Appears("Line");
        stage.Record();
        yield return Wait.Seconds(seconds);
    }

    // A great win is about to be celebrated.
    private static IEnumerator<Wait> Tremble(Stage stage)
    {
        // Seven spins are stored in place of the usual three, because after three the next spin
        // does not celebrate in a window, and Celebrated needs that window.
        yield return Wait.For(stage.Run(Open(stage, "sizzling", spins: 7)));
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, SymbolTypes = [1, 4, 7, 6, 7, 2, 7, 5, 3, 3, 7, 1, 8, 6, 2] };
        yield return stage.Tap("Spin");
        // The trembling comes before any window, so the count of the win is taken as its start.
        yield return Wait.Until(() => MasterEngine.Instance!.IsCountingWin);
        stage.Record(2.4);
        yield return Wait.Seconds(1.2);
    }

    // The window has closed, and the lines begin.
    private static IEnumerator<Wait> Celebrated(Stage stage)
    {
        yield return Wait.For(stage.Run(Tremble(stage)));
        // The popup has to exist before the last entry is read below, since an index into an empty
        // list would throw.
        yield return Wait.Until(() => ScreenHolder.Instance.openedPopups.Count > 0);
        yield return Wait.Seconds(1);
        var window = (WinCelebrationView)ScreenHolder.Instance.openedPopups[^1].Screen!;
        // Skips the running count first and collects only after a pause, so recording can start
        // just before the window closes.
        window.Skip();
        yield return Wait.Seconds(1.5);
        stage.Record();
        window.Collect();
        yield return Wait.Seconds(0.6);
    }

    // Two stars stand, and a third may come.
    private static IEnumerator<Wait> Suspense(Stage stage)
    {
        yield return Wait.For(stage.Run(Open(stage, "sizzling")));
        // IsWin is left unset here, since the grid is wanted for its two stars and not for a win.
        LevelEngineBoss.Instance!.WinPrototype = new() { SymbolTypes = [1, 8, 2, 8, 3, 4, 5, 6, 2, 3, 4, 5, 1, 2, 6] };
        // Press and release are fed apart, so the button is held for 1.3 seconds, slightly longer
        // than in Hold, which ends just short of spinning on and on.
        stage.World.Input.Feed(new InputEvent(InputKind.Press, new(0, -368)));
        yield return Wait.Seconds(1.3);
        stage.Record(2.5);
        stage.World.Input.Feed(new InputEvent(InputKind.Release, new(0, -368)));
        yield return Wait.Seconds(1.75);
    }

    // Rich players bet beyond their level.
    private static IEnumerator<Wait> SuperBet(Stage stage)
    {
        yield return Wait.For(stage.Run(Open(stage, "sizzling")));
        // Added after Open, which would otherwise level the balance again, and before MaxBet is
        // read for the richer player.
        ProfileHelper.AddSoftCurrency(900_000_000_000);
        MasterEngine.Instance!.SelectBet(ProfileHelper.BetInfo.MaxBet);
        // The bet was changed in code, so the buttons are enabled by hand; the tap on the super
        // bet below needs them.
        MasterEngine.Instance.SetInteractableAllButtonsExceptSpin(true);
        yield return stage.Tap("BetPlus/Super");
        MasterEngine.Instance.ListaBot.BetPlusButton.ShowNewBetUnlocked(isNew: false);
        yield return Wait.Seconds(1.1);
    }

    // The win waits to be collected, or to be gambled for.
    private static IEnumerator<Wait> Won(Stage stage)
    {
        yield return Wait.For(stage.Run(Win(stage)));
        // Win ends while the amount is still being counted, so the engine's state is polled until
        // the win can be claimed.
        yield return Wait.Until(() => MasterEngine.Instance!.State == SpinState.Claim);
        yield return Wait.Seconds(0.5);
    }

    private static IEnumerator<Wait> Collect(Stage stage)
    {
        yield return Wait.For(stage.Run(Won(stage)));
        stage.Record();
        // While a win waits to be claimed, the Spin button collects it, so this tap starts no new
        // spin.
        yield return stage.Tap("Spin");
        yield return Wait.Seconds(0.55);
    }
}
