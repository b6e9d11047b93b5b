using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Wheels;

/// <summary>
/// A friend for some days: the free wheel spin comes back sooner, and each collected wheel win brings coins on top. After
/// his time he can be called again for a while.
/// </summary>
public static class JokerFriend
{
    private const string ActiveTimerId = "JokerFriendActiveTimerId";
    private const string NonActiveTimerId = "JokerFriendNonActiveTimerId";

    public static bool IsActive => TimeManager.Instance.IsRunning(ActiveTimerId);

    /// <summary>Also true while he is active.</summary>
    public static bool CanReturn => TimeManager.Instance.IsRunning(NonActiveTimerId);

    private static JokerFriendDefinition Definition => AllDefinitions.InAppPurchases.GetJokerFriendDefinition();

    /// <summary>He was bought.</summary>
    public static void Activate() => Start(Definition._ActiveTime, Definition._DeactiveTimeAfter);

    /// <summary>He comes as a gift.</summary>
    public static void FreeActivation()
    {
        PlayerProfile.Current.JokerFriendFreeActivations++;
        PlayerProfile.MarkChanged();
        var time = AllDefinitions.Economy.GetTimeForJokerFriendFree();
        Start(time, time);
    }

    /// <summary>Ends his time, and the time to call him again.</summary>
    public static void Deactivate()
    {
        TimeManager.Instance.SetExpiredIfRunning(ActiveTimerId);
        TimeManager.Instance.SetExpiredIfRunning(NonActiveTimerId);
    }

    /// <summary>In the short form: "6d 4h".</summary>
    public static string GetTimeLeft() => TimeManager.Instance.GetTimerInfoExpireteTimeFormat(ActiveTimerId, FormatType.SORT);

    /// <summary>The coins that a collected wheel win brings on top.</summary>
    public static long GetReward() => (long)(Definition._CollectMultiplier * ProfileHelper.GetIncomecHourlyCreditsBasic());

    private static void Start(float active, float after)
    {
        TimeManager.Instance.CreateTimer(ActiveTimerId, active);
        TimeManager.Instance.CreateTimer(NonActiveTimerId, active + after);
        LuckySpin.SetReady();
    }
}
