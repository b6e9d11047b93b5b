using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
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

    /// <summary>
    /// The wheel turns to a field that is drawn: in one step the spin is used up, a settled first win is had, and the win is
    /// owed. Answers it with the VIP bonus of this moment.
    /// </summary>
    /// <param name="prize">The field's, without the bonus.</param>
    /// <param name="vip">The wheel's bonus.</param>
    /// <param name="isFree">Else the spin was bought.</param>
    public static long Owe(long prize, VipModificator vip, bool isFree)
    {
        var (profile, coins) = (PlayerProfile.Current, vip.CalculateReturn(prize));
        profile.UnpaidWheelWins += coins;
        profile.SpinCollected++;
        if (isFree)
        {
            LuckySpin.MarkTurned();
            BrainScript.Instance.TrackFreeAddCredit(prize);
        }
        else
        {
            BrainScript.Instance.TrackRealPaymentAddCredit(prize);
        }

        PlayerProfile.Store();
        return coins;
    }

    /// <summary>Answers what is owed of it; the caller credits that in the same frame.</summary>
    internal static long Settle(long coins)
    {
        var owed = Math.Min(coins, PlayerProfile.Current.UnpaidWheelWins);
        PlayerProfile.Current.UnpaidWheelWins -= owed;
        return owed;
    }
}
