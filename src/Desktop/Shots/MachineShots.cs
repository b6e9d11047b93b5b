using Velmarin.Content;
using Velmarin.Game.SlotEngine;

namespace Velmarin.Desktop.Shots;

/// <summary>The machines, at rest, with running reels and in a win.</summary>
internal static class MachineShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        .. MachineLooks.All.Select(look => new Shot($"machine-{look.Theme.Art}", _ => Rest(look)) { Template = MachineStand.Path }),
        new("machine-sizzling-spinning", stage => Spin(stage, MachineLooks.Sizzling, 0.95)) { Template = MachineStand.Path },
        new("machine-sizzling-win", Win) { Template = MachineStand.Path },
    ];

    private static IEnumerator<Wait> Rest(MachineLook look)
    {
        MachineStand.Open(look);
        yield return Wait.Seconds(1.5);
    }

    private static IEnumerator<Wait> Spin(Stage stage, MachineLook look, double seconds)
    {
        var engine = MachineStand.Open(look);
        yield return Wait.Seconds(0.5);
        yield return stage.Tap("Spin");
        yield return Wait.Seconds(seconds);
        if (!engine.IsSpinning)
            throw new InvalidOperationException("The reels don't run.");
    }

    // Four sevens on a line that goes through the bottom row.
    private static IEnumerator<Wait> Win(Stage stage)
    {
        var engine = MachineStand.Open(MachineLooks.Sizzling, coins: 12_000_000);
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, SymbolTypes = [1, 4, 7, 6, 7, 2, 7, 5, 3, 3, 7, 1, 8, 6, 2] };
        yield return Wait.Seconds(0.5);
        yield return stage.Tap("Spin");
        yield return Wait.Until(() => stage.Has("Line"));
        yield return Wait.Seconds(0.72);
    }
}
