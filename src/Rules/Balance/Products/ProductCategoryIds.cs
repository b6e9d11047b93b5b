/*
 * Names the product categories that join products to offers. CreateProducts stamps one on each
 * product, and an offer's Sells or a category filter refers to it by the same string.
 */
namespace Velmarin.Rules.Balance;

/// <summary>The kinds of products; each has its own screen and its own way to count coins.</summary>
public static class ProductCategoryIds
{
    public const string CATEGORY_SHOP = "CATEGORY_SHOP";
    public const string CATEGORY_OFFER_3_OPTION = "CATEGORY_OFFER_3_OPTION";
    /// <summary>
    /// The spelling is part of the value too, so correcting it changes the id and not just the
    /// name.
    /// </summary>
    public const string CATEGORY_OFFER_BALLANCE = "CATEGORY_OFFER_BALLANCE";
    public const string CATEGORY_OFFER_JOCKER_FRIEND = "CATEGORY_OFFER_JOCKER_FRIEND";
    public const string CATEGORY_OFFER_ANGEL_BOX = "CATEGORY_OFFER_ANGEL_BOX";
    public const string CATEGORY_OFFER_DEVIL = "CATEGORY_OFFER_DEVIL";
    public const string CATEGORY_OFFER_DEVIL_GOLD = "CATEGORY_OFFER_DEVIL_GOLD";
    public const string CATEGORY_OFFER_SOCIAL = "CATEGORY_OFFER_SOCIAL";
    public const string CATEGORY_OFFER_ROULETTE = "CATEGORY_OFFER_ROULETTE";
    public const string CATEGORY_OFFER_SPECIAL = "CATEGORY_OFFER_SPECIAL";
    public const string CATEGORY_OFFER_SPECIAL_BIG = "CATEGORY_OFFER_SPECIAL_BIG";
    public const string CATEGORY_OFFER_DEAL_OF_FUN = "CATEGORY_OFFER_DEAL_OF_FUN";
    public const string CATEGORY_OFFER_BEST_DEAL = "CATEGORY_OFFER_BEST_DEAL";
    public const string CATEGORY_PIGGY = "CATEGORY_PIGGY";
    public const string CATEGORY_RESPIN = "CATEGORY_RESPIN";
    public const string CATEGORY_OFFER_BUILDING = "CATEGORY_OFFER_BUILDING";
    /// <summary>
    /// The one value here that differs from its constant's name: stored or logged text says
    /// CATEGORY_OFFER_GEMS.
    /// </summary>
    public const string CATEGORY_OFFER_EXTRA_CURRENCY = "CATEGORY_OFFER_GEMS";
}
