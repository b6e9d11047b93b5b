namespace Velmarin.Rules.Balance;

/// <summary>Something the game sells.</summary>
/// <param name="PurchaseProductId">The store product that is charged; several products may share one.</param>
/// <param name="PurchaseTier">The price, in whole units rounded up: each player is offered what suits his own tier.</param>
/// <param name="BaseValue">Coins, in units of the player's level.</param>
/// <param name="PercBonus">What is added to them, as a share; of a best deal it is the share of the player's highest balance.</param>
/// <param name="SaleProductId">The store product whose price stands crossed out beside the real one, if any.</param>
public sealed record GameProductVo(
    string GameProductId,
    string PurchaseProductId,
    string CategoryId,
    int PurchaseTier,
    int BaseValue,
    float PercBonus,
    float PercBonusFirstTime = 0,
    string SaleProductId = "");
