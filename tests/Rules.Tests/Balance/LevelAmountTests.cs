/*
 * Checks the lookup that turns a level into an amount, first on a small table made here and then
 * on the tables of Economy. Rows add up: an amount is the sum of the whole steps taken in each row
 * up to the level. The same lookup serves the city's status, which then takes the place of the
 * level.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Rules.Tests.Balance;

/// <summary>Amounts that grow with the level, as players of the test groups see them.</summary>
public sealed class LevelAmountTests
{
    /// <summary>
    /// A row holds its last level, the levels in a step and what a step adds. Level 74 gets 25,000
    /// + 2 * 5,000 = 35,000; level 100 gets 25,000 + 3 * 5,000 + 1 * 10,000 = 50,000. Below the
    /// first row and beyond the last the amount stays as it is.
    /// </summary>
    [Theory]
    [InlineData(-3, 25_000)]
    [InlineData(0, 25_000)]
    [InlineData(24, 25_000)]
    [InlineData(25, 30_000)]
    [InlineData(74, 35_000)]
    [InlineData(75, 40_000)] // a limit belongs to its row
    [InlineData(99, 40_000)]
    [InlineData(100, 50_000)]
    [InlineData(5_000, 50_000)]
    public void Amounts_rise_by_whole_steps(int level, long expected) =>
        Assert.Equal(expected, LevelProgressIntervalVo.GetIntervalValueByPlayerLevel(level, [new(0, 1, 25_000), new(75, 25, 5_000), new(100, 25, 10_000)]));

    [Fact]
    public void A_table_without_rows_is_reported()
    {
        using var driver = new Driver();
        // The message is announced before the call that reports it.
        driver.Expect("nemam definiciu intervalu3");
        Assert.Equal(0, LevelProgressIntervalVo.GetIntervalValueByPlayerLevel(3, []));
    }

    /// <summary>
    /// In group 0 an offer is worth 2.5 times the shop's unit and the deal of fun 5 times; in group
    /// 15 both are 16 times, as in 2,500,000 * 16 = 40,000,000. Level-up income is the same in both
    /// groups.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 2_500_000, 6_250_000, 12_500_000, 20_000)]
    [InlineData(0, 25, 3_000_000, 7_500_000, 15_000_000, 800_000)]
    [InlineData(0, 100, 5_000_000, 12_500_000, 25_000_000, 15_000_000)]
    [InlineData(0, 1000, 1_600_000_000, 4_000_000_000, 8_000_000_000, 3_200_000_000)]
    [InlineData(15, 1, 2_500_000, 40_000_000, 40_000_000, 20_000)]
    [InlineData(15, 25, 3_000_000, 48_000_000, 48_000_000, 800_000)]
    [InlineData(15, 1000, 1_600_000_000, 25_600_000_000, 25_600_000_000, 3_200_000_000)]
    public void Units_of_coins_by_group_and_level(int group, int level, long shop, long offer, long dealOfFun, long levelUp)
    {
        var economy = new BalanceTables(group).Economy;
        Assert.Equal(
            (shop, offer, dealOfFun, levelUp, shop, shop),
            (At(economy.GetShopProgressIntervals()),
                At(economy.GetOfferProgressIntervals()),
                At(economy.GetDealOfFunProgressIntervals()),
                At(economy.GetIncomeLevelUpProgressIntervals()),
                At(economy.GetPiggyLevelIntervals()),
                At(economy.GeBestDealCreditsLimitIntervals())));

        long At(List<LevelProgressIntervalVo> table) => LevelProgressIntervalVo.GetIntervalValueByPlayerLevel(level, table);
    }

    /// <summary>
    /// After level 20 the next 100,000 comes only at level 23.
    /// </summary>
    [Theory]
    [InlineData(10, 200_000)]
    [InlineData(20, 700_000)]
    [InlineData(21, 700_000)] // steps of three levels by now
    [InlineData(23, 800_000)]
    public void Level_up_rewards_rise_ever_more_seldom(int level, long expected) =>
        Assert.Equal(expected, LevelProgressIntervalVo.GetIntervalValueByPlayerLevel(level, new Economy().GetIncomeLevelUpProgressIntervals()));

    [Theory]
    [InlineData(0, 250_000)]
    [InlineData(1, 250_000)]
    [InlineData(2, 375_000)]
    [InlineData(25, 2_500_000_000)]
    public void Hourly_income_adds_up_over_the_citys_status(int status, long expected) =>
        Assert.Equal(expected, LevelProgressIntervalVo.GetIntervalValueByPlayerLevel(status, new Economy().GetIncomeHourlyProgressIntervals()));
}
