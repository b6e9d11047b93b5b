namespace Velmarin.Rules.Balance;

/// <summary>Test groups 15 and 16: offers and the wheel give 16 times the shop's coins, for products with a small bonus.</summary>
public sealed class EconomyC : Economy
{
    protected override double OfferUnits => 16;
    protected override double DealOfFunUnits => 16;
}
