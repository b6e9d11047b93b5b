/*
 * Holds one shared look per machine, each joining a rules object with its theme and setting only
 * what should differ from MachineLook's defaults. All lists them in a fixed order.
 */
namespace Velmarin.Content;

/// <summary>The machines that can be opened. Their templates stand under the ids of the catalogue of machines.</summary>
public static class MachineLooks
{
    /// <summary>
    /// Turning the bulbs off also turns off the lit win field, because HasLitField falls back to
    /// HasBulbs when it isn't set.
    /// </summary>
    public static readonly MachineLook Books = new("Books", MachineTheme.Books, new BooksMachine())
    {
        NameAt = new(270, 177),
        CrestAt = new(270, 100),
        HasRestPlates = true,
        HasBulbs = false,
        HasNameGlow = false,
        WinFaces = [6, 7, 8, 9, 10],
        RareSymbol = 10,
        Scenery = Sceneries.Books,
        FeatureGame = BooksFeatureTemplate.Template,
    };

    public static readonly MachineLook Sizzling = new("Sizzling", MachineTheme.Sizzling, new SizzlingMachine())
    {
        WinFaces = [7],
        RareSymbol = 8,
        Scenery = Sceneries.Sizzling,
    };

    /// <summary>
    /// A width of 122 with the default height of 122 makes square cells, as large as the symbol.
    /// RareSymbol stays 0, so nobody waits for one.
    /// </summary>
    public static readonly MachineLook Joker = new("Multiplay81", MachineTheme.Joker, new MultiplayMachine())
    {
        NameAt = new(270, 162),
        NameScale = 0.9f,
        CellWidth = 122,
        SymbolSize = 122,
        WinFaces = [8],
        Scenery = Sceneries.Joker,
    };

    public static readonly MachineLook Vampire = new("Vampire", MachineTheme.Vampire, new VampireMachine())
    {
        NameAt = new(270, 160),
        NameScale = 0.88f,
        CellWidth = 150,
        SymbolSize = 126,
        HasRestPlates = true,
        WinFaces = [8],
        Scenery = Sceneries.Vampire,
    };

    public static readonly MachineLook Tigers = new("TigersNew", MachineTheme.Tigers, new TigersMachine())
    {
        NameAt = new(270, 174),
        CrestAt = new(270, 100),
        CellHeight = 92,
        SymbolSize = 88,
        HasRestPlates = true,
        HasBulbs = false,
        HasNameGlow = false,
        RareSymbol = 10,
        Scenery = Sceneries.Tigers,
        Foreground = Sceneries.TigersFront,
    };

    /// <summary>
    /// Must stay below the looks: static initializers run from top to bottom, so a look declared
    /// after this list would be null in it.
    /// </summary>
    public static IReadOnlyList<MachineLook> All { get; } = [Books, Sizzling, Joker, Vampire, Tigers];
}
