namespace Velmarin.Rules.Slots;

[Flags]
public enum ESymbolType
{
    /// <summary>Pays on paylines.</summary>
    Classic = 1,

    /// <summary>Pays anywhere on the grid.</summary>
    Scatter = 2,

    /// <summary>Stands for others on paylines.</summary>
    Wild = 4,
}

/// <summary>What one symbol pays, in bets.</summary>
public sealed class SymbolPayTable(int itemType, ESymbolType type)
{
    public int ItemType = itemType;
    public List<Occurance> ClassicOccurances = [];
    public List<Occurance> ScatterOccurances = [];

    /// <summary>The factor of a run with exactly so many cells of this wild.</summary>
    public List<Occurance> WildMulitpliers = [];
    public List<Occurance> WholeSlotMultipliers = [];

    public bool IsType(ESymbolType asked) => (type & asked) == asked;

    /// <summary>So many cells pay so much.</summary>
    public readonly record struct Occurance(int Count, float Win);
}
