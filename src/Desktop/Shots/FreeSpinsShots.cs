/*
 * Scripts the shots of three machines with free spins: lucky, deep sea and jewellery. The scripts
 * take the machine as an argument and build on each other: Start sets the feature off and waits
 * for its window, while Rest and Play claim the spins from there. Play then presses on until a
 * condition holds, and End and Notice are Play with a condition of their own. Engine and Game can
 * be read only once a machine is open.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Balance;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Desktop.Shots;

/// <summary>The machines whose free spins bonus symbols start.</summary>
internal static class FreeSpinsShots
{
    /// <summary>
    /// The conditions are lambdas because they read Engine and Game, which do not exist when this
    /// list is built. Play calls them afresh on each pass.
    /// </summary>
    public static IReadOnlyList<Shot> All { get; } =
    [
        At("machine-lucky", stage => MachineShots.Open(stage, SlotsFactory.SlotDefLuckyNew)),
        At("machine-deep-sea", stage => MachineShots.Open(stage, SlotsFactory.SlotDefDeepSeaNew)),
        At("machine-jewellery", stage => MachineShots.Open(stage, SlotsFactory.SlotDefJewelleryNew)),
        At("machine-lucky-free-spins", stage => Rest(stage, SlotsFactory.SlotDefLuckyNew)),
        At("machine-deep-sea-free-spins", stage => Rest(stage, SlotsFactory.SlotDefDeepSeaNew)),
        At("machine-jewels-free-spins", stage => Rest(stage, SlotsFactory.SlotDefJewelleryNew)),
        At("lucky-free-spins", stage => Start(stage, SlotsFactory.SlotDefLuckyNew)),
        At("lucky-wilds", stage => Play(stage, SlotsFactory.SlotDefLuckyNew, () => Pinned >= 5, 0.18)),
        At("lucky-wilds-spinning", stage => Play(stage, SlotsFactory.SlotDefLuckyNew, () => Game.SpinsLeft == 1 && Engine.IsSpinning, 0.4)),
        At("lucky-end", stage => End(stage, SlotsFactory.SlotDefLuckyNew)),
        At("deep-sea-free-spins", stage => Start(stage, SlotsFactory.SlotDefDeepSeaNew)),
        At("deep-sea-doubled", stage => Play(stage, SlotsFactory.SlotDefDeepSeaNew, () => Engine.IsCountingWin, 0.8)),
        At("notice-jackpot-free-spins", Notice),
        At("deep-sea-end", stage => End(stage, SlotsFactory.SlotDefDeepSeaNew)),
        At("jewellery-start", stage => Start(stage, SlotsFactory.SlotDefJewelleryNew)),
        At("jewellery-free-spins", stage => Play(stage, SlotsFactory.SlotDefJewelleryNew, () => Engine.IsCountingWin, 0.8)),
        At("jewellery-end", stage => End(stage, SlotsFactory.SlotDefJewelleryNew)),
        At("jewellery-end-nothing", EndWithoutWin),
    ];

    private static MasterEngine Engine => MasterEngine.Instance!;
    /// <summary>
    /// Searched for at each use, so it belongs to the machine open at that moment.
    /// </summary>
    private static FreeSpinsFeature Game => Engine.Object.GetInChildren<FreeSpinsFeature>()!;

    /// <summary>Wilds that stay.</summary>
    private static int Pinned => Engine.Cylinders.Sum(reel => reel._staticItems.Count(cell => cell.Object.Active));

    private static Shot At(string name, Func<Stage, IEnumerator<Wait>> steps) => new Shot(name, steps).AtLevel(44).WithAllMachines();

    private static IEnumerator<Wait> Start(Stage stage, string machine)
    {
        yield return Wait.For(stage.Run(MachineShots.Open(stage, machine)));
        LevelEngineBoss.Instance!.ZadelFeatureHru();
        // The state changes before the window comes up, so recording starts between the two waits
        // and takes in the way to the window.
        yield return Wait.Until(() => Engine.State == SpinState.FeatureGame);
        stage.Record(3.8);
        yield return Wait.Until(() => Game.FeaturePopup.IsOpen);
        yield return Wait.Seconds(2.6);
    }

    /// <summary>The window has closed, and the first free spin waits.</summary>
    private static IEnumerator<Wait> Rest(Stage stage, string machine)
    {
        yield return Wait.For(stage.Run(Start(stage, machine)));
        stage.Record(2);
        yield return stage.Tap("FreeSpinsWon/Claim");
        yield return Wait.Seconds(1.5);
    }

    private static IEnumerator<Wait> Play(Stage stage, string machine, Func<bool> until, double seconds)
    {
        yield return Wait.For(stage.Run(Start(stage, machine)));
        yield return stage.Tap("FreeSpinsWon/Claim");
        // The condition is asked only while the feature is active. End needs this: its condition
        // is an open FeaturePopup, and the window that announces the spins is the same popup, so
        // being open is not enough to stop the loop.
        while (!Game.IsActive || !until())
            yield return MachineShots.PressOn();
        stage.Record(2);
        yield return Wait.Seconds(seconds);
    }

    /// <summary>
    /// Passes 0 seconds to Play, so the notice is created as soon as a win is being counted and
    /// appears over the running free spins.
    /// </summary>
    private static IEnumerator<Wait> Notice(Stage stage)
    {
        yield return Wait.For(stage.Run(Play(stage, SlotsFactory.SlotDefDeepSeaNew, () => Engine.IsCountingWin, 0)));
        NotificationManager.Instance!.JackpotNotificationTemplate.CreateNotification(19_377_845_210_300, "Daphne_20", JackpotManazer.TYPE_MAJOR);
        yield return Wait.Seconds(0.8);
    }

    private static IEnumerator<Wait> EndWithoutWin(Stage stage)
    {
        yield return Wait.For(stage.Run(MachineShots.Open(stage, SlotsFactory.SlotDefJewelleryNew)));
        stage.Record(2.5);
        // Shows the closing window with a win of 0 directly, since played spins could win
        // something. No feature is started for it.
        Game.FeaturePopup.ShowFinal(0);
        yield return Wait.Seconds(2.5);
    }

    private static IEnumerator<Wait> End(Stage stage, string machine)
    {
        // Waits for the popup to open again after the spins, then lets 2.5 seconds pass for it to
        // show the result.
        yield return Wait.For(stage.Run(Play(stage, machine, () => Game.FeaturePopup.IsOpen, 2.5)));
    }
}
