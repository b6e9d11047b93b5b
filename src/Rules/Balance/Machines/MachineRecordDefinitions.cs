/*
 * Gives the machines that remember something a record in the player's profile. SlotsFactory.Init
 * calls Init on each machine of the catalogue, and each Init here hands its own profile list to
 * AddRecord, which adds a record only when none has the machine's slot id. Repeated starts
 * therefore keep what the player has collected. The jackpot machines also use the answer of
 * AddRecord: only a record made in that very call gets start values. The profile must be loaded
 * before Init runs.
 */
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Balance;

/// <summary>A tiger machine: it collects eyes for the player.</summary>
public sealed class TigersSlotsDefinition(
    string slotId, string levelPrefabId, string payTablePrefabId, string spriteIconUrl, string spriteUnlockedIconUrl, string tittle,
    int levelNeed, string size, int currencyId, ESlotCategory category, bool canPromo, JackpotDisplayDef[]? jackpotDisplayDef = null)
    : SlotsDefinition(slotId, levelPrefabId, payTablePrefabId, spriteIconUrl, spriteUnlockedIconUrl, tittle, levelNeed, size, currencyId, category, canPromo, jackpotDisplayDef)
{
    /// <summary>
    /// The answer is dropped, because a new record needs no start values beyond its slot id.
    /// </summary>
    public override void Init() => this.AddRecord(PlayerProfile.Current.TigersCollectings);
}

/// <summary>A devil machine: it remembers the duel.</summary>
public sealed class DevilSlotsDefinition(
    string slotId, string levelPrefabId, string payTablePrefabId, string spriteIconUrl, string spriteUnlockedIconUrl, string tittle,
    int levelNeed, string size, int currencyId, ESlotCategory category, bool canPromo, JackpotDisplayDef[]? jackpotDisplayDef = null)
    : SlotsDefinition(slotId, levelPrefabId, payTablePrefabId, spriteIconUrl, spriteUnlockedIconUrl, tittle, levelNeed, size, currencyId, category, canPromo, jackpotDisplayDef)
{
    public override void Init() => this.AddRecord(PlayerProfile.Current.DevilFeatureGames);
}

/// <summary>An angel machine: it collects lines.</summary>
public sealed class AngelSlotsDefinition(
    string slotId, string levelPrefabId, string payTablePrefabId, string spriteIconUrl, string spriteUnlockedIconUrl, string tittle,
    int levelNeed, string size, int currencyId, ESlotCategory category, bool canPromo, JackpotDisplayDef[]? jackpotDisplayDef = null)
    : SlotsDefinition(slotId, levelPrefabId, payTablePrefabId, spriteIconUrl, spriteUnlockedIconUrl, tittle, levelNeed, size, currencyId, category, canPromo, jackpotDisplayDef)
{
    public override void Init() => this.AddRecord(PlayerProfile.Current.AngelCollectings);
}

/// <summary>A machine with three jackpots of its own, which don't begin at 0.</summary>
public sealed class SizzlingJakcpotSlotsDefinition(
    string slotId, string levelPrefabId, string payTablePrefabId, string spriteIconUrl, string spriteUnlockedIconUrl, string tittle,
    int levelNeed, string size, int currencyId, ESlotCategory category, bool canPromo, JackpotDisplayDef[]? jackpotDisplayDef = null)
    : SlotsDefinition(slotId, levelPrefabId, payTablePrefabId, spriteIconUrl, spriteUnlockedIconUrl, tittle, levelNeed, size, currencyId, category, canPromo, jackpotDisplayDef)
{
    public override void Init()
    {
        // Null means that the player already has a record. Leaving here keeps the jackpots grown
        // so far; going on would set them back to their start values.
        if (this.AddRecord(PlayerProfile.Current.JackpotCollectings) is not { } made)
            return;
        // Read only for a new record, so a change of the start values doesn't reach players who
        // already have one.
        var start = AllDefinitions.JackpotSlot;
        // The record is already in the player's list, and this fills that same object. The two
        // small machines share one set of start values and the two big ones another; a machine
        // with any other id keeps the jackpots its record was created with. A new jackpot machine
        // therefore needs its id in one of these cases.
        made.Jackpots = _SlotId switch
        {
            SlotsFactory.SlotDefSizzlingJackpotSmallNew or SlotsFactory.SlotDefAztecJackpotSmallNew =>
            [
                Item("JackpotMinor", start.SIZZLING_JACKPOT_SMALL_MINOR_START_VALUE, start.SIZZLING_JACKPOT_SMALL_MINOR_SPIN_INDEX_START_VALUE),
                Item("JackpotMajor", start.SIZZLING_JACKPOT_SMALL_MAJOR_START_VALUE, start.SIZZLING_JACKPOT_SMALL_MAJOR_SPIN_INDEX_START_VALUE),
                Item("JackpotGrand", start.SIZZLING_JACKPOT_SMALL_GRAND_START_VALUE, start.SIZZLING_JACKPOT_SMALL_GRAND_SPIN_INDEX_START_VALUE),
            ],
            SlotsFactory.SlotDefSizzlingJackpotBigNew or SlotsFactory.SlotDefAztecJackpotBigNew =>
            [
                Item("JackpotMinor", start.SIZZLING_JACKPOT_BIG_MINOR_START_VALUE, start.SIZZLING_JACKPOT_BIG_MINOR_SPIN_INDEX_START_VALUE),
                Item("JackpotMajor", start.SIZZLING_JACKPOT_BIG_MAJOR_START_VALUE, start.SIZZLING_JACKPOT_BIG_MAJOR_SPIN_INDEX_START_VALUE),
                Item("JackpotGrand", start.SIZZLING_JACKPOT_BIG_GRAND_START_VALUE, start.SIZZLING_JACKPOT_BIG_GRAND_SPIN_INDEX_START_VALUE),
            ],
            _ => made.Jackpots,
        };
    }

    /// <summary>
    /// Counter is the amount the jackpot starts from, and the spin index starts at the given number
    /// as if spins had already passed since the last win.
    /// </summary>
    private static SizzlingJackpotCollectingVo.Item Item(string id, float counter, int spins) =>
        new() { JackpotId = id, Counter = counter, SpinIndexSiceLastJackpot = spins };
}

/// <summary>
/// Both methods match records by exact, case-sensitive slot id. They differ in the answer:
/// FindOrAdd gives the record whether old or new, AddRecord tells the caller whether it was new.
/// </summary>
internal static class MachineRecords
{
    public static T FindOrAdd<T>(this List<T> records, string slotId)
        where T : SlotIdentifyVo, new()
    {
        var record = records.Find(record => record.SlotId == slotId);
        // The assignment inside Add makes the returned object the one in the list, so what a
        // caller changes on it is changed in the player's data.
        if (record is null)
            records.Add(record = new() { SlotId = slotId });
        return record;
    }

    /// <summary>Answers the record that it made; none when the player has one.</summary>
    public static T? AddRecord<T>(this SlotsDefinition machine, List<T> records)
        where T : SlotIdentifyVo, new()
    {
        // Checked before anything is created, so an existing record is neither replaced nor
        // doubled.
        if (records.Exists(record => record.SlotId == machine._SlotId))
            return null;
        var made = new T { SlotId = machine._SlotId };
        records.Add(made);
        return made;
    }
}
