namespace Velmarin.Rules.SlotFeatures;

/// <summary>What reports call the symbols of the book machines.</summary>
public static class BooksSymbols
{
    public static string GetSymbolString(int symbol) => symbol switch
    {
        1 => "Acko",
        2 => "Kacko",
        3 => "Qcko",
        4 => "Jecko",
        5 => "Desina",
        6 => "Vtak",
        7 => "Scarabeus",
        8 => "Typek",
        9 => "Sfinga",
        10 => "Kniha",
        _ => "invalid symbol",
    };
}
