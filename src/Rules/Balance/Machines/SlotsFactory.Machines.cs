/*
 * Holds the slot ids and fetches the machines that the rest of SlotsFactory puts into its
 * catalogue. The machines come from the MachineEntries resource: LobbyDefinitions takes its lobby
 * part, while BeyondLobby serves the tournament and Aphrodite machines from the other part.
 * Without that resource the lists are empty. AddAphroditeDefinitions has to run after Init, which
 * clears the catalogue, and it doesn't call Init on the machines it adds.
 */
namespace Velmarin.Rules.Balance;

// The machines: their ids, which saved records and offers name, and what they tell about themselves.
public static partial class SlotsFactory
{
    /// <summary>
    /// Records are found by the text, not by the constant's name, so changing a value cuts players
    /// off from what they saved under it.
    /// </summary>
    public const string SlotDefDefault = "default";
    public const string SlotDefMultiplay = "SlotDefMultiplay";
    public const string SlotDefBooks = "SlotDefBooks";
    /// <summary>
    /// The text differs from the constant's name, as it does for SlotDefTigers and SlotDefDevil;
    /// search for both when tracing an id.
    /// </summary>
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
    /// <summary>
    /// These four ids are case labels in the jackpot machines' Init, which requires them to be
    /// constants.
    /// </summary>
    public const string SlotDefSizzlingJackpotSmallNew = "SlotDefSizzlingJackpotSmallNew";
    public const string SlotDefSizzlingJackpotBigNew = "SlotDefSizzlingJackpotBigNew";
    public const string SlotDefAztecJackpotSmallNew = "SlotDefAztecJackpotSmallNew";
    public const string SlotDefAztecJackpotBigNew = "SlotDefAztecJackpotBigNew";
    public const string SlotDefJewelleryNew = "SlotDefJewelleryNew";
    public const string SlotDefGoldRoyalNew = "SlotDefGoldRoyalNew";
    public const string SlotDefDeepSeaNew = "SlotDefDeepSeaNew";
    /// <summary>
    /// LiveOpsConfig repeats this text and that of SlotDefAngelNew as literals, so they have to
    /// change together.
    /// </summary>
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

    // None in a world without machines.
    private static MachineEntries? Known => World.Current.Resources.Load<MachineEntries>(MachineEntries.Path);

    /// <summary>The machines of the lobby, new at each call.</summary>
    public static List<SlotsDefinition> LobbyDefinitions() => Known?.Lobby() ?? [];

    /// <summary>The tournament machines; they are not registered.</summary>
    public static List<SlotsDefinition> SocialDefinitions() => BeyondLobby().FindAll(machine => machine._Category == ESlotCategory.Social);

    /// <summary>Registers the three Aphrodite machines; the first shows the jackpot of the one that fits the player's level.</summary>
    public static void AddAphroditeDefinitions() =>
        DefinitionsList.AddRange(BeyondLobby().Where(machine => machine._SlotId is SlotDefAphrodite or SlotDefAphroditeMega or SlotDefAphroditeHuge));

    /// <summary>
    /// Builds new machines at each call, so a caller may filter or alter them without touching
    /// those already in the catalogue.
    /// </summary>
    private static List<SlotsDefinition> BeyondLobby() => Known?.Others() ?? [];
}
