using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Player;

// Who the player is, and how he begins anew. Nobody signs in on a desktop: the installation's own id stands for the player.
public sealed partial class UserModel
{
    private int WaitInitCount = 2;

    /// <summary>The same in every run on this device.</summary>
    public string GetCurrentUserId()
    {
        var userId = World.Current.Outside.Desktop.DeviceId;
        if (string.IsNullOrEmpty(userId))
            ReportError(nameof(GetCurrentUserId), "string.IsNullOrEmpty(uid)!!!!");
        return userId;
    }

    public void LoginAnonymous()
    {
        ScreenHolder.Instance?.ShowLoading();
        LogInComplete();
    }

    public void LogInComplete()
    {
        SIGNAL_LOGGED_IN.Dispatch();
        InitCookies();
    }

    public void TryAutoLogin()
    {
        ReportFirstRun();
        LoginAnonymous();
    }

    /// <summary>One of those that the log-in waits for is ready.</summary>
    public void InitComplete(string source)
    {
        if (WaitInitCount-- == 1)
            TryAutoLogin();
        if (WaitInitCount < 0)
            AnalyticsWrapper.TrackException($"{nameof(UserModel)}/{nameof(InitComplete)}/ <0 WaitInitCount:{WaitInitCount}");
    }

    /// <summary>Deletes the player for the tester's console. Nothing of the profile is written any more: the next start begins a new one.</summary>
    public void ClearProfile()
    {
        UserSpinCreditHistory.Clear();
        ClearProfilePlayePreferencies();
        GameModel.Instance.Init();
        PlayerProfile.Current = new(GetCurrentUserId());
        CookieVo = new(GetCurrentUserId());
        PlayerProfile.StopSaving();
        ProfileHelper.TellProfileChanged();
        SIGNAL_PROFILE_CLEARED.Dispatch();
    }

    public void ClearProfilePlayePreferencies() => World.Current.Storage.Settings.DeleteAll();

    private static void ReportFirstRun()
    {
        if (GameModel.Instance._GameState.SessionCounter > 0)
            return;
        AnalyticsWrapper.TrackFirstRun();
        AnalyticsWrapper.TrackQelGames();
    }
}
