using Velmarin.Rules.Player;
using static Velmarin.Rules.Balance.GameProductIds;

namespace Velmarin.Rules.Balance;

// The piggy bank's levels and the best deals.
public partial class InAppPurchases
{
    private List<PiggyDefinition>? _piggyDefinitionsList;

    public List<PiggyDefinition> GetPiggyDefinitions(bool forceRegen = false) =>
        _piggyDefinitionsList = forceRegen || _piggyDefinitionsList is null ? CreatePiggies() : _piggyDefinitionsList;

    /// <summary>A new list each time.</summary>
    public virtual List<BestDealDefinition> GetBestDealDefinitions() =>
    [
        new(OFFER_SPECIAL_DEAL1, 30, 80),
        new(OFFER_SPECIAL_DEAL2, 160, 300),
        new(OFFER_SPECIAL_DEAL3, 400, 500),
        new(OFFER_SPECIAL_DEAL4, 700, 900),
        new(OFFER_SPECIAL_DEAL5, 1200, 1500),
        new(OFFER_SPECIAL_DEAL6, 2500, 4500),
        new(OFFER_SPECIAL_DEAL7, 6000, 999_999),
    ];

    protected virtual List<PiggyDefinition> CreatePiggies() =>
    [
        .. Piggies(PIGGY_BANK_BREAK1, (1, 20, 0.75f, 0.1f), (20, 30, 0.3f, 0.03f), (30, 40, 0.2f, 0.01f)),
        .. Piggies(PIGGY_BANK_BREAK2, (3, 60, 1, 0.15f), (60, 90, 0.4f, 0.04f), (90, 120, 0.25f, 0.015f)),
        .. Piggies(PIGGY_BANK_BREAK3, (10, 200, 1.5f, 0.2f), (200, 300, 0.5f, 0.05f), (300, 400, 0.3f, 0.02f)),
        .. Piggies(PIGGY_BANK_BREAK4, (30, 600, 2.5f, 0.3f), (600, 900, 0.7f, 0.07f), (900, 1200, 0.5f, 0.03f)),
    ];

    /// <summary>The levels of one piggy: coins at the start and when full, and the share of a bet that goes in at each.</summary>
    protected static IEnumerable<PiggyDefinition> Piggies(string product, params (long Start, long Cap, float StartShare, float CapShare)[] levels)
    {
        int[] hoursToNext = [4, 12, 24];
        for (var i = 0; i < levels.Length; i++)
        {
            var (start, cap, startShare, capShare) = levels[i];
            yield return new(product, i + 1, start, cap, startShare, capShare, hoursToNext[i] * 3600);
        }
    }
}
