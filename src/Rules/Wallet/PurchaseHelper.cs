/*
 * Picks from the product catalogue what the shop, the offers and the piggy show to the current
 * player. GetCategory filters one category and sorts it by purchase tier; the lists of several
 * products are handed out just so. Offers of a single product go on through Choose, with a target
 * tier that GetTargetTier works out from the player's own tier. The best deal takes another road:
 * it looks for the multiplier band that holds the player's peak balance and follows the product id
 * in it. Profile and catalogue are read again at each call, and nothing is written to them here.
 */
using System.Runtime.CompilerServices;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

/// <summary>Which products a player is offered, and what they are worth.</summary>
public static partial class PurchaseHelper
{
    /// <summary>
    /// Read through the property at each use, so a profile that replaces the current one is seen at
    /// the next call.
    /// </summary>
    private static UserProfileVo Profile => PlayerProfile.Current;

    /// <summary>
    /// The first match in catalogue order wins; an unknown id gives null, which callers have to
    /// handle.
    /// </summary>
    public static GameProductVo? GetGameProductById(string gameProductId) =>
        AllDefinitions.InAppPurchases.GetAllGameProducts().Find(product => product.GameProductId == gameProductId);

    public static List<GameProductVo> GetActualShopProductList() =>
        GetCategory(ProductCategoryIds.CATEGORY_SHOP, atLeast: 5, " Shop prodktuov musi byt zadefinovanych aspon 5 aby to spravne fungovalo");

    public static List<GameProductVo> GetActualOffer3OptionsProductList() =>
        GetCategory(ProductCategoryIds.CATEGORY_OFFER_3_OPTION, atLeast: 3, " Offere 3 moznosti musia byt zadefinovane aspon 3 aby to spravne fungovalo");

    public static List<GameProductVo> GetActualOfferBallanceProductList() =>
        GetCategory(ProductCategoryIds.CATEGORY_OFFER_BALLANCE, atLeast: 2, " Ballance offre musia byt zadefinovane aspon 2 aby to spravne fungovalo");

    /// <summary>
    /// A minimum of 0 can't be missed, so an empty category is a normal answer here and isn't
    /// reported.
    /// </summary>
    public static List<GameProductVo> GetActualOfferJokerFriendProductList() => GetCategory(ProductCategoryIds.CATEGORY_OFFER_JOCKER_FRIEND, atLeast: 0, "");

    /// <summary>The one product of a category that suits the player; none when the category is empty.</summary>
    public static List<GameProductVo> GetActualSpecialOfferProducts(string targetCategory) => GetOffer(targetCategory);

    public static List<GameProductVo> GetActualSpecialOfferBigProducts() => GetOffer(ProductCategoryIds.CATEGORY_OFFER_SPECIAL_BIG);

    public static List<GameProductVo> GetActualDealOfFunProducts() => GetOffer(ProductCategoryIds.CATEGORY_OFFER_DEAL_OF_FUN);

    /// <summary>At most one step dearer than the dearest piggy broken so far.</summary>
    public static List<GameProductVo> GetActualPiggyProducts()
    {
        const string category = ProductCategoryIds.CATEGORY_PIGGY;
        var products = GetCategory(
            category, atLeast: 1, "Piggy product  ProductCategoryIds.CATEGORY_PIGGY musi byt zadefinovany aspon 1 aby to spravne fungovalo");
        // The cheapest piggy's tier joins the tiers already bought, so a player without any
        // purchase starts from there. With no purchase and no product DefaultIfEmpty supplies 0,
        // where Max alone would throw.
        var reached = Profile.ProductsOwnedList.Where(bought => bought.CategoryId == category).Select(bought => bought.PurchaseTier)
            .Concat(products.Take(1).Select(product => product.PurchaseTier))
            .DefaultIfEmpty().Max();
        // The step is one tier number, not one product. With tiers 1, 2 and 5, nothing bought and
        // a target of 5, reached is 1 and the smaller of 5 and 2 picks tier 2. With tiers 1 and 4
        // the same 2 picks tier 4, the first that reaches it.
        return Choose(products, Math.Min(GetTargetTier(category), reached + 1));
    }

    /// <summary>The product for the highest balance that the player ever held; none between the bands.</summary>
    public static List<GameProductVo> GetActualOfferBestDealProducts()
    {
        // The bands hold multipliers; this unit for the player's level turns them into coins, so
        // the same balance can fall into another band after a level up.
        float unit = GetLevelValue(AllDefinitions.Economy.GeBestDealCreditsLimitIntervals());
        // Both ends belong to the band, and the later band wins where two meet. With a unit of
        // 1000 and bands 1 to 2 and 2 to 5, a peak of 2000 fits both and gets the second. The
        // bounds are cut to whole coins before they are compared.
        var band = AllDefinitions.InAppPurchases.GetBestDealDefinitions().FindLast(band =>
            (long)(band.MultiplierMin * unit) <= Profile.CreditBestDealMaxAchieved && Profile.CreditBestDealMaxAchieved <= (long)(band.MultiplierMax * unit));
        // A peak outside the bands is a normal case and stays silent, while a band whose product
        // id isn't in the catalogue is reported below.
        if (band is null)
            return [];
        if (GetGameProductById(band.GameProductId) is { } product)
            return [product];
        Reports.Fail($"Profilehelper/{nameof(GetActualOfferBestDealProducts)}selectedGameProduct.IsNullOrDestroyed() gameProductSelectedId: {band.GameProductId}");
        return [];
    }

    /// <summary>
    /// The operation is filled in by the compiler with the public method's name and handed on
    /// explicitly; otherwise the report in GetCategory would name GetOffer for each offer.
    /// </summary>
    private static List<GameProductVo> GetOffer(string category, [CallerMemberName] string operation = "") =>
        Choose(GetCategory(category, atLeast: 1, "Offer musi byt zadefinovany aspon 1 aby to spravne fungoval", operation), GetTargetTier(category));

    /// <summary>The cheapest product that reaches the tier, else the dearest.</summary>
    private static List<GameProductVo> Choose(List<GameProductVo> products, int tier) =>
        [.. products.Where(product => product.PurchaseTier >= tier).Take(1).DefaultIfEmpty(products.LastOrDefault()).OfType<GameProductVo>()];

    /// <summary>From the cheapest to the dearest. Too few are reported, and returned all the same.</summary>
    private static List<GameProductVo> GetCategory(string category, int atLeast, string problem, [CallerMemberName] string operation = "")
    {
        // Choose relies on this order for both its answers, the first that reaches the tier and
        // the last as the dearest. The sort is stable, so products of equal tier keep their
        // catalogue order and the one listed first is chosen.
        List<GameProductVo> products =
            [.. AllDefinitions.InAppPurchases.GetAllGameProducts().Where(product => product.CategoryId == category).OrderBy(product => product.PurchaseTier)];
        if (products.Count < atLeast)
            Reports.Fail($"Profilehelper/{operation}/ error:{problem}");
        return products;
    }

    /// <summary>
    /// Scales the player's purchase tier by the category's multiplier and adds its step. The result
    /// may lie above or below the tiers on sale; Choose copes with both.
    /// </summary>
    private static int GetTargetTier(string category)
    {
        var catalogue = AllDefinitions.InAppPurchases;
        // A category without its own arm silently takes the special offer's numbers.
        // GetActualSpecialOfferProducts passes on whatever category it is given, so a new one with
        // its own tuning needs an arm here.
        var (multiplier, add) = category switch
        {
            ProductCategoryIds.CATEGORY_OFFER_SPECIAL_BIG => (catalogue.PURCHASE_TIER_MULTIPLIER_SPECIAL_OFFER_BIG, catalogue.PURCHASE_TIER_ADD_SPECIAL_OFFER_BIG),
            ProductCategoryIds.CATEGORY_OFFER_DEAL_OF_FUN => (catalogue.PURCHASE_TIER_MULTIPLIER_DEAL_OF_FUN, catalogue.PURCHASE_TIER_ADD_DEAL_OF_FUN),
            ProductCategoryIds.CATEGORY_PIGGY => (catalogue.PURCHASE_TIER_MULTIPLIER_PIGGY, catalogue.PURCHASE_TIER_ADD_PIGGY),
            ProductCategoryIds.CATEGORY_OFFER_ANGEL_BOX => (catalogue.PURCHASE_TIER_MULTIPLIER_ANGEL_OFFER, catalogue.PURCHASE_TIER_ADD_ANGEL_OFFER),
            ProductCategoryIds.CATEGORY_OFFER_DEVIL => (catalogue.PURCHASE_TIER_MULTIPLIER_DEVIL_OFFER, catalogue.PURCHASE_TIER_ADD_DEVIL_OFFER),
            ProductCategoryIds.CATEGORY_OFFER_DEVIL_GOLD => (catalogue.PURCHASE_TIER_MULTIPLIER_DEVIL_GOLD_OFFER, catalogue.PURCHASE_TIER_ADD_DEVIL_GOLD_OFFER),
            ProductCategoryIds.CATEGORY_OFFER_SOCIAL => (catalogue.PURCHASE_TIER_MULTIPLIER_SOCIAL_OFFER, catalogue.PURCHASE_TIER_ADD_SOCIAL_OFFER),
            ProductCategoryIds.CATEGORY_OFFER_ROULETTE => (catalogue.PURCHASE_TIER_MULTIPLIER_ROULETTE_OFFER, catalogue.PURCHASE_TIER_ADD_ROULETTE_OFFER),
            ProductCategoryIds.CATEGORY_OFFER_BUILDING => (catalogue.PURCHASE_TIER_MULTIPLIER_BUILDING_OFFER, catalogue.PURCHASE_TIER_ADD_BUILDING_OFFER),
            ProductCategoryIds.CATEGORY_OFFER_EXTRA_CURRENCY =>
                (catalogue.PURCHASE_TIER_MULTIPLIER_EXTRA_CURRENCY_OFFER, catalogue.PURCHASE_TIER_ADD_EXTRA_CURRENCY_OFFER),
            _ => (catalogue.PURCHASE_TIER_MULTIPLIER_SPECIAL_OFFER, catalogue.PURCHASE_TIER_ADD_SPECIAL_OFFER),
        };
        // The cast cuts the fraction off: multiplier 1.5, player tier 3 and add 1 make 5.5, which
        // becomes tier 5.
        return (int)(multiplier * Profile.PlayerPurchaseTier + add);
    }

    private static long GetLevelValue(List<LevelProgressIntervalVo> intervals) =>
        LevelProgressIntervalVo.GetIntervalValueByPlayerLevel(Profile.PlayerLevel, intervals);
}
