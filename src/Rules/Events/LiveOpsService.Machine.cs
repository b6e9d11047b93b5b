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

    /// <summary>The last spin in a machine whose event is over still wins what was collected before it.</summary>
    private void ClearWhenClosed()
    {
        if (Record.ClosingSlotID is not { } ended || IOpenMachine.Instance?.SlotsDefinition._SlotId == ended)
            return;
        ClearItem(ended);
        PlayerProfile.Store(); // first: else a kill could leave what was collected to the machine's next event
        Record.ClosingSlotID = null;
        GameModel.Instance.MarkChanged();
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
