using Velmarin.Game.Foundation;

namespace Velmarin.Game.Definitions;

/// <summary>The book machines' balance: the total wins of a feature game, in bets.</summary>
public sealed class BooksSlot
{
    public readonly ProbabilityItem<float>[] FEATURE_MULTIPLIERS =
    [
        new(0.12, 18), new(0.15, 30), new(0.16, 40), new(0.18, 50), new(0.16, 60), new(0.10, 80),
        new(0.058, 120), new(0.027, 180), new(0.02, 300), new(0.0125, 500), new(0.0075, 1000), new(0.005, 2000),
    ];
}
