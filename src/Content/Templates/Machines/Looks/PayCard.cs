namespace Velmarin.Content;

/// <summary>Symbols that pay alike and share a cell of the pay table. What they pay is the machine's to say.</summary>
/// <param name="Symbols">Numbers of the machine's symbols.</param>
public sealed record PayCard(params int[] Symbols)
{
    /// <summary>Takes the whole width.</summary>
    public bool IsWide { get; init; }

    /// <summary>Shows the symbol as in a win.</summary>
    public bool IsLit { get; init; }

    /// <summary>In bets: what the symbol pays once it has won on all lines; 0 when nobody counts them.</summary>
    public int AllLines { get; init; }

    /// <summary>What else the symbol does; it takes the whole width, too.</summary>
    public string Note { get; init; } = "";
}
