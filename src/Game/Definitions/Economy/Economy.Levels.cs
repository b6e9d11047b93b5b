namespace Velmarin.Game.Definitions;

// Coins that grow with the player level or with the city's status.
public partial class Economy
{
    /// <summary>The level's unit of coins, as (up to level, every so many levels, more by) in table numbers.</summary>
    private static readonly (int UpTo, long Step, long Increase)[] LevelUnit =
    [
        (0, 1, 25_000),
        (75, 25, 5_000),
        (100, 25, 10_000),
        (150, 25, 25_000),
        (200, 25, 50_000),
        (300, 25, 100_000),
        (400, 25, 150_000),
        (550, 25, 300_000),
        (800, 25, 500_000),
        (1000, 25, 1_000_000),
    ];

    /// <summary>The reward of a level-up.</summary>
    private static readonly (int UpTo, long Step, long Increase)[] LevelUpReward =
    [
        (0, 1, 0),
        (10, 1, 200),
        (20, 2, 1_000),
        (44, 3, 1_000),
        (56, 4, 5_000),
        (60, 4, 10_000),
        (90, 5, 10_000),
        (190, 10, 50_000),
        (330, 10, 100_000),
        (450, 20, 400_000),
        (475, 25, 600_000),
        (600, 25, 1_000_000),
        (850, 50, 2_000_000),
        (1000, 50, 4_000_000),
    ];

    /// <summary>What each status of the city adds to its hourly income, from status 1 on.</summary>
    private static readonly long[] HourlyIncome =
    [
        2_500, 1_250, 1_250, 5_000, 5_000,
        5_000, 20_000, 10_000, 10_000, 40_000,
        20_000, 20_000, 110_000, 50_000, 50_000,
        250_000, 200_000, 200_000, 1_000_000, 500_000,
        500_000, 3_000_000, 3_000_000, 6_000_000, 10_000_000,
    ];

    private List<LevelProgressIntervalVo>? shop, offer, dealOfFun, bestDeal, piggy, levelUp, hourly;

    // What one unit of a product is worth, in level units.
    protected virtual double ShopUnits => 1;
    protected virtual double OfferUnits => 2.5;
    protected virtual double DealOfFunUnits => 5;

    public virtual List<LevelProgressIntervalVo> GetShopProgressIntervals(bool forceRegen = false) =>
        shop = forceRegen || shop is null ? Rows(LevelUnit, ShopUnits) : shop;

    public virtual List<LevelProgressIntervalVo> GetOfferProgressIntervals(bool forceRegen = false) =>
        offer = forceRegen || offer is null ? Rows(LevelUnit, OfferUnits) : offer;

    public virtual List<LevelProgressIntervalVo> GetDealOfFunProgressIntervals(bool forceRegen = false) =>
        dealOfFun = forceRegen || dealOfFun is null ? Rows(LevelUnit, DealOfFunUnits) : dealOfFun;

    public virtual List<LevelProgressIntervalVo> GeBestDealCreditsLimitIntervals(bool forceRegen = false) =>
        bestDeal = forceRegen || bestDeal is null ? Rows(LevelUnit) : bestDeal;

    public virtual List<LevelProgressIntervalVo> GetPiggyLevelIntervals(bool forceRegen = false) =>
        piggy = forceRegen || piggy is null ? Rows(LevelUnit) : piggy;

    public virtual List<LevelProgressIntervalVo> GetIncomeLevelUpProgressIntervals(bool forceRegen = false) =>
        levelUp = forceRegen || levelUp is null ? Rows(LevelUpReward) : levelUp;

    /// <summary>By the city's status, not by level.</summary>
    public virtual List<LevelProgressIntervalVo> GetIncomeHourlyProgressIntervals(bool forceRegen = false) =>
        hourly = forceRegen || hourly is null ? Rows([.. HourlyIncome.Select((income, index) => (index + 1, 1L, income))]) : hourly;

    private List<LevelProgressIntervalVo> Rows((int UpTo, long Step, long Increase)[] rows, double units = 1) =>
        [.. rows.Select(row => new LevelProgressIntervalVo(row.UpTo, row.Step, (long)(row.Increase * units) * ECO_MULTIPLIER))];
}
