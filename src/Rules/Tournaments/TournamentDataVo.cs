using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tournaments;

/// <summary>From the first step to the prize; a claimed tournament gives way to the next one of its type.</summary>
public enum ETournamentState
{
    RUNNING = 0,
    FINISHED = 1,

    /// <summary>The player is looking at his result.</summary>
    CLAIMING = 2,
    CLAIMED = 3,
}

/// <summary>One tournament with everybody in it, saved in a file of its type.</summary>
public sealed class TournamentDataVo
{
    /// <summary>The player and his opponents, the best first.</summary>
    public List<PlayerData> Players = [];

    /// <summary>The prize pool before the first bet.</summary>
    public long InitialJackpot;

    /// <summary>In seconds.</summary>
    public float TimerLength;

    /// <summary>Points for each coin won.</summary>
    public float CreditsToPTs;

    /// <summary>The place that the player is led to: 0 is the first, 1 the last.</summary>
    public float Difficulty;

    /// <summary>The slot id of the machine.</summary>
    public string Type = "";
    public ETournamentState CurrentState;

    /// <summary>Steps of the opponents so far.</summary>
    public int Step;

    /// <summary>How many prizes of its type the player had got before it.</summary>
    public int PrizesBefore;

    /// <summary>When the timer was started.</summary>
    public SerializableDateTime StartTime;

    /// <summary>The player's.</summary>
    public int SpinsCount;

    /// <summary>Seconds that were left when the player came; -1 before.</summary>
    public int Joined = -1;

    /// <summary>Seconds that were left at his latest spin; -1 before.</summary>
    public int Left = -1;

    /// <summary>Won by the player's present spin. It counts when that is over, or with the next start when the game ends before.</summary>
    public long Promised;

    /// <summary>Puts the best first. Among equals the order stays: prizes hang on it.</summary>
    public void Rank()
    {
        // PERF: from one step to the next little changes, and then this is one pass.
        for (var i = 1; i < Players.Count; i++)
        {
            var player = Players[i];
            var place = i;
            for (; place > 0 && Players[place - 1].Value < player.Value; place--)
                Players[place] = Players[place - 1];
            Players[place] = player;
        }
    }
}
