using Velmarin.Game.Services;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Game.Player;

// A profile kept by a hosted back end. Nothing starts one by default.
public sealed partial class UserModel
{
    private const int MostAttempts = 2;

    private int _notMyProfileCounter;

    public void InitCookieFromServerComplete(CookieVo? cookie)
    {
        CookieVo = cookie ?? CookieVo;
        InitUserProfile();
    }

    /// <summary>Chooses between the server's profile and the one on this device. The newer one of the same player wins.</summary>
    public void ReadUserProfileFromServerComplete(UserProfileVo? profileVo)
    {
        var userId = GetCurrentUserId();
        var isOurs = PlayerProfile.IsComplete && PlayerProfile.Current.UserId == userId;
        if (profileVo is null)
        {
            if (GetCookieLastuserId() is { Length: > 0 } last && FirebaseScript.Instance is { } server)
            {
                server.ReadUserProfile(last, isFromCookie: true);
                return;
            }
        }
        else if (profileVo.UserId == userId)
        {
            if (!isOurs || profileVo.Version >= PlayerProfile.Current.Version || profileVo.ForceOverrideVersion)
                PlayerProfile.Current = profileVo;
        }
        else if (++_notMyProfileCounter <= MostAttempts && FirebaseScript.Instance is { } serverAgain)
        {
            serverAgain.ReadUserProfile(userId, isFromCookie: false);
            return;
        }
        else
        {
            _notMyProfileCounter = 0;
            if (!isOurs)
                PlayerProfile.Current = profileVo;
        }

        AnalyticsWrapper.TrackDebug($"{nameof(UserModel)}/{nameof(ReadUserProfileFromServerComplete)}/ currentUserId({userId}) accepted({PlayerProfile.Current.UserId})");
        PlayerProfile.Current.UserId = userId;
        InitUserProfileComplete();
    }

    /// <summary>Connects or disconnects. A desktop has no social log-in: nothing opens, and nothing waits for it.</summary>
    public void FacebookButtonClick()
    {
        _initProfileCounterWithoutLoginButtonClick = 0;
        if (!PlayerProfile.Current.IsAnonymous)
            LogOut();
    }

    public void LogOut() => FirebaseScript.Instance?.SignOut();

    public void LogOutComplete()
    {
        LocalStorage.ClearAllREFACTORING();
        LoginAnonymous();
    }
}
