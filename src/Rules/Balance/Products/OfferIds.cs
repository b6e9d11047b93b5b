/*
 * Names each offer and announcement by a fixed string. The offer table uses some of these ids as
 * its keys; others, such as VIP and FREE_COINS, have no row there. Since saved records hang on the
 * values, a constant may be renamed but its string must stay, including its upper and lower case.
 */
namespace Velmarin.Rules.Balance;

/// <summary>The offers and announcements that compete for a moment of the game. Players' records are saved under these ids.</summary>
public static class OfferIds
{
    public const string WELCOME_BONUS = "WelcomeBonus";
    public const string CROSS_PROMO = "CrossPromo";
    public const string CROSS_PROMO_REWARD = "CrossPromoReward";
    public const string BEST_DEAL = "bestDeal";
    public const string SPECIAL_OFFER = "specialOffer";
    public const string SPECIAL_OFFER_BIG = "specialOfferBig";
    public const string OFFER_BOOKS = "booksOffer";
    public const string OFFER_BOOKS_V2 = "booksOfferV2";
    public const string OFFER_DEVIL = "devilOffer";
    public const string OFFER_DEVIL_GOLD = "devilOfferGold";
    public const string OFFER_SOCIAL = "socialOffer";
    public const string OFFER_BUILDING = "buildingOffer";
    /// <summary>
    /// The value differs from the name, so a search for the saved string has to look for gemsOffer.
    /// </summary>
    public const string OFFER_EXTRA_CURRENCY = "gemsOffer";
    /// <summary>
    /// Opens the angel box screen and is limited by purchases in the angel box category.
    /// </summary>
    public const string MYSTERY_OFFER = "mysteryOffer";
    public const string RESPIN_OFFER = "respinOffer";
    public const string DEAL_OF_FUN = "dealOfFun";
    public const string JOKER_FRIEND = "JokerFriend";
    public const string JOKER_FRIEND_FREE = "JokerFriendFree";
    public const string CHOOSE_3 = "choose3";
    public const string PIGGY_FULL = "piggyFull";
    public const string LIVE_OPS = "liveOps";
    public const string VIP = "vip";
    public const string GAME_EVENTS = "gameEvents";
    public const string UPDATE_NEW_VERSION = "UPDATE_NEW_VERSION";
    public const string UPDATE_NEW_VERSION_REWARD = "UPDATE_NEW_VERSION_REWARD";
    public const string FREE_COINS = "FreeCoins";
}
