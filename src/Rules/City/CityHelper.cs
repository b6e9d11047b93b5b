using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.City;

/// <summary>The city's formulas: what gems bring in coins.</summary>
public static partial class CityHelper
{
    private const long TopSpender = 588_595; // in units, as the tables count; the course is 200 there

    /// <summary>The coins of daily income that a gem buys on average, by the gems ever spent.</summary>
    public static long GetAverageCourse(double spentExtraCurrency)
    {
        var economy = AllDefinitions.Economy;
        var magnitude = Math.Log(spentExtraCurrency / (economy.ECO_MULTIPLIER * TopSpender)) / 2.302585092994046; // to base 10
        return Math.Max((long)Math.Round(Math.Pow(4.3, magnitude) * 192 + 8), economy.MINIMUM_COURSE);
    }

    /// <summary>The building that a product of the store brings.</summary>
    public static string GetSoldBuilding(string gameProductId) => gameProductId == GameProductIds.OFFER_BUILDING_0 ? "BuildingCastle" : "BuildingAirport";

    public static long GetAverageCourseFromUserProfile() =>
        GetAverageCourse(ProfileHelper.GetCurrencyById(CurrencyID.EXTRA_CURRENCY_1, spent: true));

    /// <summary>What a new one will pay, in a day or in one collection.</summary>
    public static long GetIncomeInShop(BuildingDefinition defintion, bool daily) => GetIncome(
        defintion._BuildingDefinitionId,
        defintion.GetBuildingPrice(),
        BuildingFactory.GetBuildingDefinitionVo(defintion)?.UnlockCourse ?? 0,
        daily);

    /// <summary>What an upgrade adds: the next one, the one before it or the one after it.</summary>
    public static long GetIncerementIncomeBuilding(BuildingVO inBuildingVo, bool recomendPointer, IncomeLevel type, bool daily)
    {
        var level = inBuildingVo.CurrentBuildingLevel + type switch
        {
            IncomeLevel.PREV => -1,
            IncomeLevel.NEXT => 1,
            _ => 0,
        };
        var price = BuildingFactory.GetDefinition<BuildingDefinition>(inBuildingVo.BuildingDefinitionId)!
            .GetBuildingUpgradePrice(level, recomendPointer ? inBuildingVo.RecomendPointerOffset : inBuildingVo.CurrentPointerOffset);
        return GetIncome(inBuildingVo.BuildingDefinitionId, price, inBuildingVo.CurrentCourse, daily);
    }

    /// <summary>What a placed building pays, in a day or in one collection; 0 when it pays nothing.</summary>
    public static BuildingIncome GetIncomeBuilding(string uniqId, bool daily)
    {
        if (BuildingFactory.GetVO<IncomeBuildingVO>(uniqId) is not { } record
            || BuildingFactory.GetDefinition<InComeBuildingDefinition>(record.BuildingDefinitionId) is not { } definition)
            return new(0, false, 0);
        var coins = (long)((float)record.CurrentIncome / (daily ? 1 : definition._CollectCoef));
        var boosted = coins;
        var booster = ProfileHelper.GetBooster<BuildingProductionBoosterModificator>();
        booster?.Calculate(ref boosted);
        return new(boosted, booster is not null, coins);
    }

    /// <summary>By how many percent the next upgrade raises an income; 0 without one.</summary>
    public static long GetPecentGrowUpgrade(long baseIncome, BuildingVO inBuildingVo) => baseIncome == 0
        ? 0
        : (long)((double)GetIncerementIncomeBuilding(inBuildingVo, recomendPointer: true, IncomeLevel.CURRENT, daily: true) / baseIncome * 100);

    /// <summary>The gems that a sale gives back: all that were paid.</summary>
    public static long GetSellValue(string uniqId) => BuildingFactory.GetVO<BuildingVO>(uniqId)?.SpentExtraCurrency ?? 0;

    // One collection is rounded, so that the player reads a short number; the day follows from it. The course of the numbers
    // through single precision is part of the balance.
    private static long GetIncome(string definitionId, List<Currency> price, long course, bool daily)
    {
        var collections = BuildingFactory.GetDefinition<InComeBuildingDefinition>(definitionId)!._CollectCoef;
        var collection = price.CurrencyGetValue(CurrencyID.EXTRA_CURRENCY_1) * course / collections;
        var digits = collection >= AllDefinitions.Economy.ECO_MULTIPLIER * 1000 ? 2 : 1;
        var day = (long)(MathHelper.RoundToSignificantDigits(collection, digits) * collections);
        return (long)((float)day / (daily ? 1 : collections));
    }
}

public enum IncomeLevel
{
    CURRENT = 0,
    PREV = 1,
    NEXT = 2,
}

/// <summary>Coins to pay, whether a booster has raised them, and the coins without it.</summary>
public readonly record struct BuildingIncome(long Income, bool HasBonus, long OldIncome);
