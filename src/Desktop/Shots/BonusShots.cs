/*
 * Scripts for two machines whose bonus is set off directly instead of being won by spinning. Start
 * opens a machine, triggers its feature and waits for a named window. For the fruit bonus Pick,
 * Win and End each run the one before and go further, and for the wheel Turn follows Start. The
 * seconds passed along decide which moment of an animation is reached.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Balance;

namespace Velmarin.Desktop.Shots;

/// <summary>The machines with a bonus that pays one prize.</summary>
internal static class BonusShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        At("machine-mega-joker", stage => MachineShots.Open(stage, SlotsFactory.SlotDefMegaJokerNew)),
        At("mega-joker-start", stage => Start(stage, SlotsFactory.SlotDefMegaJokerNew, "FruitBonusStart", 1.4)),
        At("mega-joker-pick", Pick),
        At("mega-joker-won", stage => Win(stage, 2.2)),
        At("mega-joker-end", stage => End(stage)),
        At("machine-chip-runner", stage => MachineShots.Open(stage, SlotsFactory.SlotDefChipRunnerNew)),
        At("chip-runner-banner", stage => Start(stage, SlotsFactory.SlotDefChipRunnerNew, "Banner", 1.1)),
        At("chip-runner-wheel-start", stage => Start(stage, SlotsFactory.SlotDefChipRunnerNew, "BonusWheel", 2)),
        At("chip-runner-wheel", Turn),
    ];

    private static Shot At(string name, Func<Stage, IEnumerator<Wait>> steps) => new Shot(name, steps).AtLevel(44).WithAllMachines();

    private static IEnumerator<Wait> Start(Stage stage, string machine, string window, double seconds)
    {
        yield return Wait.For(stage.Run(MachineShots.Open(stage, machine)));
        // Sets off the feature of the machine just opened, so this must follow Open; the window
        // awaited next depends on the machine.
        LevelEngineBoss.Instance!.ZadelFeatureHru();
        yield return stage.Appears(window);
        stage.Record();
        yield return Wait.Seconds(seconds);
    }

    private static IEnumerator<Wait> Pick(Stage stage)
    {
        yield return Wait.For(stage.Run(Start(stage, SlotsFactory.SlotDefMegaJokerNew, "FruitBonusStart", 1)));
        yield return stage.Tap("FruitBonusStart/Claim");
        yield return Wait.Seconds(1.5);
        // Opens four baskets and lets each settle, so that the fifth, tapped after the recording
        // begins, is caught 0.42 seconds into its opening among others already open.
        foreach (var basket in (int[])[3, 8, 21, 17])
        {
            yield return stage.Tap($"Basket{basket}");
            yield return Wait.Seconds(0.7);
        }

        yield return Wait.Seconds(1);
        stage.Record(2);
        yield return stage.Tap("Basket13");
        yield return Wait.Seconds(0.42);
    }

    private static IEnumerator<Wait> Win(Stage stage, double seconds)
    {
        yield return Wait.For(stage.Run(Pick(stage)));
        var popup = MasterEngine.Instance!.Object.GetInChildren<MegaJokerPickBucketPopup>()!;
        // Looks for the first basket that can still be clicked and goes on until there is none.
        // The list is searched anew each time, because a click and the pause after it change which
        // baskets are open to choice.
        while (popup.BasketList.Find(basket => basket.Button.Interactable) is { } closed)
        {
            closed.Button.Click();
            yield return Wait.Seconds(0.2);
        }

        // The last click doesn't end the round at once; a container's Ramcek becoming active is
        // what the recording waits for.
        yield return Wait.Until(() => popup.FruitContainers.Exists(container => container.Ramcek.Active));
        stage.Record(2);
        yield return Wait.Seconds(seconds);
    }

    private static IEnumerator<Wait> End(Stage stage)
    {
        yield return Wait.For(stage.Run(Win(stage, 2)));
        yield return stage.Appears("FruitsWin");
        stage.Record(3.5);
        yield return Wait.Seconds(3.6);
    }

    private static IEnumerator<Wait> Turn(Stage stage)
    {
        yield return Wait.For(stage.Run(Start(stage, SlotsFactory.SlotDefChipRunnerNew, "BonusWheel", 1.5)));
        yield return stage.Tap("SpinWheel");
        yield return stage.Appears("Prize");
        // Recording begins only once the prize is there, so however long the wheel turns, the
        // picture lies 3.2 seconds after the prize appears.
        stage.Record(3.5);
        yield return Wait.Seconds(3.2);
    }
}
