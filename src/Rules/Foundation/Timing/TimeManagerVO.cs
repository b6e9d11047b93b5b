namespace Velmarin.Rules.Foundation;

/// <summary>The named timers and time stamps of a profile, saved with it.</summary>
public sealed class TimeManagerVO
{
    public List<TimerVO> RunningTimers = [];
    public List<TimerVO> ExpiredTimers = [];
    public List<TimeStampVO> TimeStamps = [];

    // An older layout, which only the migration reads.
    public Dictionary<string, TimerInfoVO> _RunningTimer = [];
    public Dictionary<string, TimerInfoVO> _ExpiredTimer = [];
    public Dictionary<string, long> _TimeStamp = [];
}

public abstract class IdentificableVO
{
    public string Id = "";
}

public sealed class TimerVO : IdentificableVO
{
    public TimerInfoVO TimerInfo = new();
}

public sealed class TimeStampVO : IdentificableVO
{
    /// <summary>Whole seconds since 1970 on the timer clock.</summary>
    public long Stamp;
}

public sealed class TimerInfoVO
{
    public string _Id = "";
    public DateTime _ExpirateDateTime;
    public SerializableDateTime Expiration;
    public string _ExpirateDateTimeString = "";
    public float _Duration;
    public bool _IsExpired;

    public bool IsExpired => _IsExpired;

    internal void ExpireAt(DateTime time)
    {
        Expiration = new(time);
        _ExpirateDateTimeString = $"{time}";
    }
}
