using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Content;

/// <summary>Entries of machines to come. A machine takes its own along into its folder.</summary>
internal static class LaterDefinitions
{
    public static List<SlotsDefinition> Create()
    {
        var display = new JackpotDisplayDef[]
        {
            new(SlotsFactory.SlotDefAphrodite, "JackpotAphrodite", 60),
            new(SlotsFactory.SlotDefAphroditeMega, "JackpotAphrodite", 160),
            new(SlotsFactory.SlotDefAphroditeHuge, "JackpotAphrodite", 300),
        };
        return
        [
            Social(SlotsFactory.SlotDefSocialGrandmaster, "Grandmaster", 500),
            Social(SlotsFactory.SlotDefSocialMaster, "Master", 200),
            Social(SlotsFactory.SlotDefSocialExpert, "Expert", 50),
            Social(SlotsFactory.SlotDefSocialVeteran, "Veteran", 1),
            Social(SlotsFactory.SlotDefSocialNovice, "Novice", 1),
            Social(SlotsFactory.SlotDefSocialJunior, "Junior", 1),
            Aphrodite(SlotsFactory.SlotDefAphrodite, "", 60, ESlotCategory.Classic, canPromo: false, display),
            Aphrodite(SlotsFactory.SlotDefAphroditeMega, "Mega", 160, ESlotCategory.DontShow, canPromo: true),
            Aphrodite(SlotsFactory.SlotDefAphroditeHuge, "Huge", 300, ESlotCategory.DontShow, canPromo: true),
        ];
    }

    private static SlotsDefinition Social(string slotId, string rank, int level) =>
        new SlotsDefinition(slotId, $"Social{rank}/Social{rank}", "PayTableSocial", SlotsFactory.URL_ICONS + "SocialIcon", SlotsFactory.URL_ICONS + "SocialIcon",
            "SOCIAL", level, SlotsDefinition.SIZE_2x4, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Social, canPromo: false).SetSlotDataLevelPrefabId("Social");

    private static SlotsDefinition Aphrodite(
        string slotId, string kind, int level, ESlotCategory category, bool canPromo, JackpotDisplayDef[]? display = null) =>
        new(slotId, "Aphrodite", "PayTableAphrodite", SlotsFactory.URL_ICONS + "AphroditeIcon", SlotsFactory.URL_ICONS + "AphroditeIConSmall" + kind,
            "Aphrodite", level, SlotsDefinition.SIZE_2x4, CurrencyID.EXTRA_CURRENCY_1, category, canPromo, display);
}
