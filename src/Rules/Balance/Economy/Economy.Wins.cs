using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Balance;

/// <summary>The popups that celebrate a machine's wins.</summary>
/// <param name="Slot">None: every machine without an entry of its own.</param>
/// <param name="WinTypes">From how many bets on which popup comes.</param>
public sealed record SlotWinDialogType(Type? Slot, List<ProbabilityItem<string?>> WinTypes);

// Which win is celebrated how.
public partial class Economy
{
    public List<SlotWinDialogType> SlotWinDialogTypeVar =
    [
        new(null, [new(0, null), new(10, ScreenPaths.BigWin), new(20, ScreenPaths.MegaWin), new(40, ScreenPaths.HugeWin)]),
    ];

    /// <summary>The path of the popup for a win of so many bets, if any.</summary>
    public string? GetWinPopup(Type? slot, int multiplier)
    {
        var dialogs = SlotWinDialogTypeVar.Find(entry => entry.Slot == slot) ?? SlotWinDialogTypeVar[0];
        return IntervalHelper.GetBaseValue(multiplier, dialogs.WinTypes);
    }
}
