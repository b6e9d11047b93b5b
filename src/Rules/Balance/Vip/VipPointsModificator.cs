namespace Velmarin.Rules.Balance;

/// <summary>Shows what was spent as VIP points.</summary>
public sealed class VipPointsModificator : IModificator
{
    private const int PointsPerUnit = 10;

    /// <summary>Ten points for each whole unit of currency, halves to the even one: 4.99 gives 50, 2.5 gives 20.</summary>
    public void Convert(ref double price) => price = Math.Round(price, MidpointRounding.ToEven) * PointsPerUnit;
}
