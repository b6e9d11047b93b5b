/*
 * Decides from time stamps whether a spin opens a new session, and turns the days of play into the
 * activity figures that RideControler's return policies read. RecountGameSessionBeforeSpin works
 * on the current profile and raises NewGameSession; UpdatePlayerActivity works only on the record
 * and time it is given.
 */
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Slots;

/// <summary>Tells game sessions apart and keeps the statistics of active days.</summary>
public static class RideHelper
{
    internal const int DaysKept = 30;
    private const long Day = 86_400;
    private const string LastSpinId = "timeStampMinId";
    private const string SessionStartId = "timeStampMaxId";
    private const string LastSpinOfSessionId = "timeStampLastSpin";
    private const string FirstSpinOfSessionId = "timeStampFirstId";

    /// <summary>Before each spin: a pause of an hour starts a new session, half an hour does after two hours of play.</summary>
    public static void RecountGameSessionBeforeSpin()
    {
        var profile = PlayerProfile.Current;
        var ride = profile.PlayerRideVO;
        var time = TimeManager.Instance;
        // No earlier spin is known, so this one opens the first session.
        if (!time.IsTimeStampExist(LastSpinId))
        {
            ride.Stats.NewGameSession = true;
            ride.SessionDuration = 0;
            time.CreateTimeStamp(LastSpinId);
            time.CreateTimeStamp(FirstSpinOfSessionId);
        }

        // The reads below need these stamps, so each missing one is created on its own.
        if (!time.IsTimeStampExist(SessionStartId))
            time.CreateTimeStamp(SessionStartId);
        if (!time.IsTimeStampExist(LastSpinOfSessionId))
            time.CreateTimeStamp(LastSpinOfSessionId);

        // Must be read before the stamps are renewed at the end, or the pause would always be
        // about zero.
        var pause = time.GetTimeStampTime(LastSpinId, absoluteTimeStamp: false);
        var age = time.GetTimeStampTime(SessionStartId, absoluteTimeStamp: false);
        // A pause of 2000 seconds ends a session that is 8000 seconds old, but not one of 5000.
        if (pause > 3600 || (pause > 1800 && age > 7200))
        {
            // From first to last spin, so the pause isn't included. Both stamps still belong to
            // the old session here.
            ride.SessionDuration = time.GetTimeStampTime(LastSpinOfSessionId, absoluteTimeStamp: true)
                - time.GetTimeStampTime(FirstSpinOfSessionId, absoluteTimeStamp: true);
            ride.Stats.NewGameSession = true;
            time.CreateTimeStamp(SessionStartId);
            time.CreateTimeStamp(FirstSpinOfSessionId);
        }

        time.CreateTimeStamp(LastSpinId);
        time.CreateTimeStamp(LastSpinOfSessionId);
        PlayerProfile.MarkChanged();
    }

    /// <summary>At a session's first spin. Touches nothing but the record.</summary>
    public static void UpdatePlayerActivity(ActivityStatsVO statsVo, long currentTimeStamp)
    {
        if (statsVo.DaysActivityHistory.Count == 0)
        {
            statsVo.DaysActivityHistory.Add(1);
            statsVo.LastTimeStampInSecond = currentTimeStamp;
            statsVo.DaysSinceFirstSession = 0;
            statsVo.RetentionDelay = 0;
            statsVo.DaysActive++;
            statsVo.DaysNonActive = 0;
        }
        else if (UserGameSesseionInfo.GetUserSessionInfo(statsVo.LastTimeStampInSecond, currentTimeStamp, Day) is { _Update: true } info)
        {
            statsVo.DaysActivityHistory.AddRange(info._ActiveDaysHistory);
            statsVo.LastTimeStampInSecond = currentTimeStamp;
            statsVo.RetentionDelayAction = true;
            statsVo.RetentionDelay = info._RetentionDelay;
            // The clamp keeps the cast within an int.
            statsVo.DaysNonActive += (int)Math.Clamp(info._RetentionDelay, -1, int.MaxValue / 2);
            // Summed before today is added to DaysActive, so the day after the first one counts as
            // 1 when no day was missed.
            statsVo.DaysSinceFirstSession = statsVo.DaysNonActive + statsVo.DaysActive;
            statsVo.DaysActive++;
        }

        var history = statsVo.DaysActivityHistory;
        // Drops the oldest days, which stand at the front.
        if (history.Count > DaysKept)
            history.RemoveRange(0, history.Count - DaysKept);
        // Six active days and two idle ones give 0.75; a single active day counts as full
        // activity.
        statsVo.PlayerActivity = statsVo.DaysActive >= 2 ? (float)statsVo.DaysActive / (statsVo.DaysActive + statsVo.DaysNonActive) : 1;

        // The seven days before the running one.
        var week = history.TakeLast(8).ToList();
        // The running day is dropped unless it is the only entry, so the division below has at
        // least one day.
        if (week.Count >= 2)
            week.RemoveAt(week.Count - 1);
        statsVo.PlayerActivityLastWeek = (float)week.Count(day => day == 1) / week.Count;
    }
}
