using Velmarin.Rules.Balance;
using Velmarin.Rules.Cashout;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Rules.Gifts;

/// <summary>
/// Pays what the player gets for nothing: each gift is marked as taken, credited and stored in one step, once. The answer is
/// the sum, 0 when there was nothing to take; the caller lets it fly to the shown balance.
/// </summary>
public static class GiftBook
{
    /// <summary>For watching an advert.</summary>
    public const long AdvertCoins = 5_000;

    private static UserProfileVo Profile => PlayerProfile.Current;

    /// <summary>The rewards of all levels that were gained since the last time.</summary>
    /// <param name="isDoubled">By an advert.</param>
    /// <param name="coinsFly">Else the shown balance follows at once.</param>
    public static long TakeLevelUp(bool isDoubled = false, bool coinsFly = true)
    {
        var coins = ProfileHelper.TakeLevelUpReward(isDoubled ? AllDefinitions.Advertisements.LEVEL_UP_DOUBLE : 1);
        return Give(coins, CurrencyDispatcher.LEVEL_UP, coinsFly, steered: isDoubled ? ProfileHelper.LastLevelUpInfo.LevelUpReward : coins);
    }

    /// <summary>For young players who come back.</summary>
    public static long TakeWelcome()
    {
        LuckySpin.SetBet();
        Profile.WelcomeBonusCollected++;
        return Give(AllDefinitions.Onboarding.WELCOME_BONUS, CurrencyDispatcher.WELCOME_BONUS);
    }

    public static long TakeShopBonus()
    {
        if (!ShopBonus.IsReady())
            return 0;
        LuckySpin.SetBet();
        ShopBonus.Collected();
        return Give(ShopBonus.Coins, CurrencyDispatcher.SHOP_BONUS);
    }

    /// <summary>A win that a wheel owes. The steering of the odds knows it since the draw.</summary>
    public static long TakeWheelWin(long coins, bool coinsFly = true) => Pay(WheelWins.Settle(coins), CurrencyDispatcher.WHEEL, coinsFly);

    /// <summary>What the joker friend adds to a collected wheel win.</summary>
    public static long TakeJokersCoins() => JokerFriend.IsActive ? Give(JokerFriend.GetReward(), CurrencyDispatcher.JOKER_FRIEND) : 0;

    /// <summary>The reward of the next VIP tier that was reached.</summary>
    public static long TakeVipReward(VipService service)
    {
        if (!service.CanClaimNewTierReward())
            return 0;
        var coins = service.GetNewTierReward();
        service.ClaimNewTierReward();
        return Pay(coins, CurrencyDispatcher.SHOP_CREDITS); // it follows from a purchase
    }

    public static long TakeAdvert() => Pay(AdvertCoins, CurrencyDispatcher.ADVERT);

    /// <summary>The reward layer's coins.</summary>
    public static long TakeHourReward() => QelDataManager.Instance.TakeHourReward() ? Pay(QelDataManager.COINS_REWARD, CurrencyDispatcher.HOUR_REWARD) : 0;

    /// <summary>Thanks for an update that was asked for, in hours of the city's income. Each update pays once.</summary>
    public static long TakeUpdateReward(long hours)
    {
        if (SettingsConstats.APP_VERSION < Profile.UpdateCanBeRewardedVersion)
            return 0;
        (Profile.UpdateStartVersion, Profile.UpdateCanBeRewardedVersion) = (SettingsConstats.APP_VERSION, long.MaxValue);
        return Pay(hours * ProfileHelper.GetIncomecHourlyCreditsBasic(), CurrencyDispatcher.UPDATE_VERSION, coinsFly: false);
    }

    /// <summary>For developers, of any currency.</summary>
    public static void GiveToTester(int currencyId, long value) => ProfileHelper.AddCurrencyById(currencyId, value);

    // The steering of the odds takes these into account.
    private static long Give(long coins, string source, bool coinsFly = true, long? steered = null)
    {
        if (coins > 0)
            BrainScript.Instance.TrackFreeAddCredit(steered ?? coins);
        return Pay(coins, source, coinsFly);
    }

    private static long Pay(long coins, string source, bool coinsFly = true)
    {
        ProfileHelper.SettleCoins(coins, source, coinsFly);
        return coins;
    }
}
