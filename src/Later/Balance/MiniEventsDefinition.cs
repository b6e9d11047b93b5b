using Velmarin.Rules.Balance;

namespace Velmarin.Later.Balance;

/// <summary>The tile of the running mini event.</summary>
public sealed class MiniEventsDefinition(
    string slotId, string levelPrefabId, string payTablePrefabId, string spriteIconUrl, string spriteUnlockedIconUrl, string tittle,
    int levelNeed, string size, int currencyId, ESlotCategory category, bool canPromo, JackpotDisplayDef[]? jackpotDisplayDef = null)
    : SlotsDefinition(slotId, levelPrefabId, payTablePrefabId, spriteIconUrl, spriteUnlockedIconUrl, tittle, levelNeed, size, currencyId, category, canPromo, jackpotDisplayDef);
