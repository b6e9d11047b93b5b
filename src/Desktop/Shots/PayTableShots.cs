/*
 * Builds three scenarios for each machine and one with a bet of 100 billion. Show opens the pay
 * table popup straight from the lobby, with the machine named beforehand in
 * SlotsFactory.ChosenMachine, and then scrolls it. Largest enters a machine first and gets to the
 * table through its Info button, after the bet is chosen.
 */
using Velmarin.Content;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Desktop.Shots;

/// <summary>The pay tables of all machines, each from its top, its middle and its end.</summary>
internal static class PayTableShots
{
    /// <summary>
    /// Art "x" gives paytable-x, paytable-x-middle and paytable-x-end.
    /// </summary>
    public static IReadOnlyList<Shot> All { get; } =
    [
        .. Machines.All.SelectMany(machine => ((string, float)[])[("", 1), ("-middle", 0.5f), ("-end", 0)], (machine, part) =>
            new Shot($"paytable-{machine.Look.Art}{part.Item1}", stage => Show(stage, machine, part.Item2)).AtLevel(44).WithAllMachines()),
        new Shot("paytable-largest", Largest).AtLevel(44),
    ];

    /// <param name="height">Where the list stands: 1 at its top, 0 at its end.</param>
    private static IEnumerator<Wait> Show(Stage stage, Machine machine, float height)
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(1);
        // ShowScreen below is handed no machine, so this shared choice has to be made first.
        SlotsFactory.ChosenMachine = SlotsFactory.GetDefinition(machine.Tiles[0].SlotId);
        if (PlayerProfile.Current.TigersCollectings is [var eyes, ..])
            (eyes.Jackpot, eyes.JackpotCounter) = (248_750_000, 7);
        ScreenHolder.Instance.ShowScreen<PayTablePopupView>();
        yield return Wait.Seconds(1);
        stage.Find("PayTable").GetInChildren<ScrollView>()!.Normalized = new(0, height);
        // One more frame runs the world with the new scroll position before the steps end.
        yield return Wait.Frame;
    }

    private static IEnumerator<Wait> Largest(Stage stage)
    {
        yield return Wait.For(stage.Run(MachineShots.Open(stage, "sizzling")));
        MasterEngine.Instance!.SelectBet(100_000_000_000);
        yield return stage.Tap("Info");
        yield return Wait.Seconds(1);
    }
}
