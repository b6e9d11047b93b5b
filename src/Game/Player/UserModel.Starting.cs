using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Player;

// From the stored texts to a complete profile.
public sealed partial class UserModel
{
    private const string SessionCounterId = "LocalProfile-testSessionCounterId";

    private int _initProfileCounterWithoutLoginButtonClick;

    /// <summary>Seconds between the last start and this one; 0 at the first.</summary>
    public long LastLoginDelaySeconds => PlayerStart.Instance.LastLoginDelaySeconds;

    /// <summary>Reads everything and completes the profile, all within the call.</summary>
    public void Init()
    {
        WaitInitCount = 1;
        ReportFirstRun();
        InitCookies();
    }

    public void InitCookies()
    {
        PlayerStart.Instance.ReadCookie();
        InitUserProfile();
    }

    /// <summary>What is damaged of the profile comes from its copy; a new one begins only when neither holds any.</summary>
    public void InitUserProfile()
    {
        PlayerProfile.Store(); // at a later log-in the stored one may be a moment old
        ReadUserProfileCookieFromServerComplete(PlayerProfile.Read());
    }

    /// <summary>Takes a profile that is this player's or nobody's, else keeps the present one under the same rule, else begins a new one.</summary>
    public void ReadUserProfileCookieFromServerComplete(UserProfileVo? profileVo)
    {
        PlayerStart.Choose(profileVo, GetCurrentUserId());
        InitUserProfileComplete();
    }

    /// <summary>Makes the chosen profile ready to play with. The order matters: each step needs those before.</summary>
    public void InitUserProfileComplete()
    {
        if (++_initProfileCounterWithoutLoginButtonClick > 1)
        {
            ReportError(
                nameof(InitUserProfileComplete),
                $"cookieId({GetCurrentUserId()})  _initProfileCounterWithoutLoginButtonClick > 1  count:{_initProfileCounterWithoutLoginButtonClick}");
        }

        AnalyticsWrapper.TrackSessionLogin();
        PlayerStart.Instance.Complete(GetCurrentUserId());
        ScreenHolder.Instance?.HideLoading();
        if (InternetChecker.Instance is { IsInternetAvailable: true } checker)
            checker.CheckConnection(); // at a later log-in its reading of the clock is old
        PlayerStart.Instance.SetUp(InternetChecker.Instance?.ServerTimeUtc);
        SIGNAL_PROFILE_COMPLETE.Dispatch();
        PlayerProfile.MarkChanged();
    }

    /// <summary>Reports when the record files were lost while the profile was not. Both count the starts.</summary>
    public void CheckLocalProfileDeleted()
    {
        if (LocalStorage.Load<int>(SessionCounterId) != PlayerProfile.Current.ClearLocalProfileCounter)
            AnalyticsWrapper.TrackClearedLocalStorage();
        PlayerProfile.Current.ClearLocalProfileCounter++;
        PlayerProfile.MarkChanged();
        LocalStorage.Save(PlayerProfile.Current.ClearLocalProfileCounter, SessionCounterId);
    }

    private static void ReportError(string operation, string text) => AnalyticsWrapper.TrackException($"{nameof(UserModel)}/{operation}/ error: {text}");
}
