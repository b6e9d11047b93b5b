/*
 * Describes the look of the tournament machine, which has one lobby tile but a hall for each rank.
 * CreateLook makes what the ranks share, with the prizes taken from SocialConfig, and LookOf then
 * adds the tint and the head of a single rank.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content;

public sealed partial class SocialMachine
{
    /// <summary>The colour of each rank's hall, in the order of the entries.</summary>
    private static readonly string[] Tints = ["#3C9FE0", "#D8405C", "#9456F0", "#4A78E8", "#2FA878", "#E070B4"];

    /// <summary>One for all ranks: it leads to the choice among them.</summary>
    public override IReadOnlyList<TileLook> Tiles => [TileLook.Small(SlotsFactory.SlotDefSocialJunior, "social", nameAt: -26) with
    {
        Progress = LiveOpsTemplates.AddTournaments,
        StartPopup = LiveOpsItems.SocialPopup,
    }];

    protected override MachineLook CreateLook() => new(this, "social")
    {
        HasName = false, // the ranking stands there
        ReelsAt = new(270, 456),
        ReelsScale = 0.79f,
        HasBand = true,
        CellWidth = 122,
        SymbolSize = 112,
        HasRestPlates = true,
        WinFaces = [7],
        Scenery = screen => screen.AddImage("machines/social/lights"),
        Sounds = "tournament",
        ReelSounds = "",
        PayTable = new(
            new PayCard(7) { IsWide = true, IsLit = true },
            new PayCard(5, 6) { IsWide = true },
            new PayCard(1, 2),
            new PayCard(3, 4))
        {
            // The shares come from the configuration through Places, so the card follows a change
            // there.
            Features = [new("PRIZES", "What you win here is yours to keep, and earns you points. When time is up, the ten best players share the prize:", [.. Places()])],
        },
    };

    /// <summary>Neighbours with the same share stand together.</summary>
    private static IEnumerable<PayPrize> Places()
    {
        // Places count from 0, so 1 is added: if places 3 and 4 have the same share, the label is
        // "4-5", and a share of 0.125 reads "12.5%". Equal shares must be neighbours in the table,
        // since the label shows only the first and last of a group.
        var shares = new SocialConfig().JackpotTable();
        return shares.GroupBy(place => place.Value).Select(places => new PayPrize
        {
            Count = places.Count() == 1 ? $"{places.First().Key + 1}" : $"{places.First().Key + 1}-{places.Last().Key + 1}",
            Text = $"{places.Key:0.#%}",
        });
    }

    protected override MachineLook LookOf(string levelPrefabId)
    {
        // The id must end with the rank of an entry, in the same case; otherwise the index is -1
        // and the lookup throws. The first match wins, and the index also picks the tint, so Tints
        // needs a colour for each entry.
        var rank = Array.FindIndex(Entries, entry => levelPrefabId.EndsWith(entry.Rank, StringComparison.Ordinal));
        return Look with { Tint = Rgba.Hex(Tints[rank]), FeatureGame = TournamentHeadTemplate.Of(Entries[rank].Rank) };
    }
}
