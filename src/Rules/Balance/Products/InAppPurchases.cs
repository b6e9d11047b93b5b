namespace Velmarin.Rules.Balance;

/// <summary>
/// What the game sells, and the tables around the sales. A player's purchase tier says which price he is offered:
/// purchases raise it, offers that he leaves lower it.
/// </summary>
public partial class InAppPurchases
{
    public int DEFAULT_PURCHASE_TIER = 1;

    /// <summary>Offers seen without a purchase, after which the tier falls.</summary>
    public long IMPRESSSIONS_PURCHASE_TIER_DECREASE = 5;
    public float PURCHASE_TIER_DECREASE_PERCENT_MAX = 0.69f;

    // So many purchases within so many offers seen raise the tier.
    public int TRANSACTIONS_PURCHASE_TIER_INCREASE = 3;
    public int IMPRESSSIONS_PURCHASE_TIER_INCREASE = 10;

    // The tier that each kind of product aims at: the player's, multiplied and raised.
    public float PURCHASE_TIER_MULTIPLIER_SHOP = 1, PURCHASE_TIER_ADD_SHOP = 0;
    public float PURCHASE_TIER_MULTIPLIER_3_OPTIONS_OFFER = 1, PURCHASE_TIER_ADD_3_OPTIONS_OFFER = 0;
    public float PURCHASE_TIER_MULTIPLIER_SPECIAL_OFFER = 1, PURCHASE_TIER_ADD_SPECIAL_OFFER = 0;
    public float PURCHASE_TIER_MULTIPLIER_SPECIAL_OFFER_BIG = 1, PURCHASE_TIER_ADD_SPECIAL_OFFER_BIG = 1;
    public float PURCHASE_TIER_MULTIPLIER_DEAL_OF_FUN = 1, PURCHASE_TIER_ADD_DEAL_OF_FUN = 0;
    public float PURCHASE_TIER_MULTIPLIER_PIGGY = 1, PURCHASE_TIER_ADD_PIGGY = 0;
    public float PURCHASE_TIER_MULTIPLIER_DEVIL_OFFER = 1, PURCHASE_TIER_ADD_DEVIL_OFFER = 0;
    public float PURCHASE_TIER_MULTIPLIER_SOCIAL_OFFER = 1, PURCHASE_TIER_ADD_SOCIAL_OFFER = 0;
    public float PURCHASE_TIER_MULTIPLIER_ROULETTE_OFFER = 1, PURCHASE_TIER_ADD_ROULETTE_OFFER = 0;
    public float PURCHASE_TIER_MULTIPLIER_DEVIL_GOLD_OFFER = 1, PURCHASE_TIER_ADD_DEVIL_GOLD_OFFER = 0;
    public float PURCHASE_TIER_MULTIPLIER_BUILDING_OFFER = 1, PURCHASE_TIER_ADD_BUILDING_OFFER = 0;
    public float PURCHASE_TIER_MULTIPLIER_EXTRA_CURRENCY_OFFER = 1, PURCHASE_TIER_ADD_EXTRA_CURRENCY_OFFER = 0;
    public float PURCHASE_TIER_MULTIPLIER_ANGEL_OFFER = 1, PURCHASE_TIER_ADD_ANGEL_OFFER = 0;

    /// <summary>While both special buildings are left, the castle is offered from this chance value on, else the airport.</summary>
    public float ChanceToShowCastleBuilding = 0.5f;

    private List<SpecialOfferDefinition>? _specialOfferDefinitionsList;

    public virtual InAppPurchases Init() => this;

    public virtual List<SpecialOfferDefinition> GetSpecialOfferDefinitions(bool forceRegen = false) =>
        _specialOfferDefinitionsList = forceRegen || _specialOfferDefinitionsList is null ? OfferTable.Create() : _specialOfferDefinitionsList;
}
