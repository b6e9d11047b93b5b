using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.City;

// A course is the coins of daily income that a gem buys. All that can be bought next shares one average course, which
// grows with the gems ever spent; the dearer, the better. Once set, a course stays until its gems are paid.
public static partial class BuildingFactory
{
    private const double HighestFirstCourse = 1.1; // times the average

    /// <summary>Sets the courses that are still open. Nothing happens before there is a city.</summary>
    public static void RecountCourcesBuilding()
    {
        if (!IsReady)
            return;
        List<CanSpendInfo> all = [.. GetPurchases().Concat(GetUpgrades()).OrderBy(info => info._ExtraCurrency1)];
        var average = CityHelper.GetAverageCourseFromUserProfile();
        var lowest = AllDefinitions.Economy.MINIMUM_COURSE;
        (long Price, long Course)? first = null;
        for (var i = 0; i < all.Count; i++)
        {
            var info = all[i];
            if (!info._RecountCourse)
                continue;

            long course;
            var restart = false;
            if (first is { } known)
            {
                course = (long)((double)info._ExtraCurrency1 / known.Price * known.Course);
            }
            else
            {
                course = Math.Min(GetFirstCourse(all, info._ExtraCurrency1, average), (long)Math.Round(average * HighestFirstCourse));
                restart = course < lowest;
                if (restart)
                    course = lowest;
                else
                    first = (info._ExtraCurrency1, course);
            }

            var fixedCourse = GetOverrideCruse(info._BuildingDefinitionId, info._BuildingLevel);
            SetCourse(info, fixedCourse == -1 ? course : fixedCourse);
            if (restart) // what is at the floor counts as set from now on, and the others share the rest
                i = -1;
        }

        Run.Spending = all;
    }

    public static void PlayerLevelLevelUp(LevelUpVo levelInfo) => RecountCourcesBuilding();

    /// <summary>-1 without one.</summary>
    public static long GetOverrideCruse(string buildingId, int level) => Run.OverrideCourse.GetValueOrDefault(CourseKey(buildingId, level), -1);

    public static void AddOverrideCourse(string buildingId, int level, long course) => Run.OverrideCourse[CourseKey(buildingId, level)] = course;

    public static void OverrideShopCourse(string buildingDefinitionId, long newCourse)
    {
        if (GetBuildingDefinitionVo(buildingDefinitionId) is { } shop)
            (shop.UnlockCourse, shop.RecountCourse) = (newCourse, false);
    }

    private static string CourseKey(string buildingId, int level) => $"{buildingId}_level:{level}";

    private static IEnumerable<CanSpendInfo> GetPurchases()
    {
        var counts = CityHelper.GetCountInfo();
        return
            from definition in GetUnlockedBuildings(0, ProfileHelper.GetPlayerLevel(), filterCanPromo: false, filterShowInShop: false)
            let id = definition._BuildingDefinitionId
            where counts.Count(id) < definition._TimesBuy && definition._BuildingDestroyed is null && !definition.IsDecoration
            let shop = GetBuildingDefinitionVo(id)
            select new CanSpendInfo
            {
                _IsIdDefinition = true,
                _Id = id,
                _BuildingDefinitionId = id,
                _ExtraCurrency1 = definition.GetBuildingPrice().CurrencyGetValue(CurrencyID.EXTRA_CURRENCY_1),
                _CountLeft = definition._TimesBuy - counts.Count(id),
                _RecountCourse = shop.RecountCourse,
                _BuildingLevel = 1,
                _Course = shop.UnlockCourse,
            };
    }

    private static IEnumerable<CanSpendInfo> GetUpgrades() =>
        from building in GetBuildingVo()
        let definition = GetDefinition<BuildingDefinition>(building.BuildingDefinitionId)
        where building.CurrentBuildingLevel != definition._MaxLevel && !building.IsDestoroyed
        select new CanSpendInfo
        {
            _Id = building.UniqId,
            _BuildingDefinitionId = building.BuildingDefinitionId,
            _ExtraCurrency1 = definition
                .GetBuildingUpgradePrice(building.CurrentBuildingLevel, building.CurrentPointerOffset)
                .CurrencyGetValue(CurrencyID.EXTRA_CURRENCY_1),
            _CountLeft = 1,
            _RecountCourse = building.RecountCourse,
            _BuildingLevel = building.CurrentBuildingLevel,
            _Course = building.CurrentCourse,
        };

    /// <summary>The course of the cheapest that is open, with which the average of all comes out right.</summary>
    private static long GetFirstCourse(List<CanSpendInfo> all, long price, long average)
    {
        var (sum, squares, given) = (0L, 0L, 0L);
        foreach (var info in all)
        {
            sum += info._ExtraCurrency1;
            if (info._RecountCourse)
                squares += (long)((double)info._ExtraCurrency1 * info._ExtraCurrency1);
            else
                given += info._ExtraCurrency1 * info._Course;
        }

        return (long)((double)price / squares * (sum * average - given));
    }

    private static void SetCourse(CanSpendInfo info, long course)
    {
        (info._Course, info._RecountCourse) = (course, false);
        if (info._IsIdDefinition)
            OverrideShopCourse(info._Id, course);
        else if (GetVO<BuildingVO>(info._Id) is { } building)
            (building.CurrentCourse, building.RecountCourse) = (course, false);
    }
}

/// <summary>Something that the player could buy or upgrade next.</summary>
public sealed class CanSpendInfo
{
    /// <summary>A purchase, otherwise an upgrade.</summary>
    public bool _IsIdDefinition;

    /// <summary>The definition to buy, or the placed building to upgrade.</summary>
    public string _Id = "";
    public string _BuildingDefinitionId = "";
    public long _ExtraCurrency1;
    public long _CountLeft;

    /// <summary>The course isn't set yet.</summary>
    public bool _RecountCourse;
    public int _BuildingLevel;
    public long _Course;
}
