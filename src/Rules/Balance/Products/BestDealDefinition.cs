namespace Velmarin.Rules.Balance;

/// <summary>The highest balances, in units of the player's level, for which a best deal is offered.</summary>
public sealed record BestDealDefinition(string GameProductId, float MultiplierMin, float MultiplierMax);
