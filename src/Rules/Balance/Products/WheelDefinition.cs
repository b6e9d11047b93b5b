namespace Velmarin.Rules.Balance;

/// <summary>One segment of the lucky wheel or of the deal-of-fun wheel.</summary>
public sealed class WheelDefinition(int id, float probability, float baseCreditsMultiplicator)
{
    public int _Id = id;
    public float _Probability = probability;

    /// <summary>Times the wheel's base.</summary>
    public float _BaseCreditsMultiplicator = baseCreditsMultiplicator;
}
