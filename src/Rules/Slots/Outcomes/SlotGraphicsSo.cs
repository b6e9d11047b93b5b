namespace Velmarin.Rules.Slots;

/// <summary>The symbols of a machine as its reels may show them.</summary>
public sealed class SlotGraphicsSo
{
    public SymbolsData Symbols = new();
}

public sealed class SymbolsData
{
    public List<Symbol> Data = [];
}

public sealed class Symbol
{
    public string Name = "";
    public int Type;
    public ESymbolRule Rule;

    /// <summary>One flag a reel: the symbol may pass by and rest there.</summary>
    public bool[] IncludeInColumns = [];
}

public enum ESymbolRule
{
    None = 0,
    OncePerColumn = 1,
}
