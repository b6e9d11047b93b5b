using Velmarin.Rules.Services;

namespace Velmarin.Rules.Tournaments;

/// <summary>Calls the player when a tournament ends in which he has points.</summary>
internal static class TournamentReminder
{
    /// <summary>Until then the result can be shown.</summary>
    private const int SecondsAfter = 4;

    public static void Update(List<TournamentController> tournaments)
    {
        NotificationWrapper.CancelNotification(SocialHelper.NOTIFICATION_ID);
        if (tournaments.Find(IsPlayed) is not { TimeLeft: var timeLeft })
            return;
        NotificationWrapper.Notification(
            (int)MathF.Ceiling(timeLeft) + SecondsAfter, "VELMARIN Slots", "Tournament finished!", SocialHelper.NOTIFICATION_ID, NotificationWrapper.Types.Default);
    }

    // One that is over shows its result by itself; once that was claimed, the time left is the next one's.
    private static bool IsPlayed(TournamentController tournament) =>
        tournament.Data.CurrentState == ETournamentState.RUNNING && tournament.TimeLeft > 0 && tournament.IsUserPlaying();
}
