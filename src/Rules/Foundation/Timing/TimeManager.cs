namespace Velmarin.Rules.Foundation;

/// <summary>
/// Named timers that go on while the game is paused or closed. They run on the timer clock: a wall-clock reading from
/// the start plus real seconds since. An expired timer stays expired until it is restarted or removed.
/// </summary>
public sealed partial class TimeManager
{
    private const float RefreshPause = 0.95f;
    private const double LongestTimer = 10 * 365 * 86_400.0; // seconds: a longer one was damaged
    private const double ShortestSleep = 10; // seconds: less may be a correction of the wall clock

    private readonly TimeManagerVO m_TimeManagerVO;
    private readonly Dictionary<string, ExpiredCallback> m_SignalExpiredTimerById = [];
    private readonly List<string> m_MoveToExpired = [];
    private DateTime? m_synchTime;
    private double m_timeOffset;
    private DateTime wallAtSynch;
    private double m_lastExpiration;
    private bool isRefreshing;

    private TimeManager(TimeManagerVO timeManagerVO, TimeManager? former)
    {
        m_TimeManagerVO = timeManagerVO;
        if (former is not null)
        {
            CallBackManager.Instance.RemoveUpdate(former.Refresh);
            m_SignalExpiredTimerById = former.m_SignalExpiredTimerById; // who waits for a timer goes on waiting
        }

        CallBackManager.Instance.AddUpdate(Refresh, 5);
    }

    public Signal<TimerInfoVO> SignalExpiredTimer { get; } = new();
    public Signal SignalTimeManagerChanged { get; } = new();

    /// <summary>None before the profile is complete, which is reported.</summary>
    public static TimeManager Instance
    {
        get
        {
            var instance = World.Current.Peek<TimeManager>();
            if (instance is null)
                Report("Instance", "m_Instance == null");
            return instance!;
        }
    }

    /// <summary>Starts the timers of a record, which stays its owner's.</summary>
    public static void Init(TimeManagerVO timeManagerVO, DateTime? synchTime)
    {
        var former = World.Current.Peek<TimeManager>();
        if (former is not null)
            Report(nameof(Init), "Instancia uz bola z inicializovana");
        var instance = new TimeManager(timeManagerVO, former);
        World.Current.Set(instance);
        instance.SynchServerTime(synchTime);
    }

    /// <summary>Sets the clock: it reads this time now. What a wrong clock has left behind locks nothing.</summary>
    public void SynchServerTime(DateTime? synchTime)
    {
        m_synchTime = synchTime;
        m_timeOffset = World.Current.Clock.RealTime;
        wallAtSynch = World.Current.Clock.UtcNow;
        BringBack();
    }

    public DateTime GetCurrentTime() =>
        m_synchTime?.AddSeconds(World.Current.Clock.RealTime - m_timeOffset) ?? World.Current.Clock.UtcNow;

    /// <summary>Whole seconds since 1970 on the timer clock.</summary>
    public long GetTimeStamp() => (GetCurrentTime().Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;

    /// <summary>Starts or restarts a timer; true when there was one.</summary>
    public bool CreateTimer(string id, float expiredSecond)
    {
        var info = new TimerInfoVO { _Id = id, _Duration = expiredSecond };
        info.ExpireAt(new SerializableDateTime(GetCurrentTime()).AddSeconds(expiredSecond).DateTime);
        var existed = RemoveFrom(m_TimeManagerVO.ExpiredTimers, id);
        if (Find(m_TimeManagerVO.RunningTimers, id) is { } running)
        {
            running.TimerInfo = info;
            existed = true;
        }
        else
        {
            m_TimeManagerVO.RunningTimers.Add(new TimerVO { Id = id, TimerInfo = info });
        }

        TimeManagerChanged();
        return existed;
    }

    public bool CreateTimer(string id, DateTime expiredDateTime) =>
        CreateTimer(id, (float)(expiredDateTime - GetCurrentTime()).TotalSeconds);

    /// <summary>Brings a running timer's end nearer; the sign of the seconds doesn't matter.</summary>
    public bool UpdateTimerIfRunning(string id, float addSecond)
    {
        if (Find(m_TimeManagerVO.RunningTimers, id) is not { TimerInfo: var info })
            return false;
        info.ExpireAt(info.Expiration.AddSeconds(-Math.Abs(addSecond)).DateTime);
        if (!Refresh(immediately: true))
            TimeManagerChanged();
        return true;
    }

    /// <summary>Ends a running timer now.</summary>
    public bool SetExpiredIfRunning(string id)
    {
        if (Find(m_TimeManagerVO.RunningTimers, id) is not { TimerInfo: var info } entry)
            return false;
        info._IsExpired = true;
        info.ExpireAt(GetCurrentTime());
        m_TimeManagerVO.RunningTimers.Remove(entry);
        AddExpired(entry);
        RunCallbacks(id, info);
        TimeManagerChanged();
        return true;
    }

    public void RemoveTimer(string id)
    {
        RemoveFrom(m_TimeManagerVO.ExpiredTimers, id);
        RemoveFrom(m_TimeManagerVO.RunningTimers, id);
        TimeManagerChanged();
    }

    public void Clear()
    {
        m_TimeManagerVO.RunningTimers.Clear();
        m_TimeManagerVO.ExpiredTimers.Clear();
    }

    public void RemoveExpireted() => m_TimeManagerVO.ExpiredTimers.Clear();

    public void TimeManagerChanged() => SignalTimeManagerChanged.Dispatch();

    // No timer has more left than it was started with, and no stamp lies ahead. A damaged timer counts as run out.
    private void BringBack()
    {
        var now = new SerializableDateTime(GetCurrentTime());
        var changed = false;
        foreach (var entry in m_TimeManagerVO.RunningTimers)
        {
            var duration = entry.TimerInfo._Duration;
            var latest = now.AddSeconds(Math.Abs(duration) <= LongestTimer ? duration : 0).DateTime;
            if (entry.TimerInfo.Expiration <= latest)
                continue;
            entry.TimerInfo.ExpireAt(latest);
            changed = true;
        }

        foreach (var entry in m_TimeManagerVO.TimeStamps)
            entry.Stamp = Math.Min(entry.Stamp, GetTimeStamp());
        if (changed)
            TimeManagerChanged();
    }

    // While the computer sleeps only the wall clock goes on.
    private void CatchUpAfterSleep()
    {
        var clock = World.Current.Clock;
        var missed = (clock.UtcNow - wallAtSynch).TotalSeconds - (clock.RealTime - m_timeOffset);
        if (m_synchTime is not null && missed > ShortestSleep)
            SynchServerTime(GetCurrentTime().AddSeconds(missed));
    }

    private static void Report(string operation, string text) =>
        Reports.Fail($"TimeManager/{operation}/error: {text}");

    private static T? Find<T>(List<T> list, string id)
        where T : IdentificableVO
    {
        foreach (var entry in list)
        {
            if (entry.Id == id)
                return entry;
        }

        return null;
    }

    private static bool RemoveFrom<T>(List<T> list, string id)
        where T : IdentificableVO => Find(list, id) is { } entry && list.Remove(entry);
}
