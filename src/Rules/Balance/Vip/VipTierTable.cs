/*
 * Holds the VIP ladder as fixed rows, built once, with spending thresholds that rise from row to
 * row. The first row has to stay the neutral one: VipModificator starts with All[0], so its
 * multipliers of 1 leave amounts unchanged until a tier is set. With Gold, a shop amount of 1000
 * becomes 1200.
 */
namespace Velmarin.Rules.Balance;

/// <summary>All VIP tiers, from the one that everybody has.</summary>
public static class VipTierTable
{
    // The one-time reward counts in coins of the shop's second pack; nobody is rewarded for the first tier.
    public static IReadOnlyList<VipTier> All { get; } =
    [
        Tier("Pearl", "vip/tier-1-pearl", 0, shop: 1, buildings: 1, levelUp: 1, oneTime: 0, wheel: 1),
        Tier("Coral", "vip/tier-2-coral", 5, shop: 1.05, buildings: 1.02, levelUp: 1.1, oneTime: 0.5, wheel: 1.03),
        Tier("Bronze", "vip/tier-3-bronze", 25, shop: 1.1, buildings: 1.05, levelUp: 1.2, oneTime: 1, wheel: 1.06),
        Tier("Silver", "vip/tier-4-silver", 75, shop: 1.15, buildings: 1.08, levelUp: 1.3, oneTime: 2, wheel: 1.1),
        Tier("Gold", "vip/tier-5-gold", 200, shop: 1.2, buildings: 1.12, levelUp: 1.4, oneTime: 4, wheel: 1.15),
        Tier("Sapphire", "vip/tier-6-sapphire", 500, shop: 1.25, buildings: 1.16, levelUp: 1.5, oneTime: 6.25, wheel: 1.2),
        Tier("Ruby", "vip/tier-7-ruby", 1200, shop: 1.35, buildings: 1.22, levelUp: 1.75, oneTime: 10, wheel: 1.3),
        Tier("Diamond", "vip/tier-8-diamond", 3000, shop: 1.5, buildings: 1.3, levelUp: 2, oneTime: 20, wheel: 1.4),
    ];

    /// <summary>
    /// Writes out even a zero, because GetValue returns 1 for a module that isn't listed: without
    /// its entry, Pearl's one-time 0 would turn into 1. The threshold is total spending, not a
    /// step: Bronze at 25 is 20 beyond Coral at 5.
    /// </summary>
    private static VipTier Tier(string name, string icon, int from, double shop, double buildings, double levelUp, double oneTime, double wheel) => new()
    {
        Name = name,
        Icon = icon,
        PriceCumulative = from,
        Values =
        [
            new(VipModuleType.Shop, shop),
            new(VipModuleType.Buildings, buildings),
            new(VipModuleType.LevelUp, levelUp),
            new(VipModuleType.OneTime, oneTime),
            new(VipModuleType.WheelMultiplier, wheel),
        ],
    };
}
