/*
 * Works out how many coins a product brings, for price displays as well as for the grant of a
 * purchase. The piggy bank and the best deal depend on what the player has gathered; other
 * products take a level value from their category's table, times their base value. Bonus, drawn
 * multiplier and rounding follow in that order. The drawn multipliers live in the game state, so
 * asking for a value can change and mark that state.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

// What products are worth in coins.
public static partial class PurchaseHelper
{
    private const int PricedDigits = 3;

    /// <summary>0 for products that give something else than coins.</summary>
    public static long GetCreditsValueByGameProductId(GameProductVo? gameProduct, bool getOnlyBaseIntervalValue = false)
    {
        switch (gameProduct?.CategoryId)
        {
            // Catches a missing product as well as one without a category, so the code after the
            // switch can rely on both.
            case null:
                return 0;
            // Piggy bank and best deal return here, without bonus, luck or rounding, and whatever
            // getOnlyBaseIntervalValue says.
            case ProductCategoryIds.CATEGORY_PIGGY:
                return PiggyBankHelper.GetCreditsInPiggy(isPurchase: true);
            case ProductCategoryIds.CATEGORY_OFFER_BEST_DEAL:
                return GetBestDealCoins(gameProduct, Profile.CreditBestDealMaxAchieved);
        }

        if (GetIntervals(gameProduct.CategoryId) is not { } intervals)
            return 0;
        // With a level value of 1234, a base value of 1 and a PercBonus of 0.5 the coins are 1851,
        // and three significant digits make that 1850. The base value alone skips AddLuck, so it
        // draws nothing.
        var coins = GetLevelValue(intervals) * gameProduct.BaseValue;
        if (!getOnlyBaseIntervalValue)
            coins = AddLuck(gameProduct.CategoryId, (long)((1 + gameProduct.PercBonus) * coins));
        return (long)MathHelper.RoundToSignificantDigits(coins, PricedDigits);
    }

    public static long GetCreditsValueByGameProductId(string gameProductId, bool getOnlyBaseIntervalValue = false) =>
        GetCreditsValueByGameProductId(GetGameProductById(gameProductId), getOnlyBaseIntervalValue);

    /// <summary>What the gem offer brings, before any bonus.</summary>
    public static long GetGemsOfOffer() => IntervalHelper.GetBaseValue(Profile.PlayerLevel, AllDefinitions.Economy.EXTRA_CURRENCY_OFFER_CURRENCY_BY_LEVEL);

    /// <summary>What a best deal brings to a player whose highest balance is this.</summary>
    public static long GetBestDealCoins(GameProductVo bestDeal, long highest) => (long)(highest * (double)bestDeal.PercBonus);

    /// <summary>
    /// Null makes the product worth 0 coins. A category that isn't named here gets the deal of fun
    /// table, so a new one that brings no coins has to join the null group.
    /// </summary>
    private static List<LevelProgressIntervalVo>? GetIntervals(string category) => category switch
    {
        ProductCategoryIds.CATEGORY_SHOP => AllDefinitions.Economy.GetShopProgressIntervals(),
        ProductCategoryIds.CATEGORY_OFFER_3_OPTION or ProductCategoryIds.CATEGORY_OFFER_BALLANCE => AllDefinitions.Economy.GetOfferProgressIntervals(),
        ProductCategoryIds.CATEGORY_OFFER_JOCKER_FRIEND or ProductCategoryIds.CATEGORY_OFFER_BUILDING
            or ProductCategoryIds.CATEGORY_OFFER_EXTRA_CURRENCY or ProductCategoryIds.CATEGORY_RESPIN => null,
        _ => AllDefinitions.Economy.GetDealOfFunProgressIntervals(),
    };

    /// <summary>Two offers have a multiplier that is drawn once and stays until the offer was bought.</summary>
    private static long AddLuck(string category, long coins)
    {
        var state = GameModel.Instance._GameState;
        switch (category)
        {
            case ProductCategoryIds.CATEGORY_OFFER_ANGEL_BOX:
                // 0 stands for not drawn yet. The draw is kept in the state, so the value shown
                // and the value paid agree; OpenMysteryBox sets it back to 0 after working out the
                // coins.
                if (state.SpecialOfferAngelBoxCurrentRandomBonusMultiplier == 0)
                {
                    state.SpecialOfferAngelBoxCurrentRandomBonusMultiplier = World.Current.Random.Float(
                        AllDefinitions.AngelSlot.ANGEL_BOX_OFFER_RANDOM_MIN_MULTIPLIER, AllDefinitions.AngelSlot.ANGEL_BOX_OFFER_RANDOM_MAX_MULTIPLIER);
                    GameModel.Instance.MarkChanged();
                }

                return (long)(state.SpecialOfferAngelBoxCurrentRandomBonusMultiplier * coins);
            case ProductCategoryIds.CATEGORY_OFFER_DEVIL:
                if (state.SpecialOfferDevilCurrentRandomBonusMultiplier == 0)
                {
                    state.SpecialOfferDevilCurrentRandomBonusMultiplier = Randomizer.RandomWithProbability(AllDefinitions.DevilSlot.DEVIL_OFFER_RANDOM_MULTIPLIER).Value;
                    GameModel.Instance.MarkChanged();
                }

                // Two factors apply here: with a default of 2 and a drawn 1.5, 1000 coins become
                // 3000.
                return (long)(AllDefinitions.DevilSlot.DEVIL_OFFER_DEFAULT_MULTIPLIER * coins * state.SpecialOfferDevilCurrentRandomBonusMultiplier);
            default:
                return coins;
        }
    }
}
