using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Services;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.City;

// What stands in the city, and when it pays.
public static partial class CityHelper
{
    private const float EmptyCitySeconds = 10_800;

    /// <summary>How many of a definition stand in the city.</summary>
    public static int GetCount(string buildingDefinitionId)
    {
        var count = 0;
        foreach (var building in BuildingFactory.GetBuildingVo())
            count += building.BuildingDefinitionId == buildingDefinitionId ? 1 : 0;
        return count;
    }

    public static CountBuildingInfo GetCountInfo() => new(BuildingFactory.GetBuildingVo());

    public static CityInfo GetCityInfo()
    {
        var (buildings, upgrades, decorations) = (0, 0, 0);
        foreach (var building in BuildingFactory.GetBuildingVo())
        {
            if (BuildingFactory.GetDefinition<BuildingDefinition>(building.BuildingDefinitionId)!.IsDecoration)
            {
                decorations++;
                continue;
            }

            buildings += building.IsDestoroyed ? 0 : 1;
            upgrades += Math.Max(building.CurrentBuildingLevel - 1, 0);
        }

        return new(Incomes.Sum(income => income.CurrentIncome), buildings, upgrades, decorations);
    }

    /// <summary>The first one of a definition, or none.</summary>
    public static string? GetFirstUniqId(string buildingId) =>
        BuildingFactory.GetBuildingVo().Find(building => building.BuildingDefinitionId == buildingId)?.UniqId;

    /// <summary>The ruin of a definition that waits for its repair, or none.</summary>
    public static BuildingVO? GetRuin(string buildingId) =>
        BuildingFactory.GetBuildingVo().Find(building => building.IsDestoroyed && building.BuildingDefinitionId == buildingId);

    public static bool IsRewardReady(string uniqId) =>
        BuildingFactory.GetVO<IncomeBuildingVO>(uniqId) is { } income && TimeManager.Instance.IsExpired(income.TimerUniqId);

    public static bool IsAnyRewardReady() => Incomes.Exists(income => TimeManager.Instance.IsExpired(income.TimerUniqId));

    /// <summary>Seconds until every building can pay. A lost timer makes all of them ready at once.</summary>
    public static double GetCityReadyForRewardTime()
    {
        if (Incomes.Count == 0)
            return EmptyCitySeconds;
        var longest = 0.0;
        foreach (var income in Incomes)
        {
            if (TimeManager.Instance.GetTimerInfo(income.TimerUniqId) is not { } timer)
            {
                MakeAllReady();
                return 0;
            }

            if (!timer.IsExpired)
                longest = Math.Max(longest, TimeManager.Instance.GetTimerInfoExpireteTime(timer));
        }

        return longest;
    }

    /// <summary>Tells the player who is away when the whole city can pay. Replaces the last such notification.</summary>
    public static void CreateCityNotification()
    {
        var seconds = (long)GetCityReadyForRewardTime();
        if (seconds < 1)
            return;
        var state = GameModel.Instance._GameState;
        NotificationWrapper.CancelNotification(state.LastNotificationCityBonusId++);
        GameModel.Instance.MarkChanged();
        NotificationWrapper.Notification(
            (int)seconds, "VELMARIN Slots", "Your City is Ready!", state.LastNotificationCityBonusId, NotificationWrapper.Types.Coin);
    }

    /// <summary>The dearest of what the player could buy or upgrade next; none before the first recount.</summary>
    public static CanSpendInfo? GetMostExpensiveCanSpendInfo()
    {
        CanSpendInfo? best = null;
        foreach (var info in BuildingFactory.AllAvaibaleSpending)
        {
            if (info._ExtraCurrency1 > (best?._ExtraCurrency1 ?? 1) && !IsHidden(info))
                best = info;
        }

        return best;

        static bool IsHidden(CanSpendInfo info) => info._IsIdDefinition
            && BuildingFactory.GetDefinition<BuildingDefinition>(info._Id) is { _Category: BuildingDefinition.Category.NoDisplayedAtShop };
    }

    /// <summary>How many times the player's gems pay for the dearest of what he could buy next.</summary>
    public static double GetMostExpensCostExceeded() =>
        GetMostExpensiveCanSpendInfo() is { } info ? PlayerProfile.Current.ExtraCurrency1 / info._ExtraCurrency1 : 0;

    private static List<IncomeBuildingVO> Incomes => BuildingFactory.GetStorage()._IncomeBuildingVOs;

    private static void MakeAllReady()
    {
        foreach (var income in Incomes)
        {
            if (!TimeManager.Instance.IsExist(income.TimerUniqId))
                TimeManager.Instance.CreateTimer(income.TimerUniqId, 0);
            TimeManager.Instance.SetExpiredIfRunning(income.TimerUniqId);
        }

        CityEvents.MissingTimer.Dispatch();
    }
}

/// <summary>The whole city in numbers.</summary>
public readonly record struct CityInfo(long DailySoftCurrencyIncome, int Buildings, int Upgrades, int Decorations)
{
    private const int DailyWheelSegment = 4;

    /// <summary>With the coins of the lucky wheel at the city's status.</summary>
    public long DailySoftCurrencyIncomeTotal { get; } =
        DailySoftCurrencyIncome + ProfileHelper.GetIncomeCreditsLuckyWheelById(DailyWheelSegment, forPreviousCityStatus: false);
}

/// <summary>How many of each definition stand in the city.</summary>
public sealed class CountBuildingInfo
{
    private readonly Dictionary<string, int> m_Counts = [];
    private readonly int m_TotalBuildings;

    public CountBuildingInfo(List<BuildingVO> buildings)
    {
        m_TotalBuildings = buildings.Count;
        foreach (var building in buildings)
            m_Counts[building.BuildingDefinitionId] = Count(building.BuildingDefinitionId) + 1;
    }

    public int Count(string buildingDefinitionId) => m_Counts.GetValueOrDefault(buildingDefinitionId);

    public int TotalBuilings() => m_TotalBuildings;
}
