/*
 * Lets three event machines be handled alike through ILiveOpsItem, which LiveOpsService looks up
 * by slot id. The devil and angel items keep no state: each call finds the machine's record in the
 * current player profile, reads progress from it, or resets it and marks the profile as changed.
 * The social item has no record, so its progress stays 0 and clearing it does nothing. The static
 * class creates the items and decides, from the service and the saved game state, which machines
 * are open.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>What the calendar has to know of the event machines.</summary>
public static class LiveOpsItems
{
    public const string DevilPopup = "Prefabs/LiveOps/LiveOpsDevilPopup";
    public const string AngelPopup = "Prefabs/LiveOps/LiveOpsAngelPopup";
    public const string SocialPopup = "Prefabs/LiveOps/LiveOpsSocialPopup";
    public const string EndPopup = "Prefabs/LiveOps/LiveOpsEndPopup";

    /// <summary>
    /// Each call makes new items, which is harmless because they hold no data of their own.
    /// </summary>
    public static ILiveOpsItem[] Create() => [new DevilLiveOps(), new AngelNewLiveOps(), new SocialLiveOps()];

    /// <summary>Whether the lobby shows a tile for the machine: for an event's only during the event, and one for all tournaments.</summary>
    public static bool HasTile(SlotsDefinition machine) => machine._Category == ESlotCategory.Social
        ? machine._SlotId == SlotsFactory.SlotDefSocialJunior && IsOpen(SocialLiveOps.Id)
        : IsOpen(machine._SlotId);

    /// <summary>Whether the machine is played in an event only.</summary>
    public static bool IsEventMachine(SlotsDefinition machine) =>
        machine._Category == ESlotCategory.Social || LiveOpsService.Instance?.GetItem(machine._SlotId) is not null;

    /// <summary>
    /// A machine that no item claims counts as open, and so does every machine while there is no
    /// service, since both give null. A claimed one is open only while the game state names its id.
    /// </summary>
    private static bool IsOpen(string slotId) =>
        LiveOpsService.Instance?.GetItem(slotId) is null || GameModel.Instance._GameState.LiveOps.SlotID == slotId;

    /// <summary>Allocates nothing: the calendar asks in each frame.</summary>
    internal static T? Find<T>(List<T> records, string slotId)
        where T : SlotIdentifyVo
    {
        // The first match wins; a lambda here would have to capture slotId and so allocate.
        foreach (var record in records)
        {
            if (record.SlotId == slotId)
                return record;
        }

        return null;
    }
}

/// <summary>The devil's lives are the progress.</summary>
public sealed class DevilLiveOps : ILiveOpsItem
{
    public string Name => "Devil slot";
    public string SlotID => SlotsFactory.SlotDefDevil;
    public string StartPopupID => LiveOpsItems.DevilPopup;
    public string EndPopupID => LiveOpsItems.EndPopup;

    /// <summary>
    /// The share of lives lost: with 150 of 200 left it is 50 / 200 = 0.25. The cast comes before
    /// the division to keep the fraction. Without a record it is 0.
    /// </summary>
    public float Progress => Record is { } record ? (float)(Most - record.HPCurrent) / Most : 0;

    private static int Most => AllDefinitions.DevilSlot.DEVIL_SLOT_DEVIL_HP_MAX;
    private DevilFeatureGameVo? Record => LiveOpsItems.Find(PlayerProfile.Current.DevilFeatureGames, SlotID);

    public bool BeginTurn(DateTime end) => PlayerProfile.Current.DevilFeatureGames.BeginTurn(SlotID, end);

    public void Clear()
    {
        if (Record is not { } record)
            return;
        (record.TotalBankrotCoins, record.TotalBetCoins, record.Jackpot) = (0, 0, 0);
        // Full lives bring Progress back to 0.
        record.HPCurrent = Most;
        record.BankrotMiniGame = false; // else it would go on at the next event
        PlayerProfile.MarkChanged();
    }
}

/// <summary>The angel's lit symbols are the progress.</summary>
public sealed class AngelNewLiveOps : ILiveOpsItem
{
    public string Name => "Heaven slot";
    public string SlotID => SlotsFactory.SlotDefAngelNew;
    public string StartPopupID => LiveOpsItems.AngelPopup;
    public string EndPopupID => LiveOpsItems.EndPopup;
    public float Progress => Record is { } record ? (float)record.AngelJackpotCollectedSymbols.Count / AllDefinitions.AngelSlot.ANGEL_SYMBOLS_MAX : 0;

    private AngelCollectingVo? Record => LiveOpsItems.Find(PlayerProfile.Current.AngelCollectings, SlotID);

    public bool BeginTurn(DateTime end) => PlayerProfile.Current.AngelCollectings.BeginTurn(SlotID, end);

    /// <summary>
    /// The record stays and gets new empty lists, so Progress falls to 0; without a record the
    /// profile isn't marked.
    /// </summary>
    public void Clear()
    {
        if (Record is not { } record)
            return;
        (record.AngelJackpot, record.AngelCollectedLines, record.AngelJackpotCollectedSymbols) = (0, [], []);
        PlayerProfile.MarkChanged();
    }
}

/// <summary>Tournaments look after themselves.</summary>
public sealed class SocialLiveOps : ILiveOpsItem
{
    /// <summary>
    /// Not a machine's id: HasTile passes it to IsOpen in place of the tournament machine's own.
    /// </summary>
    public const string Id = "Social";

    public string Name => "Diamond League";
    public string SlotID => Id;
    public string StartPopupID => LiveOpsItems.SocialPopup;
    public string EndPopupID => LiveOpsItems.EndPopup;
    public float Progress => 0;

    public bool BeginTurn(DateTime end) => false;

    public void Clear()
    {
    }
}
