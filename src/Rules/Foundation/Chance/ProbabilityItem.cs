namespace Velmarin.Rules.Foundation;

/// <summary>A value with its probability, or with the lower bound of its tier in a tier table.</summary>
public sealed class ProbabilityItem<T>
{
    public ProbabilityItem(double probability, T value) => (Probability, Value) = (probability, value);

    public ProbabilityItem()
    {
    }

    public T Value { get; set; } = default!;
    public double Probability { get; set; }
}
