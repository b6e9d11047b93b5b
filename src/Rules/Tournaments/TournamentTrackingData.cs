namespace Velmarin.Rules.Tournaments;

/// <summary>How a finished tournament went for the player. Analytics reports it.</summary>
public sealed class TournamentTrackingData
{
    public required string tournamentName;
    public long prizePool;
    public long prizeWin;
    public int spins;

    /// <summary>Where the player was meant to end.</summary>
    public int targetPosition;
    public int realPosition;
    public int playersCount;

    // Seconds; the times are those that were left.
    public int tournamentLength;
    public int joinTime;
    public int leaveTime;

    /// <summary>Tournaments that the player joined during the present live event.</summary>
    public int finishedActive;

    public static Signal<TournamentTrackingData> Finished => World.Current.Get<State>().Finished;

    private sealed class State
    {
        public Signal<TournamentTrackingData> Finished { get; } = new();
    }
}
