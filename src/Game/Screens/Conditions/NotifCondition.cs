/*
 * Tests a condition against the present moment by seeking its text in the current full screen's
 * class name or the open machine's slot id.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Game.Screens;

public enum EConditionType
{
    IsScreen = 0,
    IsNotScreen = 1,
    IsSlotDef = 2,
    IsNotSlotDef = 3,
}

/// <summary>Holds on some screens or machines only.</summary>
public sealed class NotifCondition
{
    public EConditionType Type;
    public string Value = "";
    public bool AllowPopups;

    public bool IsTrue()
    {
        if (ScreenHolder.Instance is not { } screens)
            return false;
        // An open popup fails the negated types too.
        if (!AllowPopups && screens.openedPopups.Count > 0)
            return false;
        return Type switch
        {
            EConditionType.IsScreen => IsOnScreen(screens),
            EConditionType.IsNotScreen => !IsOnScreen(screens),
            EConditionType.IsSlotDef => IsInMachine(),
            EConditionType.IsNotSlotDef => !IsInMachine(),
            _ => true,
        };
    }

    private bool IsOnScreen(ScreenHolder screens) => Holds(screens.currentScreenItem?.TypeName);

    /// <summary>
    /// With no machine open the id is null, so IsSlotDef fails and IsNotSlotDef holds.
    /// </summary>
    private bool IsInMachine() => Holds(IOpenMachine.Instance?.SlotsDefinition._SlotId);

    /// <summary>
    /// A part is enough, but case counts: "Shop" is found in "ShopView", "shop" is not.
    /// </summary>
    private bool Holds(string? text) => text is not null && text.Contains(Value, StringComparison.Ordinal);
}
