/*
 * Decides whether a notice may be seen now, by looking for Value in the name of the current
 * screen's type or in the id of the open machine. NotificationManager asks the conditions of a
 * notice together, and one that fails holds it back.
 */
using Velmarin.Game.App;
using Velmarin.Game.Lobby;

namespace Velmarin.Game.SlotFeatures;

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
        // Until both views exist nothing holds, not even the negated kinds.
        if (ScreenHolder.Instance is not { } screens || LevelScreenView.Instance is not { } machine)
            return false;
        if (!AllowPopups && screens.openedPopups.Count > 0)
            return false;
        return Type switch
        {
            EConditionType.IsScreen => IsOnScreen(screens),
            EConditionType.IsNotScreen => !IsOnScreen(screens),
            EConditionType.IsSlotDef => IsInMachine(machine),
            EConditionType.IsNotSlotDef => !IsInMachine(machine),
            _ => true,
        };
    }

    private bool IsOnScreen(ScreenHolder screens) => Holds(screens.currentScreenItem?.ScreenType?.Name);

    /// <summary>
    /// False while no machine is open, so IsNotSlotDef holds there.
    /// </summary>
    private bool IsInMachine(LevelScreenView machine) => machine.IsMachineOpen && Holds(machine._CurrentSlotsDefinition?._SlotId);

    /// <summary>
    /// A part is enough, and case counts: "Tigers" is found in "SlotDefTigersNew", "tigers" is not.
    /// </summary>
    private bool Holds(string? text) => text is not null && text.Contains(Value, StringComparison.Ordinal);
}
