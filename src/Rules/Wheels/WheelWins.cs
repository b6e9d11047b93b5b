using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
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
    /// <summary>The lucky wheel turns to a field that is drawn. Answers the win with the VIP bonus of this moment.</summary>
    /// <param name="field">Its id.</param>
    /// <param name="isFree">Else the spin was bought.</param>
    public static long OweLucky(int field, bool isFree) =>
        Owe(ProfileHelper.GetIncomeCreditsLuckyWheelById(field, forPreviousCityStatus: false), ModificatorService.Instance!.Get<WheelMultiplierVipModificator>()!, isFree);

    /// <summary>The same for a bought wheel.</summary>
    public static long OweDealOfFun(int field, GameProductVo product) =>
        Owe(ProfileHelper.GetIncomeCreditsDealOfFunById(field, product), ModificatorService.Instance!.Get<ShopVipModificator>()!, isFree: false);

    // In one step the spin is used up, a settled first win is had, and the win is owed.
    internal static long Owe(long prize, VipModificator vip, bool isFree)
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
