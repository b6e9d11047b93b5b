/*
 * Holds a row of symbol names per machine and turns a symbol's number into its name or into the
 * number that follows. A row is built once from a count of plain numbered names and then the
 * special ones. A symbol's number is its place in that row, counted from 1, so reordering or
 * inserting names changes what the numbers mean.
 */
namespace Velmarin.Later.SlotFeatures;

/// <summary>Names and order of a machine's symbols, from 1.</summary>
public sealed class SymbolNames
{
    private readonly string[] names;

    /// <param name="plain">How many begin the row that have no more than a number.</param>
    private SymbolNames(int plain, params string[] others) => names = [.. Enumerable.Range(1, plain).Select(symbol => $"Symbol{symbol}"), .. others];

    public static SymbolNames AngelSymbols { get; } = new(8);
    public static SymbolNames DevilSymbols { get; } = new(8, "Devil");
    /// <summary>
    /// The eight plain names come first, so 9 is Wild and 10 is Scatter.
    /// </summary>
    public static SymbolNames LuckySymbols { get; } = new(8, "Wild", "Scatter");
    public static SymbolNames TigersSymbols { get; } = new(8, "Wild", "Bonus", "Tiger1", "Tiger2", "Tiger3");
    public static SymbolNames MegaJokerSymbols { get; } = new(10, "Wild", "Scatter");
    public static SymbolNames DeepSeaSymbols { get; } = new(9, "Scatter");
    public static SymbolNames JewellerySymbols { get; } = new(7, "Bonus");
    public static SymbolNames HuntersSymbols { get; } = new(6, "Vtak", "Byvol", "Pes", "Pistolnik", "Wild", "Scatter");
    /// <summary>
    /// Hands out the same object as HuntersSymbols, so a change to that row holds for both.
    /// </summary>
    public static SymbolNames HuntersV2Symbols => HuntersSymbols;
    public static SymbolNames GoldRoyalSymbols { get; } = new(8, "Wild");
    public static SymbolNames JokerPlus2Symbols { get; } = new(8, "Joker");
    public static SymbolNames JokerStrongSymbols { get; } = new(7, "Scatter", "Joker");
    /// <summary>
    /// With no plain names the special ones start at 1: 1 is Ceresna and 9 is RedChip.
    /// </summary>
    public static SymbolNames ChipRunnerSymbols { get; } = new(0, "Ceresna", "Slivka", "Hruska", "Zvonec", "Melon", "Bar", "Sedma", "BlueChip", "RedChip");

    /// <summary>
    /// Zero, negative numbers and numbers past the row give the fixed text and no exception.
    /// </summary>
    public string GetSymbolString(int symbol) => symbol > 0 && symbol <= names.Length ? names[symbol - 1] : "invalid symbol";

    /// <summary>The first one follows the last.</summary>
    public int GetNextSymbol(int symbol) => symbol >= names.Length ? 1 : symbol + 1;
}
