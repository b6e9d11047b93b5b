namespace Velmarin.Content;

/// <summary>A group of outcomes to make: how many, what they pay, and what else must hold.</summary>
public sealed record OutcomeBin(string Name)
{
    /// <summary>What the grid pays, in bets.</summary>
    public float Win { get; init; }

    /// <summary>The multiplier that is stored, where it isn't the win: a plug-in's mark.</summary>
    public float? Mark { get; init; }
    public required int Count { get; init; }

    /// <summary>What the feature game that it starts is to pay, in bets; noted on the outcome.</summary>
    public float? FeatureWin { get; init; }

    /// <summary>Losers go into the losing list, all others into the win list.</summary>
    public bool IsLoser => Win == 0 && Mark is null;

    /// <summary>Symbols that this bin may use beside the ordinary ones.</summary>
    public int[] Specials { get; init; } = [];

    /// <summary>How far a grid is from what else must hold; 0 when it does.</summary>
    public Func<IReadOnlyList<int>, float>? Misses { get; init; }

    /// <summary>The base list only: what must be there from the first spin.</summary>
    public bool BaseOnly { get; init; }
}
