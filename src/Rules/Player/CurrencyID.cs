namespace Velmarin.Rules.Player;

/// <summary>The game's currencies. Any other id has no balance.</summary>
public static class CurrencyID
{
    public const int CURRENCY_COINS = 0;

    /// <summary>Gems.</summary>
    public const int EXTRA_CURRENCY_1 = 1;
    public const int EXTRA_CURRENCY_2 = 2;
}

/// <summary>Where a change of coins comes from.</summary>
public static class CurrencyDispatcher
{
    public const string DEFAULT = "DEFAULT";
    public const string UPDATE_VERSION = "UPDATE_VERSION";
    public const string AB_TEST_START = "AB_TEST_START";
    public const string CROSS_PROMO = "CROSS_PROMO";
    public const string BUY_BUILDING = "BUY_BUILDING";
    public const string UPGRADE_BUILDING = "UPGRADE_BUILDING";
    public const string JOKER_FRIEND = "JOKER_FRIEND";
    public const string SELL_CITY = "SELL_CITY";

    /// <summary>The bet of a spin, which feeds the piggy bank.</summary>
    public const string SLOT_SPIN = "SLOT_SPIN";
    public const string SLOT_WIN = "SLOT_WIN";
    public const string JACKPOT = "JACKPOT";
    public const string TOURNAMENT = "TOURNAMENT";
    public const string WHEEL = "WHEEL";
    public const string LEVEL_UP = "LEVEL_UP";
    public const string SHOP_BONUS = "SHOP_BONUS";
    public const string WELCOME_BONUS = "WELCOME_BONUS";
    public const string ADVERT = "ADVERT";

    /// <summary>The reward layer's coins.</summary>
    public const string HOUR_REWARD = "HOUR_REWARD";
    public const string SPECIAL_OFFER_MANAGER = "SPECIAL_OFFER_MANAGER";
    public const string CITY = "CITY";

    /// <summary>Bought coins, those of the piggy bank too. They survive a crash while a win is pending.</summary>
    public const string SHOP_CREDITS = "SHOP_CREDITS";
    public const string DEVIL_JACKPOT = "DEVIL_JACKPOT";

    /// <summary>What an angel machine pays for collected symbols.</summary>
    public const string ANGELS_GIFTS = "ANGELS_GIFTS";
}
