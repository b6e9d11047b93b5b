/*
 * Scripts the shots of the jackpot machines, from their lobby tiles to the wheel, its prizes and
 * the free spins. Each shot is an iterator of waits, and longer ones first run a shorter one to
 * its end: Begin runs Spin, which runs Wheel, which runs Open. They steer the game through shared
 * static state, namely the record that JackpotWheelPrizes keeps per machine, the running
 * MasterEngine and the planned grid in LevelEngineBoss. Such state has to be set before the tap
 * that makes the game read it.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Shots;

/// <summary>The jackpot machines: their symbols, wheels and wins.</summary>
internal static class JackpotShots
{
    private const string Sizzling = SlotsFactory.SlotDefSizzlingJackpotSmallNew;
    private const string Aztec = SlotsFactory.SlotDefAztecJackpotSmallNew;
    /// <summary>
    /// Passed to Spin as the id of the field to win on the grand wheel, so it has to equal an _Id
    /// in that wheel's list; otherwise every field would be left with probability 0.
    /// </summary>
    private const int Fields = 24;

    public static IReadOnlyList<Shot> All { get; } =
    [
        At("machine-sizzling-jackpot", stage => Open(stage, Sizzling, 2)),
        At("machine-sizzling-jackpot-low", stage => Open(stage, Sizzling, 0)),
        At("machine-aztec-jackpot", stage => Open(stage, Aztec, 2)),
        At("top-bar-level-up-jackpot", LevelUp),
        At("jackpot-tile", Tile),
        At("jackpot-entry", stage => Enter(stage, Sizzling)),
        At("jackpot-entry-aztec", stage => Enter(stage, Aztec)),
        At("jackpot-collecting", stage => Collect(stage, Sizzling)),
        At("jackpot-collecting-aztec", stage => Collect(stage, Aztec)),
        At("jackpot-breaks", Break),
        At("jackpot-wheel", stage => Wheel(stage, JackpotManazer.TYPE_GRAND)),
        At("jackpot-wheel-minor", stage => Wheel(stage, JackpotManazer.TYPE_MINOR)),
        At("jackpot-wheel-major", stage => Wheel(stage, JackpotManazer.TYPE_MAJOR)),
        At("jackpot-wheel-stopped", stage => Spin(stage, JackpotManazer.TYPE_GRAND, Fields, 0.7)),
        At("jackpot-won", stage => Spin(stage, JackpotManazer.TYPE_GRAND, Fields, 17)),
        At("jackpot-won-major", stage => Spin(stage, JackpotManazer.TYPE_GRAND, 8, 17)),
        At("jackpot-won-minor", stage => Spin(stage, JackpotManazer.TYPE_MINOR, 6, 17)),
        At("jackpot-won-spins", stage => Spin(stage, JackpotManazer.TYPE_MINOR, 21, 8)),
        At("jackpot-won-coins", stage => Spin(stage, JackpotManazer.TYPE_MINOR, 12, 7)),
        At("jackpot-spins", stage => FreeSpins(stage, Sizzling)),
        At("jackpot-spins-aztec", stage => FreeSpins(stage, Aztec)),
        At("jackpot-spins-begin", Begin),
        At("jackpot-spins-win", stage => Win(stage, Sizzling)),
        At("jackpot-spins-win-aztec", stage => Win(stage, Aztec)),
        At("jackpot-spins-end", stage => End(stage, Sizzling)),
        At("jackpot-spins-end-aztec", stage => End(stage, Aztec)),
    ];

    /// <summary>
    /// Read anew at each use and assumed not to be null, so steps may use it only after a machine
    /// has been opened.
    /// </summary>
    private static MasterEngine Engine => MasterEngine.Instance!;

    /// <summary>
    /// Level 44 and all machines are set here for the whole list, so the scripts can count on
    /// finding both jackpot tiles in the lobby.
    /// </summary>
    private static Shot At(string name, Func<Stage, IEnumerator<Wait>> steps) => new Shot(name, steps).AtLevel(44).WithAllMachines();

    /// <param name="tier">Of the three bets.</param>
    private static IEnumerator<Wait> Open(Stage stage, string machine, int tier)
    {
        yield return stage.Appears("Lobby");
        // The tier picks the bet and also the counters: tier 0 gets 15, 60 and 180, and any other
        // tier gets 110, 190 and 240. They are written before the machine opens, so that it starts
        // with them; Break, which changes a counter later, has to refresh the containers itself.
        var jackpots = JackpotWheelPrizes.Find(machine).Jackpots;
        (jackpots[0].Counter, jackpots[1].Counter, jackpots[2].Counter) = tier == 0 ? (15, 60, 180) : (110, 190, 240);
        yield return Wait.For(stage.Run(MachineShots.Open(stage, machine)));
        // This has to follow the opening, because MachineShots.Open calls MakeRich, which brings
        // the balance to 12,485,300 whatever it was before. Added earlier, the five billion would
        // be levelled away again.
        ProfileHelper.AddSoftCurrency(5_000_000_000);
        Engine.SelectBet(ProfileHelper.BetInfo.BetListAll[tier]);
        // Takes the bet from the engine, so it has to come after SelectBet.
        Engine.ListaBot.SetButtonsInteractable(true, Engine.Bet);
        yield return Wait.Seconds(3);
    }

    /// <summary>With the largest reward, and the highest tier's bonus.</summary>
    private static IEnumerator<Wait> LevelUp(Stage stage)
    {
        yield return stage.Appears("Lobby");
        // Spent before the reward is worked out below, since the VIP modificator is asked for its
        // bonus there.
        VipShots.Spend(50_000);
        yield return Wait.For(stage.Run(Open(stage, Sizzling, 2)));
        // The reward is put straight into the profile as unpaid, with the VIP bonus already
        // applied to 1,800,000,000, so no experience has to be earned. The animation is then
        // started by hand.
        PlayerProfile.Current.UnpaidLevelUpReward = ModificatorService.Instance!.Get<LevelUpVipModificator>()!.CalculateReturn(1_800_000_000);
        stage.Record();
        ListaTopScript.Instace!.AnimateLevelUpReward();
        yield return Wait.Seconds(1.5);
    }

    private static IEnumerator<Wait> Tile(Stage stage)
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(1);
        // The tile is brought into view through the scroller, without a tap, so the lobby stays
        // open and Enter can go on from here.
        MainMenuScreenView.Instance!._SlotGamesScroller.SelectSlot(Sizzling);
        yield return Wait.Seconds(3);
    }

    private static IEnumerator<Wait> Enter(Stage stage, string machine)
    {
        yield return Wait.For(stage.Run(Tile(stage)));
        // Tile always ends at the Sizzling machine, so the list is moved again for the machine
        // asked for. The frame that follows lets the new position take effect before the tap looks
        // for the tile.
        MainMenuScreenView.Instance!._SlotGamesScroller.SelectSlot(machine);
        yield return Wait.Frame;
        stage.Record(2);
        yield return stage.Tap(machine);
        yield return Wait.Seconds(3);
    }

    private static IEnumerator<Wait> Collect(Stage stage, string machine)
    {
        yield return Wait.For(stage.Run(Open(stage, machine, 2)));
        // The same grid as in Break but for two places: 11 and 10 stand here where Break has 1 and
        // 5.
        LevelEngineBoss.Instance!.WinPrototype = new() { SymbolTypes = [6, 4, 1, 2, 7, 9, 7, 11, 3, 10, 2, 7, 1, 8, 5] };
        yield return stage.Tap("Spin");
        // The plan is meant for this one spin. It is taken back only after the tap, because the
        // spin has to find it when it starts.
        LevelEngineBoss.Instance.WinPrototype = null;
        // Waits for the gem object itself and not for a fixed time, so the picture keeps its
        // moment in the flight even if the reels take longer to stop.
        yield return Wait.Until(() => stage.World.Scene.FindByPath("FlyingGem/gem-major") is not null);
        stage.Record(2);
        yield return Wait.Seconds(0.45);
    }

    private static IEnumerator<Wait> Break(Stage stage)
    {
        yield return Wait.For(stage.Run(Open(stage, Sizzling, 2)));
        JackpotWheelPrizes.Find(Sizzling).Jackpots[0].Counter = 300;
        var collecting = Engine.Object.GetInChildren<SizzlingJackpotCollecting>()!;
        // The counter was changed while the machine was already open, so its containers have to be
        // told to show the new value before the spin.
        collecting.RefreshJackpotContainers();
        LevelEngineBoss.Instance!.WinPrototype = new() { SymbolTypes = [6, 4, 1, 2, 7, 9, 7, 1, 3, 5, 2, 7, 1, 8, 5] };
        yield return Wait.Seconds(2);
        yield return stage.Tap("Spin");
        var isBroken = false;
        // The handler only sets a local flag that the wait below polls, so recording starts with
        // the break itself and not after an estimated time.
        collecting.OnBreak.Add(() => isBroken = true);
        yield return Wait.Until(() => isBroken);
        stage.Record(3);
        yield return Wait.Seconds(0.5);
    }

    /// <summary>Owed from an earlier run: it comes with the next spin.</summary>
    private static IEnumerator<Wait> Wheel(Stage stage, int jackpot)
    {
        yield return Wait.For(stage.Run(Open(stage, Sizzling, 2)));
        var record = JackpotWheelPrizes.Find(Sizzling);
        // The same number indexes Jackpots here and JackpotSymbols.Ids below, so both have to keep
        // the order of the TYPE constants. The wheel is marked as owed after Open, because the bet
        // stored with it is the one that Open selected.
        record.Jackpots[jackpot].TotalCollectedCount = 5;
        (record.OwedWheel, record.OwedWheelBet) = (JackpotSymbols.Ids[jackpot], Engine.Bet);
        yield return stage.Tap("Spin");
        yield return stage.Appears("JackpotWheel");
        stage.Record(1.6);
        yield return Wait.Seconds(2.5);
    }

    private static IEnumerator<Wait> Spin(Stage stage, int jackpot, int field, double seconds)
    {
        yield return Wait.For(stage.Run(Wheel(stage, jackpot)));
        // Wheel returns with the wheel's window open, so the last popup is the one to cast.
        // Another popup opened on top of it would make the cast fail.
        var wheel = ((AJackpotPopUpView)ScreenHolder.Instance.openedPopups[^1].Screen!)._WheelEngine;
        // Makes the draw certain: the wanted field gets probability 1 and the rest 0. With field
        // 21, for example, only the entry whose _Id is 21 can come up. This has to be done before
        // the wheel's own Spin button is tapped.
        foreach (var other in wheel._DefitionList)
            other._Probability = other._Id == field ? 1 : 0;
        var isStopped = false;
        wheel._SIGNAL_COMPLETED.Add(_ => isStopped = true);
        yield return stage.Tap("JackpotWheel/Panel/Spin");
        yield return Wait.Until(() => isStopped);
        stage.Record(4);
        // Counted from the stop of the wheel, so the caller chooses how far the win has come: 0.7
        // still shows the stopped wheel, while 7 to 17 reach what follows it.
        yield return Wait.Seconds(seconds);
    }

    private static IEnumerator<Wait> FreeSpins(Stage stage, string machine)
    {
        yield return stage.Appears("Lobby");
        // Stored before the machine opens, so that it starts with free spins to play.
        // MachineShots.Open is used directly, which leaves the jackpot counters and the bet as
        // they are.
        JackpotWheelPrizes.Find(machine).FreeSpins = 2;
        yield return Wait.For(stage.Run(MachineShots.Open(stage, machine)));
        yield return Wait.Seconds(1);
    }

    /// <summary>From the window that tells of them.</summary>
    private static IEnumerator<Wait> Begin(Stage stage)
    {
        // Field 21 of the minor wheel is the one that awards spins. The eight seconds have to be
        // enough for the win window to stand, because its Claim button is tapped next.
        yield return Wait.For(stage.Run(Spin(stage, JackpotManazer.TYPE_MINOR, 21, 8)));
        stage.Record(2);
        yield return stage.Tap("JackpotWin/Panel/Claim");
        yield return Wait.Seconds(1.9);
    }

    private static IEnumerator<Wait> Win(Stage stage, string machine)
    {
        yield return Wait.For(stage.Run(FreeSpins(stage, machine)));
        PlanWin();
        yield return stage.Tap("Spin");
        // Waits until the engine counts the win, so the length of the spin does not shift the
        // picture.
        yield return Wait.Until(() => Engine.IsCountingWin);
        stage.Record(2);
        yield return Wait.Seconds(0.8);
    }

    private static IEnumerator<Wait> End(Stage stage, string machine)
    {
        yield return Wait.For(stage.Run(FreeSpins(stage, machine)));
        // The window is still closed at this point, so inactive children have to be searched too.
        var window = Engine.Object.GetInChildren<SizzlingJackpotFGWindowScript>(inactiveToo: true)!;
        PlanWin();
        // Plays on until the closing window opens: Spin is tapped only when the engine is back at
        // Start, and otherwise a frame passes. With two free spins stored, that takes as many taps
        // as the machine needs, without counting them here.
        while (!window.IsOpen)
            yield return Engine.State == SpinState.Start ? stage.Tap("Spin") : Wait.Frame;
        stage.Record(2);
        yield return Wait.Seconds(2.6);
    }

    /// <summary>
    /// Sets the grid for coming spins and has to be called after the machine is open and before
    /// Spin is tapped. It is the same winning grid that MachineShots uses for its counted win.
    /// </summary>
    private static void PlanWin() =>
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, SymbolTypes = [1, 4, 7, 6, 7, 2, 7, 5, 3, 3, 7, 1, 8, 6, 2] };
}
