/*
 * Finds timers whose end has come and announces them in two passes. Refresh first marks each one,
 * puts it on the expired list and notes its id; then Announce takes it off the running list,
 * dispatches the shared signal and runs the callbacks of that id. One change signal closes the
 * batch.
 */
namespace Velmarin.Rules.Foundation;

// Moves timers that have run out to the expired list and tells who waits for them.
public sealed partial class TimeManager
{
    public void AddSignalExpired(string id, Action<TimerInfoVO> action)
    {
        if (!m_SignalExpiredTimerById.TryGetValue(id, out var callbacks))
            m_SignalExpiredTimerById[id] = callbacks = new ExpiredCallback();
        callbacks.AddAction(action);
    }

    /// <summary>
    /// An id nobody waits for is ignored. The action must equal the added one, in object and
    /// method.
    /// </summary>
    public void RemoveSignalExpired(string id, Action<TimerInfoVO> action) =>
        m_SignalExpiredTimerById.GetValueOrDefault(id)?.RemoveAction(action);

    public int SignalExpiredCount(string id) => m_SignalExpiredTimerById.GetValueOrDefault(id)?.TotalActions() ?? 0;

    /// <summary>True when a timer expired. Queries refresh at most about once a second of game time.</summary>
    public bool Refresh(bool immediately)
    {
        var now = World.Current.Clock.Time;
        // Callbacks may ask about timers and so come back here; the flag stops a nested pass from
        // changing the id list while it is being walked. Otherwise a pass at game time 100 turns
        // queries away up to 100.95.
        if (isRefreshing || (!immediately && m_lastExpiration >= now))
            return false;
        m_lastExpiration = now + RefreshPause;
        // This may set the clock anew, so it must come before the current time is read.
        CatchUpAfterSleep();

        var time = GetCurrentTime();
        foreach (var entry in m_TimeManagerVO.RunningTimers)
        {
            if (entry.TimerInfo.Expiration > time)
                continue;
            // Announce relies on this mark: a timer restarted by an earlier callback has a fresh
            // info without it and is left running.
            entry.TimerInfo._IsExpired = true;
            AddExpired(entry);
            // Removing the entry right here would break the foreach over the running list.
            m_MoveToExpired.Add(entry.Id);
        }

        if (m_MoveToExpired.Count == 0)
            return false;

        isRefreshing = true;
        try
        {
            foreach (var id in m_MoveToExpired)
                Announce(id);
        }
        finally
        {
            // Without this reset, even after an exception, each later refresh would be refused.
            m_MoveToExpired.Clear();
            isRefreshing = false;
        }

        TimeManagerChanged();
        return true;
    }

    private void Refresh() => Refresh(immediately: false);

    private void Announce(string id)
    {
        // An earlier timer's callback may have restarted, ended or removed this one.
        if (Find(m_TimeManagerVO.RunningTimers, id) is not { TimerInfo: { _IsExpired: true } info } entry)
            return;
        m_TimeManagerVO.RunningTimers.Remove(entry);
        try
        {
            SignalExpiredTimer.Dispatch(info);
        }
        catch (Exception error)
        {
            // A failing listener of the shared signal doesn't keep the timer's own callbacks from
            // running.
            World.Current.Log.Report(error, $"Timer {id}");
        }

        RunCallbacks(id, info);
    }

    private void RunCallbacks(string id, TimerInfoVO info) => m_SignalExpiredTimerById.GetValueOrDefault(id)?.Execute(info);

    private void AddExpired(TimerVO entry)
    {
        // Keeps one expired entry per id: an existing one takes over the new info.
        if (Find(m_TimeManagerVO.ExpiredTimers, entry.Id) is { } expired)
            expired.TimerInfo = entry.TimerInfo;
        else
            m_TimeManagerVO.ExpiredTimers.Add(entry);
    }
}

/// <summary>Who waits for one timer.</summary>
public sealed class ExpiredCallback
{
    private readonly List<Action<TimerInfoVO>> actions = [];

    public void AddAction(Action<TimerInfoVO> action)
    {
        if (!actions.Contains(action))
            actions.Add(action);
    }

    public void RemoveAction(Action<TimerInfoVO> action) => actions.Remove(action);

    public int TotalActions() => actions.Count;

    /// <summary>Callbacks added meanwhile run too; one that fails is reported and the rest go on.</summary>
    public void Execute(TimerInfoVO timerInfo)
    {
        // An index is used because a callback may add another, which would make a foreach throw.
        for (var i = 0; i < actions.Count; i++)
        {
            try
            {
                actions[i](timerInfo);
            }
            catch (Exception error)
            {
                World.Current.Log.Report(error, $"Timer {timerInfo._Id}");
            }
        }
    }
}
