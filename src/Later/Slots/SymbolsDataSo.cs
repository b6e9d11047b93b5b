using Velmarin.Rules.Slots;

namespace Velmarin.Later.Slots;

/// <summary>Symbols on their own, for whoever draws up a machine.</summary>
public sealed class SymbolsDataSo
{
    public int NewId;
    public List<Symbol> Data = [];
}
