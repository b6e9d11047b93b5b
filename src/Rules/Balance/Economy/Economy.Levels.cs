/*
 * Turns three fixed step tables into the lists that tell how amounts grow with level or city
 * status. Each getter keeps its own list and fills it through Rows, which multiplies the steps by
 * a product's units and by ECO_MULTIPLIER. Shop, offers, best deal and piggy bank all start from
 * LevelUnit; level-ups and hourly income have tables of their own. A subclass can shift a
 * product's worth by overriding its units alone.
 */
namespace Velmarin.Rules.Balance;

// Coins that grow with the player level or with the city's status.
public partial class Economy
{
    /// <summary>The level's unit of coins, as (up to level, every so many levels, more by) in table numbers.</summary>
    private static readonly LevelProgressIntervalVo[] LevelUnit =
    [
        new(0, 1, 25_000),
        new(75, 25, 5_000),
        new(100, 25, 10_000),
        new(150, 25, 25_000),
        new(200, 25, 50_000),
        new(300, 25, 100_000),
        new(400, 25, 150_000),
        new(550, 25, 300_000),
        new(800, 25, 500_000),
        new(1000, 25, 1_000_000),
    ];

    /// <summary>The reward of a level-up.</summary>
    private static readonly LevelProgressIntervalVo[] LevelUpReward =
    [
        new(0, 1, 0),
        new(10, 1, 200),
        new(20, 2, 1_000),
        new(44, 3, 1_000),
        new(56, 4, 5_000),
        new(60, 4, 10_000),
        new(90, 5, 10_000),
        new(190, 10, 50_000),
        new(330, 10, 100_000),
        new(450, 20, 400_000),
        new(475, 25, 600_000),
        new(600, 25, 1_000_000),
        new(850, 50, 2_000_000),
        new(1000, 50, 4_000_000),
    ];

    /// <summary>What each status of the city adds to its hourly income.</summary>
    private static readonly LevelProgressIntervalVo[] HourlyIncome =
    [
        new(1, 1, 2_500), new(2, 1, 1_250), new(3, 1, 1_250), new(4, 1, 5_000), new(5, 1, 5_000),
        new(6, 1, 5_000), new(7, 1, 20_000), new(8, 1, 10_000), new(9, 1, 10_000), new(10, 1, 40_000),
        new(11, 1, 20_000), new(12, 1, 20_000), new(13, 1, 110_000), new(14, 1, 50_000), new(15, 1, 50_000),
        new(16, 1, 250_000), new(17, 1, 200_000), new(18, 1, 200_000), new(19, 1, 1_000_000), new(20, 1, 500_000),
        new(21, 1, 500_000), new(22, 1, 3_000_000), new(23, 1, 3_000_000), new(24, 1, 6_000_000), new(25, 1, 10_000_000),
    ];

    /// <summary>
    /// One cache for each getter, null until its first call. A forced rebuild of one leaves the
    /// others as they were.
    /// </summary>
    private List<LevelProgressIntervalVo>? shop, offer, dealOfFun, bestDeal, piggy, levelUp, hourly;

    // What one unit of a product is worth, in level units.
    protected virtual double ShopUnits => 1;
    /// <summary>
    /// The first step of 25_000 becomes 62,500 in table numbers, or 6,250,000 coins.
    /// </summary>
    protected virtual double OfferUnits => 2.5;
    protected virtual double DealOfFunUnits => 5;

    /// <summary>
    /// ShopUnits and ECO_MULTIPLIER are read only while the list is built; later changes to them
    /// show after a call with forceRegen.
    /// </summary>
    public virtual List<LevelProgressIntervalVo> GetShopProgressIntervals(bool forceRegen = false) =>
        shop = forceRegen || shop is null ? Rows(LevelUnit, ShopUnits) : shop;

    public virtual List<LevelProgressIntervalVo> GetOfferProgressIntervals(bool forceRegen = false) =>
        offer = forceRegen || offer is null ? Rows(LevelUnit, OfferUnits) : offer;

    public virtual List<LevelProgressIntervalVo> GetDealOfFunProgressIntervals(bool forceRegen = false) =>
        dealOfFun = forceRegen || dealOfFun is null ? Rows(LevelUnit, DealOfFunUnits) : dealOfFun;

    /// <summary>
    /// Passes no units, so Rows takes 1, and an override of ShopUnits does not move this list. The
    /// piggy bank's list works the same way.
    /// </summary>
    public virtual List<LevelProgressIntervalVo> GeBestDealCreditsLimitIntervals(bool forceRegen = false) =>
        bestDeal = forceRegen || bestDeal is null ? Rows(LevelUnit) : bestDeal;

    public virtual List<LevelProgressIntervalVo> GetPiggyLevelIntervals(bool forceRegen = false) =>
        piggy = forceRegen || piggy is null ? Rows(LevelUnit) : piggy;

    public virtual List<LevelProgressIntervalVo> GetIncomeLevelUpProgressIntervals(bool forceRegen = false) =>
        levelUp = forceRegen || levelUp is null ? Rows(LevelUpReward) : levelUp;

    /// <summary>By the city's status, not by level.</summary>
    public virtual List<LevelProgressIntervalVo> GetIncomeHourlyProgressIntervals(bool forceRegen = false) =>
        hourly = forceRegen || hourly is null ? Rows(HourlyIncome) : hourly;

    /// <summary>
    /// The cast cuts off any fraction before the scaling, so each step is a whole multiple of
    /// ECO_MULTIPLIER. Only StepIncrease changes, and in copies: the static tables are shared by
    /// all Economy objects and must keep their plain numbers.
    /// </summary>
    private List<LevelProgressIntervalVo> Rows(LevelProgressIntervalVo[] rows, double units = 1) =>
        [.. rows.Select(row => row with { StepIncrease = (long)(row.StepIncrease * units) * ECO_MULTIPLIER })];
}
