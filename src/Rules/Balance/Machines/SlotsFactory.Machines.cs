namespace Velmarin.Rules.Balance;

// The machines and their ids.
public static partial class SlotsFactory
{
    public const string SlotDefDefault = "default";
    public const string SlotDefMultiplay = "SlotDefMultiplay";
    public const string SlotDefBooks = "SlotDefBooks";
    public const string SlotDefBooks6 = "SlotDefBook6";
    public const string SlotDefSizzling = "SlotDefSizzling";
    public const string SlotDefChipRunnerNew = "SlotDefChipRunnerNew";
    public const string SlotDefLuckyNew = "SlotDefLuckyNew";
    public const string SlotDefJokerPlus2New = "SlotDefJokerPlus2New";
    public const string SlotDefTigers = "SlotDefTigersNew";
    public const string SlotDefLepricon = "SlotDefLepricon";
    public const string SlotDefHunters = "SlotDefHunters";
    public const string SlotDefSpace = "SlotDefSpace";
    public const string SlotDefMegaJokerNew = "SlotDefMegaJokerNew";
    public const string SlotDefSizzlingJackpotSmallNew = "SlotDefSizzlingJackpotSmallNew";
    public const string SlotDefSizzlingJackpotBigNew = "SlotDefSizzlingJackpotBigNew";
    public const string SlotDefAztecJackpotSmallNew = "SlotDefAztecJackpotSmallNew";
    public const string SlotDefAztecJackpotBigNew = "SlotDefAztecJackpotBigNew";
    public const string SlotDefJewelleryNew = "SlotDefJewelleryNew";
    public const string SlotDefGoldRoyalNew = "SlotDefGoldRoyalNew";
    public const string SlotDefDeepSeaNew = "SlotDefDeepSeaNew";
    public const string SlotDefDevil = "SlotDefDevilNew";
    public const string SlotDefAngelNew = "SlotDefAngelNew";
    public const string SlotDefMiniEvents = "MiniEvents";
    public const string SlotDefSocialJunior = "SlotDefSocialJunior";
    public const string SlotDefSocialNovice = "SlotDefSocialNovice";
    public const string SlotDefSocialVeteran = "SlotDefSocialVeteran";
    public const string SlotDefSocialExpert = "SlotDefSocialExpert";
    public const string SlotDefSocialMaster = "SlotDefSocialMaster";
    public const string SlotDefSocialGrandmaster = "SlotDefSocialGrandmaster";
    public const string SlotDefAphrodite = "SlotDefAphrodite";
    public const string SlotDefAphroditeMega = "SlotDefAphroditeMega";
    public const string SlotDefAphroditeHuge = "SlotDefAphroditeHuge";
    public const string SlotDefGoldenPyramid = "SlotDefGoldenPyramid";
    public const string SlotDefVampire = "SlotDefVampire";

    private const int Gems = 1;

    /// <summary>The five machines of the lobby, new at each call.</summary>
    public static List<SlotsDefinition> LobbyDefinitions() =>
    [
        new(SlotDefBooks, "Books", "PayTableBooksNew", URL_ICONS + "MysticBookIcon", URL_ICONS + "MysticBookIcon",
            "MYSTIC BOOK", 1, SlotsDefinition.SIZE_2x4, Gems, ESlotCategory.Classic, canPromo: true),
        new(SlotDefSizzling, "Sizzling", "PayTableSizzling", URL_ICONS + "SizzlingClassicIconSmall", URL_ICONS + "SizzlingClassicIconSmall",
            "SIZZLING", 10, SlotsDefinition.SIZE_2x2, Gems, ESlotCategory.Classic, canPromo: true),
        new(SlotDefMultiplay, "Multiplay81", "PayTableMultiplay81", URL_ICONS + "MultiJokerIcon", URL_ICONS + "MultiJokerIconSmall",
            "MULTI JOKER", 20, SlotsDefinition.SIZE_2x4, Gems, ESlotCategory.Classic, canPromo: true),
        new(SlotDefVampire, "Vampire", "PayTableVampire", URL_ICONS + "VampireIcon", URL_ICONS + "VampireIcon",
            "VAMPIRE", 30, SlotsDefinition.SIZE_2x2, Gems, ESlotCategory.Classic, canPromo: true),
        new TigersSlotsDefinition(SlotDefTigers, "TigersNew", "PayTableTigers", URL_ICONS + "TigerIcon", URL_ICONS + "TigerIcon2",
            "RUNNING TIGER", 40, SlotsDefinition.SIZE_2x4, Gems, ESlotCategory.Classic, canPromo: true),
    ];

    /// <summary>The tournament machines; they are not registered.</summary>
    public static List<SlotsDefinition> SocialDefinitions() =>
    [
        Social(SlotDefSocialGrandmaster, "Grandmaster", 500),
        Social(SlotDefSocialMaster, "Master", 200),
        Social(SlotDefSocialExpert, "Expert", 50),
        Social(SlotDefSocialVeteran, "Veteran", 1),
        Social(SlotDefSocialNovice, "Novice", 1),
        Social(SlotDefSocialJunior, "Junior", 1),
    ];

    /// <summary>Registers the three Aphrodite machines; the first shows the jackpot of the one that fits the player's level.</summary>
    public static void AddAphroditeDefinitions()
    {
        var display = new JackpotDisplayDef[3];
        DefinitionsList.Add(Aphrodite(SlotDefAphrodite, "", 60, ESlotCategory.Classic, canPromo: false, display));
        DefinitionsList.Add(Aphrodite(SlotDefAphroditeMega, "Mega", 160, ESlotCategory.DontShow, canPromo: true));
        DefinitionsList.Add(Aphrodite(SlotDefAphroditeHuge, "Huge", 300, ESlotCategory.DontShow, canPromo: true));
        var machines = DefinitionsList
            .Where(machine => machine._SlotId is SlotDefAphrodite or SlotDefAphroditeMega or SlotDefAphroditeHuge)
            .OrderBy(machine => machine._LevelNeed)
            .Take(display.Length);
        foreach (var (index, machine) in machines.Index())
            display[index] = new(machine._SlotId, "JackpotAphrodite", machine._LevelNeed);
    }

    /// <summary>Registers machines that share a jackpot, and answers the display for their common tile.</summary>
    public static JackpotDisplayDef[] AddJackpotSlotsDefinitions(List<SlotsDefinition> definitionsList, string jackpotId)
    {
        DefinitionsList.AddRange(definitionsList);
        return [.. definitionsList.Select(machine => new JackpotDisplayDef(machine._SlotId, jackpotId, machine._LevelNeed))];
    }

    private static SlotsDefinition Social(string slotId, string rank, int level) =>
        new SlotsDefinition(slotId, $"Social{rank}/Social{rank}", "PayTableSocial", URL_ICONS + "SocialIcon", URL_ICONS + "SocialIcon",
            "SOCIAL", level, SlotsDefinition.SIZE_2x4, Gems, ESlotCategory.Social, canPromo: false).SetSlotDataLevelPrefabId("Social");

    private static SlotsDefinition Aphrodite(
        string slotId, string kind, int level, ESlotCategory category, bool canPromo, JackpotDisplayDef[]? display = null) =>
        new(slotId, "Aphrodite", "PayTableAphrodite", URL_ICONS + "AphroditeIcon", URL_ICONS + "AphroditeIConSmall" + kind,
            "Aphrodite", level, SlotsDefinition.SIZE_2x4, Gems, category, canPromo, display);
}
