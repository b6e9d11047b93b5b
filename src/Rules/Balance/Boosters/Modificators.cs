namespace Velmarin.Rules.Balance;

/// <summary>A booster: changes an amount while it is on.</summary>
public interface IModificator;

public abstract class MultiplyingModificator(int multiplier) : IModificator
{
    public int m_Multiplier = multiplier;

    public void Calculate(ref long amount) => amount *= m_Multiplier;
}

/// <summary>More experience for each bet.</summary>
public sealed class XPBoosterModificator(int multiplier) : MultiplyingModificator(multiplier);

/// <summary>More gems for each bet.</summary>
public sealed class GemBoosterModificator(int multiplier) : MultiplyingModificator(multiplier);

/// <summary>More coins into the piggy bank with each spin.</summary>
public sealed class PiggyFasterFillModificator(int multiplier) : MultiplyingModificator(multiplier);

/// <summary>More coins from a broken piggy bank.</summary>
public sealed class PiggyDoubleCollectModificator(int multiplier) : MultiplyingModificator(multiplier);

/// <summary>Cheaper buildings; halves are rounded to the even price.</summary>
public sealed class BuildingDiscountModificator(double multiplier) : IModificator
{
    public double m_Multiplier = multiplier;

    public void Calculate(ref long amount) => amount = (long)Math.Round(amount * m_Multiplier);
}

/// <summary>More income from the city.</summary>
public sealed class BuildingProductionBoosterModificator(int multiplier) : MultiplyingModificator(multiplier);
