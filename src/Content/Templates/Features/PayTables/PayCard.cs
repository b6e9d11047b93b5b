namespace Velmarin.Content;

/// <summary>How a group of pays is shown: its symbols, and how many of them each pay asks for.</summary>
/// <param name="Group">Its name in the pay table.</param>
/// <param name="Counts">In the order of the pays.</param>
/// <param name="Symbols">Numbers of the machine's symbols.</param>
public sealed record PayCard(string Group, int[] Counts, params int[] Symbols)
{
    /// <summary>Takes the whole width.</summary>
    public bool IsWide { get; init; }

    /// <summary>What else the symbol does, on a wide card.</summary>
    public string Note { get; init; } = "";

    /// <summary>Shows the symbol as in a win.</summary>
    public bool IsLit { get; init; }
}
