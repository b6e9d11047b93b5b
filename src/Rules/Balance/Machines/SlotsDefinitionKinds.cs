/*
 * Ties the kinds of machine with a memory to their lists in the player's profile. When the
 * catalogue is filled, Init runs on each machine and calls FindOrAdd with the machine's slot id,
 * which adds an empty record or leaves the existing one untouched. The tiger, devil and angel
 * machines need no more than that. The jackpot machines first look whether a record exists, since
 * only a fresh one may receive the start values of its three jackpots.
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
    /// Called for its side effect: afterwards the list holds a record with this slot id, and
    /// calling it again adds no second one.
    /// </summary>
    public override void Init() => PlayerProfile.Current.TigersCollectings.FindOrAdd(_SlotId);
}

/// <summary>A devil machine: it remembers the duel.</summary>
public sealed class DevilSlotsDefinition(
    string slotId, string levelPrefabId, string payTablePrefabId, string spriteIconUrl, string spriteUnlockedIconUrl, string tittle,
    int levelNeed, string size, int currencyId, ESlotCategory category, bool canPromo, JackpotDisplayDef[]? jackpotDisplayDef = null)
    : SlotsDefinition(slotId, levelPrefabId, payTablePrefabId, spriteIconUrl, spriteUnlockedIconUrl, tittle, levelNeed, size, currencyId, category, canPromo, jackpotDisplayDef)
{
    public override void Init() => PlayerProfile.Current.DevilFeatureGames.FindOrAdd(_SlotId);
}

/// <summary>An angel machine: it collects lines.</summary>
public sealed class AngelSlotsDefinition(
    string slotId, string levelPrefabId, string payTablePrefabId, string spriteIconUrl, string spriteUnlockedIconUrl, string tittle,
    int levelNeed, string size, int currencyId, ESlotCategory category, bool canPromo, JackpotDisplayDef[]? jackpotDisplayDef = null)
    : SlotsDefinition(slotId, levelPrefabId, payTablePrefabId, spriteIconUrl, spriteUnlockedIconUrl, tittle, levelNeed, size, currencyId, category, canPromo, jackpotDisplayDef)
{
    public override void Init() => PlayerProfile.Current.AngelCollectings.FindOrAdd(_SlotId);
}

/// <summary>A machine with three jackpots of its own, which don't begin at 0.</summary>
public sealed class SizzlingJakcpotSlotsDefinition(
    string slotId, string levelPrefabId, string payTablePrefabId, string spriteIconUrl, string spriteUnlockedIconUrl, string tittle,
    int levelNeed, string size, int currencyId, ESlotCategory category, bool canPromo, JackpotDisplayDef[]? jackpotDisplayDef = null)
    : SlotsDefinition(slotId, levelPrefabId, payTablePrefabId, spriteIconUrl, spriteUnlockedIconUrl, tittle, levelNeed, size, currencyId, category, canPromo, jackpotDisplayDef)
{
    public override void Init()
    {
        var records = PlayerProfile.Current.JackpotCollectings;
        // Must come before FindOrAdd, whose answer doesn't tell an old record from a new one.
        // Without this check each start would put the player's jackpots back to their start
        // values.
        if (records.Exists(record => record.SlotId == _SlotId))
            return;
        // After the check above this adds a record in every case, and the object returned is the
        // one in the player's list, so filling it below is enough to store the jackpots.
        var made = records.FindOrAdd(_SlotId);
        var start = AllDefinitions.JackpotSlot;
        // The slot id chooses the start values: the small Sizzling and Aztec machines share one
        // set, the big ones another. For example, SlotDefAztecJackpotBigNew starts with the
        // SIZZLING_JACKPOT_BIG values. Any other id leaves the new record's jackpots as they were
        // created.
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
    /// The id names the jackpot within the record; the same three names stand in the segments of
    /// the jackpot wheels.
    /// </summary>
    private static SizzlingJackpotCollectingVo.Item Item(string id, float counter, int spins) =>
        new() { JackpotId = id, Counter = counter, SpinIndexSiceLastJackpot = spins };
}
