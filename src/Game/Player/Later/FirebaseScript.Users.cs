/*
 * Signs users in and out at the back end and keeps two JSON records there for each player, a
 * cookie under "cookies/" and a profile under "users/". Each answer comes to a callback, which
 * reports a failure and otherwise hands the result to UserModel or dispatches a signal. User ties
 * the two sides together: SignIn sets it, SignOut clears it, and UserModel hears only of a change.
 */
using Velmarin.Game.Services;
using Velmarin.Rules.Player;

namespace Velmarin.Game.Player;

// Sign-in and the player's records at the back end. The game keeps its profile on this device: nothing starts this yet.
public sealed partial class FirebaseScript
{
    /// <summary>
    /// In characters. The JSON text "null" has 4, so it counts as no cookie and is not parsed.
    /// </summary>
    private const int ShortestCookie = 5;
    /// <summary>
    /// Used both ways: a shorter text is refused when writing and counts as no profile when
    /// reading. Exactly 10 characters pass.
    /// </summary>
    private const int ShortestProfile = 10;

    public Signal ClearProfileCookieCompleted { get; } = new();
    public Signal ClearProfileCompleted { get; } = new();
    public Signal RemoveProfileCookieCompleted { get; } = new();
    public Signal RemoveProfileCompleted { get; } = new();

    /// <summary>The signed-in user's id.</summary>
    public string? User { get; private set; }

    /// <summary>
    /// The configuration comes first, so UserModel starts with at least the defaults set; the
    /// server's answer may come later.
    /// </summary>
    public void Init()
    {
        InitializeRemoteConfig();
        UserModel.Instance.InitComplete("firebase");
    }

    /// <summary>
    /// A null token stands for the anonymous sign-in.
    /// </summary>
    public void FirebaseLoginAnonymous() => SignIn(null, nameof(FirebaseLoginAnonymous));

    public void LoginWithFacebookToken(string accessToken) => SignIn(accessToken, nameof(LoginWithFacebookToken));

    public void SignOut()
    {
        AnalyticsWrapper.TrackDebug($"{nameof(FirebaseScript)}/{nameof(SignOut)}");
        // Asked of the back end even when no user is known here; only the notice to UserModel
        // depends on User.
        Backend.SignOut();
        if (User is null)
            return;
        AnalyticsWrapper.TrackDebug($"{nameof(FirebaseScript)}/{nameof(SignOut)}/Signed out: {User}");
        // Cleared after the log line that needs the id, and before UserModel is told, so that its
        // handlers find no user.
        User = null;
        UserModel.Instance.LogOutComplete();
    }

    public void WriteCookie(string cookieId, CookieVo? cookie)
    {
        // A refused cookie is only reported; the caller learns nothing of it. The null check must
        // stand before the one that reads UserIds.
        if (string.IsNullOrEmpty(cookieId))
            Report(nameof(WriteCookie), "string.IsNullOrEmpty(cookieId)");
        else if (cookie is null)
            Report(nameof(WriteCookie), $"cookie == null ({cookieId})");
        else if (cookie.UserIds.Count == 0)
            Report(nameof(WriteCookie), $"cookie.UserIds.Count <= 0 ({cookieId})");
        else
            Backend.Write("cookies/" + cookieId, SavedJson.Write(cookie), answer => ReportFailure(nameof(WriteCookie), answer));
    }

    /// <summary>The cookie goes to the profile's owner; none when there is none.</summary>
    public void ReadCookie(string cookieId) => Backend.Read("cookies/" + cookieId, answer =>
    {
        // A failed request or a damaged text ends here, so UserModel can't take it for a missing
        // cookie.
        if (ReportFailure(nameof(ReadCookie), answer) || !TryParse<CookieVo>(nameof(ReadCookie), answer.Text, ShortestCookie, out var cookie))
            return;
        // No return here: the absence is reported, and UserModel still gets the null.
        if (cookie is null)
            Report(nameof(ReadCookie), "este nemam cookie na serveri");
        UserModel.Instance.InitCookieFromServerComplete(cookie);
    });

    /// <summary>A profile is stored under its own player's id only.</summary>
    public void WriteUserProfile(string userId, string userProfileUserId, string? serializedProfile)
    {
        if (string.IsNullOrEmpty(userId))
            Report(nameof(WriteUserProfile), "string.IsNullOrEmpty(userId)");
        else if (serializedProfile is null)
            Report(nameof(WriteUserProfile), $"userProfileVo == null ({userId})");
        else if (userProfileUserId != userId)
            Report(nameof(WriteUserProfile), $"userProfileVo.UserId != userId ({userId})");
        else if (serializedProfile.Length < ShortestProfile)
            Report(nameof(WriteUserProfile), $"string.IsNullOrEmpty(serializedProfile) || serializedProfile.Length < 10 ({userId})");
        else
            Backend.Write("users/" + userId, serializedProfile, answer => ReportFailure(nameof(WriteUserProfile), answer));
    }

    /// <summary>The profile, or none, goes to its owner.</summary>
    public void ReadUserProfile(string userId, bool isFromCookie) => Backend.Read("users/" + userId, answer =>
    {
        // A missing profile passes as null and, unlike a missing cookie, without a report.
        if (ReportFailure(nameof(ReadUserProfile), answer) || !TryParse<UserProfileVo>(nameof(ReadUserProfile), answer.Text, ShortestProfile, out var profile))
            return;
        if (isFromCookie)
            UserModel.Instance.ReadUserProfileCookieFromServerComplete(profile);
        else
            UserModel.Instance.ReadUserProfileFromServerComplete(profile);
    });

    /// <summary>Puts a new player's records in the place of the old ones. Both signals come, whatever the back end answers.</summary>
    public void ClearProfile(string cookieId, CookieVo cookie, string userId, string serializedProfile) => Replace(
        cookieId, SavedJson.Write(cookie), ClearProfileCookieCompleted, userId, serializedProfile, ClearProfileCompleted);

    public void RemoveProfileSync(string cookieId, string userId) =>
        Replace(cookieId, null, RemoveProfileCookieCompleted, userId, null, RemoveProfileCompleted);

    /// <summary>
    /// The profile is written only once the cookie's write is answered, so the signals come in that
    /// order. A failed first write doesn't stop the second: a signal means answered, not stored.
    /// </summary>
    private static void Replace(string cookieId, string? cookie, Signal cookieDone, string userId, string? profile, Signal profileDone) =>
        Backend.Write("cookies/" + cookieId, cookie, first =>
        {
            ReportFailure(nameof(Replace), first);
            cookieDone.Dispatch();
            Backend.Write("users/" + userId, profile, second =>
            {
                ReportFailure(nameof(Replace), second);
                profileDone.Dispatch();
            });
        });

    private void SignIn(string? token, string operation) => Backend.SignIn(token, answer =>
    {
        // The same user signing in again changes nothing, and UserModel isn't told a second time.
        if (ReportFailure(operation, answer) || answer.Text == User)
            return;
        // Set before LogInComplete, whose handlers may read it.
        User = answer.Text;
        AnalyticsWrapper.TrackDebug($"{nameof(FirebaseScript)}/{operation}/Signed in: {User}");
        UserModel.Instance.LogInComplete();
    });

    /// <summary>
    /// True means failed, so callers can leave before they touch the answer's text.
    /// </summary>
    private static bool ReportFailure(string operation, Answer answer)
    {
        if (!answer.Success)
            Report(operation, answer.Error);
        return !answer.Success;
    }

    // Too short a text is no record; a damaged one is reported and goes nowhere.
    private static bool TryParse<T>(string operation, string? text, int shortest, out T? record)
        where T : class
    {
        // Needed for the short texts, where TryRead is skipped and would leave the record
        // unassigned.
        record = null;
        // True means the text is settled, not that there is a record: for null or 3 characters the
        // result is true and the record null.
        if (text is null || text.Length < shortest || SavedJson.TryRead(text, out record))
            return true;
        Report(operation, "the text can't be read");
        return false;
    }
}
