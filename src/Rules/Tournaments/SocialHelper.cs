using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tournaments;

/// <summary>How tournaments are made: their bets, their length, when opponents come, and where the player should end.</summary>
public static class SocialHelper
{
    public const int NOTIFICATION_ID = 1_000_016;
    public const string JACKPOT_SOCIAL_SAVEID = "SocialState";
    public const string JACKPOT_SOCIAL_TIMER_PREFIX = "SocialJackpotTimer";

    /// <summary>The live event during which tournaments run.</summary>
    public const string LiveEvent = "Social";

    /// <summary>A place among the first tenth counts as a success.</summary>
    private const float GoodPosition = 0.1f;

    /// <summary>The last tournament ends so many seconds before the event.</summary>
    private const float EndOfEvent = 30;
    private const float ShortestPart = 0.5f;
    private const float CurveStep = 0.01f;
    private const float CurveBase = 80;

    /// <summary>Of its own: tournaments that nobody plays change no spin.</summary>
    internal static RandomSource Chance => World.Current.Get<State>().Random;

    public static List<long> GetBetList(string tournemnt) => ProfileHelper.GetBetListConfig(tournemnt);

    public static long GetMinBet(string tournemnt) => GetBetList(tournemnt)[0];

    public static long GetMaxBet(string tournemnt) => GetBetList(tournemnt)[^1];

    public static TournamentHistoryDataVO? FindHistory(string tournamentType) =>
        PlayerProfile.Current.SocialHistory.Find(history => history.TournamentType == tournamentType);

    /// <summary>The place to lead the player to, 0 for the first and 1 for the last: so that the mean of his places comes to the wanted one.</summary>
    public static float GetTournamentDifficulty(string tournamentType, float avgDifficulty)
    {
        var history = FindHistory(tournamentType);
        if (history?.OnBoardingPositions is [var planned, ..])
            return planned;

        var positions = history?.LastPositionsHistory ?? [];
        var lowest = AllDefinitions.Social.SOCIAL_DIFFICULTY_RANDOM_COEF;
        var chance = lowest + Chance.Value() * (1 - lowest) * 2;
        var sum = 0f;
        foreach (var position in positions)
            sum += position;
        var result = Math.Clamp(chance * ((positions.Count + 1) * avgDifficulty - sum), 0, 1);
        if (positions.Count == 0)
            return result;

        // He did better than planned: a better place yet.
        if (history!.DifficultyHistory is [.., var lastTarget] && positions[^1] < lastTarget && positions[^1] > GoodPosition)
            result = Math.Clamp(result - (lastTarget - positions[^1]), 0, 1);
        return positions.Min() > GoodPosition ? Chance.Float(0, GoodPosition) : result;
    }

    /// <summary>The part of its length that a new tournament gets: 0 when the event leaves no time for it.</summary>
    public static float GetInitialLength(TournamentDataVo tournament, bool randomize)
    {
        if (GameModel.Instance._GameState.LiveOps.SlotID != LiveEvent || LiveOpsService.Instance is not { } events)
            return 0;
        var rest = (float)(events.End - TimeManager.Instance.GetCurrentTime()).TotalSeconds - EndOfEvent;
        var longest = Math.Min(1, rest / tournament.TimerLength);
        if (longest < ShortestPart)
            return 0;
        return randomize ? Chance.Float(0, longest) : longest;
    }

    /// <summary>When an opponent starts, as a part of the tournament: most come early.</summary>
    /// <param name="a">How much likelier the beginning is than the end; below 0 for the usual.</param>
    public static float GetRegistrationCurve(float a)
    {
        var steepness = a < 0 ? CurveBase : a;
        var total = 0f;
        for (var part = 0f; part < 1; part += CurveStep)
            total += 1 / MathF.Pow(steepness, part);

        var draw = Chance.Value();
        var before = 0f;
        for (var part = 0f; part < 1; part += CurveStep)
        {
            var weight = 1 / MathF.Pow(steepness, part) / total;
            if (draw - before <= weight)
                return part;
            before += weight;
        }

        return draw;
    }

    /// <summary>When an opponent without an end of his own stops.</summary>
    public static float GetExpirationCurve(float a) => 1;

    private sealed class State
    {
        public RandomSource Random { get; } = World.Current.NewRandom("Tournaments");
    }
}
