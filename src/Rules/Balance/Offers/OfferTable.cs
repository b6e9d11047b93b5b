/*
 * Sets which offers exist, when each may come and in what order they compete. OfferIds holds the
 * saved keys, OfferMoments ranks them for a moment of the game, and OfferTable.Create builds the
 * definitions with their conditions, popup, countdown and category. The three are joined by the id
 * alone and do not cover each other: VIP stands in the lists without a definition in Create, while
 * PIGGY_FULL has a definition but stands in no list. A new offer therefore needs its id, its
 * definition and a place in each list that should try it.
 */
using Velmarin.Rules.Foundation;
using static Velmarin.Rules.Balance.OfferIds;

namespace Velmarin.Rules.Balance;

/// <summary>The offers and announcements that compete for a moment of the game. Players' records are saved under these ids.</summary>
public static class OfferIds
{
    /// <summary>
    /// The constant's name may change, but its string may not: under a new string a player's
    /// earlier record would no longer be found. Several strings differ from their names, so copy
    /// the value, not the name, when looking through saved data.
    /// </summary>
    public const string WELCOME_BONUS = "WelcomeBonus";
    public const string CROSS_PROMO = "CrossPromo";
    public const string CROSS_PROMO_REWARD = "CrossPromoReward";
    public const string BEST_DEAL = "bestDeal";
    public const string SPECIAL_OFFER = "specialOffer";
    public const string SPECIAL_OFFER_BIG = "specialOfferBig";
    /// <summary>
    /// Tried before OFFER_BOOKS_V2 with a chance of 0.5, while the second has a chance of 1 and
    /// takes the turns that this one loses. Both are in BooksGroup, so a show of either keeps both
    /// away for 12 hours.
    /// </summary>
    public const string OFFER_BOOKS = "booksOffer";
    public const string OFFER_BOOKS_V2 = "booksOfferV2";
    /// <summary>
    /// Shares its machine with OFFER_DEVIL_GOLD and goes first with a chance of 0.5. Neither sets a
    /// time group, so each has its own limit of three shows in a session.
    /// </summary>
    public const string OFFER_DEVIL = "devilOffer";
    public const string OFFER_DEVIL_GOLD = "devilOfferGold";
    public const string OFFER_SOCIAL = "socialOffer";
    public const string OFFER_BUILDING = "buildingOffer";
    public const string OFFER_EXTRA_CURRENCY = "gemsOffer";
    public const string MYSTERY_OFFER = "mysteryOffer";
    /// <summary>
    /// Stands in none of the OfferMoments lists, like JOKER_FRIEND and PIGGY_FULL, so reordering
    /// those lists does not touch it.
    /// </summary>
    public const string RESPIN_OFFER = "respinOffer";
    public const string DEAL_OF_FUN = "dealOfFun";
    public const string JOKER_FRIEND = "JokerFriend";
    /// <summary>
    /// Unlike JOKER_FRIEND, its definition also requires that the server enables it, that the free
    /// one is unused and that OFFER_JOCKER_FRIEND_1 was never bought.
    /// </summary>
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

/// <summary>What may answer a moment of the game: the first that may be shown now; the others may follow it.</summary>
internal static class OfferMoments
{
    /// <summary>
    /// The order is the priority: rewards already earned come before news, and the one offer with a
    /// price category, SPECIAL_OFFER, comes last, so it cannot push the others aside.
    /// </summary>
    public static readonly string[] Start =
    [
        CROSS_PROMO_REWARD, UPDATE_NEW_VERSION_REWARD, VIP, WELCOME_BONUS, UPDATE_NEW_VERSION, LIVE_OPS, GAME_EVENTS, JOKER_FRIEND_FREE, SPECIAL_OFFER,
    ];

    /// <summary>
    /// The same two rewards that lead Start, in the same order.
    /// </summary>
    public static readonly string[] Focus = [CROSS_PROMO_REWARD, UPDATE_NEW_VERSION_REWARD];
    /// <summary>
    /// A part of Start in the same order; none of these three has a definition in Create.
    /// </summary>
    public static readonly string[] Lobby = [VIP, LIVE_OPS, GAME_EVENTS];
    /// <summary>
    /// OFFER_BUILDING has a chance of 0.5 and the gems offer a chance of 1, so the second takes the
    /// turns that the first loses. When no listed building is left to build, only the gems offer
    /// can come. CityGroup then keeps both away for 48 hours.
    /// </summary>
    public static readonly string[] City = [OFFER_BUILDING, OFFER_EXTRA_CURRENCY];

    /// <summary>Who buys nothing is shown the way to free coins at the end.</summary>
    public static readonly string[] NoCredits =
    [
        UPDATE_NEW_VERSION_REWARD, UPDATE_NEW_VERSION,
        OFFER_BOOKS, OFFER_BOOKS_V2, OFFER_DEVIL, OFFER_DEVIL_GOLD, OFFER_SOCIAL, MYSTERY_OFFER, // of the open machine
        BEST_DEAL, DEAL_OF_FUN, SPECIAL_OFFER_BIG, SPECIAL_OFFER, CHOOSE_3, CROSS_PROMO, FREE_COINS,
    ];

    /// <summary>Nothing tells of this moment at present.</summary>
    public static readonly string[] ShopClosed = [DEAL_OF_FUN, SPECIAL_OFFER_BIG, SPECIAL_OFFER, CROSS_PROMO];
}

/// <summary>All offers: when each may come, the popup that shows it, and what it sells.</summary>
internal static class OfferTable
{
    // An offer that was shown keeps the others of its time group away too.
    public const int SpecialGroup = 1, BooksGroup = 2, PiggyGroup = 3, CityGroup = 4;

    /// <summary>
    /// Given as the countdown of an offer already shown, 1800 seconds, not as the wait before the
    /// next show.
    /// </summary>
    private const int HalfAnHour = 1800;
    /// <summary>
    /// In seconds, the unit of _TimeSaveZone: 12 * Hour is 43200, and Hour / 6 is 600, ten minutes
    /// for the piggy offer.
    /// </summary>
    private const float Hour = 3600;

    /// <summary>
    /// Each call builds new definitions, whose fields can be changed, so a change to one list does
    /// not reach another. A single condition or a flat list is wrapped by the constructors into one
    /// group, in which all must hold. The chances fit the order in OfferMoments: DEAL_OF_FUN has
    /// 1/3, SPECIAL_OFFER_BIG 1/2 of the remaining 2/3, and SPECIAL_OFFER the rest, so each gets a
    /// third if the chances are drawn in turn. Changing one chance or the order shifts all three.
    /// </summary>
    public static List<SpecialOfferDefinition> Create() =>
    [
        new(
            BEST_DEAL,
            [new ConditionBestDeal(_ClearImpresion: 3), new ConditionBasic()],
            ScreenPaths.BestDeal),
        new(
            SPECIAL_OFFER,
            new ConditionBasic(_TimeSaveZone: 12 * Hour, _TimeGroupId: SpecialGroup),
            ScreenPaths.SpecialOffer,
            HalfAnHour) { Sells = ProductCategoryIds.CATEGORY_OFFER_SPECIAL },
        new(
            SPECIAL_OFFER_BIG,
            new ConditionBasic(_TimeSaveZone: 12 * Hour, _TimeGroupId: SpecialGroup, _SanceToShow: 0.5f),
            ScreenPaths.SpecialOfferBig,
            HalfAnHour) { Sells = ProductCategoryIds.CATEGORY_OFFER_SPECIAL_BIG },
        new(
            RESPIN_OFFER,
            new ConditionBasic(),
            ScreenPaths.LuckyWheel) { Sells = ProductCategoryIds.CATEGORY_RESPIN },
        new(
            DEAL_OF_FUN,
            new ConditionBasic(_TimeSaveZone: 12 * Hour, _TimeGroupId: SpecialGroup, _SanceToShow: 1f / 3),
            ScreenPaths.DealOfFun,
            HalfAnHour) { Sells = ProductCategoryIds.CATEGORY_OFFER_DEAL_OF_FUN },
        new(
            JOKER_FRIEND,
            [new ConditionJokerFriend(false, false, false), new ConditionBasic(_SessionEnabled: 2)],
            ScreenPaths.JokerFriend) { Sells = ProductCategoryIds.CATEGORY_OFFER_JOCKER_FRIEND },
        new(
            JOKER_FRIEND_FREE,
            [
                new ConditionJokerFriend(_PrerequisiteJokerActive: false, _RequireServerEnabled: true, _OnlyIfFreeNotUsed: true),
                new ConditionBasic(_SessionEnabled: 2),
                NotBought(new FilterConditionProduct(GameProductIds.OFFER_JOCKER_FRIEND_1, true), onlySession: false),
            ],
            ScreenPaths.JokerFriendFree),
        new(
            CHOOSE_3,
            new ConditionBasic(),
            ScreenPaths.Choose3),
        new(
            PIGGY_FULL,
            [new ConditionPiggyFull(), new ConditionBasic(_TimeSaveZone: Hour / 6, _TimeGroupId: PiggyGroup)],
            ScreenPaths.PiggyFull),
        new(
            CROSS_PROMO,
            [new ConditionBasic(_SessionMaxImpresion: 2), new ConditionCrossPromo()],
            ScreenPaths.CrossPromo,
            continueAction: true),

        // Offers of single machines.
        new(
            MYSTERY_OFFER,
            [
                new ConditionBasic(_SessionMaxImpresion: 3),
                NotBought(new FilterConditionCategory(ProductCategoryIds.CATEGORY_OFFER_ANGEL_BOX, true), onlySession: true),
                InMachine("SlotDefAngelNew"),
            ],
            ScreenPaths.AngelBox) { Sells = ProductCategoryIds.CATEGORY_OFFER_ANGEL_BOX },
        new(
            OFFER_BOOKS,
            [new ConditionBasic(_TimeSaveZone: 12 * Hour, _TimeGroupId: BooksGroup, _SanceToShow: 0.5f), InMachine("SlotDefBooks")],
            ScreenPaths.Books,
            HalfAnHour) { Sells = ProductCategoryIds.CATEGORY_OFFER_SPECIAL },
        new(
            OFFER_BOOKS_V2,
            [new ConditionBasic(_TimeSaveZone: 12 * Hour, _TimeGroupId: BooksGroup), InMachine("SlotDefBooks")],
            ScreenPaths.BooksV2,
            HalfAnHour) { Sells = ProductCategoryIds.CATEGORY_OFFER_SPECIAL },
        new(
            OFFER_DEVIL,
            [new ConditionBasic(_SessionMaxImpresion: 3, _SanceToShow: 0.5f), InMachine("SlotDefDevilNew")],
            ScreenPaths.Devil) { Sells = ProductCategoryIds.CATEGORY_OFFER_DEVIL },
        new(
            OFFER_DEVIL_GOLD,
            [new ConditionBasic(_SessionMaxImpresion: 3), InMachine("SlotDefDevilNew")],
            ScreenPaths.DevilGold) { Sells = ProductCategoryIds.CATEGORY_OFFER_DEVIL_GOLD },
        new(
            OFFER_SOCIAL,
            [
                new ConditionBasic(_SessionMaxImpresion: 3),
                InMachine(
                    "SlotDefSocialJunior", "SlotDefSocialNovice", "SlotDefSocialVeteran",
                    "SlotDefSocialExpert", "SlotDefSocialMaster", "SlotDefSocialGrandmaster"),
            ],
            ScreenPaths.Social) { Sells = ProductCategoryIds.CATEGORY_OFFER_SOCIAL },

        // Offers of the city.
        new SpecialOfferDefinition(
            OFFER_BUILDING,
            [
                new ConditionBasic(_SessionMaxImpresion: 1, _TimeSaveZone: 48 * Hour, _TimeGroupId: CityGroup, _SanceToShow: 0.5f),
                new ConditionPlayer(17, ConditionPlayer.Compare.GREAT_EQ),
                new ConditionScreen(ConditionScreen.ConditionType.PREREQUISITE, ScreenPaths.City),
                new ConditionBuilding(ConditionBuilding.ConditionType.AnyBuildingLeftToBuild, "BuildingCastle", "BuildingAirport"),
            ],
            ScreenPaths.Building,
            timeDuration: 300) { Sells = ProductCategoryIds.CATEGORY_OFFER_BUILDING }.SetRunningScreensOverride(ScreenPaths.City),
        new SpecialOfferDefinition(
            OFFER_EXTRA_CURRENCY,
            [
                new ConditionBasic(_SessionMaxImpresion: 1, _TimeSaveZone: 48 * Hour, _TimeGroupId: CityGroup),
                new ConditionPlayer(17, ConditionPlayer.Compare.GREAT_EQ),
                new ConditionScreen(ConditionScreen.ConditionType.PREREQUISITE, ScreenPaths.City),
            ],
            ScreenPaths.Gems,
            timeDuration: 300) { Sells = ProductCategoryIds.CATEGORY_OFFER_EXTRA_CURRENCY }.SetRunningScreensOverride(ScreenPaths.City),
    ];

    /// <summary>
    /// A LIMIT of 1 holds while fewer than one matching purchase was made, that is, none. With
    /// onlySession true, as for MYSTERY_OFFER, a purchase blocks the offer just for this session;
    /// with false it blocks it for good.
    /// </summary>
    private static ConditionProduct NotBought(FilterCondition filter, bool onlySession) =>
        new(1, onlySession, ConditionProduct.ConditionType.LIMIT, filter);

    /// <summary>
    /// One matching id is enough, so the social offer lists six machines in one condition. Six
    /// separate conditions could never hold together, since only one machine was opened last.
    /// </summary>
    private static ConditionSlotDefinition InMachine(params string[] slotIds) =>
        new(slotIds, ConditionSlotDefinition.ConditionType.PREREQUISITE);
}
