/*
 * Keeps the player's latest results for each tournament type in his profile and reports finished
 * tournaments. SocialLogic.Init calls Start, which joins the two handlers to the events for
 * entering and finishing. SocialTestConfig calls SaveFinalPosition directly for its summed-up
 * runs.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Tournaments;

/// <summary>Remembers how the player's tournaments went: the next ones are made by it.</summary>
internal static class SocialTracking
{
    public static void Start()
    {
        SocialEvents.ON_PLAYER_ENTERED.Add(TrackPlayerEnter);
        SocialEvents.ON_TOURNAMENT_FINISHED.Add(TrackFinishedTournament);
    }

    private static UserProfileVo Profile => PlayerProfile.Current;

    /// <summary>
    /// The position is the place from 0 divided by the number of players: among 50 the first has 0
    /// and the last 0.98.
    /// </summary>
    public static void SaveFinalPosition(string tournamentType, float finalPosition, float target)
    {
        if (SocialHelper.FindHistory(tournamentType) is not { } history)
            Profile.SocialHistory.Add(history = new() { TournamentType = tournamentType });
        if (history.OnBoardingPositions.Count > 0)
            history.OnBoardingPositions.RemoveAt(0); // this tournament has used it
        Append(history.LastPositionsHistory, finalPosition);
        Append(history.DifficultyHistory, target);
        PlayerProfile.MarkChanged();
    }

    private static void Append(List<float> history, float position)
    {
        // The oldest entry makes room before the new one is added, so a full list keeps its
        // length.
        if (history.Count >= AllDefinitions.Social.SOCIAL_MAX_HISTORY_PER_TOURNAMENT)
            history.RemoveAt(0);
        history.Add(position);
    }

    private static void TrackPlayerEnter(TournamentController tournament)
    {
        // Coming back to the machine neither changes the first join time nor counts the tournament
        // again.
        if (tournament.Data.Joined != -1)
            return;
        tournament.Data.Joined = (int)MathF.Round(tournament.TimeLeft);
        Profile.TournamentsPlayedPerLiveOps++;
        PlayerProfile.MarkChanged();
    }

    private static void TrackFinishedTournament(TournamentController tournament)
    {
        // Without points the tournament leaves no trace in the history and isn't reported.
        if (!tournament.IsUserPlaying())
            return;
        var place = tournament.GetPlayerIndex(onlyConnected: false);
        // The cast matters: dividing whole numbers would give 0 for every place.
        SaveFinalPosition(tournament.Data.Type, place / (float)tournament.GetTotalPlayers(), tournament.Data.Difficulty);
        TournamentTrackingData.Finished.Dispatch(new()
        {
            tournamentName = tournament.Data.Type,
            prizePool = tournament.GetJackpot(),
            prizeWin = tournament.GetPlayer().GetJackpotWin(),
            spins = tournament.Data.SpinsCount,
            targetPosition = tournament.GetTargetPos(),
            realPosition = place,
            playersCount = tournament.GetTotalPlayers(),
            tournamentLength = (int)MathF.Round(tournament.Data.TimerLength),
            joinTime = tournament.Data.Joined,
            leaveTime = tournament.Data.Left,
            finishedActive = Profile.TournamentsPlayedPerLiveOps,
        });
    }
}
