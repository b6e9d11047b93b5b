using Velmarin.Game.App;
using Velmarin.Game.SlotEngine;

namespace Velmarin.Game.Definitions;

// The event's machine while it is open.
public sealed partial class LiveOpsService
{
    private const float SmallestProgress = 0.0001f;

    /// <summary>Takes the player out of an event machine when its spin and win are settled.</summary>
    public void CloseSlotIfRunning(string slotID)
    {
        if (GetItem(slotID) is { EndPopupID: { } popup } && OpenMachine(slotID) is { } machine)
            gameContext.GameBehaviour.Run(CloseSlot(machine, popup));
    }

    private void UpdateProgress()
    {
        if (GetItem(Record.SlotID) is not { } item || OpenMachine(item.SlotID) is null)
            return;
        var progress = item.Progress;
        if (MathF.Abs(progress - Record.Progress) < SmallestProgress)
            return;
        if (progress < Record.Progress)
            Record.FinishedCount++;
        Record.Progress = progress;
    }

    private static IEnumerator<Wait> CloseSlot(MasterEngine machine, string popup)
    {
        machine.StopAutoSpin();
        yield return Wait.Frame;
        yield return Wait.While(() => !machine.IsDestroyed && machine.IsBusy());
        if (!machine.IsDestroyed) // else the player has left it meanwhile
            ScreenHolder.Instance.ShowScreen(popup);
    }

    private static MasterEngine? OpenMachine(string slotID) =>
        MasterEngine.Instance is { IsDestroyed: false } machine && machine.SlotsDefinition?._SlotId == slotID ? machine : null;
}
