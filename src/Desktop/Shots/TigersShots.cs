/*
 * Plays the tigers machine in chains, each scenario running the one before it as a nested
 * sequence. Open leads to Start, from which Rest, Run and End choose a card, and Won follows End.
 * Open also leads to Eye, then Jackpot, then Paid. Each link calls Record again, which drops the
 * earlier pictures, so a sheet holds only the last stretch.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Desktop.Shots;

/// <summary>The tigers machine: its bonus, its eyes and their jackpot.</summary>
internal static class TigersShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new Shot("tigers-feature-start", Start).AtLevel(44),
        new Shot("machine-tigers-free-spins", Rest).AtLevel(44),
        new Shot("tigers-running", Run).AtLevel(44),
        new Shot("tigers-feature-end", End).AtLevel(44),
        new Shot("tigers-eye", stage => Eye(stage, 11)).AtLevel(44),
        new Shot("tigers-jackpot", Jackpot).AtLevel(44),
        new Shot("tigers-jackpot-paid", Paid).AtLevel(44),
        new Shot("tigers-won", Won).AtLevel(44),
        new Shot("tigers-tile", Tile).AtLevel(44),
        new Shot("notice-jackpot", Notice).AtLevel(44),
    ];

    /// <summary>
    /// Read anew at each use, and valid only once a machine is open.
    /// </summary>
    private static MasterEngine Engine => MasterEngine.Instance!;

    /// <summary>
    /// Searches inactive objects too, since the windows are needed while they are still hidden.
    /// </summary>
    private static TigersFgWindowsScript Windows => Engine.Object.GetInChildren<TigersFgWindowsScript>(inactiveToo: true)!;

    private static IEnumerator<Wait> Open(Stage stage, int eyes)
    {
        yield return stage.Appears("Lobby");
        // Jackpot and eyes are set before the machine opens, so that it starts with them. The
        // index throws if the profile has no record.
        var record = PlayerProfile.Current.TigersCollectings[0];
        (record.Jackpot, record.JackpotCounter) = (48_184_500, eyes);
        yield return Wait.For(stage.Run(MachineShots.Open(stage, "running-tiger")));
        yield return Wait.Seconds(9); // the jackpot has counted up
    }

    private static IEnumerator<Wait> Start(Stage stage)
    {
        yield return Wait.For(stage.Run(Open(stage, 12)));
        // Starts the bonus without a winning spin; the steps then wait for its window to open.
        LevelEngineBoss.Instance!.ZadelFeatureHru();
        yield return Wait.Until(() => Windows.IsOpen);
        stage.Record();
        yield return Wait.Seconds(1.4);
    }

    /// <summary>The window has closed, and the first free spin waits.</summary>
    private static IEnumerator<Wait> Rest(Stage stage)
    {
        yield return Wait.For(stage.Run(Start(stage)));
        stage.Record(2);
        yield return stage.Tap("Card-orange");
        yield return Wait.Seconds(1.5);
    }

    private static IEnumerator<Wait> Run(Stage stage)
    {
        yield return Wait.For(stage.Run(Start(stage)));
        yield return stage.Tap("Card-orange");
        var wild = 0;
        // Added before the first press, so that no wild is missed. The handler only counts, and
        // the loop looks at the count after each press.
        Engine.Object.GetInChildren<TigersFeatureGame>()!.OnTurnsWild.Add(() => wild++);
        // Has no limit of its own; because it yields on each turn, the time limit in ShotRun can
        // still end it.
        while (wild == 0)
            yield return MachineShots.PressOn();
        stage.Record(2.5);
        yield return Wait.Seconds(0.34);
    }

    private static IEnumerator<Wait> End(Stage stage)
    {
        yield return Wait.For(stage.Run(Start(stage)));
        yield return stage.Tap("Card-black");
        // Plays through the free spins press by press until the end window is active.
        while (!Windows.FeatureGameEndWindow.Active)
            yield return MachineShots.PressOn();
        stage.Record(2);
        // Won taps on from here, so the collect button has to be ready before this sequence ends.
        yield return Wait.Until(() => Windows.ButtonCollectWin.Interactable);
        yield return Wait.Seconds(0.5);
    }

    private static IEnumerator<Wait> Eye(Stage stage, int eyes)
    {
        yield return Wait.For(stage.Run(Open(stage, eyes)));
        // Sets the outcome of the next spin to the first one with a tiger eye. This has to follow
        // Open, because the outcomes come from the opened machine, and precede the tap on Spin.
        LevelEngineBoss.Instance!.WinPrototype = Engine.SlotData.FindOutcomes(WinMultiplier.TigerEye)[0];
        yield return stage.Tap("Spin");
        yield return stage.Appears("NewEye");
        stage.Record(2.5);
        yield return Wait.Seconds(1.5);
    }

    private static IEnumerator<Wait> Jackpot(Stage stage)
    {
        // Nineteen eyes are set beforehand, and the one from the forced spin is what brings up
        // TigersJackpot.
        yield return Wait.For(stage.Run(Eye(stage, 19)));
        yield return stage.Appears("TigersJackpot");
        stage.Record(2.5);
        // The still comes 2.3 seconds after the last recorded picture, so the two show different
        // moments.
        yield return Wait.Seconds(4.8);
    }

    private static IEnumerator<Wait> Paid(Stage stage)
    {
        yield return Wait.For(stage.Run(Jackpot(stage)));
        stage.Record(2);
        yield return stage.Tap("TigersJackpot/Claim");
        yield return Wait.Seconds(0.5);
    }

    // The whole bonus waits to be collected, or gambled for.
    private static IEnumerator<Wait> Won(Stage stage)
    {
        yield return Wait.For(stage.Run(End(stage)));
        stage.Record(2);
        yield return stage.Tap("TigersWin/Claim");
        yield return Wait.Seconds(1);
    }

    private static IEnumerator<Wait> Tile(Stage stage)
    {
        yield return Wait.For(stage.Run(Open(stage, 12)));
        // The back key leaves the machine for the lobby, where its tile is seen with the twelve
        // eyes set by Open.
        yield return stage.Back();
        yield return Wait.Seconds(2);
    }

    private static IEnumerator<Wait> Notice(Stage stage)
    {
        yield return Wait.For(stage.Run(MachineShots.Open(stage, "vampire")));
        stage.Record(3.2);
        // Made straight from the template, with fixed winner and amount, while another machine is
        // open; no jackpot has to be won for it.
        NotificationManager.Instance!.JackpotNotificationTemplate.CreateNotification(48_214_500, "Marina_77", JackpotManazer.TYPE_GRAND);
        yield return Wait.Seconds(1.5);
    }
}
