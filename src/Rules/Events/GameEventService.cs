/*
 * Keeps one event active by comparing the calendar's event with the saved id. CheckEvents is the
 * hub: start-up, the lobby, the tester's calls and the end timer lead to it. An event with another
 * id is activated, saved as unannounced and published; a known one is only resumed after a restart
 * or given a new timer. Activation registers the event's boosters with ModificatorService and
 * starts the timer whose expiry calls CheckEvents again, which closes the circle.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Events;

/// <summary>A running event and its span.</summary>
public sealed record GameEventInfo(GameEventDefinition EventDefinition, DateTime CurrentEventStart, DateTime NextEventStart);

/// <summary>What is saved of the mini events.</summary>
public sealed class GameEventsDataVO
{
    /// <summary>
    /// Holds the EventID, which IsNewEvent compares.
    /// </summary>
    public string? LastEventName;

    /// <summary>Its popup was shown.</summary>
    public bool WasAnnounced;
}

/// <summary>Runs the mini events: finds the current one by the clock and switches its boosters on until it ends.</summary>
public sealed class GameEventService : IService
{
    public const string TIMER_TO_END = "GameEventsEnd";
    public const string DATA_KEY = "GameEventServiceData";

    private readonly GameEventsConfig m_GameEventDefinition = new();
    private ModificatorService m_ModificatorManager = null!;
    private GameEventInfo? m_ActiveEvent;
    private GameEventsDataVO? m_SavedData;
    /// <summary>
    /// Set when start-up finds a new event: its Started report then waits for Reset.
    /// </summary>
    private bool m_DelayedAnalyticsEvent;
    private int m_CurrentIndex;

    // The tester's choices.
    private int m_DebugIndex = -1;
    private float m_DebugDuration;

    /// <summary>None before the services start.</summary>
    public static GameEventService? Instance => World.Current.Peek<GameEventService>();

    public void Initialize(IGameContext context)
    {
        World.Current.Set(this);
        m_ModificatorManager = context.Services.Get<ModificatorService>();
        CheckEvents(firstSetup: true);
    }

    /// <summary>None before the first event.</summary>
    public GameEventInfo? GetCurrentEventInfo(DateTime now)
    {
        var events = m_GameEventDefinition.Events;
        var (index, start, end) = EventCalendar.Find(now, [.. events.Select(definition => m_DebugDuration > 0 ? m_DebugDuration : definition.Duration)]);
        if (index < 0)
            return null;
        // Looking an event up also moves the position from which the tester steps. A forced index
        // changes the event only; start and end remain the calendar's.
        m_CurrentIndex = m_DebugIndex >= 0 ? m_DebugIndex : index;
        return new(events[m_CurrentIndex], start, end);
    }

    /// <summary>Goes on to the event of this moment.</summary>
    public void CheckEvents(bool firstSetup)
    {
        if (GetCurrentEventInfo(TimeManager.Instance.GetCurrentTime()) is not { } info)
            return;
        if (IsNewEvent(info))
        {
            var id = info.EventDefinition.EventID;
            ActivateEvent(info);
            SaveData(id, isNew: true);
            m_DelayedAnalyticsEvent = firstSetup;
            if (!firstSetup)
                Reports.MiniEvent.Dispatch(MiniEventAnalayticsType.Started, id);
            // Published after activation and saving, so listeners already find the new event
            // active and unannounced.
            Messages.Publish(ChannelID.NEW_GAME_EVENT);
        }
        else if (firstSetup || m_ActiveEvent is null)
        {
            // Boosters are held in memory only, so a known event must register them again after a
            // restart. Nothing is saved here, and a popup already shown stays marked as shown.
            ActivateEvent(info);
        }
        else if (!TimeManager.Instance.IsRunning(TIMER_TO_END))
        {
            // The timer ran out a moment early, or the same event came round again while the computer slept.
            m_ActiveEvent = info;
            StartTimer(info);
        }
    }

    /// <summary>
    /// Only ids count, not spans; with nothing saved, the event is new.
    /// </summary>
    public bool IsNewEvent(GameEventInfo info) => LoadData()?.LastEventName != info.EventDefinition.EventID;

    /// <summary>The lobby's machines are shown.</summary>
    public void Reset()
    {
        // Must precede CheckEvents, which may replace the active event and so report the wrong id.
        if (m_DelayedAnalyticsEvent && m_ActiveEvent is not null)
            Reports.MiniEvent.Dispatch(MiniEventAnalayticsType.Started, m_ActiveEvent.EventDefinition.EventID);
        m_DelayedAnalyticsEvent = false;
        CheckEvents(firstSetup: false);
    }

    public GameEventInfo? GetActiveEvent() => m_ActiveEvent;

    /// <summary>The active event while its popup is still to be shown.</summary>
    public GameEventDefinition? GetUnannouncedEvent() => LoadData() is { WasAnnounced: false } ? m_ActiveEvent?.EventDefinition : null;

    public void SetEventAsAnnounced(string eventID)
    {
        if (eventID != m_ActiveEvent?.EventDefinition.EventID || LoadData() is not { } data)
            return;
        data.WasAnnounced = true;
        // LoadData returned the cached record itself, so saving writes the flag just set.
        SaveData(eventID, isNew: false);
    }

    public void Debug_PreviousEvent() => ForceEvent(m_CurrentIndex - 1);

    public void Debug_NextEvent() => ForceEvent(m_CurrentIndex + 1);

    /// <summary>0 for the events' own lengths.</summary>
    public void Debug_SetDuration(float hours)
    {
        m_DebugDuration = hours;
        var before = LoadData()?.LastEventName;
        CheckEvents(firstSetup: false);
        // If the id has changed, CheckEvents has done the work. Otherwise the running timer still
        // has the old end, so the same event is activated again and its popup becomes due once
        // more.
        if (LoadData()?.LastEventName != before || GetCurrentEventInfo(TimeManager.Instance.GetCurrentTime()) is not { } info)
            return;
        ActivateEvent(info);
        SaveData(info.EventDefinition.EventID, isNew: true);
        Messages.Publish(ChannelID.NEW_GAME_EVENT);
    }

    private void ForceEvent(int index)
    {
        var count = m_GameEventDefinition.Events.Length;
        // Adding the count keeps the remainder from being negative: with 5 events, -1 becomes 4
        // and 5 becomes 0.
        m_DebugIndex = (index + count) % count;
        CheckEvents(firstSetup: false);
    }

    private void ActivateEvent(GameEventInfo info)
    {
        // The old boosters go first, because Register refuses a second one of a class and
        // UnRegister removes by class, whichever event it came from.
        DeactivateEvent();
        m_ActiveEvent = info;
        foreach (var modificator in info.EventDefinition.Modificators)
            m_ModificatorManager.Register(modificator);
        Messages<GameEventDefinition>.Publish(ChannelID.GAME_EVENT_ACTIVATED, info.EventDefinition);
        StartTimer(info);
    }

    private void DeactivateEvent()
    {
        foreach (var modificator in m_ActiveEvent?.EventDefinition.Modificators ?? [])
            m_ModificatorManager.UnRegister(modificator);
        m_ActiveEvent = null;
    }

    private void StartTimer(GameEventInfo info)
    {
        TimeManager.Instance.CreateTimer(TIMER_TO_END, info.NextEventStart);
        TimeManager.Instance.AddSignalExpired(TIMER_TO_END, EventExpired);
    }

    private void EventExpired(TimerInfoVO timer)
    {
        // A forced event lasts until the timer ends; cleared before the check, it gives way to the
        // calendar's. The tester's duration stays.
        m_DebugIndex = -1;
        CheckEvents(firstSetup: false);
    }

    private void SaveData(string name, bool isNew)
    {
        m_SavedData ??= new();
        // Id and flag change together, so each new event starts unannounced. Otherwise the name is
        // ignored and the record is written as it stands.
        if (isNew)
            (m_SavedData.LastEventName, m_SavedData.WasAnnounced) = (name, false);
        SimpleLocalStorage.Set(DATA_KEY, m_SavedData);
    }

    /// <summary>
    /// Reads the storage until a record is found, then keeps that one; null while nothing is saved.
    /// </summary>
    private GameEventsDataVO? LoadData() => m_SavedData ??= SimpleLocalStorage.Get<GameEventsDataVO>(DATA_KEY);
}
