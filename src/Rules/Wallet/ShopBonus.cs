using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

/// <summary>The free coins that wait in the shop, again and again after a while.</summary>
public static class ShopBonus
{
    private const string DAILY_SHOP_BONUS_TIMER_ID = "DailyShopBonusTimerId";

    public static long Coins => ProfileHelper.GetIncomecDailyBonussBasic();

    /// <summary>A new player's first one waits already.</summary>
    public static bool IsReady() => !TimeManager.Instance.IsRunning(DAILY_SHOP_BONUS_TIMER_ID);

    /// <summary>The young player's first steps lead him to it.</summary>
    public static bool NeedsHint() =>
        IsReady() && (ProfileHelper.GetPlayerLevel() <= AllDefinitions.Onboarding.ONBOARDING_COLLECT || PlayerProfile.Current.ShopBonusCollected == 0);

    /// <summary>The coins are taken: the next wait begins.</summary>
    public static void Collected()
    {
        PlayerProfile.Current.ShopBonusCollected++;
        PlayerProfile.MarkChanged();
        TimeManager.Instance.CreateTimer(DAILY_SHOP_BONUS_TIMER_ID, AllDefinitions.Economy.GetShopDailyBonusSeconds());
        GameModel.Instance.MarkChanged();
    }

    /// <summary>Whole seconds left.</summary>
    public static int GetSecondsLeft() => (int)TimeManager.Instance.GetTimerInfoExpireteTimeFormatFloat(DAILY_SHOP_BONUS_TIMER_ID);

    /// <summary>The wait that is left, as a text.</summary>
    public static string GetTimer() => TimeManager.Instance.GetTimerInfoExpireteTimeFormat(DAILY_SHOP_BONUS_TIMER_ID, FormatType.DIGITAL);
}
