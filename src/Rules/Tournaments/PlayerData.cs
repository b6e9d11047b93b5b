using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tournaments;

/// <summary>Somebody in a tournament: the player himself, or an opponent who plays by chance.</summary>
public sealed class PlayerData
{
    /// <summary>Empty until an opponent is shown for the first time.</summary>
    public string Nick = "";

    /// <summary>Coins won.</summary>
    public long Value;
    public EAiTypes CurrentEAi;

    /// <summary>The chance of a win in each step.</summary>
    public float Difficulty;

    /// <summary>Of each step. The player's own bets are counted as he makes them.</summary>
    public long CurrentBet;
    public long TotalBet;

    /// <summary>The part of the tournament after which he stops.</summary>
    public float ActiveTime;

    /// <summary>The part of the tournament at which he starts.</summary>
    public float FromTime;

    /// <summary>Coins won before the latest step, or when they were last shown.</summary>
    public long LastValue { get; set; }

    /// <summary>None for a record that is in no tournament.</summary>
    public TournamentController? Tournament { get; set; }

    public bool IsRealPlayer() => CurrentEAi == EAiTypes.PLAYER;

    public bool IsConnected() => FromTime < Tournament?.GetRemainingTimeNormalized();

    public long GetPoints() => PointsOf(Value);

    public long GetLastPoints() => PointsOf(LastValue);

    /// <summary>What his present place would bring.</summary>
    public long GetJackpotWin() => Tournament?.GetJackpot(this) ?? 0;

    public void UpdateLastValue() => LastValue = Value;

    public void ShiftDifficulty(float newTargetDiff, float min, float max) => Difficulty = Math.Clamp(Difficulty * newTargetDiff, min, max);

    /// <summary>One step of an opponent.</summary>
    public void UpdateMe(ProbabilityItem<float>[] wins, RandomSource random)
    {
        if (random.Double() < Difficulty)
        {
            var bets = Randomizer.Pick(wins, (float)random.Double())?.Value ?? 0;
            Value += (long)(bets * CurrentBet);
        }

        TotalBet += CurrentBet;
    }

    private long PointsOf(long value) => (long)MathF.Round((Tournament?.Data.CreditsToPTs ?? 0) * value);
}
