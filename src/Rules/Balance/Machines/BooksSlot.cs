using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Balance;

/// <summary>The book machines' balance: the total wins of a feature game, in bets.</summary>
public sealed class BooksSlot
{
    public readonly ProbabilityItem<float>[] FEATURE_MULTIPLIERS =
    [
        new(0.12f, 18), new(0.15f, 30), new(0.16f, 40), new(0.18f, 50), new(0.16f, 60), new(0.10f, 80),
        new(0.058f, 120), new(0.027f, 180), new(0.02f, 300), new(0.0125f, 500), new(0.0075f, 1000), new(0.005f, 2000),
    ];
}
