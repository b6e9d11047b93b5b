/*
 * Replaces the best deals and the piggy levels of the base class with other numbers. The base
 * GetPiggyDefinitions still does the caching and reaches the CreatePiggies below by a virtual
 * call.
 */
using Velmarin.Rules.Player;
using static Velmarin.Rules.Balance.GameProductIds;

namespace Velmarin.Rules.Balance;

/// <summary>Test groups 15 and 16: small bonuses on greater units of coins, and more steps of price.</summary>
public partial class InAppPurchasesC : InAppPurchases
{
    /// <summary>
    /// Ten deals where the base has seven. Each row starts 8 above the end of the row before, as
    /// 472 and 480 show.
    /// </summary>
    public override List<BestDealDefinition> GetBestDealDefinitions() =>
    [
        new(OFFER_SPECIAL_DEAL1, 30, 472),
        new(OFFER_SPECIAL_DEAL2, 480, 632),
        new(OFFER_SPECIAL_DEAL3, 640, 1072),
        new(OFFER_SPECIAL_DEAL4, 1080, 1432),
        new(OFFER_SPECIAL_DEAL5, 1440, 1832),
        new(OFFER_SPECIAL_DEAL6, 1840, 2632),
        new(OFFER_SPECIAL_DEAL7, 2640, 3832),
        new(OFFER_SPECIAL_DEAL8, 3840, 7672),
        new(OFFER_SPECIAL_DEAL9, 7680, 11592),
        new(OFFER_SPECIAL_DEAL10, 11600, 80000),
    ];

    /// <summary>
    /// Each level starts at the cap of the one before. Piggies has waiting times for three levels
    /// only, so a fourth tuple would run past its array.
    /// </summary>
    protected override List<PiggyDefinition> CreatePiggies() =>
    [
        .. Piggies(PIGGY_BANK_BREAK1, (8, 64, 2.4f, 0.24f), (64, 80, 0.8f, 0.08f), (80, 96, 0.4f, 0.04f)),
        .. Piggies(PIGGY_BANK_BREAK2, (8, 136, 3.2f, 0.32f), (136, 168, 0.96f, 0.096f), (168, 200, 0.48f, 0.048f)),
        .. Piggies(PIGGY_BANK_BREAK3, (16, 320, 4, 0.4f), (320, 400, 1.28f, 0.128f), (400, 480, 0.64f, 0.064f)),
        .. Piggies(PIGGY_BANK_BREAK4, (40, 720, 5.6f, 0.56f), (720, 880, 1.6f, 0.16f), (880, 1024, 0.8f, 0.08f)),
    ];
}
