namespace Velmarin.Rules.Slots;

/// <summary>The days between two moments: skipped ones, then an active one.</summary>
public sealed class UserGameSesseionInfo
{
    public bool _Update;
    public List<uint> _ActiveDaysHistory = [];
    public long _RetentionDelay;

    public static UserGameSesseionInfo GetUserSessionInfo(long lastTimeStamp, long currentTimeStamp, long interval)
    {
        var days = (currentTimeStamp - lastTimeStamp) / interval;
        if (days == 0)
            return new();
        var info = new UserGameSesseionInfo { _Update = true, _RetentionDelay = days - 1 };

        // The history keeps thirty days: a clock set wrong by centuries must not fill the memory.
        for (var day = Math.Max(1, days - RideHelper.DaysKept); day <= days; day++)
            info._ActiveDaysHistory.Add(day == days ? 1u : 0);
        return info;
    }
}
