/*
 * Builds the table of offers that can pop up during play, each tying an id to the conditions for
 * showing it and the screen it opens. GetSpecialOfferDefinitions is the way in: it calls
 * CreateSpecialOffers when there is no list yet or the caller asks for a new one, and keeps the
 * result in _specialOfferDefinitionsList. NotBought and InMachine shorten the two kinds of
 * condition that the table repeats. Offers that set Sells name a product category, and the
 * products themselves come from CreateProducts, so a category named here needs rows there.
 */
namespace Velmarin.Rules.Balance;

// The offers that may follow what happens in the game.
public partial class InAppPurchases
{
    /// <summary>
    /// In seconds, like Hour, but an int, while Hour is a float and serves the float time zones of
    /// the conditions.
    /// </summary>
    private const int HalfAnHour = 1800;
    /// <summary>
    /// In seconds: 12 * Hour is 43200, 48 * Hour is 172800 and Hour / 6 is 600, which is ten
    /// minutes.
    /// </summary>
    private const float Hour = 3600;

    // An offer that was shown keeps the others of its time group away too.
    private const int SpecialGroup = 1, BooksGroup = 2, PiggyGroup = 3, CityGroup = 4;

    /// <summary>
    /// Null until the first request; after that it holds the list that was built last.
    /// </summary>
    private List<SpecialOfferDefinition>? _specialOfferDefinitionsList;

    /// <summary>
    /// Without forceRegen, later calls get the same list instance, so a change that one caller
    /// makes to it is seen by the others. With forceRegen a new list replaces it, and whoever still
    /// holds the old one keeps the old rows.
    /// </summary>
    public virtual List<SpecialOfferDefinition> GetSpecialOfferDefinitions(bool forceRegen = false) =>
        _specialOfferDefinitionsList = forceRegen || _specialOfferDefinitionsList is null ? CreateSpecialOffers() : _specialOfferDefinitionsList;

    /// <summary>
    /// A new list on each call. The fraction 1f / 3 needs its f, since 1 / 3 is an integer division
    /// and gives 0. The rows that pass HalfAnHour or a timeDuration are also the ones that set
    /// Sells. The two city offers spell out their type because SetRunningScreensOverride is called
    /// on the new object, which a bare new(...) does not allow. Offers that share a _TimeGroupId
    /// here also share one _TimeSaveZone: 12 hours for the special and book groups, 48 for the
    /// city.
    /// </summary>
    private static List<SpecialOfferDefinition> CreateSpecialOffers() =>
    [
        new(
            OfferIds.BEST_DEAL,
            [new ConditionBestDeal(_ClearImpresion: 3), new ConditionBasic()],
            ScreenPaths.BestDeal),
        new(
            OfferIds.SPECIAL_OFFER,
            new ConditionBasic(_TimeSaveZone: 12 * Hour, _TimeGroupId: SpecialGroup),
            ScreenPaths.SpecialOffer,
            HalfAnHour) { Sells = ProductCategoryIds.CATEGORY_OFFER_SPECIAL },
        new(
            OfferIds.SPECIAL_OFFER_BIG,
            new ConditionBasic(_TimeSaveZone: 12 * Hour, _TimeGroupId: SpecialGroup, _SanceToShow: 0.5f),
            ScreenPaths.SpecialOfferBig,
            HalfAnHour) { Sells = ProductCategoryIds.CATEGORY_OFFER_SPECIAL_BIG },
        new(
            OfferIds.RESPIN_OFFER,
            new ConditionBasic(),
            ScreenPaths.LuckyWheel),
        new(
            OfferIds.DEAL_OF_FUN,
            new ConditionBasic(_TimeSaveZone: 12 * Hour, _TimeGroupId: SpecialGroup, _SanceToShow: 1f / 3),
            ScreenPaths.DealOfFun,
            HalfAnHour) { Sells = ProductCategoryIds.CATEGORY_OFFER_DEAL_OF_FUN },
        new(
            OfferIds.JOKER_FRIEND,
            [new ConditionJokerFriend(false, false, false), new ConditionBasic(_SessionEnabled: 2)],
            ScreenPaths.JokerFriend),
        new(
            OfferIds.JOKER_FRIEND_FREE,
            [
                new ConditionJokerFriend(_PrerequisiteJokerActive: false, _RequireServerEnabled: true, _OnlyIfFreeNotUsed: true),
                new ConditionBasic(_SessionEnabled: 2),
                NotBought(new FilterConditionProduct(GameProductIds.OFFER_JOCKER_FRIEND_1, true), onlySession: false),
            ],
            ScreenPaths.JokerFriendFree),
        new(
            OfferIds.CHOOSE_3,
            new ConditionBasic(),
            ScreenPaths.Choose3),
        new(
            OfferIds.PIGGY_FULL,
            [new ConditionPiggyFull(), new ConditionBasic(_TimeSaveZone: Hour / 6, _TimeGroupId: PiggyGroup)],
            ScreenPaths.PiggyFull),
        new(
            OfferIds.CROSS_PROMO,
            [new ConditionBasic(_SessionMaxImpresion: 2), new ConditionCrossPromo()],
            ScreenPaths.CrossPromo,
            continueAction: true),

        // Offers of single machines.
        new(
            OfferIds.MYSTERY_OFFER,
            [
                new ConditionBasic(_SessionMaxImpresion: 3),
                NotBought(new FilterConditionCategory(ProductCategoryIds.CATEGORY_OFFER_ANGEL_BOX, true), onlySession: true),
                InMachine("SlotDefAngelNew"),
            ],
            ScreenPaths.AngelBox),
        new(
            OfferIds.OFFER_BOOKS,
            [new ConditionBasic(_TimeSaveZone: 12 * Hour, _TimeGroupId: BooksGroup, _SanceToShow: 0.5f), InMachine("SlotDefBooks")],
            ScreenPaths.Books,
            HalfAnHour) { Sells = ProductCategoryIds.CATEGORY_OFFER_SPECIAL },
        new(
            OfferIds.OFFER_BOOKS_V2,
            [new ConditionBasic(_TimeSaveZone: 12 * Hour, _TimeGroupId: BooksGroup), InMachine("SlotDefBooks")],
            ScreenPaths.BooksV2,
            HalfAnHour) { Sells = ProductCategoryIds.CATEGORY_OFFER_SPECIAL },
        new(
            OfferIds.OFFER_DEVIL,
            [new ConditionBasic(_SessionMaxImpresion: 3, _SanceToShow: 0.5f), InMachine("SlotDefDevilNew")],
            ScreenPaths.Devil),
        new(
            OfferIds.OFFER_DEVIL_GOLD,
            [new ConditionBasic(_SessionMaxImpresion: 3), InMachine("SlotDefDevilNew")],
            ScreenPaths.DevilGold),
        new(
            OfferIds.OFFER_SOCIAL,
            [
                new ConditionBasic(_SessionMaxImpresion: 3),
                InMachine(
                    "SlotDefSocialJunior", "SlotDefSocialNovice", "SlotDefSocialVeteran",
                    "SlotDefSocialExpert", "SlotDefSocialMaster", "SlotDefSocialGrandmaster"),
            ],
            ScreenPaths.Social),

        // Offers of the city.
        new SpecialOfferDefinition(
            OfferIds.OFFER_BUILDING,
            [
                new ConditionBasic(_SessionMaxImpresion: 1, _TimeSaveZone: 48 * Hour, _TimeGroupId: CityGroup, _SanceToShow: 0.5f),
                new ConditionPlayer(17, ConditionPlayer.Compare.GREAT_EQ),
                new ConditionScreen(ConditionScreen.ConditionType.PREREQUISITE, ScreenPaths.City),
                new ConditionBuilding(ConditionBuilding.ConditionType.AnyBuildingLeftToBuild, "BuildingCastle", "BuildingAirport"),
            ],
            ScreenPaths.Building,
            timeDuration: 300) { Sells = ProductCategoryIds.CATEGORY_OFFER_BUILDING }.SetRunningScreensOverride(ScreenPaths.City),
        new SpecialOfferDefinition(
            OfferIds.OFFER_EXTRA_CURRENCY,
            [
                new ConditionBasic(_SessionMaxImpresion: 1, _TimeSaveZone: 48 * Hour, _TimeGroupId: CityGroup),
                new ConditionPlayer(17, ConditionPlayer.Compare.GREAT_EQ),
                new ConditionScreen(ConditionScreen.ConditionType.PREREQUISITE, ScreenPaths.City),
            ],
            ScreenPaths.Gems,
            timeDuration: 300) { Sells = ProductCategoryIds.CATEGORY_OFFER_EXTRA_CURRENCY }.SetRunningScreensOverride(ScreenPaths.City),
    ];

    /// <summary>
    /// Passes a LIMIT of 1 for the products that the filter picks. The free joker friend filters on
    /// one product with onlySession false, the mystery offer on the whole angel box category with
    /// onlySession true.
    /// </summary>
    private static ConditionProduct NotBought(FilterCondition filter, bool onlySession) =>
        new(1, onlySession, ConditionProduct.ConditionType.LIMIT, filter);

    /// <summary>
    /// Takes one machine id or several. The social offer lists the same six ids as the tournament
    /// types in SocialConfig, so a machine added there has to be added to that offer by hand.
    /// </summary>
    private static ConditionSlotDefinition InMachine(params string[] slotIds) =>
        new(slotIds, ConditionSlotDefinition.ConditionType.PREREQUISITE);
}
