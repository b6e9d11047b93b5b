namespace Velmarin.Content;

/// <summary>What a machine does beside its symbols' pays: a cell of the pay table that tells it, with the prizes below.</summary>
public sealed record PayFeature(string Title, string Text, params PayPrize[] Prizes)
{
    /// <summary>In which the prizes stand, one below the other.</summary>
    public int Columns { get; init; } = 2;
}

/// <summary>A prize of a feature: a picture or a number that brings it, and what it pays.</summary>
public sealed record PayPrize
{
    /// <summary>Of the machine's pictures.</summary>
    public string? Picture { get; init; }
    public string Count { get; init; } = "";

    /// <summary>In coins; 0 when the text tells what there is to win.</summary>
    public double Bets { get; init; }
    public string Text { get; init; } = "";
}
