using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tournaments;

/// <summary>
/// Lets the opponents play, and leads the player to the place that the tournament aims at: who stands between them wins
/// more often or less. It touches nothing but its record, so any thread may run it on a copy.
/// </summary>
/// <param name="stepSeconds">Seconds between two spins of an opponent.</param>
public sealed class TournamentSimulation(
    TournamentDataVo data, IReadOnlyDictionary<EAiTypes, ProbabilityItem<float>[]> wins, float stepSeconds, RandomSource random)
{
    private const float MinDifficulty = 0.25f;
    private const float MaxDifficulty = 1;
    private const float Stronger = 1.025f;
    private const float Weaker = 0.975f;

    public TournamentDataVo Data => data;

    /// <summary>Plays up to the time that is left; answers whether there was a step to play.</summary>
    public bool UpdateTournament(float timeLeft)
    {
        var end = StepsDue(data, timeLeft, stepSeconds);
        if (end <= data.Step)
        {
            data.Step = end; // less than before: the timer was started again with more time
            return false;
        }

        while (data.Step < end)
        {
            UpdatePlayersInTournament(StepsToFloatNormalized(data, data.Step, stepSeconds), -1);
            data.Rank();
            data.Step++;
        }

        return true;
    }

    /// <summary>One step of everybody who plays at that time.</summary>
    /// <param name="simulatedTime">The part of the tournament that has passed; below 0 everybody plays.</param>
    /// <param name="pIndex">The player's place when it isn't that in the list; else -1.</param>
    public void UpdatePlayersInTournament(float simulatedTime, int pIndex)
    {
        var players = data.Players;
        var own = pIndex >= 0 ? pIndex : players.FindIndex(player => player.IsRealPlayer());
        var target = GetTargetPos(data);
        for (var i = 0; i < players.Count; i++)
        {
            var player = players[i];
            player.UpdateLastValue();
            if ((simulatedTime >= 0 && !(player.FromTime < simulatedTime && simulatedTime < player.ActiveTime)) || player.IsRealPlayer())
                continue;
            player.ShiftDifficulty(GetSteering(i, own, target), MinDifficulty, MaxDifficulty);
            player.UpdateMe(wins.GetValueOrDefault(player.CurrentEAi) ?? wins[EAiTypes.NORMAL], random);
        }
    }

    public static int StepsDue(TournamentDataVo data, float timeLeft, float stepSeconds) => (int)MathF.Floor((data.TimerLength - timeLeft) / stepSeconds);

    public static float StepsToFloatNormalized(TournamentDataVo data, int steps, float stepSeconds) => stepSeconds * steps / data.TimerLength;

    /// <summary>The place from 0 that the player is led to.</summary>
    public static int GetTargetPos(TournamentDataVo data) => (int)MathF.Round(data.Difficulty * (data.Players.Count - 1));

    private static float GetSteering(int place, int own, int target)
    {
        if (own < target)
            return place > own && place != target ? Stronger : 1;
        return own > target && place < own ? Weaker : 1;
    }
}
