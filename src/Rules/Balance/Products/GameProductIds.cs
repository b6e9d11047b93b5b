/*
 * Gives each product a fixed key that definitions, filters and saved purchases share. Each string
 * equals its constant's name, so a renamed constant must keep its old string. The key is neither
 * the store's product nor the category: GameProductVo carries both beside it, so price and
 * grouping can change while the key stays.
 */
namespace Velmarin.Rules.Balance;

/// <summary>The ids of all products. Players' purchases are saved under them: none may change or move to another product.</summary>
public static class GameProductIds
{
    /// <summary>
    /// Being const, these values are copied into assemblies that use them; after a change those
    /// must be built again too.
    /// </summary>
    public const string SHOP_ITEM_1 = "SHOP_ITEM_1";
    public const string SHOP_ITEM_2 = "SHOP_ITEM_2";
    public const string SHOP_ITEM_3 = "SHOP_ITEM_3";
    public const string SHOP_ITEM_4 = "SHOP_ITEM_4";
    public const string SHOP_ITEM_5 = "SHOP_ITEM_5";

    /// <summary>
    /// These three end in words instead of numbers, so code that counts through a series cannot
    /// reach them.
    /// </summary>
    public const string OFFER_3OPTIONS_STARTER = "OFFER_3OPTIONS_STARTER";
    public const string OFFER_3OPTIONS_POPULAR = "OFFER_3OPTIONS_POPULAR";
    public const string OFFER_3OPTIONS_BEST = "OFFER_3OPTIONS_BEST";

    /// <summary>
    /// The spelling with a double L is part of the saved key and must stay.
    /// </summary>
    public const string OFFER_BALLANCE_1 = "OFFER_BALLANCE_1";
    public const string OFFER_BALLANCE_2 = "OFFER_BALLANCE_2";

    /// <summary>
    /// OfferTable filters on this id to stop JOKER_FRIEND_FREE once the product was bought. With
    /// another string, earlier purchases would no longer match and the free offer could come back.
    /// The spelling JOCKER belongs to the key, while the offer ids write JOKER.
    /// </summary>
    public const string OFFER_JOCKER_FRIEND_1 = "OFFER_JOCKER_FRIEND_1";

    /// <summary>
    /// Runs from 1 to 11. The numbers have no leading zero, so sorting as text puts 10 and 11
    /// before 2.
    /// </summary>
    public const string OFFER_ANGEL_BOX_1 = "OFFER_ANGEL_BOX_1";
    public const string OFFER_ANGEL_BOX_2 = "OFFER_ANGEL_BOX_2";
    public const string OFFER_ANGEL_BOX_3 = "OFFER_ANGEL_BOX_3";
    public const string OFFER_ANGEL_BOX_4 = "OFFER_ANGEL_BOX_4";
    public const string OFFER_ANGEL_BOX_5 = "OFFER_ANGEL_BOX_5";
    public const string OFFER_ANGEL_BOX_6 = "OFFER_ANGEL_BOX_6";
    public const string OFFER_ANGEL_BOX_7 = "OFFER_ANGEL_BOX_7";
    public const string OFFER_ANGEL_BOX_8 = "OFFER_ANGEL_BOX_8";
    public const string OFFER_ANGEL_BOX_9 = "OFFER_ANGEL_BOX_9";
    public const string OFFER_ANGEL_BOX_10 = "OFFER_ANGEL_BOX_10";
    public const string OFFER_ANGEL_BOX_11 = "OFFER_ANGEL_BOX_11";

    /// <summary>
    /// Ends at 9, while the gold series goes on to 11: a number valid in one need not exist in the
    /// other.
    /// </summary>
    public const string OFFER_DEVIL_1 = "OFFER_DEVIL_1";
    public const string OFFER_DEVIL_2 = "OFFER_DEVIL_2";
    public const string OFFER_DEVIL_3 = "OFFER_DEVIL_3";
    public const string OFFER_DEVIL_4 = "OFFER_DEVIL_4";
    public const string OFFER_DEVIL_5 = "OFFER_DEVIL_5";
    public const string OFFER_DEVIL_6 = "OFFER_DEVIL_6";
    public const string OFFER_DEVIL_7 = "OFFER_DEVIL_7";
    public const string OFFER_DEVIL_8 = "OFFER_DEVIL_8";
    public const string OFFER_DEVIL_9 = "OFFER_DEVIL_9";

    /// <summary>
    /// Begins with the same text as the series above, so a search for the prefix OFFER_DEVIL_ finds
    /// both. Tell them apart by the category or the full id.
    /// </summary>
    public const string OFFER_DEVIL_GOLD_1 = "OFFER_DEVIL_GOLD_1";
    public const string OFFER_DEVIL_GOLD_2 = "OFFER_DEVIL_GOLD_2";
    public const string OFFER_DEVIL_GOLD_3 = "OFFER_DEVIL_GOLD_3";
    public const string OFFER_DEVIL_GOLD_4 = "OFFER_DEVIL_GOLD_4";
    public const string OFFER_DEVIL_GOLD_5 = "OFFER_DEVIL_GOLD_5";
    public const string OFFER_DEVIL_GOLD_6 = "OFFER_DEVIL_GOLD_6";
    public const string OFFER_DEVIL_GOLD_7 = "OFFER_DEVIL_GOLD_7";
    public const string OFFER_DEVIL_GOLD_8 = "OFFER_DEVIL_GOLD_8";
    public const string OFFER_DEVIL_GOLD_9 = "OFFER_DEVIL_GOLD_9";
    public const string OFFER_DEVIL_GOLD_10 = "OFFER_DEVIL_GOLD_10";
    public const string OFFER_DEVIL_GOLD_11 = "OFFER_DEVIL_GOLD_11";

    /// <summary>
    /// One series of eleven, though OFFER_SOCIAL names six machines: the number at the end is not
    /// the machine's place in that list.
    /// </summary>
    public const string OFFER_SOCIAL_1 = "OFFER_SOCIAL_1";
    public const string OFFER_SOCIAL_2 = "OFFER_SOCIAL_2";
    public const string OFFER_SOCIAL_3 = "OFFER_SOCIAL_3";
    public const string OFFER_SOCIAL_4 = "OFFER_SOCIAL_4";
    public const string OFFER_SOCIAL_5 = "OFFER_SOCIAL_5";
    public const string OFFER_SOCIAL_6 = "OFFER_SOCIAL_6";
    public const string OFFER_SOCIAL_7 = "OFFER_SOCIAL_7";
    public const string OFFER_SOCIAL_8 = "OFFER_SOCIAL_8";
    public const string OFFER_SOCIAL_9 = "OFFER_SOCIAL_9";
    public const string OFFER_SOCIAL_10 = "OFFER_SOCIAL_10";
    public const string OFFER_SOCIAL_11 = "OFFER_SOCIAL_11";

    /// <summary>
    /// No offer id in OfferIds carries this name, so do not expect to pair products and offers by
    /// their names.
    /// </summary>
    public const string OFFER_ROULETTE_1 = "OFFER_ROULETTE_1";
    public const string OFFER_ROULETTE_2 = "OFFER_ROULETTE_2";
    public const string OFFER_ROULETTE_3 = "OFFER_ROULETTE_3";
    public const string OFFER_ROULETTE_4 = "OFFER_ROULETTE_4";
    public const string OFFER_ROULETTE_5 = "OFFER_ROULETTE_5";
    public const string OFFER_ROULETTE_6 = "OFFER_ROULETTE_6";
    public const string OFFER_ROULETTE_7 = "OFFER_ROULETTE_7";
    public const string OFFER_ROULETTE_8 = "OFFER_ROULETTE_8";
    public const string OFFER_ROULETTE_9 = "OFFER_ROULETTE_9";
    public const string OFFER_ROULETTE_10 = "OFFER_ROULETTE_10";
    public const string OFFER_ROULETTE_11 = "OFFER_ROULETTE_11";

    /// <summary>
    /// The prefix OFFER_SPECIAL_ also fits the BIG and DEAL series, and OFFER_SPECIAL_1 is itself
    /// the beginning of OFFER_SPECIAL_10, so compare whole ids. The category CATEGORY_OFFER_SPECIAL
    /// is sold by SPECIAL_OFFER and by both book offers, so a category does not tell which offer
    /// led to a purchase.
    /// </summary>
    public const string OFFER_SPECIAL_1 = "OFFER_SPECIAL_1";
    public const string OFFER_SPECIAL_2 = "OFFER_SPECIAL_2";
    public const string OFFER_SPECIAL_3 = "OFFER_SPECIAL_3";
    public const string OFFER_SPECIAL_4 = "OFFER_SPECIAL_4";
    public const string OFFER_SPECIAL_5 = "OFFER_SPECIAL_5";
    public const string OFFER_SPECIAL_6 = "OFFER_SPECIAL_6";
    public const string OFFER_SPECIAL_7 = "OFFER_SPECIAL_7";
    public const string OFFER_SPECIAL_8 = "OFFER_SPECIAL_8";
    public const string OFFER_SPECIAL_9 = "OFFER_SPECIAL_9";
    public const string OFFER_SPECIAL_10 = "OFFER_SPECIAL_10";

    /// <summary>
    /// Ten ids that run beside the ten above, but each pair is two separate products: a purchase of
    /// one does not count as the other in a product filter.
    /// </summary>
    public const string OFFER_SPECIAL_BIG_1 = "OFFER_SPECIAL_BIG_1";
    public const string OFFER_SPECIAL_BIG_2 = "OFFER_SPECIAL_BIG_2";
    public const string OFFER_SPECIAL_BIG_3 = "OFFER_SPECIAL_BIG_3";
    public const string OFFER_SPECIAL_BIG_4 = "OFFER_SPECIAL_BIG_4";
    public const string OFFER_SPECIAL_BIG_5 = "OFFER_SPECIAL_BIG_5";
    public const string OFFER_SPECIAL_BIG_6 = "OFFER_SPECIAL_BIG_6";
    public const string OFFER_SPECIAL_BIG_7 = "OFFER_SPECIAL_BIG_7";
    public const string OFFER_SPECIAL_BIG_8 = "OFFER_SPECIAL_BIG_8";
    public const string OFFER_SPECIAL_BIG_9 = "OFFER_SPECIAL_BIG_9";
    public const string OFFER_SPECIAL_BIG_10 = "OFFER_SPECIAL_BIG_10";

    /// <summary>
    /// Eleven ids, one more than the two special series that compete with it for the same time
    /// group.
    /// </summary>
    public const string OFFER_DEAL_OF_FUN_1 = "OFFER_DEAL_OF_FUN_1";
    public const string OFFER_DEAL_OF_FUN_2 = "OFFER_DEAL_OF_FUN_2";
    public const string OFFER_DEAL_OF_FUN_3 = "OFFER_DEAL_OF_FUN_3";
    public const string OFFER_DEAL_OF_FUN_4 = "OFFER_DEAL_OF_FUN_4";
    public const string OFFER_DEAL_OF_FUN_5 = "OFFER_DEAL_OF_FUN_5";
    public const string OFFER_DEAL_OF_FUN_6 = "OFFER_DEAL_OF_FUN_6";
    public const string OFFER_DEAL_OF_FUN_7 = "OFFER_DEAL_OF_FUN_7";
    public const string OFFER_DEAL_OF_FUN_8 = "OFFER_DEAL_OF_FUN_8";
    public const string OFFER_DEAL_OF_FUN_9 = "OFFER_DEAL_OF_FUN_9";
    public const string OFFER_DEAL_OF_FUN_10 = "OFFER_DEAL_OF_FUN_10";
    public const string OFFER_DEAL_OF_FUN_11 = "OFFER_DEAL_OF_FUN_11";

    /// <summary>
    /// No underscore stands before the number here, so an id put together as prefix, underscore and
    /// number would miss this series.
    /// </summary>
    public const string OFFER_SPECIAL_DEAL1 = "OFFER_SPECIAL_DEAL1";
    public const string OFFER_SPECIAL_DEAL2 = "OFFER_SPECIAL_DEAL2";
    public const string OFFER_SPECIAL_DEAL3 = "OFFER_SPECIAL_DEAL3";
    public const string OFFER_SPECIAL_DEAL4 = "OFFER_SPECIAL_DEAL4";
    public const string OFFER_SPECIAL_DEAL5 = "OFFER_SPECIAL_DEAL5";
    public const string OFFER_SPECIAL_DEAL6 = "OFFER_SPECIAL_DEAL6";
    public const string OFFER_SPECIAL_DEAL7 = "OFFER_SPECIAL_DEAL7";
    public const string OFFER_SPECIAL_DEAL8 = "OFFER_SPECIAL_DEAL8";
    public const string OFFER_SPECIAL_DEAL9 = "OFFER_SPECIAL_DEAL9";
    public const string OFFER_SPECIAL_DEAL10 = "OFFER_SPECIAL_DEAL10";

    /// <summary>
    /// Also written without an underscore before the number, and it ends at 4.
    /// </summary>
    public const string PIGGY_BANK_BREAK1 = "PIGGY_BANK_BREAK1";
    public const string PIGGY_BANK_BREAK2 = "PIGGY_BANK_BREAK2";
    public const string PIGGY_BANK_BREAK3 = "PIGGY_BANK_BREAK3";
    public const string PIGGY_BANK_BREAK4 = "PIGGY_BANK_BREAK4";

    /// <summary>
    /// Named after the wheel, while the offer id is RESPIN_OFFER; its 1 has no successor.
    /// </summary>
    public const string LUCKY_WHEEL_RESPIN_1 = "LUCKY_WHEEL_RESPIN_1";

    /// <summary>
    /// The one series that starts at 0: a loop from 1 would leave out its first product.
    /// </summary>
    public const string OFFER_BUILDING_0 = "OFFER_BUILDING_0";
    public const string OFFER_BUILDING_1 = "OFFER_BUILDING_1";

    /// <summary>
    /// EXTRACURRENCY is one word here but two in OFFER_EXTRA_CURRENCY, the offer's constant, whose
    /// string is gemsOffer. The three spellings are separate keys and must not be made alike.
    /// </summary>
    public const string OFFER_EXTRACURRENCY_1 = "OFFER_EXTRACURRENCY_1";
}
