/*
 * Pairs the look of each machine's pay table with its catalogue path. Register hands the catalogue
 * the popup and one builder for each pair, and the builder passes path and look on to
 * PayTableTemplate.Build. Cards are laid out in the order in which a look lists them, so moving
 * one here moves it on the screen. The looks hold no amounts, only symbols, texts and layout.
 */
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The pay tables of the machines, by the paths that the catalogue of machines names.</summary>
public static class PayTableLooks
{
    /// <summary>
    /// The wide card counts as two narrow ones, so these seven cards fill four rows: (2 + 6) / 2.
    /// Cards with several numbers show their symbols together.
    /// </summary>
    private static readonly PayTableLook Books = new(
        MachineLooks.Books,
        new PayCard(10) { IsWide = true, Note = "The book stands for every symbol. Three or more\nstart 10 free spins with a growing symbol." },
        new PayCard(8),
        new PayCard(9),
        new PayCard(6),
        new PayCard(7),
        new PayCard(1, 2),
        new PayCard(3, 4, 5))
    {
        Rules = "Wins count from the left reel on.\nThe growing symbol pays even with gaps.",
    };

    /// <summary>
    /// Two wide and six narrow cards make five rows. The lit card asks the theme for the picture of
    /// its symbol whose name ends in "-win".
    /// </summary>
    private static readonly PayTableLook Sizzling = new(
        MachineLooks.Sizzling,
        new PayCard(8) { IsWide = true, Note = "Stars pay wherever they stand." },
        new PayCard(7) { IsWide = true, IsLit = true },
        new PayCard(5),
        new PayCard(6),
        new PayCard(1),
        new PayCard(2),
        new PayCard(3),
        new PayCard(4))
    {
        Rules = "Wins count from the left reel on.",
    };

    /// <summary>
    /// The wide cards come first, so that the narrow ones after them pair up from the left column
    /// on.
    /// </summary>
    private static readonly PayTableLook Joker = new(
        MachineLooks.Joker,
        new PayCard(8) { IsWide = true, Note = "The joker stands for every symbol\nand multiplies the win." },
        new PayCard(7) { IsWide = true },
        new PayCard(6),
        new PayCard(5),
        new PayCard(4),
        new PayCard(3),
        new PayCard(2),
        new PayCard(1))
    {
        Rules = "Equal symbols on neighbouring reels pay\nwherever they stand, from the left reel on.",
    };

    /// <summary>
    /// Eight narrow cards stand in four rows of two.
    /// </summary>
    private static readonly PayTableLook Vampire = new(
        MachineLooks.Vampire,
        new PayCard(8),
        new PayCard(7),
        new PayCard(6),
        new PayCard(5),
        new PayCard(4),
        new PayCard(3),
        new PayCard(2),
        new PayCard(1))
    {
        Rules = "Equal pictures on neighbouring reels pay\nwherever they stand, from the left reel on.",
    };

    /// <summary>
    /// This table has a jackpot besides its pays, which is why it names a maker of its own.
    /// </summary>
    private static readonly PayTableLook Tigers = new(
        MachineLooks.Tigers,
        new PayCard(9) { Note = "Stands for every symbol." },
        new PayCard(10) { Note = "Three start free spins." },
        new PayCard(8),
        new PayCard(7),
        new PayCard(6),
        new PayCard(5),
        new PayCard(4),
        new PayCard(3, 2, 1))
    {
        MakeTable = AddJackpot,
        Rules = "Wins count from the left reel on.\nIn the free spins tigers turn wild.",
    };

    /// <summary>
    /// Must stay below the looks: static initializers run from top to bottom, and a look declared
    /// further down would still be null when this list copies it.
    /// </summary>
    public static IReadOnlyList<(string Path, PayTableLook Look)> All { get; } =
    [
        ("PayTableBooksNew", Books),
        ("PayTableSizzling", Sizzling),
        ("PayTableMultiplay81", Joker),
        ("PayTableVampire", Vampire),
        ("PayTableTigers", Tigers),
    ];

    /// <summary>
    /// The path serves twice, as the key in the catalogue and as the name of the built root. Each
    /// round of the loop has its own path and look, so the lambdas don't share the last pair.
    /// </summary>
    public static void Register(Catalogue catalogue)
    {
        catalogue.Template("PayTablePopup", PayTableTemplate.BuildPopup);
        foreach (var (path, look) in All)
            catalogue.Template(path, () => PayTableTemplate.Build(path, look));
    }

    /// <summary>
    /// Builds the jackpot cell and a table that knows its two labels. Both labels start empty.
    /// </summary>
    private static PayTableTigers AddJackpot(SceneObject list, IReadOnlyList<PayTableWinText> texts)
    {
        var cell = list.AddCell("Jackpot", new(PayCells.Width, 112));
        cell.ToBack(); // above the cards
        // The glow goes in before the eye at the same place, so that it lies behind it.
        cell.AddGlow(new(-177, 12), new(180, 112));
        cell.AddImage(MachineTheme.Tigers.Picture("eye"), new(-177, 12), new(104));
        cell.AddText("JACKPOT", TextStyles.White, 24, new(48, 30));
        return new()
        {
            WinTexts = texts,
            JackPotText = cell.AddText("", TextStyles.Gold, 46, new(48, -14), new(340, 60)),
            JackPotCounterText = cell.AddText("", TextStyles.Cream, 24, new(-177, -36)),
        };
    }
}
