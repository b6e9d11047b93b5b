using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

// Gives the player what was paid for: once, whole, and whatever a listener does.
public static partial class PurchaseHelper
{
    /// <summary>A purchase was granted and is stored.</summary>
    public static Signal SIGNAL_PURCHASE_SUCCESS => Run.Success;

    /// <summary>The reward is to be shown; right after, it is in the balance.</summary>
    public static Signal<PurchaseReward> SIGNAL_PURCHASE_REWARD => Run.Reward;

    /// <summary>So many coins were paid for. The steering of the odds takes them into account.</summary>
    public static Signal<long> SIGNAL_COINS_BOUGHT => Run.CoinsBought;

    /// <summary>Grants a paid product. The token is the store's id of the transaction: it is kept, and never granted again.</summary>
    public static void ProcessValidPurchase(
        GameProductVo gameProduct, VipModificator? vipModifier, Action<string, bool>? callback, string purchaseToken)
    {
        var coinsBefore = ProfileHelper.GetSoftCurrency();
        var coins = Give(gameProduct, vipModifier, isDelivered: callback is not null);
        var bought = Record(gameProduct, purchaseToken);
        PlayerProfile.Store();

        Tell(() => Report(gameProduct, bought, coinsBefore));
        if (coins != 0)
            Tell(() => Run.CoinsBought.Dispatch(coins));
        RefreshPurchaseTier(gameProduct);
        Tell(() => callback?.Invoke(gameProduct.GameProductId, true));
        Tell(Run.Success.Dispatch);
        Tell(() => Messages<BoughtGameProductVO>.Publish(ChannelID.IAP_PURCHASE, bought));
        PlayerProfile.Store(); // what it has ended: a kill doesn't bring back the offer that sold it
    }

    /// <summary>Tells the buyer that nothing was paid.</summary>
    public static void ProcessFailedPurchase(GameProductVo gameProduct, Action<string, bool>? callback) =>
        callback?.Invoke(gameProduct.GameProductId, false);

    /// <summary>The store may deliver a purchase again when the game ended before it could answer.</summary>
    public static bool IsGranted(string purchaseToken) =>
        purchaseToken.Length > 0 && Profile.ProductsOwnedList.Exists(bought => bought.Token == purchaseToken);

    /// <summary>
    /// Some purchases bring no coins but something that their buyer gives: a turn of a wheel, a building. They are owed until
    /// the buyer takes them here, in the frame in which he gives or records it. False when there is none to give.
    /// </summary>
    public static bool TakeOwedPurchase(string gameProductId)
    {
        if (!Profile.OwedPurchases.Remove(gameProductId))
            return false;
        PlayerProfile.MarkChanged();
        return true;
    }

    /// <summary>Pays what a bought mystery box holds, once; the next one is filled anew. 0 when none is owed.</summary>
    public static long OpenMysteryBox(GameProductVo box, VipModificator vip)
    {
        if (!TakeOwedPurchase(box.GameProductId))
            return 0;
        var coins = vip.CalculateReturn(GetCreditsValueByGameProductId(box));
        GameModel.Instance._GameState.SpecialOfferAngelBoxCurrentRandomBonusMultiplier = 0;
        GameModel.Instance.MarkChanged();
        Tell(() => ProfileHelper.SettleCoins(coins, CurrencyDispatcher.SHOP_CREDITS, coinsFly: false));
        return coins;
    }

    /// <summary>A product of the category that was paid, maybe in an earlier run, and hasn't come yet.</summary>
    public static GameProductVo? FindOwedPurchase(string category) =>
        Profile.OwedPurchases.Select(GetGameProductById).FirstOrDefault(owed => owed?.CategoryId == category);

    public static bool IsPurchaseOwed(string gameProductId) => Profile.OwedPurchases.Contains(gameProductId);

    /// <summary>A best deal is being paid: what it brings doesn't fall any more.</summary>
    public static void KeepBestDeal()
    {
        Profile.CreditBestDealAsked = Profile.CreditBestDealMaxAchieved;
        PlayerProfile.MarkChanged();
    }

    /// <summary>Moves the price that the player is offered: up to what he buys, down when he buys cheaper, and up when he buys often.</summary>
    public static void RefreshPurchaseTier(GameProductVo gameProduct)
    {
        var (rules, old, tier) = (AllDefinitions.InAppPurchases, Profile.PlayerPurchaseTier, gameProduct.PurchaseTier);
        if (gameProduct.CategoryId == ProductCategoryIds.CATEGORY_RESPIN)
            return;
        if (tier < old)
        {
            if (gameProduct.CategoryId is ProductCategoryIds.CATEGORY_PIGGY or ProductCategoryIds.CATEGORY_OFFER_BEST_DEAL)
                return;
            Profile.PlayerPurchaseTier = Math.Max(tier, (int)MathF.Round(rules.PURCHASE_TIER_DECREASE_PERCENT_MAX * old));
        }

        var since = Profile.ImpressionBuySomethingCounter - rules.IMPRESSSIONS_PURCHASE_TIER_INCREASE;
        if (tier > old)
            Profile.PlayerPurchaseTier = tier;
        else if (Profile.ProductsOwnedList.Count(bought => bought.ImpressionBuySomethingNumber >= since) >= rules.TRANSACTIONS_PURCHASE_TIER_INCREASE)
            Profile.PlayerPurchaseTier++;
        PlayerProfile.MarkChanged();
    }

    private static State Run => World.Current.Get<State>();

    /// <summary>Answers the coins that the purchase is worth.</summary>
    private static long Give(GameProductVo product, VipModificator? vip, bool isDelivered)
    {
        var coins = product.CategoryId == ProductCategoryIds.CATEGORY_OFFER_BEST_DEAL
            ? GetBestDealCoins(product, Math.Max(Profile.CreditBestDealAsked, Profile.CreditBestDealMaxAchieved))
            : GetCreditsValueByGameProductId(product);
        vip?.Calculate(ref coins);
        switch (product.CategoryId)
        {
            case ProductCategoryIds.CATEGORY_PIGGY:
                Tell(() => PiggyBankHelper.BreakPiggy(coins));
                return coins;
            case ProductCategoryIds.CATEGORY_OFFER_EXTRA_CURRENCY:
                var gems = GetGemsOfOffer();
                vip?.Calculate(ref gems);
                Tell(() => Run.Reward.Dispatch(new(product, Coins: 0, gems, vip)));
                Tell(() => ProfileHelper.AddCurrencyById(CurrencyID.EXTRA_CURRENCY_1, gems));
                return 0;
            case ProductCategoryIds.CATEGORY_OFFER_DEAL_OF_FUN or ProductCategoryIds.CATEGORY_RESPIN
                or ProductCategoryIds.CATEGORY_OFFER_BUILDING or ProductCategoryIds.CATEGORY_OFFER_JOCKER_FRIEND:
                Profile.OwedPurchases.Add(product.GameProductId);
                return 0;
            case ProductCategoryIds.CATEGORY_OFFER_ANGEL_BOX when isDelivered: // its popup opens the box, and pays
                Profile.OwedPurchases.Add(product.GameProductId);
                return coins;
        }

        if (coins > 0)
        {
            Tell(() => Run.Reward.Dispatch(new(product, coins, Gems: 0, vip)));
            Tell(() => ProfileHelper.AddSoftCurrency(coins, CurrencyDispatcher.SHOP_CREDITS));
        }

        return coins;
    }

    private static BoughtGameProductVO Record(GameProductVo product, string token)
    {
        var sold = PurchaseProductFactory.Instance.GetPurchaseProductById(product.PurchaseProductId);
        var bought = new BoughtGameProductVO
        {
            GameProductId = product.GameProductId,
            PurchaseProductId = sold?.StoreId,
            CategoryId = product.CategoryId,
            BasePrice = sold?.BasePriceDynamic ?? 0,
            PurchaseTier = product.PurchaseTier,
            Session = Profile.SessionCounter,
            ImpressionBuySomethingNumber = Profile.ImpressionBuySomethingCounter,
            Token = token,
        };
        Profile.ProductsOwnedList.Add(bought);
        Profile.ImpressionsToDecreasePurchaseTier = AllDefinitions.InAppPurchases.IMPRESSSIONS_PURCHASE_TIER_DECREASE;
        Profile.SpinsAfterPurchaseCounter = AllDefinitions.PlayerRideOld.LOOSE_BRAIN_OFF_SPINS_AFTER_PURCHASE;
        PlayerProfile.MarkChanged();
        return bought;
    }

    private static void Report(GameProductVo product, BoughtGameProductVO bought, long coinsBefore)
    {
        var sold = PurchaseProductFactory.Instance.GetPurchaseProductById(product.PurchaseProductId)?.StoreProduct;
        Reports.Paid.Dispatch(new(
            "GooglePlay", bought.Token ?? "", product.PurchaseProductId, product.GameProductId, sold?.Currency ?? "", sold?.Price ?? 0,
            bought.BasePrice, coinsBefore, Profile.VipServiceData?.LastOpenVipTablePopupTicks ?? -1));
    }

    // Nobody who is told may stop the rest: the money is taken already.
    private static void Tell(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Reports.Fail($"{nameof(PurchaseHelper)}/ProcessValidPurchase/ error: {error}");
        }
    }

    private sealed class State
    {
        public Signal Success { get; } = new();
        public Signal<PurchaseReward> Reward { get; } = new();
        public Signal<long> CoinsBought { get; } = new();
    }
}

/// <summary>Coins or gems, the bonus included.</summary>
public sealed record PurchaseReward(GameProductVo Product, long Coins, long Gems, VipModificator? Vip);
