/*
 * Checks prices, courses and incomes against worked numbers, using the definitions that CityRun
 * loads. A price comes from a definition; a course tells how many coins a gem brings and grows
 * with the gems spent so far; price and course together give the income of a collection. Tests
 * that change the gems spent or the player's level call RecountCourcesBuilding before they read
 * the shop's courses or purchases.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Events;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tests.City;

/// <summary>What the city costs and what it pays.</summary>
public sealed class CityPriceTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so each begins with the fresh profile of a new
    /// player.
    /// </summary>
    private readonly CityRun run = new();

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData("BuildingBank", 10_000, 14_000, 19_000, 26_000, 35_000, 48_000)]
    [InlineData("BuildingChurch", 10_000, 12_000)]
    [InlineData("BuildingSaloon", 10_000, 12_000)]
    [InlineData("BuildingStore", 10_000, 12_000)]
    [InlineData("BuildingSheriff", 20_000, 14_000)]
    [InlineData("BuildingWildWest", 25_000, 13_000)]
    [InlineData("BuildingCastle", 60_000, 25_000)]
    [InlineData("BuildingAirport", 300_000, 74_000)]
    [InlineData("BuildingBigOneMarket", 270_000, 84_000)]
    [InlineData("DecorBushInBloom", 100, 100, 100)]
    public void Buildings_cost_gems(string id, int purchase, params int[] upgrades)
    {
        var definition = Definition(id);
        Assert.Equal(purchase, Gems(definition.GetBuildingPrice()));
        // The first upgrade is asked for with level 1: the bank costs 14,000 from level 1 and
        // 19,000 from level 2.
        Assert.Equal(upgrades, upgrades.Select((_, i) => (int)Gems(definition.GetBuildingUpgradePrice(i + 1))));
    }

    [Fact]
    public void The_whole_city_costs_68_million_gems()
    {
        var all = BuildingFactory.GetDefinitions<BuildingDefinition>();
        Assert.Equal(65, all.Count);
        var sum = all.Where(definition => !definition.IsDecoration).Sum(definition =>
            Gems(definition.GetBuildingPrice())
            + Enumerable.Range(1, definition._MaxLevel - 1).Sum(level => Gems(definition.GetBuildingUpgradePrice(level))));
        Assert.Equal(68.2, sum / 1e6, 0.05);
    }

    // Each step goes to the even neighbour, the sum away from zero, and only upgrades have a floor.
    [Theory]
    [InlineData(25, 1.5, 2, 63, 100)] // 25 + 38
    [InlineData(9_000, 1.23, 2, 20_000, 14_000)]
    [InlineData(1_250, 1, 1, 1_300, 1_300)]
    [InlineData(0, 2, 3, 0, 100)]
    public void Prices_are_rounded_in_three_ways(long basePrice, double growth, int baseLevel, long purchase, long upgrade)
    {
        var definition = new BuildingDefinition(
            "Any", BuildingDefinition.Category.BestOf, LayerDimension.LayerID.BUILDING, [], "", "", "", 1, 1, 9, basePrice, 777, false,
            BuildingDefinition.InfoboxType.CLASSIC, true, false, null, false, growth, baseLevel);
        // Base level 2 adds up two levels: 9,000 + 9,000 * 1.23 = 20,070, which is shortened to
        // 20,000. 1,250 goes up to 1,300, not to the even 1,200.
        Assert.Equal(purchase, Gems(definition.GetBuildingPrice()));
        // The first upgrade goes on from the base level: 9,000 * 1.23 * 1.23 is about 13,616, so
        // 14,000. Where the price would be lower, as for a base of 0, it is 100.
        Assert.Equal(upgrade, Gems(definition.GetBuildingUpgradePrice(1)));
        Assert.Single(definition.GetBuildingPrice());
    }

    [Fact]
    public void Boosters_change_prices_and_incomes()
    {
        new ModificatorService().Initialize(null!);
        var id = CityRun.Building("BuildingBank").UniqId;
        // Repaired before the boosters are registered: the repair is paid in full, and a ruin has
        // no income to multiply.
        Assert.True(CityRules.TryToUpgradeBuilding(id));
        ModificatorService.Instance!.Register(new BuildingDiscountModificator(0.5));
        ModificatorService.Instance!.Register(new BuildingProductionBoosterModificator(3));

        var price = Definition("BuildingBank").GetBuildingUpgradePrice(1).Single();
        // Half of 14,000, and three times 50,000 below; the old amounts are kept beside the new
        // ones.
        Assert.Equal((7_000, true, 14_000), (price._Value, price.HaveSale, price.OldValue));
        Assert.Equal(new(150_000, true, 50_000), CityHelper.GetIncomeBuilding(id, daily: false));
    }

    [Theory]
    [InlineData(0, 10)]
    [InlineData(10_000, 10)]
    [InlineData(1_000_000, 23)]
    [InlineData(5_000_000, 48)]
    [InlineData(58_859_500, 200)]
    [InlineData(100_000_000, 277)]
    [InlineData(500_000_000, 753)]
    public void Gems_bring_more_the_more_were_spent(double spent, long course) => Assert.Equal(course, CityHelper.GetAverageCourse(spent));

    [Theory]
    [InlineData("BuildingBank", 10, 30_000)] // 25,000 has one digit too many
    [InlineData("BuildingSheriff", 10, 50_000)]
    [InlineData("BuildingBank", 23, 60_000)]
    [InlineData("BuildingBank", 55, 140_000)] // 137,500 keeps two
    public void A_collection_is_a_short_number(string id, long course, long coins)
    {
        // The income is price * course / 4, then shortened: 10,000 * 23 / 4 = 57,500 gives 60,000.
        // A day counts four shortened collections, so 30,000 makes 120,000 and not 100,000.
        BuildingFactory.OverrideShopCourse(id, course);
        Assert.Equal(coins, CityHelper.GetIncomeInShop(Definition(id), daily: false));
        Assert.Equal(coins * 4, CityHelper.GetIncomeInShop(Definition(id), daily: true));
    }

    [Fact]
    public void Each_building_of_the_shop_keeps_its_fixed_course()
    {
        Assert.Equal([20, 22, 28, 70, 60], new[] { "BuildingSheriff", "BuildingChinaYellow", "BuildingHauntedMill", "BuildingOyaSuperMarket", "BuildingBurjAlArab" }
            .Select(id => BuildingFactory.GetBuildingDefinitionVo(id)!.UnlockCourse));
        var open = BuildingFactory.GetDefinitions<BuildingDefinition>()
            .Where(definition => !definition.IsDecoration && BuildingFactory.GetBuildingDefinitionVo(definition)!.RecountCourse);
        Assert.Equal(["BuildingBank", "BuildingChurch", "BuildingSaloon", "BuildingStore"], open.Select(definition => definition._BuildingDefinitionId));
    }

    // The same coins for each gem on average, but more for the dearer building. What falls below the floor is set there, and the
    // other one takes what is left, at most 110 % of the average.
    [Theory]
    [InlineData(0, 10, 10)]
    [InlineData(1_000_000, 10, 25)] // average 23
    [InlineData(500_000_000, 173, 865)] // average 753
    public void Courses_share_the_average(double spent, long castle, long airport)
    {
        CityRun.Profile.ExtraCurrency1Spent = spent;
        foreach (var id in new[] { "BuildingCastle", "BuildingAirport" })
            BuildingFactory.GetBuildingDefinitionVo(id)!.RecountCourse = true;
        // Only buildings whose RecountCourse is set take part, so the flags and the gems spent
        // must be set before this call.
        BuildingFactory.RecountCourcesBuilding();
        // The castle costs 60,000 and the airport 300,000. At 753 the courses stand like the
        // prices, 865 / 173 = 5. At 23 the castle would fall below 10 and gets 10, and the airport
        // stops at 110 % of 23, which is 25.
        Assert.Equal([("BuildingCastle", castle), ("BuildingAirport", airport)], BuildingFactory.AllAvaibaleSpending.Select(info => (info._Id, info._Course)));
    }

    [Fact]
    public void The_dearest_purchase_is_one_of_the_shop()
    {
        Assert.Null(CityHelper.GetMostExpensiveCanSpendInfo()); // only what offers bring
        CityRun.Profile.PlayerLevel = 15;
        BuildingFactory.RecountCourcesBuilding();
        Assert.Equal(("BuildingWildWest", 25_000), (CityHelper.GetMostExpensiveCanSpendInfo()!._Id, CityHelper.GetMostExpensiveCanSpendInfo()!._ExtraCurrency1));
        // The 40,000 gems of the purse are 1.6 times the 25,000 of the dearest purchase.
        Assert.Equal(1.6, CityHelper.GetMostExpensCostExceeded());
    }

    private static BuildingDefinition Definition(string id) => BuildingFactory.GetDefinition<BuildingDefinition>(id)!;

    private static long Gems(List<Currency> price) => price.CurrencyGetValue(1);
}
