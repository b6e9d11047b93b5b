/*
 * Lists the products on sale, grouped by category, and keeps the finished list for later calls.
 * GetAllGameProducts asks CreateProducts for the list once; CreateProducts joins short tables of
 * rows, and Coins, OnSale and Single turn each row into a GameProductVo. These three differ only
 * in the base value they set and in whether a second store product is named for the crossed-out
 * price. Balance, JokerFriend, Piggy, Respin and Gems stand apart as protected properties, so that
 * a derived class can put them into a table of its own.
 */
using static Velmarin.Rules.Balance.GameProductIds;
using static Velmarin.Rules.Balance.ProductCategoryIds;

namespace Velmarin.Rules.Balance;

// Everything the game sells, as (product, store product, price tier, bonus).
public partial class InAppPurchases
{
    /// <summary>
    /// Null until GetAllGameProducts is first called. There is no forced rebuild here, unlike for
    /// the offers and the piggies, so the first list stays for the life of the object.
    /// </summary>
    private List<GameProductVo>? _allGameProducts;

    /// <summary>
    /// Since CreateProducts is virtual, a derived class changes what this returns by overriding
    /// that method alone. Callers share one list instance, so adding or removing an entry changes
    /// it for all of them.
    /// </summary>
    public List<GameProductVo> GetAllGameProducts() => _allGameProducts ??= CreateProducts();

    /// <summary>
    /// The order of the rows here is the order of the finished list. Each spread runs its iterator
    /// to the end at once, so nothing lazy is left in the result. The first name in a row is the
    /// game's own product id and has to differ from row to row, while the quoted store id may come
    /// back: golden_wheel2 stands behind the first product of the angel box, devil, devil gold,
    /// social and roulette tables, at tier 5 each time. When such a price changes, every row with
    /// that store id has to follow.
    /// </summary>
    protected virtual List<GameProductVo> CreateProducts() =>
    [
        .. Coins(
            CATEGORY_SHOP,
            (SHOP_ITEM_1, "SHOP_ITEM_1", 1, 0),
            (SHOP_ITEM_2, "SHOP_ITEM_2", 5, 0.6f),
            (SHOP_ITEM_3, "SHOP_ITEM_3", 20, 9),
            (SHOP_ITEM_4, "SHOP_ITEM_4", 50, 19),
            (SHOP_ITEM_5, "SHOP_ITEM_5", 100, 9)),
        .. Coins(
            CATEGORY_OFFER_3_OPTION,
            (OFFER_3OPTIONS_STARTER, "OFFER_3OPTIONS_STARTER", 3, 0.06666667f),
            (OFFER_3OPTIONS_POPULAR, "OFFER_3OPTIONS_POPULAR", 15, 5.6666665f),
            (OFFER_3OPTIONS_BEST, "OFFER_3OPTIONS_BEST", 30, 15)),
        .. Balance,
        .. JokerFriend,
        .. Coins(
            CATEGORY_OFFER_ANGEL_BOX,
            (OFFER_ANGEL_BOX_1, "golden_wheel2", 5, 3),
            (OFFER_ANGEL_BOX_2, "golden_wheel3", 8, 4),
            (OFFER_ANGEL_BOX_3, "golden_wheel4", 12, 5.6666665f),
            (OFFER_ANGEL_BOX_4, "golden_wheel5", 15, 7),
            (OFFER_ANGEL_BOX_5, "golden_wheel6", 20, 9),
            (OFFER_ANGEL_BOX_6, "golden_wheel7", 30, 12.333333f),
            (OFFER_ANGEL_BOX_7, "OFFER_SPECIAL_DEAL6", 50, 12.333333f),
            (OFFER_ANGEL_BOX_8, "special_offer9", 70, 12.333333f),
            (OFFER_ANGEL_BOX_9, "OFFER_SPECIAL_DEAL7", 100, 12.333333f),
            (OFFER_ANGEL_BOX_10, "special_offer10", 200, 12.333333f),
            (OFFER_ANGEL_BOX_11, "special_offer11", 300, 12.333333f)),
        .. Coins(
            CATEGORY_OFFER_DEVIL,
            (OFFER_DEVIL_1, "golden_wheel2", 5, 1.6666666f),
            (OFFER_DEVIL_2, "OFFER_SPECIAL_DEAL2", 10, 2.3333333f),
            (OFFER_DEVIL_3, "golden_wheel6", 20, 5.6666665f),
            (OFFER_DEVIL_4, "golden_wheel7", 30, 7.888889f),
            (OFFER_DEVIL_5, "OFFER_SPECIAL_DEAL6", 50, 7.888889f),
            (OFFER_DEVIL_6, "special_offer9", 70, 7.888889f),
            (OFFER_DEVIL_7, "OFFER_SPECIAL_DEAL7", 100, 7.888889f),
            (OFFER_DEVIL_8, "special_offer10", 200, 7.888889f),
            (OFFER_DEVIL_9, "special_offer11", 300, 7.888889f)),
        .. Coins(
            CATEGORY_OFFER_DEVIL_GOLD,
            (OFFER_DEVIL_GOLD_1, "golden_wheel2", 5, 3),
            (OFFER_DEVIL_GOLD_2, "golden_wheel3", 8, 4),
            (OFFER_DEVIL_GOLD_3, "golden_wheel4", 12, 5.6666665f),
            (OFFER_DEVIL_GOLD_4, "golden_wheel5", 15, 7),
            (OFFER_DEVIL_GOLD_5, "golden_wheel6", 20, 9),
            (OFFER_DEVIL_GOLD_6, "golden_wheel7", 30, 12.333333f),
            (OFFER_DEVIL_GOLD_7, "OFFER_SPECIAL_DEAL6", 50, 12.333333f),
            (OFFER_DEVIL_GOLD_8, "special_offer9", 70, 12.333333f),
            (OFFER_DEVIL_GOLD_9, "OFFER_SPECIAL_DEAL7", 100, 12.333333f),
            (OFFER_DEVIL_GOLD_10, "special_offer10", 200, 12.333333f),
            (OFFER_DEVIL_GOLD_11, "special_offer11", 300, 12.333333f)),
        .. Coins(
            CATEGORY_OFFER_SOCIAL,
            (OFFER_SOCIAL_1, "golden_wheel2", 5, 3.8f),
            (OFFER_SOCIAL_2, "golden_wheel3", 8, 5),
            (OFFER_SOCIAL_3, "golden_wheel4", 12, 7),
            (OFFER_SOCIAL_4, "golden_wheel5", 15, 8.6f),
            (OFFER_SOCIAL_5, "golden_wheel6", 20, 11),
            (OFFER_SOCIAL_6, "golden_wheel7", 30, 15),
            (OFFER_SOCIAL_7, "OFFER_SPECIAL_DEAL6", 50, 15),
            (OFFER_SOCIAL_8, "special_offer9", 70, 15),
            (OFFER_SOCIAL_9, "OFFER_SPECIAL_DEAL7", 100, 15),
            (OFFER_SOCIAL_10, "special_offer10", 200, 15),
            (OFFER_SOCIAL_11, "special_offer11", 300, 15)),
        .. Coins(
            CATEGORY_OFFER_ROULETTE,
            (OFFER_ROULETTE_1, "golden_wheel2", 5, 3),
            (OFFER_ROULETTE_2, "golden_wheel3", 8, 4),
            (OFFER_ROULETTE_3, "golden_wheel4", 12, 5.6666665f),
            (OFFER_ROULETTE_4, "golden_wheel5", 15, 7),
            (OFFER_ROULETTE_5, "golden_wheel6", 20, 9),
            (OFFER_ROULETTE_6, "golden_wheel7", 30, 12.333333f),
            (OFFER_ROULETTE_7, "OFFER_SPECIAL_DEAL6", 50, 12.333333f),
            (OFFER_ROULETTE_8, "special_offer9", 70, 12.333333f),
            (OFFER_ROULETTE_9, "OFFER_SPECIAL_DEAL7", 100, 12.333333f),
            (OFFER_ROULETTE_10, "special_offer10", 200, 12.333333f),
            (OFFER_ROULETTE_11, "special_offer11", 300, 12.333333f)),
        .. OnSale(
            CATEGORY_OFFER_SPECIAL,
            (OFFER_SPECIAL_1, "special_offer1", 1, 0.6f, "SHOP_ITEM_2"),
            (OFFER_SPECIAL_2, "special_offer2", 3, 2.2f, "special_offer4"),
            (OFFER_SPECIAL_3, "special_offer3", 5, 3, "special_offer5"),
            (OFFER_SPECIAL_4, "special_offer4", 8, 4, "SHOP_ITEM_3"),
            (OFFER_SPECIAL_5, "special_offer5", 12, 5.6666665f, "special_offer8"),
            (OFFER_SPECIAL_6, "special_offer6", 15, 7, "golden_wheel8"),
            (OFFER_SPECIAL_7, "special_offer7", 20, 9, "SHOP_ITEM_4"),
            (OFFER_SPECIAL_8, "special_offer8", 30, 12.333333f, "SHOP_ITEM_5")),
        .. OnSale(
            CATEGORY_OFFER_SPECIAL_BIG,
            (OFFER_SPECIAL_BIG_1, "special_offer1", 1, 0.6f, "SHOP_ITEM_2"),
            (OFFER_SPECIAL_BIG_2, "special_offer2", 3, 2.2f, "special_offer4"),
            (OFFER_SPECIAL_BIG_3, "special_offer3", 5, 3, "special_offer5"),
            (OFFER_SPECIAL_BIG_4, "special_offer4", 8, 4, "SHOP_ITEM_3"),
            (OFFER_SPECIAL_BIG_5, "special_offer5", 12, 5.6666665f, "special_offer8"),
            (OFFER_SPECIAL_BIG_6, "special_offer6", 15, 7, "golden_wheel8"),
            (OFFER_SPECIAL_BIG_7, "special_offer7", 20, 9, "SHOP_ITEM_4"),
            (OFFER_SPECIAL_BIG_8, "special_offer8", 30, 12.333333f, "SHOP_ITEM_5")),
        .. Coins(
            CATEGORY_OFFER_DEAL_OF_FUN,
            (OFFER_DEAL_OF_FUN_1, "golden_wheel1", 3, 2.2f),
            (OFFER_DEAL_OF_FUN_2, "golden_wheel2", 5, 3),
            (OFFER_DEAL_OF_FUN_3, "golden_wheel3", 8, 4),
            (OFFER_DEAL_OF_FUN_4, "golden_wheel4", 12, 5.6666665f),
            (OFFER_DEAL_OF_FUN_5, "golden_wheel5", 15, 7),
            (OFFER_DEAL_OF_FUN_6, "golden_wheel6", 20, 9),
            (OFFER_DEAL_OF_FUN_7, "golden_wheel7", 30, 12.333333f),
            (OFFER_DEAL_OF_FUN_8, "golden_wheel8", 40, 14)),
        .. Single(
            CATEGORY_OFFER_BEST_DEAL,
            (OFFER_SPECIAL_DEAL1, "OFFER_SPECIAL_DEAL1", 5, 1),
            (OFFER_SPECIAL_DEAL2, "OFFER_SPECIAL_DEAL2", 10, 1),
            (OFFER_SPECIAL_DEAL3, "OFFER_SPECIAL_DEAL3", 15, 1),
            (OFFER_SPECIAL_DEAL4, "OFFER_SPECIAL_DEAL4", 20, 1),
            (OFFER_SPECIAL_DEAL5, "OFFER_SPECIAL_DEAL5", 25, 1),
            (OFFER_SPECIAL_DEAL6, "OFFER_SPECIAL_DEAL6", 50, 1),
            (OFFER_SPECIAL_DEAL7, "OFFER_SPECIAL_DEAL7", 100, 1.1f)),
        .. Piggy,
        .. Respin,
        .. Single(
            CATEGORY_OFFER_BUILDING,
            (OFFER_BUILDING_0, "special_offer1", 1, 0),
            (OFFER_BUILDING_1, "special_offer3", 5, 0)),
        .. Gems,
    ];

    // The same for every test group.
    protected static IEnumerable<GameProductVo> Balance => Coins(
        CATEGORY_OFFER_BALLANCE,
        (OFFER_BALLANCE_1, "OFFER_BALLANCE_1", 3, 0.06666667f),
        (OFFER_BALLANCE_2, "OFFER_BALLANCE_2", 15, 5.6666665f));

    /// <summary>
    /// One row with price tier 2, and so a base value of 2, with no bonus. The free joker friend
    /// offer filters on this same product id in its NotBought condition, so the id must not change
    /// in one place only.
    /// </summary>
    protected static IEnumerable<GameProductVo> JokerFriend => Coins(
        CATEGORY_OFFER_JOCKER_FRIEND,
        (OFFER_JOCKER_FRIEND_1, "OFFER_JOCKER_FRIEND_1", 2, 0));

    /// <summary>
    /// CreatePiggies refers to these four ids, so each piggy there needs its row here. The price
    /// tier doubles from one piggy to the next: 3, 6, 12, 24. The base value is 1 for all four,
    /// because the coins inside are set by the levels in the piggy table and not by the price.
    /// </summary>
    protected static IEnumerable<GameProductVo> Piggy => Single(
        CATEGORY_PIGGY,
        (PIGGY_BANK_BREAK1, "break_piggy1", 3, 0),
        (PIGGY_BANK_BREAK2, "break_piggy2", 6, 0),
        (PIGGY_BANK_BREAK3, "break_piggy3", 12, 0),
        (PIGGY_BANK_BREAK4, "break_piggy4", 24, 0));

    /// <summary>
    /// A single row: base value 1 and no bonus, as the product pays for another spin and not for an
    /// amount of coins.
    /// </summary>
    protected static IEnumerable<GameProductVo> Respin => Single(
        CATEGORY_RESPIN,
        (LUCKY_WHEEL_RESPIN_1, "respin_wheel", 1, 0));

    /// <summary>
    /// The category that the extra currency offer of the city names in its Sells. Like the other
    /// properties here, each read starts a new sequence, which does no work until something
    /// enumerates it.
    /// </summary>
    protected static IEnumerable<GameProductVo> Gems => Single(
        CATEGORY_OFFER_EXTRA_CURRENCY,
        (OFFER_EXTRACURRENCY_1, "special_offer3", 1, 0));

    // PERF: plain loops; queries over such rows are compiled at every start of the game, and cost more than all tables.

    /// <summary>Products that give as many units of coins as their price tier, and the bonus.</summary>
    protected static IEnumerable<GameProductVo> Coins(string category, params (string Id, string StoreId, int Tier, float Bonus)[] rows)
    {
        // The tier is used twice, as the price and as the base value. The row (SHOP_ITEM_3,
        // "SHOP_ITEM_3", 20, 9) becomes a product with tier 20, base value 20 and bonus 9. A row
        // with bonus 0, such as SHOP_ITEM_1, gives its base value alone. The rows come out in the
        // order they were passed, and an empty list yields nothing.
        foreach (var (id, storeId, tier, bonus) in rows)
            yield return new(id, storeId, category, tier, BaseValue: tier, bonus);
    }

    /// <summary>The same, beside the crossed-out price of another store product.</summary>
    protected static IEnumerable<GameProductVo> OnSale(
        string category, params (string Id, string StoreId, int Tier, float Bonus, string SaleStoreId)[] rows)
    {
        // The last field of a row is only the price shown for comparison; the purchase itself goes
        // by StoreId. The row for OFFER_SPECIAL_1 sells special_offer1 at tier 1 with base value 1
        // and bonus 0.6, beside the price of SHOP_ITEM_2, which the shop lists at tier 5. The sale
        // product should therefore be a dearer one than the product sold.
        foreach (var (id, storeId, tier, bonus, saleStoreId) in rows)
            yield return new(id, storeId, category, tier, BaseValue: tier, bonus, SaleProductId: saleStoreId);
    }

    /// <summary>Products whose price says nothing about what they give.</summary>
    protected static IEnumerable<GameProductVo> Single(string category, params (string Id, string StoreId, int Tier, float Bonus)[] rows)
    {
        // The base value stays 1 whatever the tier: OFFER_SPECIAL_DEAL7 has tier 100, yet base
        // value 1 and bonus 1.1. A product moved from Coins to this method keeps its price but
        // loses the base value that grew with it.
        foreach (var (id, storeId, tier, bonus) in rows)
            yield return new(id, storeId, category, tier, BaseValue: 1, bonus);
    }
}
