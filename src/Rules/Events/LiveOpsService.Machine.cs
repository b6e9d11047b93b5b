using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Events;

// The event's machine while it is open.
public sealed partial class LiveOpsService
{
    private const float SmallestProgress = 0.0001f;

    /// <summary>The open machine's event is over: it closes once its spin and win are settled, and shows the screen of this path.</summary>
    public static Signal<string> MachineMustClose => World.Current.Get<Signals>().MachineMustClose;

    /// <summary>Takes the player out of an event machine.</summary>
    public void CloseSlotIfRunning(string slotID)
    {
        if (GetItem(slotID) is { EndPopupID: { } popup } && IOpenMachine.Instance?.SlotsDefinition._SlotId == slotID)
            MachineMustClose.Dispatch(popup);
    }

    /// <summary>What was collected goes with the machine's next turn, not with the end of this one.</summary>
    private void BeginTurn(string slotId)
    {
        if (IOpenMachine.Instance?.SlotsDefinition._SlotId == slotId)
            return; // the computer has slept from one turn to another: the lobby asks again
        if (GetItem(slotId)?.BeginTurn(End) == true)
            ClearItem(slotId);
        PlayerProfile.MarkChanged();
    }

    private void UpdateProgress()
    {
        if (GetItem(Record.SlotID) is not { } item || IOpenMachine.Instance?.SlotsDefinition._SlotId != item.SlotID)
            return;
        var progress = item.Progress;
        if (MathF.Abs(progress - Record.Progress) < SmallestProgress)
            return;
        if (progress < Record.Progress)
            Record.FinishedCount++;
        Record.Progress = progress;
    }
}
