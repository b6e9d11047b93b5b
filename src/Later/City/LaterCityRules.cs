using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.City;

/// <summary>What nothing asks of the city at present.</summary>
public static class LaterCityRules
{
    extension(BuildingPositionEngine engine)
    {
        /// <summary>How much nearer two neighbours may come.</summary>
        public float GetSpace2(BuildingObject selected, BuildingObject next) =>
            MathF.Abs(selected.PositionX() - next.PositionX()) - engine.GetSpace(selected, next);
    }

    extension(CityHelper)
    {
        /// <summary>Ends a building's running cycle. False for one that pays nothing.</summary>
        public static bool SetRewardReadyIncome(string buildingUniqId)
        {
            if (BuildingFactory.GetVO<IncomeBuildingVO>(buildingUniqId) is not { } income)
                return false;
            TimeManager.Instance.SetExpiredIfRunning(income.TimerUniqId);
            return true;
        }

        /// <summary>Begins the next cycle when one is over, and answers what the building pays by. None before that.</summary>
        public static InComeBuildingDefinition? GetIncomeRewardIsReady(string uniqId)
        {
            if (!CityHelper.IsRewardReady(uniqId) || BuildingFactory.GetDefinitionByUniqId<InComeBuildingDefinition>(uniqId) is not { } cycle)
                return null;
            TimeManager.Instance.CreateTimer(BuildingFactory.GetVO<IncomeBuildingVO>(uniqId)!.TimerUniqId, cycle._Time);
            return cycle;
        }
    }
}
