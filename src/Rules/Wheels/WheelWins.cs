using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Wheels;

/// <summary>
/// Wins belong to the player from the draw on. They are kept in the profile until he collects them; what a run
/// didn't get to pay is credited at the next start.
/// </summary>
public static class WheelWins
{
    /// <summary>The bought wheel whose spin was paid, maybe in an earlier run, and hasn't come yet.</summary>
    public static GameProductVo? FindOwedDealOfFun() => PlayerProfile.Current.OwedPurchases
        .Select(PurchaseHelper.GetGameProductById)
        .FirstOrDefault(bought => bought?.CategoryId == ProductCategoryIds.CATEGORY_OFFER_DEAL_OF_FUN);

    /// <summary>To be called in the frame in which the spin is used up.</summary>
    public static void Owe(long coins)
    {
        PlayerProfile.Current.UnpaidWheelWins += coins;
        PlayerProfile.Current.Save();
    }

    /// <summary>The caller credits it in the same frame.</summary>
    public static void Settle(long coins) =>
        PlayerProfile.Current.UnpaidWheelWins = Math.Max(0, PlayerProfile.Current.UnpaidWheelWins - coins);
}
