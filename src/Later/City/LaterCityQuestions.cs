/*
 * Small additions to the city's types, called as if those types declared them. The members on
 * CityHelper, CityInfo and Line only compute or pass on a value. SetActiveBase switches the pieces
 * of a building's base, and UpdateBuildingDefinitionVo changes a building's shop data and the
 * stored list of marked ids.
 */
using Velmarin.Game.City;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;

namespace Velmarin.Later.City;

/// <summary>What nobody asks of the city yet.</summary>
public static class LaterCityQuestions
{
    extension(Building building)
    {
        public void SetActiveBase(bool active)
        {
            foreach (var piece in building._Base)
                piece.Active = active;
        }
    }

    extension(BuildingFactory)
    {
        /// <summary>Marks the smallest building whose income is small beside the player's as new in the shop.</summary>
        public static void UpdateBuildingDefinitionVo(long softCurrencyDailyIncome)
        {
            // A building qualifies when its daily income times the minimum multiplier stays below
            // the player's. Of those the lowest income wins, and among equals the one defined
            // first.
            var smallest = BuildingFactory.GetDefinitions<InComeBuildingDefinition>()
                .Select(definition => BuildingFactory.GetDefinition<BuildingDefinition>(definition._BuildingDefinitionId)!)
                .Select(definition => (Id: definition._BuildingDefinitionId, Income: CityHelper.GetIncomeInShop(definition, daily: true)))
                .Where(item => item.Income * InComeBuildingDefinition.MINIMUM_MULITPLIER_INCOME < softCurrencyDailyIncome)
                .OrderBy(item => item.Income)
                .FirstOrDefault();
            // With no match FirstOrDefault gives a tuple whose Id is null, and nothing is changed.
            if (smallest.Id is not { } id)
                return;
            BuildingFactory.GetBuildingDefinitionVo(id)!.PointerOffset = 0;
            // The offset is reset on each call, but an id is stored only once, and the storage is
            // marked as changed only when one is added.
            if (BuildingFactory.GetStorage()._NewPointerShiftDefinition.Contains(id))
                return;
            BuildingFactory.GetStorage()._NewPointerShiftDefinition.Add(id);
            BuildingFactory.GetStorage().MarkChanged();
        }
    }

    extension(CityHelper)
    {
        // Reaching the limit exactly already counts as exceeded.
        public static bool GetIsMostExpensCostExceeded() =>
            CityHelper.GetMostExpensCostExceeded() >= AllDefinitions.Onboarding.GET_MOST_EXPENS_COST_EXCEEDED_LIMIT;
    }

    extension(CityInfo city)
    {
        public long GetDailyInComeSoftCurrency() => city.DailySoftCurrencyIncome;
        public long GetDailyInComeSoftCurrencyWithLuckyWheel() => city.DailySoftCurrencyIncomeTotal;
    }

    extension(Line line)
    {
        // The midpoint of both ends: 10 and 30 give 20.
        public float GetCenterPositionX() => (line._LeftX + line._RightX) / 2;
    }
}
