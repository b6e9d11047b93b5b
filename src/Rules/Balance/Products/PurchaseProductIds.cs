/*
 * Holds the store's product ids as constants. The tables in CreateProducts write the same ids as
 * plain strings, so the compiler does not notice when a value here and a row there drift apart.
 */
namespace Velmarin.Rules.Balance;

/// <summary>What the store sells. Several products of the game may share one of these.</summary>
public static class PurchaseProductIds
{
    /// <summary>
    /// With nameof the value follows the name, so renaming one of these constants also changes the
    /// id that goes to the store.
    /// </summary>
    public const string SHOP_ITEM_1 = nameof(SHOP_ITEM_1);
    public const string SHOP_ITEM_2 = nameof(SHOP_ITEM_2);
    public const string SHOP_ITEM_3 = nameof(SHOP_ITEM_3);
    public const string SHOP_ITEM_4 = nameof(SHOP_ITEM_4);
    public const string SHOP_ITEM_5 = nameof(SHOP_ITEM_5);
    public const string OFFER_3OPTIONS_STARTER = nameof(OFFER_3OPTIONS_STARTER);
    public const string OFFER_3OPTIONS_POPULAR = nameof(OFFER_3OPTIONS_POPULAR);
    public const string OFFER_3OPTIONS_BEST = nameof(OFFER_3OPTIONS_BEST);
    public const string OFFER_BALLANCE_1 = nameof(OFFER_BALLANCE_1);
    public const string OFFER_BALLANCE_2 = nameof(OFFER_BALLANCE_2);
    /// <summary>
    /// Here the value is written out, and the constant can be renamed without touching the id. The
    /// deal of fun uses all eight of this series, at tiers from 3 to 40.
    /// </summary>
    public const string GOLDEN_WHEEL_1 = "golden_wheel1";
    public const string GOLDEN_WHEEL_2 = "golden_wheel2";
    public const string GOLDEN_WHEEL_3 = "golden_wheel3";
    public const string GOLDEN_WHEEL_4 = "golden_wheel4";
    public const string GOLDEN_WHEEL_5 = "golden_wheel5";
    public const string GOLDEN_WHEEL_6 = "golden_wheel6";
    public const string GOLDEN_WHEEL_7 = "golden_wheel7";
    /// <summary>
    /// Sold in the deal of fun at tier 40, and also the crossed-out price beside OFFER_SPECIAL_6.
    /// </summary>
    public const string GOLDEN_WHEEL_8 = "golden_wheel8";
    public const string SPECIAL_OFFER_1 = "special_offer1";
    public const string SPECIAL_OFFER_2 = "special_offer2";
    public const string SPECIAL_OFFER_3 = "special_offer3";
    public const string SPECIAL_OFFER_4 = "special_offer4";
    public const string SPECIAL_OFFER_5 = "special_offer5";
    public const string SPECIAL_OFFER_6 = "special_offer6";
    public const string SPECIAL_OFFER_7 = "special_offer7";
    public const string SPECIAL_OFFER_8 = "special_offer8";
    /// <summary>
    /// This one and the next two serve the dear end of the machine offers, at tiers 70, 200 and
    /// 300.
    /// </summary>
    public const string SPECIAL_OFFER_9 = "special_offer9";
    public const string SPECIAL_OFFER_10 = "special_offer10";
    public const string SPECIAL_OFFER_11 = "special_offer11";
    /// <summary>
    /// The four piggy ids belong to PIGGY_BANK_BREAK1 to 4, in the same order.
    /// </summary>
    public const string BREAK_PIGGY_1 = "break_piggy1";
    public const string BREAK_PIGGY_2 = "break_piggy2";
    public const string BREAK_PIGGY_3 = "break_piggy3";
    public const string BREAK_PIGGY_4 = "break_piggy4";
    public const string RESPIN_WHEEL = "respin_wheel";
    public const string OFFER_SPECIAL_DEAL1 = nameof(OFFER_SPECIAL_DEAL1);
    public const string OFFER_SPECIAL_DEAL2 = nameof(OFFER_SPECIAL_DEAL2);
    public const string OFFER_SPECIAL_DEAL3 = nameof(OFFER_SPECIAL_DEAL3);
    public const string OFFER_SPECIAL_DEAL4 = nameof(OFFER_SPECIAL_DEAL4);
    public const string OFFER_SPECIAL_DEAL5 = nameof(OFFER_SPECIAL_DEAL5);
    /// <summary>
    /// Not for best deals alone: the angel box, devil, social and roulette tables use it for their
    /// tier 50 as well.
    /// </summary>
    public const string OFFER_SPECIAL_DEAL6 = nameof(OFFER_SPECIAL_DEAL6);
    public const string OFFER_SPECIAL_DEAL7 = nameof(OFFER_SPECIAL_DEAL7);
    public const string OFFER_JOCKER_FRIEND_1 = nameof(OFFER_JOCKER_FRIEND_1);

    /// <summary>Not in the store yet.</summary>
    public const string OFFER_BUILDING_HOTEL = "PURCHASE_OFFER_BUILDING_HOTEL";
}
