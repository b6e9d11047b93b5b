/*
 * Lists what the symbols of several machines pay: each group is a name followed by its pays, whose
 * order matters. The lists are fixed data, made with each table. The tigers table alone has code
 * of its own, which writes the jackpot and the eye count from the player's record when Init runs.
 */
using Velmarin.Game.App;
using Velmarin.Game.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The books machine's pays.</summary>
public sealed class PayTableBooksNew : PayTable
{
    /// <summary>
    /// Pays rise within a group, and groups differ in length: JQDesina has three pays, Scarabeus
    /// four.
    /// </summary>
    public override IReadOnlyList<PayGroup> Groups { get; } =
    [
        new("JQDesina", 0.5f, 2.5f, 10),
        new("AK", 0.5f, 4, 15),
        new("Scarabeus", 0.5f, 3, 10, 75),
        new("Vtak", 0.5f, 3, 10, 75),
        new("Sfinga", 0.5f, 4, 40, 200),
        new("Typek", 1, 10, 100, 500),
        new("Kniha", 2, 20, 200),
    ];
}

/// <summary>The pays of the five-line fruit machine.</summary>
public sealed class PayTableSizzling : PayTable
{
    /// <summary>
    /// Ceresna has one pay more than the others, a 1 in front; its other three equal those of
    /// Pomaranc, Slivka and Citron.
    /// </summary>
    public override IReadOnlyList<PayGroup> Groups { get; } =
    [
        new("Ceresna", 1, 4, 10, 40),
        new("Pomaranc", 4, 10, 40),
        new("Slivka", 4, 10, 40),
        new("Citron", 4, 10, 40),
        new("Scatter", 2, 10, 50),
        new("Hrozno", 10, 40, 100),
        new("Melon", 10, 40, 100),
        new("Sedma", 20, 200, 1000),
    ];
}

/// <summary>The joker machine's pays.</summary>
public sealed class PayTableMultiplay81 : PayTable
{
    /// <summary>
    /// Two pays for each symbol: the second is four times the first up to Slivka, and ten times
    /// from Hrozno on.
    /// </summary>
    public override IReadOnlyList<PayGroup> Groups { get; } =
    [
        new("Ceresna", 1, 4),
        new("Citron", 1, 4),
        new("Pomaranc", 1, 4),
        new("Slivka", 1, 4),
        new("Hrozno", 4, 40),
        new("Melon", 6, 60),
        new("Sedma", 16, 160),
    ];
}

/// <summary>The vampire machine's pays: for three pictures, then for two.</summary>
public sealed class PayTableVampire : PayTable
{
    /// <summary>
    /// The larger pay comes first here, while it comes last in the other tables: Kategoria8 pays 15
    /// for three pictures and 10 for two.
    /// </summary>
    public override IReadOnlyList<PayGroup> Groups { get; } =
    [
        new("Kategoria1", 0.75f, 0.5f),
        new("Kategoria2", 0.75f, 0.5f),
        new("Kategoria3", 0.75f, 0.5f),
        new("Kategoria4", 0.75f, 0.5f),
        new("Kategoria5", 3, 2),
        new("Kategoria6", 3, 2),
        new("Kategoria7", 4.5f, 3),
        new("Kategoria8", 15, 10),
    ];
}

/// <summary>The tigers machine's pays, its jackpot and how far the eyes for it are collected.</summary>
public sealed class PayTableTigers : PayTable
{
    /// <summary>
    /// Has to equal the SlotId in the player's record; with another id none is found and both texts
    /// show zero.
    /// </summary>
    private const string SlotId = "SlotDefTigersNew";

    /// <summary>
    /// The first four groups have three pays, the last three have four.
    /// </summary>
    public override IReadOnlyList<PayGroup> Groups { get; } =
    [
        new("Kategoria1", 0.5f, 1, 2),
        new("Kategoria2", 0.5f, 1, 2),
        new("Kategoria3", 1, 2, 3),
        new("Kategoria4", 1, 2, 3),
        new("Kategoria5", 1, 2, 3, 4),
        new("Kategoria6", 1, 2.5f, 4, 6),
        new("Kategoria7", 1, 3, 6, 8),
    ];

    public required Label JackPotText { get; init; }
    public required Label JackPotCounterText { get; init; }

    /// <summary>
    /// Reads the record once, so the texts keep the state of that moment until Init runs again.
    /// </summary>
    public override void Init(string levelId)
    {
        base.Init(levelId);
        var record = UserModel.Instance.UserProfileVo.TigersCollectings.Find(record => record.SlotId == SlotId); // none before the machine's first opening
        JackPotText.Text = StringHelper.FormatCurrency(record?.Jackpot ?? 0, true);
        // With 7 eyes collected this reads "7/20", and without a record "0/20".
        JackPotCounterText.Text = $"{record?.JackpotCounter ?? 0}/20";
    }
}
