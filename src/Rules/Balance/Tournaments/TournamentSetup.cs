namespace Velmarin.Rules.Balance;

/// <summary>How an opponent plays.</summary>
public enum EAiTypes
{
    PLAYER = 0,
    EASY = 1,
    NORMAL = 2,
    HARD = 3,
    INSANE = 4,
}

public enum EPlayerGroup
{
    /// <summary>Always there.</summary>
    SOLID = 0,

    /// <summary>Bet much; more of them, the harder the tournament.</summary>
    COMPETITION = 1,

    /// <summary>Leave early.</summary>
    AFK = 2,

    /// <summary>Fill the places that are left.</summary>
    VATA = 3,
}

/// <summary>One kind of tournament.</summary>
/// <param name="TournamentType">The slot id of its machine.</param>
/// <param name="PlayersMax">One more than there can be.</param>
/// <param name="BetRateConst">Bets of each player that the first prize pool counts on.</param>
/// <param name="Duration">In seconds.</param>
/// <param name="AvgDifficulty">The place aimed at in the long run, from 0 to 1.</param>
public sealed record TournamentSetup(string TournamentType, int PlayersMin, int PlayersMax, float BetRateConst, int Duration, float AvgDifficulty);

/// <summary>The template of an opponent.</summary>
/// <param name="InitDifficulty">The chance of a win at the start.</param>
/// <param name="BetCoef">The bet, in minimum bets.</param>
/// <param name="StartTime">The part of the tournament that passes first; a matter of chance outside 0 to 1.</param>
/// <param name="EndTime">The part after which the opponent leaves; never outside 0 to 1.</param>
public sealed record PlayerSettingsVo(
    float InitDifficulty = 0.5f, float BetCoef = 1, EAiTypes AiType = EAiTypes.NORMAL, float StartTime = -1, float EndTime = 1);
