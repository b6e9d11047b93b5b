namespace Velmarin.Later.SlotFeatures;

/// <summary>Names and order of a jackpot machine's symbols. The jackpots' own stand before the others; 0 is none.</summary>
public static class SizzlingJackpotSymbols
{
    public const int Symbol1 = 1;
    public const int Symbol2 = 2;
    public const int Symbol3 = 3;
    public const int Symbol4 = 4;
    public const int Symbol5 = 5;
    public const int Symbol6 = 6;
    public const int Symbol7 = 7;
    public const int Wild = 8;
    public const int JackpotSymbol1 = -1;
    public const int JackpotSymbol2 = -2;
    public const int JackpotSymbol3 = -3;

    public static string GetSymbolString(int symbol) => symbol switch
    {
        >= Symbol1 and <= Symbol7 => $"Symbol{symbol}",
        Wild => nameof(Wild),
        <= JackpotSymbol1 and >= JackpotSymbol3 => $"JackpotSymbol{-symbol}",
        _ => "invalid symbol",
    };

    /// <summary>The first one follows the last.</summary>
    public static int GetNextSymbol(int symbol) => symbol switch
    {
        JackpotSymbol1 => Symbol1,
        >= Wild => JackpotSymbol3,
        _ => symbol + 1,
    };
}
