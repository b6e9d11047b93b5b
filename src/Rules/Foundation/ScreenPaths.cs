/*
 * Gives the template paths of the game's screens fixed names, so that each path is written once
 * and passed on or compared as a plain string. There is no logic or state, and the compiler does
 * not check that a template lies at a path. Some values are bare names and others carry folders,
 * so a path cannot be derived from its constant's name. As constants, the values are copied into
 * the assemblies that use them, which must be rebuilt after a change.
 */
namespace Velmarin.Rules.Foundation;

/// <summary>The screens that rules and tables name, by their templates' paths.</summary>
public static class ScreenPaths
{
    public const string Lobby = "MainMenuScreen";
    public const string Machine = "LevelScreen";
    /// <summary>
    /// The templates of both tournament screens say Social; the constant Social further down is a
    /// different path, under SpecialOffer/.
    /// </summary>
    public const string Tournaments = "SocialSelectionPopup";
    public const string TournamentResult = "SocialWinPopup";
    public const string Options = "OptionsPopup";
    public const string ExitGame = "ExitGamePopup";
    public const string RateUs = "RateUsPopup";
    public const string PayTable = "PayTablePopup";
    public const string Gamble = "DoubleWinCardsPopup";
    public const string City = "Prefabs/CityPrefabs/CityBuilderScreen";
    public const string CityStatus = "Prefabs/CityPrefabs/CityStatusInfoPopup";
    /// <summary>
    /// Carries no folder, unlike the other city screens, so a test for the prefix
    /// Prefabs/CityPrefabs/ would miss it.
    /// </summary>
    public const string RepairCity = "RepairBuildingCityPopup";
    /// <summary>
    /// Ends in PopUp with a capital U, as DealOfFun and CrossPromo do; an ordinary string
    /// comparison tells that from Popup.
    /// </summary>
    public const string CityShop = "Prefabs/CityPrefabs/CityShopPopUp";

    // How a win is celebrated.
    public const string BigWin = "BigWinPopup";
    public const string MegaWin = "MegaWinPopup";
    public const string HugeWin = "HugeWinPopup";

    // A newer version of the game.
    public const string UpdateVersion = "UpdateVersionPopup";
    public const string UpdateReward = "UpdateVersionRewardPopup";

    // The shop and the piggy bank.
    public const string Shop = "ShopPopup";
    public const string PiggyEmpty = "PiggyBankEmptyPopup";
    public const string PiggyFull = "PiggyBankFullPopup";

    // Levels and gifts.
    public const string LuckyWheel = "LuckyWheelPopup";
    public const string LevelUp = "LevelUpPopup";
    public const string NewMachine = "LevelUpUnlockSlotPopup";
    public const string WelcomeBonus = "WelcomeBonusPopup";
    public const string FreeCoins = "CollectFreeCoinsPopup";

    // The VIP programme.
    public const string VipProfile = "Vip/VipScreenViews/VipProfileScreenView";
    public const string VipTable = "Vip/VipScreenViews/VipTableScreenView";
    public const string VipTierUp = "Vip/VipScreenViews/VipTierUpScreenView";
    public const string VipReward = "Vip/VipScreenViews/VipOneTimeRewardScreenView";

    // What announces a mini event.
    public const string PiggyDoubleCollectEvent = "Prefabs/Events/PiggyDoubleCollectEventPopup";
    public const string GemBoosterEvent = "Prefabs/Events/GemBoosterEventPopup";
    public const string PiggyFasterFillEvent = "Prefabs/Events/PiggyFasterFillEventPopup";
    public const string XPBoosterEvent = "Prefabs/Events/XPBoosterEventPopup";

    // Offers.
    public const string BestDeal = "SpecialOffer/BestDealPopup";
    public const string SpecialOffer = "SpecialOffer/SpecialOfferPopup";
    public const string SpecialOfferBig = "SpecialOffer/SpecialOfferBigPopup";
    public const string DealOfFun = "DealOfFunPopUp";
    public const string JokerFriend = "SpecialOffer/SpecialOfferJokerFriendPopup";
    /// <summary>
    /// Carries no folder, while JokerFriend lies under SpecialOffer/.
    /// </summary>
    public const string JokerFriendFree = "JokerFriendFreePopup";
    public const string Choose3 = "SpecialOffer/Choose3Popup";
    public const string CrossPromo = "CrossPromoPopUp";
    public const string AngelBox = "SpecialOffer/SpecialOfferAngelBoxPopup";
    public const string Books = "SpecialOffer/SpecialOfferBooksPopup";
    /// <summary>
    /// The path says Books2 where the constant says V2.
    /// </summary>
    public const string BooksV2 = "SpecialOffer/SpecialOfferBooks2Popup";
    public const string Devil = "SpecialOffer/SpecialOfferDevilPopup";
    public const string DevilGold = "SpecialOffer/SpecialOfferDevilGoldPopup";
    public const string Social = "SpecialOffer/SpecialOfferSocialPopup";
    public const string Building = "SpecialOffer/SpecialOfferBuildingPopup";
    public const string Gems = "SpecialOffer/SpecialOfferGemsPopup";
}
