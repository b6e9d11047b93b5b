using Velmarin.Game.Foundation;
using Velmarin.Game.Services;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.App;

// From the stored texts to a complete profile.
public sealed partial class UserModel
{
    private const string SessionCounterId = "LocalProfile-testSessionCounterId";

    private int _initProfileCounterWithoutLoginButtonClick;

    /// <summary>Seconds between the last start and this one; 0 at the first.</summary>
    public long LastLoginDelaySeconds { get; private set; }

    /// <summary>Reads everything and completes the profile, all within the call.</summary>
    public void Init()
    {
        WaitInitCount = 1;
        InitCookies();
    }

    public void InitCookies()
    {
        CookieVo = SimpleLocalStorage.Get<CookieVo>(COOKIE_VO_KEY);
        InitUserProfile();
    }

    /// <summary>A damaged profile is kept aside, and a new one begins.</summary>
    public void InitUserProfile()
    {
        SaveUserProfile(); // at a later log-in the stored one may be a moment old
        ReadUserProfileCookieFromServerComplete(PlayerProfile.Read());
    }

    /// <summary>Takes a profile that is this player's or nobody's, else keeps the present one under the same rule, else begins a new one.</summary>
    public void ReadUserProfileCookieFromServerComplete(UserProfileVo? profileVo)
    {
        var userId = GetCurrentUserId();
        if (profileVo is not null && IsOurs(profileVo))
            UserProfileVo = profileVo;
        else if (!IsOurs(UserProfileVo))
            UserProfileVo = new(userId);
        UserProfileVo.UserId = userId;
        InitUserProfileComplete();

        bool IsOurs(UserProfileVo profile) => profile.IsAnonymous || profile.UserId == userId;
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
        CheckCrashProtection();
        SaveCookie();
        if (UserProfileVo.SessionCounter == 0)
            LocalStorage.ClearAllREFACTORING();
        UserProfileVo.SessionCounter++;
        PlayerProfile.IsComplete = true;
        TellProfileChanged();
        ScreenHolder.Instance?.HideLoading();

        AllDefinitions.Init();
        TimeManager.Init(UserProfileVo.TimeManagerState, InternetChecker.Instance?.ServerTimeUtc);
        LastLoginSecondsRecount();
        if (UserProfileVo.SessionCounter == 1)
        {
            UserProfileVo.FirstTimeSetup();
            World.Current.Storage.Settings.Set("startdate", World.Current.Clock.LocalNow.ToString());
        }

        if (World.Current.Get<StartOptions>().Level is { } level)
        {
            (UserProfileVo.PlayerLevel, UserProfileVo.ExpCurLevel) = (level, 0);
            UserProfileVo.GDPRShown = UserProfileVo.TutorialFirstSpin = true;
            FirstSpins.Pass();
        }

        MainContextBootstrap.Instance?.InitUserProfileComplete();
        UserProfileVo.Save();
    }

    /// <summary>Credits the win and the rewards that the last run didn't get to pay.</summary>
    public void CheckCrashProtection()
    {
        var isWinPending = CrashProtection.CheckSpin(out var pending);
        if (isWinPending)
            UserProfileVo.SoftCurrency = pending.c + pending.v;
        UserProfileVo.SoftCurrency += UserProfileVo.UnpaidLevelUpReward;
        UserProfileVo.UnpaidLevelUpReward = 0;
        if (!isWinPending)
            return;
        FirstSpins.Pass(pending.n);
        PlayerProfile.Write(); // first, or a second crash would lose the win
        CrashProtection.ClearSpin();
    }

    public void SaveCookie()
    {
        var userId = GetCurrentUserId();
        CookieVo ??= new(userId);
        if (GetCookieLastuserId() != userId)
            CookieVo.UserIds.Add(userId);
        SimpleLocalStorage.Set(COOKIE_VO_KEY, CookieVo);
    }

    public void LastLoginSecondsRecount()
    {
        var now = TimeManager.Instance.GetTimeStamp();
        LastLoginDelaySeconds = UserProfileVo.ApplicationStartupTimeSeconds == 0 ? 0 : now - UserProfileVo.ApplicationStartupTimeSeconds;
        UserProfileVo.ApplicationStartupTimeSeconds = now;
    }

    /// <summary>Reports when the record files were lost while the profile was not. Both count the starts.</summary>
    public void CheckLocalProfileDeleted()
    {
        if (LocalStorage.Load<int>(SessionCounterId) != UserProfileVo.ClearLocalProfileCounter)
            AnalyticsWrapper.TrackClearedLocalStorage();
        UserProfileVo.ClearLocalProfileCounter++;
        UserProfileVo.Save();
        LocalStorage.Save(UserProfileVo.ClearLocalProfileCounter, SessionCounterId);
    }

    private static void TellProfileChanged()
    {
        ProfileHelper.SIGNAL_USER_PROFILE_CHANGED.Dispatch();
        ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Dispatch(0, CurrencyDispatcher.DEFAULT, false, 0.4f);
    }

    private static void ReportError(string operation, string text) => AnalyticsWrapper.TrackException($"{nameof(UserModel)}/{operation}/ error: {text}");
}
