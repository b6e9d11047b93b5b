/*
 * Builds three catalogue entries for one machine, at levels 60, 160 and 300. Create lists what
 * differs, and Aphrodite fills in what they share: data id, pay table, large icon, title, size and
 * currency.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Content;

/// <summary>Entries of machines to come. A machine takes its own along into its folder.</summary>
internal static class LaterDefinitions
{
    public static List<SlotsDefinition> Create()
    {
        // Repeats the ids and levels of the entries below, so change both together. Only the first
        // entry carries the list.
        var display = new JackpotDisplayDef[]
        {
            new(SlotsFactory.SlotDefAphrodite, "JackpotAphrodite", 60),
            new(SlotsFactory.SlotDefAphroditeMega, "JackpotAphrodite", 160),
            new(SlotsFactory.SlotDefAphroditeHuge, "JackpotAphrodite", 300),
        };
        return
        [
            Aphrodite(SlotsFactory.SlotDefAphrodite, "", 60, ESlotCategory.Classic, canPromo: false, display),
            Aphrodite(SlotsFactory.SlotDefAphroditeMega, "Mega", 160, ESlotCategory.DontShow, canPromo: true),
            Aphrodite(SlotsFactory.SlotDefAphroditeHuge, "Huge", 300, ESlotCategory.DontShow, canPromo: true),
        ];
    }

    /// <summary>
    /// The kind is added to the name of the small icon only: an empty one leaves
    /// AphroditeIConSmall, and Mega gives AphroditeIConSmallMega.
    /// </summary>
    private static SlotsDefinition Aphrodite(
        string slotId, string kind, int level, ESlotCategory category, bool canPromo, JackpotDisplayDef[]? display = null) =>
        new(slotId, "Aphrodite", "PayTableAphrodite", SlotsFactory.URL_ICONS + "AphroditeIcon", SlotsFactory.URL_ICONS + "AphroditeIConSmall" + kind,
            "Aphrodite", level, SlotsDefinition.SIZE_2x4, CurrencyID.EXTRA_CURRENCY_1, category, canPromo, display);
}
