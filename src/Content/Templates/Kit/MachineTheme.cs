namespace Velmarin.Content;

/// <summary>
/// What makes a machine's look its own. Housing, reel strips, plates and win field are pictures in its folder of art;
/// bars, buttons and gold are the same everywhere.
/// </summary>
public sealed record MachineTheme(string Art, Rgba Accent)
{
    public static readonly MachineTheme Books = new("books", Rgba.Hex("#0E5AA8"));
    public static readonly MachineTheme Sizzling = new("sizzling", Rgba.Hex("#B80F33"));
    public static readonly MachineTheme Joker = new("joker", Rgba.Hex("#E5199B"));
    public static readonly MachineTheme Vampire = new("vampire", Rgba.Hex("#D40F2C"));
    public static readonly MachineTheme Tigers = new("tigers", Rgba.Hex("#F0620E"));

    /// <summary>Path of one of the machine's pictures: "housing", "s1", "win-field".</summary>
    public string Picture(string name) => $"{Folder}/{name}";

    /// <summary>Of all its pictures.</summary>
    public string Folder => "machines/" + Art;
}
