namespace Velmarin.Rules.Balance;

/// <summary>What a new player begins with, and how long the game lends a hand.</summary>
public class Onboarding(Economy economy)
{
    // The first balance.
    public long START_CREDIT = 2_000 * economy.ECO_MULTIPLIER;
    public long WELCOME_BONUS = 2_000 * economy.ECO_MULTIPLIER;
    public double START_GEMS = 400 * economy.ECO_MULTIPLIER;

    /// <summary>Up to this level the game helps to collect, and opens machines at the maximum bet.</summary>
    public int ONBOARDING_COLLECT = 25;

    /// <summary>Coins up to which the bet follows the level's maximum by itself.</summary>
    public long AUTOSET_MAX_BET_LITMIT = 300 * economy.ECO_MULTIPLIER;

    // The city.
    public int UPGRADE_BUILDING_FROM_LEVEL = 16;
    public float GET_MOST_EXPENS_COST_EXCEEDED_LIMIT = 1.2f;
    public float GO_BACK_TO_MENU_FROM_CITY_INFO_SESSIONS = 3;
    public float GO_BACK_TO_MENU_FROM_CITY_INFO_IMPRESSIONS_PER_SESSION = 1;

    // The panel that tells how many gems a bet earns.
    /// <summary>In seconds.</summary>
    public float SHOW_DURATION_EXTRA_CURRENCY_INFO = 2;
    public int MAX_LEVEL_SHOW_EXTRA_CURRENCY_ON_BET_CHANGE = 16;
    public int START_LEVEL_TOO_MUCH_EXTRA_CURRENCY = 20;

    /// <summary>Machines without that panel.</summary>
    public string[] ExtraCurrencyGainInfoExcludeSlots =
    [
        "SlotDefSizzlingJackpotSmallNew", "SlotDefSizzlingJackpotBigNew", "SlotDefTigersNew", "SlotDefTigersNew",
        "SlotDefAngelNew", "SlotDefDevilNew", "SlotDefSocialJunior", "SlotDefSocialNovice", "SlotDefSocialVeteran",
        "SlotDefSocialExpert", "SlotDefSocialMaster", "SlotDefSocialGrandmaster",
    ];

    public virtual Onboarding Init() => this;
}
