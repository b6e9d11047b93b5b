using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Events;

/// <summary>The position of the running event, -1 for none, and its end.</summary>
public readonly record struct LiveOpsEventInfo(int Index, DateTime NextEventStart);

/// <summary>Gives the event machines their turns, and follows the player's progress in the current one.</summary>
public sealed partial class LiveOpsService : IServiceUpdatable
{
    public const string TIMER_TO_END = "LiveOpsEnd";

    private readonly LiveOpsConfig config = new();
    private ILiveOpsItem[] items = [];
    private bool isInitialized;

    /// <summary>None before the services start.</summary>
    public static LiveOpsService Instance => World.Current.Peek<LiveOpsService>()!;

    public static Signal NewEventSignal => World.Current.Get<Signals>().NewEvent;

    /// <summary>The end of the event chosen last.</summary>
    public DateTime End { get; private set; }

    /// <summary>The tester's event; -1 for the calendar's.</summary>
    public int DebugIndex { get; set; } = -1;

    /// <summary>The tester's length of each event, in hours; 0 for its own.</summary>
    public float DebugDuration { get; set; }

    /// <summary>The popup of an event that is to be announced.</summary>
    public string? EventStartPopupID { get; set; }
    public int DefinitionsCount => config.Events.Length;

    private static LiveOpsVO Record => GameModel.Instance._GameState.LiveOps;

    public void Initialize(IGameContext context) => World.Current.Set(this);

    /// <summary>The lobby is there, with its event machines.</summary>
    public void Init(ILiveOpsItem[] items)
    {
        this.items = items;
        if (TimeManager.Instance.IsExpired(TIMER_TO_END))
        {
            FinishEvent();
            (Record.SlotID, Record.State, Record.Progress, Record.FinishedCount) = (null, LiveOpsState.None, 0, 0);
        }

        TimeManager.Instance.AddSignalExpired(TIMER_TO_END, TimerExpired);
        isInitialized = true;
    }

    public void Update()
    {
        if (isInitialized)
            UpdateProgress();
    }

    public LiveOpsEventInfo GetCurrentEventInfo(DateTime currentTime)
    {
        var (index, _, end) = EventCalendar.Find(currentTime, [.. config.Events.Select(definition => DebugDuration > 0 ? DebugDuration : definition.Duration)]);
        return new(DebugIndex >= 0 ? DebugIndex : index, end);
    }

    /// <summary>Goes on to the event of this moment.</summary>
    public void ChooseEvent()
    {
        var info = GetCurrentEventInfo(TimeManager.Instance.GetCurrentTime());
        if (info.Index < 0)
            return;
        var slotId = config.Events[info.Index].SlotID;
        var isNextTurn = End != default && info.NextEventStart > End; // perhaps of the same machine: the computer slept through the others
        End = info.NextEventStart;
        BeginTurn(slotId);
        if (slotId != Record.SlotID || isNextTurn)
        {
            if (!string.IsNullOrEmpty(Record.SlotID))
            {
                CloseSlotIfRunning(Record.SlotID);
                FinishEvent();
            }

            (Record.SlotID, Record.State, Record.Progress, Record.FinishedCount) = (slotId, LiveOpsState.Seen, 0, 0);
            Reports.LiveOps.Dispatch(LiveOpsAnalayticsType.Seen, slotId, GetTotalProgress());
            NewEventSignal.Dispatch();
        }

        TimeManager.Instance.CreateTimer(TIMER_TO_END, End);
    }

    /// <summary>The player opened the event's machine.</summary>
    public void Played()
    {
        if (Record.State == LiveOpsState.Seen)
        {
            Record.State = LiveOpsState.Played;
            Reports.LiveOps.Dispatch(LiveOpsAnalayticsType.Started, Record.SlotID, GetTotalProgress());
        }

        Reports.LiveOps.Dispatch(LiveOpsAnalayticsType.Played, Record.SlotID, GetTotalProgress());
    }

    /// <summary>Goals reached during this event, and the progress to the next.</summary>
    public float GetTotalProgress() => Record.Progress + Record.FinishedCount;

    public ILiveOpsItem? GetItem(string? slotID)
    {
        if (string.IsNullOrEmpty(slotID))
            return null;
        foreach (var item in items)
        {
            if (item.SlotID == slotID)
                return item;
        }

        return null;
    }

    public void ClearItem(string? slotID) => GetItem(slotID)?.Clear();

    public void NextDebugEvent()
    {
        DebugIndex = (DebugIndex + 1) % DefinitionsCount;
        ChooseEvent();
    }

    public void PreviousDebugEvent()
    {
        DebugIndex = DebugIndex <= 0 ? DefinitionsCount - 1 : DebugIndex - 1;
        ChooseEvent();
    }

    private void FinishEvent() => Reports.LiveOps.Dispatch(LiveOpsAnalayticsType.Finished, Record.SlotID, GetTotalProgress());

    private void TimerExpired(TimerInfoVO timer)
    {
        if (DebugIndex >= 0)
            NextDebugEvent();
        else
            ChooseEvent();
    }

    private sealed class Signals
    {
        public Signal NewEvent { get; } = new();
        public Signal<string> MachineMustClose { get; } = new();
    }
}
