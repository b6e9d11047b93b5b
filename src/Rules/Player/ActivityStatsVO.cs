namespace Velmarin.Rules.Player;

/// <summary>How regularly a player plays. A day is 24 hours from the last active one's start, not a date.</summary>
public sealed class ActivityStatsVO
{
    public long DaysSinceFirstSession;

    /// <summary>Days skipped before the latest active one.</summary>
    public long RetentionDelay;
    public double PlayerActivity = 1;
    public double PlayerActivityLastWeek = 1;

    /// <summary>Returns of the last ten sessions, oldest first.</summary>
    public List<double> RTPHistory = [];
    public int GameSession;
    public int DaysActive;
    public int DaysNonActive;

    /// <summary>1 for an active day, 0 for a skipped one; the last thirty.</summary>
    public List<uint> DaysActivityHistory = [];
    public long LastTimeStampInSecond = -1;

    /// <summary>A session has begun; its first spin is still to be accounted for.</summary>
    public bool NewGameSession;

    /// <summary>The return after skipped days may still earn a boost.</summary>
    public bool RetentionDelayAction;
}
