/*
 * Signs the player in and reads, writes and replaces two records at the back end: the cookie under
 * cookies/ and the profile under users/. Answers arrive in callbacks, which report failures to the
 * analytics and pass results on to UserModel. A read cookie ends in InitCookieFromServerComplete;
 * a read profile ends in one of two completions, of which ReadUserProfileFromServerComplete weighs
 * it against the current profile and may start another read first. State holds what must last
 * between callbacks: the count of wrong answers and the signals.
 */
using Velmarin.Game.Player;
using Velmarin.Game.Services;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Later.Player;

/// <summary>Sign-in and the player's records at the back end. The game keeps its profile on this device: nothing starts this yet.</summary>
public static class ServerAccount
{
    /// <summary>
    /// A shorter text counts as a missing record, not as a damaged one.
    /// </summary>
    private const int ShortestCookie = 5;
    /// <summary>
    /// Serves reading and writing alike, so a text that would be read back as missing isn't
    /// written.
    /// </summary>
    private const int ShortestProfile = 10;
    /// <summary>
    /// Repeated reads after another player's profile came back; the first read isn't counted.
    /// </summary>
    private const int MostAttempts = 2;

    private static IBackend Backend => World.Current.Outside.Backend;

    extension(FirebaseScript server)
    {
        // Extension blocks can't hold fields, so the signals live in State.
        public Signal ClearProfileCookieCompleted => State.Current.ClearProfileCookieCompleted;
        public Signal ClearProfileCompleted => State.Current.ClearProfileCompleted;
        public Signal RemoveProfileCookieCompleted => State.Current.RemoveProfileCookieCompleted;
        public Signal RemoveProfileCompleted => State.Current.RemoveProfileCompleted;

        public void Init()
        {
            server.InitializeRemoteConfig();
            UserModel.Instance.InitComplete("firebase");
        }

        public void FirebaseLoginAnonymous() => SignIn(server, null, "FirebaseLoginAnonymous");

        public void LoginWithFacebookToken(string accessToken) => SignIn(server, accessToken, "LoginWithFacebookToken");

        // The first check that fails is reported and nothing is written. Without the first one, an
        // empty id would address the bare "cookies/" path.
        public void WriteCookie(string cookieId, CookieVo? cookie)
        {
            if (string.IsNullOrEmpty(cookieId))
                Report("WriteCookie", "string.IsNullOrEmpty(cookieId)");
            else if (cookie is null)
                Report("WriteCookie", $"cookie == null ({cookieId})");
            else if (cookie.UserIds.Count == 0)
                Report("WriteCookie", $"cookie.UserIds.Count <= 0 ({cookieId})");
            else
                Backend.Write("cookies/" + cookieId, SavedJson.Write(cookie), answer => ReportFailure("WriteCookie", answer));
        }

        /// <summary>The cookie goes to the profile's owner; none when there is none.</summary>
        public void ReadCookie(string cookieId) => Backend.Read("cookies/" + cookieId, answer =>
        {
            // A failed request or a damaged text ends the chain here, and InitUserProfile isn't
            // reached. A missing cookie does go on, as null.
            if (ReportFailure("ReadCookie", answer) || !TryParse<CookieVo>("ReadCookie", answer.Text, ShortestCookie, out var cookie))
                return;
            if (cookie is null)
                Report("ReadCookie", "este nemam cookie na serveri");
            UserModel.Instance.InitCookieFromServerComplete(cookie);
        });

        /// <summary>A profile is stored under its own player's id only.</summary>
        public void WriteUserProfile(string userId, string userProfileUserId, string? serializedProfile)
        {
            // The two ids must match, so that one player's profile can't land under another's id.
            // The check relies on the id handed in; the serialized text isn't opened.
            if (string.IsNullOrEmpty(userId))
                Report("WriteUserProfile", "string.IsNullOrEmpty(userId)");
            else if (serializedProfile is null)
                Report("WriteUserProfile", $"userProfileVo == null ({userId})");
            else if (userProfileUserId != userId)
                Report("WriteUserProfile", $"userProfileVo.UserId != userId ({userId})");
            else if (serializedProfile.Length < ShortestProfile)
                Report("WriteUserProfile", $"string.IsNullOrEmpty(serializedProfile) || serializedProfile.Length < 10 ({userId})");
            else
                Backend.Write("users/" + userId, serializedProfile, answer => ReportFailure("WriteUserProfile", answer));
        }

        /// <summary>The profile, or none, goes to its owner.</summary>
        public void ReadUserProfile(string userId, bool isFromCookie) => Backend.Read("users/" + userId, answer =>
        {
            // As with the cookie, only a missing or readable profile goes on to a completion.
            if (ReportFailure("ReadUserProfile", answer) || !TryParse<UserProfileVo>("ReadUserProfile", answer.Text, ShortestProfile, out var profile))
                return;
            if (isFromCookie)
                UserModel.Instance.ReadUserProfileCookieFromServerComplete(profile);
            else
                UserModel.Instance.ReadUserProfileFromServerComplete(profile);
        });

        /// <summary>Puts a new player's records in the place of the old ones. Both signals come, whatever the back end answers.</summary>
        public void ClearProfile(string cookieId, CookieVo cookie, string userId, string serializedProfile) => Replace(
            cookieId, SavedJson.Write(cookie), server.ClearProfileCookieCompleted, userId, serializedProfile, server.ClearProfileCompleted);

        // Takes the path of ClearProfile with null for both texts. The signals, not the return of
        // this method, tell that the answers are in.
        public void RemoveProfileSync(string cookieId, string userId) =>
            Replace(cookieId, null, server.RemoveProfileCookieCompleted, userId, null, server.RemoveProfileCompleted);
    }

    extension(UserModel user)
    {
        public void InitCookieFromServerComplete(CookieVo? cookie)
        {
            // Without a cookie from the server the user's present one stays.
            PlayerStart.Instance.CookieVo = cookie ?? user.CookieVo;
            user.InitUserProfile();
        }

        /// <summary>Chooses between the server's profile and the one on this device. The newer one of the same player wins.</summary>
        public void ReadUserProfileFromServerComplete(UserProfileVo? profileVo)
        {
            var userId = user.GetCurrentUserId();
            // Settled before the assignments below, which replace the current profile.
            var isOurs = PlayerProfile.IsComplete && PlayerProfile.Current.UserId == userId;
            if (profileVo is null)
            {
                // Nothing is stored for the current id, so the last user of this device is tried.
                // The return leaves the finish to the other completion; with no such id, or no
                // FirebaseScript, the current profile is kept and the method runs to its end.
                if (user.GetCookieLastuserId() is { Length: > 0 } last && FirebaseScript.Instance is { } server)
                {
                    server.ReadUserProfile(last, isFromCookie: true);
                    return;
                }
            }
            else if (profileVo.UserId == userId)
            {
                // Equal versions go to the server: 7 against 7 takes its profile, 6 against 7
                // keeps the local one unless ForceOverrideVersion is set.
                if (!isOurs || profileVo.Version >= PlayerProfile.Current.Version || profileVo.ForceOverrideVersion)
                    PlayerProfile.Current = profileVo;
            }
            else if (++State.Current.NotMyProfileCounter <= MostAttempts && FirebaseScript.Instance is { } serverAgain)
            {
                // Asks again for the same id. From 0, the first and second wrong answers raise the
                // counter to 1 and 2 and each starts a new read; the third makes it 3 and falls to
                // the branch below.
                serverAgain.ReadUserProfile(userId, isFromCookie: false);
                return;
            }
            else
            {
                // The next round starts with its full number of attempts. The other player's
                // profile is taken only where this device has none for the current id.
                State.Current.NotMyProfileCounter = 0;
                if (!isOurs)
                    PlayerProfile.Current = profileVo;
            }

            // Has to come before the id is overwritten, or the message couldn't show whose profile
            // was accepted.
            AnalyticsWrapper.TrackDebug($"{nameof(UserModel)}/ReadUserProfileFromServerComplete/ currentUserId({userId}) accepted({PlayerProfile.Current.UserId})");
            // Whatever profile was accepted goes on under the current id.
            PlayerProfile.Current.UserId = userId;
            user.InitUserProfileComplete();
        }
    }

    /// <summary>
    /// The profile's write starts inside the answer to the cookie's, which fixes the order: cookie,
    /// its signal, profile, its signal. A failed cookie write is reported and the profile is
    /// written all the same.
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

    /// <summary>
    /// A null token means the anonymous sign-in. An answer with the user already known ends
    /// quietly, without LogInComplete.
    /// </summary>
    private static void SignIn(FirebaseScript server, string? token, string operation) => Backend.SignIn(token, answer =>
    {
        if (ReportFailure(operation, answer) || answer.Text == server.User)
            return;
        server.User = answer.Text;
        AnalyticsWrapper.TrackDebug($"{nameof(FirebaseScript)}/{operation}/Signed in: {server.User}");
        UserModel.Instance.LogInComplete();
    });

    /// <summary>
    /// Returns true on failure, so a caller can report and leave in one condition.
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
        record = null;
        // True with a null record means there is none. A cookie text of 4 characters ends so,
        // while one of 5 goes to the parser. The length is tested first to keep short texts from
        // being reported as damaged.
        if (text is null || text.Length < shortest || SavedJson.TryRead(text, out record))
            return true;
        Report(operation, "the text can't be read");
        return false;
    }

    private static void Report(string operation, string? error) => AnalyticsWrapper.TrackException($"{nameof(FirebaseScript)}/{operation}/ error: {error}");

    private sealed class State
    {
        /// <summary>
        /// Kept outside the method because each answer comes in a call of its own.
        /// </summary>
        public int NotMyProfileCounter;

        public Signal ClearProfileCookieCompleted { get; } = new();
        public Signal ClearProfileCompleted { get; } = new();
        public Signal RemoveProfileCookieCompleted { get; } = new();
        public Signal RemoveProfileCompleted { get; } = new();

        public static State Current => World.Current.Get<State>();
    }
}
