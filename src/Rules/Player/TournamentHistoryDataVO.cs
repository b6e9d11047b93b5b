namespace Velmarin.Rules.Player;

/// <summary>A player's past in one kind of tournament: it steers the place aimed at next.</summary>
public sealed class TournamentHistoryDataVO
{
    public string? TournamentType;

    /// <summary>Final places from 0 to 1, oldest first.</summary>
    public List<float> LastPositionsHistory = [];

    /// <summary>Places still to be aimed at, next first.</summary>
    public List<float> OnBoardingPositions = [];

    /// <summary>The places aimed at, beside <see cref="LastPositionsHistory"/>.</summary>
    public List<float> DifficultyHistory = [];

    /// <summary>How many prizes were paid.</summary>
    public int PaidPrizes;

    /// <summary>One more, from the time before they were counted.</summary>
    public bool IsPrizePaid;
}
