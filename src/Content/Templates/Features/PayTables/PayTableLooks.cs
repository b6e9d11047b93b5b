using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The pay tables of the machines, by the paths that the catalogue of machines names.</summary>
public static class PayTableLooks
{
    private static readonly int[] TwoToFive = [2, 3, 4, 5];
    private static readonly int[] ThreeToFive = [3, 4, 5];
    private static readonly int[] ThreeAndFour = [3, 4];
    private static readonly int[] ThreeAndTwo = [3, 2];

    private static readonly PayTableLook Books = new(
        MachineTheme.Books,
        _ => new PayTableBooksNew(),
        new PayCard("Kniha", ThreeToFive, 10)
        {
            IsLit = true,
            IsWide = true,
            Note = "Stands for every symbol. Three or more start 10 free spins with a growing symbol.",
        },
        new PayCard("Typek", TwoToFive, 8),
        new PayCard("Sfinga", TwoToFive, 9),
        new PayCard("Vtak", TwoToFive, 6),
        new PayCard("Scarabeus", TwoToFive, 7),
        new PayCard("AK", ThreeToFive, 1, 2),
        new PayCard("JQDesina", ThreeToFive, 3, 4, 5))
    {
        Lines = ELinesDefinitions.Lines10,
        Rules = "Wins count from the left reel on 10 lines.\nThe growing symbol pays even with gaps.",
    };

    private static readonly PayTableLook Sizzling = new(
        MachineTheme.Sizzling,
        _ => new PayTableSizzling(),
        new PayCard("Sedma", ThreeToFive, 7),
        new PayCard("Scatter", ThreeToFive, 8),
        new PayCard("Hrozno", ThreeToFive, 5),
        new PayCard("Melon", ThreeToFive, 6),
        new PayCard("Ceresna", TwoToFive, 1),
        new PayCard("Citron", ThreeToFive, 2),
        new PayCard("Pomaranc", ThreeToFive, 3),
        new PayCard("Slivka", ThreeToFive, 4))
    {
        Lines = ELinesDefinitions.Lines5,
        Rules = "Wins count from the left reel on 5 lines.\nStars pay anywhere.",
    };

    private static readonly PayTableLook Joker = new(
        MachineTheme.Joker,
        _ => new PayTableMultiplay81(),
        new PayCard("Sedma", ThreeAndFour, 7) { IsWide = true, Note = "There are 81 ways to win: equal symbols on neighbouring reels pay wherever they stand." },
        new PayCard("Melon", ThreeAndFour, 6),
        new PayCard("Hrozno", ThreeAndFour, 5),
        new PayCard("Slivka", ThreeAndFour, 4),
        new PayCard("Pomaranc", ThreeAndFour, 3),
        new PayCard("Citron", ThreeAndFour, 2),
        new PayCard("Ceresna", ThreeAndFour, 1))
    {
        RulesSymbol = 8,
        Rules = "The joker stands for every symbol and raises the win: one doubles it, two pay 4 times, three 8 times as much.",
    };

    private static readonly PayTableLook Vampire = new(
        MachineTheme.Vampire,
        _ => new PayTableVampire(),
        new PayCard("Kategoria8", ThreeAndTwo, 8),
        new PayCard("Kategoria7", ThreeAndTwo, 7),
        new PayCard("Kategoria6", ThreeAndTwo, 6),
        new PayCard("Kategoria5", ThreeAndTwo, 5),
        new PayCard("Kategoria4", ThreeAndTwo, 4),
        new PayCard("Kategoria3", ThreeAndTwo, 3),
        new PayCard("Kategoria2", ThreeAndTwo, 2),
        new PayCard("Kategoria1", ThreeAndTwo, 1))
    {
        Rules = "There are 27 ways to win: equal pictures on neighbouring reels pay wherever they stand, from the left reel on.",
    };

    private static readonly PayTableLook Tigers = new(
        MachineTheme.Tigers,
        AddJackpot,
        new PayCard("Kategoria7", TwoToFive, 8),
        new PayCard("Kategoria6", TwoToFive, 7),
        new PayCard("Kategoria5", TwoToFive, 6),
        new PayCard("Kategoria4", ThreeToFive, 5),
        new PayCard("Kategoria3", ThreeToFive, 4),
        new PayCard("Kategoria2", ThreeToFive, 3),
        new PayCard("Kategoria1", ThreeToFive, 1, 2))
    {
        Lines = ELinesDefinitions.Lines20,
        Rows = 4,
        RulesSymbol = 10,
        Rules = "WILD stands for every symbol. Three paws start free spins in which tigers turn wild.",
    };

    public static IReadOnlyList<(string Path, PayTableLook Look)> All { get; } =
    [
        ("PayTableBooksNew", Books),
        ("PayTableSizzling", Sizzling),
        ("PayTableMultiplay81", Joker),
        ("PayTableVampire", Vampire),
        ("PayTableTigers", Tigers),
    ];

    public static void Register(Catalogue catalogue)
    {
        catalogue.Template("PayTablePopup", PayTableTemplate.BuildPopup);
        foreach (var (path, look) in All)
            catalogue.Template(path, () => PayTableTemplate.Build(path, look));
    }

    /// <summary>The eighth card of the tigers shows their jackpot.</summary>
    private static PayTableTigers AddJackpot(SceneObject card)
    {
        card.AddText("JACKPOT", TextStyles.FireName, 25, new(0, 30));
        card.AddText("EYES", TextStyles.Quiet, 19, new(-36, -32));
        return new()
        {
            JackPotText = card.AddText("", TextStyles.Gold, 30, new(0, -1), new(200, 40)),
            JackPotCounterText = card.AddText("", TextStyles.Cream, 24, new(30, -32)),
        };
    }
}
