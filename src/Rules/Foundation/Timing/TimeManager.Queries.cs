/*
 * Answers questions about named timers and keeps time stamps, all by searching the lists of the
 * saved record by id. Questions about one timer's state mostly refresh first, so a timer that has
 * run out moves to the expired list before the answer is given. Time stamps never expire and need
 * no refresh.
 */
namespace Velmarin.Rules.Foundation;

// Questions about timers, and time stamps.
public sealed partial class TimeManager
{
    public bool IsRunning(string id)
    {
        // Asking can therefore run expiry callbacks before the answer comes back.
        Refresh();
        return Find(m_TimeManagerVO.RunningTimers, id) is not null;
    }

    public bool IsExpired(string id)
    {
        Refresh();
        return Find(m_TimeManagerVO.ExpiredTimers, id) is not null;
    }

    /// <summary>Running or expired; doesn't refresh.</summary>
    public bool IsExist(string id) =>
        Find(m_TimeManagerVO.RunningTimers, id) is not null || Find(m_TimeManagerVO.ExpiredTimers, id) is not null;

    public TimerInfoVO? GetTimerInfo(string id)
    {
        Refresh();
        // The info is the live object of the record, not a copy.
        return (Find(m_TimeManagerVO.ExpiredTimers, id) ?? Find(m_TimeManagerVO.RunningTimers, id))?.TimerInfo;
    }

    /// <summary>Seconds left; negative once past.</summary>
    public double GetTimerInfoExpireteTime(TimerInfoVO timer) => (timer.Expiration - GetCurrentTime()).TotalSeconds;

    public string GetTimerInfoExpireteTimeFormat(TimerInfoVO timer, FormatType type) =>
        DateTimeHelper.GetFormatByType((float)GetTimerInfoExpireteTime(timer), type);

    public string GetTimerInfoExpireteTimeFormat(string timerId, FormatType type) =>
        GetTimerInfo(timerId) is { } timer ? GetTimerInfoExpireteTimeFormat(timer, type) : "n/a";

    /// <summary>Seconds left, negative once past; -1 without such a timer.</summary>
    public float GetTimerInfoExpireteTimeFormatFloat(string timerId) =>
        GetTimerInfo(timerId) is { } timer ? (float)GetTimerInfoExpireteTime(timer) : -1;

    /// <summary>
    /// The list is new, but its infos are those of the record. No refresh happens, so timers that
    /// ran out since the last one are still missing.
    /// </summary>
    public List<TimerInfoVO> GetExpiredIds() => m_TimeManagerVO.ExpiredTimers.ConvertAll(entry => entry.TimerInfo);

    public List<TimerInfoVO> GetRunningIds() => m_TimeManagerVO.RunningTimers.ConvertAll(entry => entry.TimerInfo);

    public void CreateTimeStamp(string timeStampId)
    {
        // An existing stamp is overwritten, which keeps one entry per id.
        var entry = Find(m_TimeManagerVO.TimeStamps, timeStampId);
        if (entry is null)
            m_TimeManagerVO.TimeStamps.Add(entry = new TimeStampVO { Id = timeStampId });
        entry.Stamp = GetTimeStamp();
    }

    public bool IsTimeStampExist(string timeStampId) => Find(m_TimeManagerVO.TimeStamps, timeStampId) is not null;

    /// <summary>Seconds since the stamp, or the stamp itself; 0 without one.</summary>
    public long GetTimeStampTime(string timeStampId, bool absoluteTimeStamp)
    {
        if (Find(m_TimeManagerVO.TimeStamps, timeStampId) is not { Stamp: var stamp })
            return 0;
        // With a stamp of 1000 and the clock at 1060, the answer is 1000 when absolute and 60
        // otherwise.
        return absoluteTimeStamp ? stamp : GetTimeStamp() - stamp;
    }

    /// <summary>
    /// An unknown id changes nothing.
    /// </summary>
    public void RemoveTimeStamp(string timeStampId) => RemoveFrom(m_TimeManagerVO.TimeStamps, timeStampId);
}
