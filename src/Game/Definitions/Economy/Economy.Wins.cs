using Velmarin.Game.Foundation;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Game.Definitions;

/// <summary>The popups that celebrate a machine's wins.</summary>
/// <param name="Slot">None: every machine without an entry of its own.</param>
/// <param name="WinTypes">From how many bets on which popup comes.</param>
public sealed record SlotWinDialogType(Type? Slot, List<ProbabilityItem<Type?>> WinTypes);

// Which win is celebrated how.
public partial class Economy
{
    public List<SlotWinDialogType> SlotWinDialogTypeVar =
    [
        new(null, [new(0, null), new(10, typeof(BigWinPopupView)), new(20, typeof(MegaWinPopupView)), new(40, typeof(HugeWinPopupView))]),
    ];

    /// <summary>The popup for a win of so many bets, if any.</summary>
    public Type? GetWinPopup(Type? slot, int multiplier)
    {
        var dialogs = SlotWinDialogTypeVar.Find(entry => entry.Slot == slot) ?? SlotWinDialogTypeVar[0];
        return IntervalHelper.GetBaseValue(multiplier, dialogs.WinTypes);
    }
}
