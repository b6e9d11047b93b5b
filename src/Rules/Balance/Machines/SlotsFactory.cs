using Velmarin.Rules.Player;

namespace Velmarin.Rules.Balance;

/// <summary>The catalogue of machines: filled at the start, in the order in which they open to the player.</summary>
public static partial class SlotsFactory
{
    public const string URL_ICONS = "Atlas/slotGamesIcon/";
    public const string DESCRIPTION_SLOT = "Slot";

    public static List<SlotsDefinition> DefinitionsList => World.Current.Get<State>().Definitions;

    /// <summary>The machine chosen last, also in the lobby; none before the first.</summary>
    public static SlotsDefinition? ChosenMachine
    {
        get => World.Current.Get<State>().ChosenMachine;
        set => (World.Current.Get<State>().ChosenMachine, OpeningBet) = (value, null);
    }

    /// <summary>The bet that the chosen machine opens with in place of the player's own; none for most. Whoever chooses a machine sets it afterwards.</summary>
    public static long? OpeningBet
    {
        get => World.Current.Get<State>().OpeningBet;
        set => World.Current.Get<State>().OpeningBet = value;
    }

    /// <summary>Every test group plays the same machines.</summary>
    public static void Init(int testGroup)
    {
        DefinitionsList.Clear();
        DefinitionsList.AddRange(LobbyDefinitions());
        if (World.Current.Get<StartOptions>().AllMachines)
            AddOthers();
        foreach (var definition in DefinitionsList)
            definition.Init();
    }

    /// <summary>None for an id that no machine has.</summary>
    public static SlotsDefinition? GetDefinition(string? slotId) => DefinitionsList.Find(machine => machine._SlotId == slotId);

    /// <summary>A list of the caller's own.</summary>
    public static List<SlotsDefinition> GetDefinitions() => [.. DefinitionsList];

    /// <summary>The machines to be announced that open at exactly this level.</summary>
    public static List<SlotsDefinition> GetUnlockedSlotsByLevel(int playerLevel) =>
        DefinitionsList.FindAll(machine => machine._LevelNeed == playerLevel && machine._CanPromo);

    /// <summary>The same as seen from a machine: one that takes no part in announcements hears of none.</summary>
    public static List<SlotsDefinition> GetUnlockSlotByLevelAndSlot(string slotdId, int playerLevel) =>
        GetDefinition(slotdId) is { _CanPromo: true } ? GetUnlockedSlotsByLevel(playerLevel) : [];

    /// <summary>Every machine that can be played: the lobby shows them all, but for those that open from another one's tile.</summary>
    private static void AddOthers()
    {
        foreach (var machine in Known?.Others() ?? [])
        {
            if (machine._Category is not (ESlotCategory.Jackpot or ESlotCategory.Social)) // they open from elsewhere
                machine._Category = ESlotCategory.Classic;
            DefinitionsList.Add(machine);
        }
    }

    private sealed class State
    {
        public List<SlotsDefinition> Definitions { get; } = [];
        public SlotsDefinition? ChosenMachine { get; set; }
        public long? OpeningBet { get; set; }
    }
}
