using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Foundation;

/// <summary>A weighted pick that leaves the spins' generator alone and takes a sum that is a hundredth off.</summary>
public static class ProbabilityItemSelector
{
    public static ProbabilityItem<T> Select<T>(params ProbabilityItem<T>[] items)
    {
        var sum = Math.Round(items.Sum(item => item.Probability), 2);
        if (sum is < 0.99 or > 1.01)
            throw new ArgumentException("Sum of Probabilities isn`t 1");
        return Randomizer.Pick(items, World.Current.Random.Value()) ?? Randomizer.RandomFromArray(items);
    }
}
