using Velmarin.Rules.Balance;
using Velmarin.Rules.Cashout;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

/// <summary>From the stored texts to a profile that is ready to play with: cookie, choice, completion, set-up, in this order.</summary>
public sealed class PlayerStart
{
    private const string COOKIE_VO_KEY = "CookieVo";

    public static PlayerStart Instance => World.Current.Get<PlayerStart>();

    public CookieVo? CookieVo { get; set; }

    /// <summary>Empty when nobody played here.</summary>
    public string LastUserId => CookieVo?.UserIds.LastOrDefault() ?? "";

    /// <summary>Seconds between the last start and this one; 0 at the first.</summary>
    public long LastLoginDelaySeconds { get; private set; }

    public void ReadCookie() => CookieVo = SimpleLocalStorage.Get<CookieVo>(COOKIE_VO_KEY);

    /// <summary>Takes a profile that is this player's or nobody's, else keeps the present one under the same rule, else begins a new one.</summary>
    public static void Choose(UserProfileVo? stored, string userId)
    {
        if (stored is not null && IsOurs(stored))
            PlayerProfile.Current = stored;
        else if (!IsOurs(PlayerProfile.Current))
            PlayerProfile.Current = new(userId);
        PlayerProfile.Current.UserId = userId;

        bool IsOurs(UserProfileVo profile) => profile.IsAnonymous || profile.UserId == userId;
    }

    /// <summary>Settles what the last run left, counts the start, and lets the profile be saved from now on.</summary>
    public void Complete(string userId)
    {
        PlayerProfile.IsComplete = true;
        CheckCrashProtection();
        SaveCookie(userId);
        var profile = PlayerProfile.Current;
        if (profile.SessionCounter == 0)
            LocalStorage.ClearAllREFACTORING();
        profile.SessionCounter++;
        ProfileHelper.TellProfileChanged();
    }

    /// <summary>Starts the tables and timers, and gives a new player what he begins with. Without a server's time the device's counts.</summary>
    public void SetUp(DateTime? serverTime)
    {
        var profile = PlayerProfile.Current;
        AllDefinitions.Init();
        TimeManager.Init(profile.TimeManagerState, serverTime);
        LastLoginSecondsRecount();
        if (profile.SessionCounter == 1)
        {
            profile.FirstTimeSetup();
            MissionDays.Begin();
        }

        var options = World.Current.Get<StartOptions>();
        if (options.Level is { } level)
        {
            if (options.HasCoinsOfLevel && profile.PlayerLevel < level)
                profile.SoftCurrency = Math.Max(profile.SoftCurrency, CoinsToPlayWith(level));
            if (profile.PlayerLevel != level) // else he goes on where he was
                (profile.PlayerLevel, profile.ExpCurLevel) = (level, 0);
            profile.GDPRShown = profile.TutorialFirstSpin = true;
            FirstSpins.Pass();
        }
    }

    /// <summary>Credits the win and the rewards that the last run didn't get to pay.</summary>
    public static void CheckCrashProtection()
    {
        var profile = PlayerProfile.Current;
        var isWinPending = CrashProtection.CheckSpin(out var pending);
        if (isWinPending)
        {
            profile.SoftCurrency = pending.c + pending.v + profile.CoinsBesideSpins - pending.b;
            profile.ExtraCurrency1 = Math.Max(profile.ExtraCurrency1, pending.g); // nobody spends gems during a spin
        }

        var unpaid = profile.UnpaidLevelUpReward + profile.UnpaidWheelWins;
        profile.SoftCurrency += unpaid;
        profile.CoinsBesideSpins += unpaid;
        profile.UnpaidLevelUpReward = profile.UnpaidWheelWins = 0;
        if (!isWinPending)
            return;
        FirstSpins.Pass(pending.n);
        if (pending.f is { } machine)
            ProfileHelper.FreeSpinsAddWin(machine, pending.v);
        PlayerProfile.Store(); // first, or a second crash would lose the win
        CrashProtection.ClearSpin();
    }

    // Enough for a while on the dearest machine that is open at that level; tournaments have an entry of their own.
    private static long CoinsToPlayWith(int level)
    {
        const int Spins = 300;
        SlotsFactory.Init(PlayerProfile.Current.TestGroup);
        return Spins * SlotsFactory.DefinitionsList
            .Where(machine => machine._LevelNeed <= level && machine._Category != ESlotCategory.Social)
            .Select(machine => machine._SlotId).Append("default")
            .Max(slotId => ProfileHelper.GetMinBetByPlayerLevel(level, slotId));
    }

    public void SaveCookie(string userId)
    {
        CookieVo ??= new(userId);
        if (LastUserId != userId)
            CookieVo.UserIds.Add(userId);
        SimpleLocalStorage.Set(COOKIE_VO_KEY, CookieVo);
    }

    public void LastLoginSecondsRecount()
    {
        var profile = PlayerProfile.Current;
        var now = TimeManager.Instance.GetTimeStamp();
        LastLoginDelaySeconds = profile.ApplicationStartupTimeSeconds == 0 ? 0 : Math.Max(0, now - profile.ApplicationStartupTimeSeconds);
        profile.ApplicationStartupTimeSeconds = now;
    }
}
