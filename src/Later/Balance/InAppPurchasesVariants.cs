/*
 * Derives two product tables by overriding parts of the inherited ones. InAppPurchasesB rewrites
 * single entries of its base lists and passes the others through unchanged. InAppPurchasesA
 * extends B, so it keeps B's two altered shop products but replaces the best deals and piggy banks
 * whole.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using static Velmarin.Rules.Balance.GameProductIds;

namespace Velmarin.Later.Balance;

/// <summary>No test group has it: a dearer entry to the shop.</summary>
public class InAppPurchasesB : InAppPurchasesC
{
    public override List<BestDealDefinition> GetBestDealDefinitions() =>
        base.GetBestDealDefinitions().ConvertAll(deal => deal.GameProductId == OFFER_SPECIAL_DEAL1 ? deal with { MultiplierMin = 320 } : deal);

    protected override List<GameProductVo> CreateProducts() => base.CreateProducts().ConvertAll(product => product.GameProductId switch
    {
        SHOP_ITEM_1 => product with { PurchaseProductId = "special_offer3", PurchaseTier = 5, BaseValue = 5, PercBonus = 0 },
        SHOP_ITEM_2 => product with { PurchaseProductId = "OFFER_SPECIAL_DEAL2", PurchaseTier = 10, BaseValue = 10, PercBonus = 0.2f },
        _ => product,
    });
}

/// <summary>No test group has it: the same shop, smaller piggy banks and nearer best deals.</summary>
public sealed class InAppPurchasesA : InAppPurchasesB
{
    /// <summary>
    /// Built without the base list, so the 320 set in InAppPurchasesB has no effect here. Keep the
    /// ranges joined when editing: each starts one above the end before it, as 59 and 60.
    /// </summary>
    public override List<BestDealDefinition> GetBestDealDefinitions() =>
    [
        new(OFFER_SPECIAL_DEAL1, 40, 59),
        new(OFFER_SPECIAL_DEAL2, 60, 79),
        new(OFFER_SPECIAL_DEAL3, 80, 134),
        new(OFFER_SPECIAL_DEAL4, 135, 179),
        new(OFFER_SPECIAL_DEAL5, 180, 229),
        new(OFFER_SPECIAL_DEAL6, 230, 329),
        new(OFFER_SPECIAL_DEAL7, 330, 479),
        new(OFFER_SPECIAL_DEAL8, 480, 959),
        new(OFFER_SPECIAL_DEAL9, 960, 1449),
        new(OFFER_SPECIAL_DEAL10, 1450, 10_000),
    ];

    /// <summary>
    /// Within a bank each row starts at the number where the one before ended, as 8 and then 10 in
    /// the first, and its last value is a tenth of the third.
    /// </summary>
    protected override List<PiggyDefinition> CreatePiggies() =>
    [
        .. Piggies(PIGGY_BANK_BREAK1, (1, 8, 0.3f, 0.03f), (8, 10, 0.1f, 0.01f), (10, 12, 0.05f, 0.005f)),
        .. Piggies(PIGGY_BANK_BREAK2, (1, 17, 0.4f, 0.04f), (17, 21, 0.12f, 0.012f), (21, 25, 0.06f, 0.006f)),
        .. Piggies(PIGGY_BANK_BREAK3, (2, 40, 0.5f, 0.05f), (40, 50, 0.16f, 0.016f), (50, 60, 0.08f, 0.008f)),
        .. Piggies(PIGGY_BANK_BREAK4, (5, 90, 0.7f, 0.07f), (90, 110, 0.2f, 0.02f), (110, 130, 0.1f, 0.01f)),
    ];
}
