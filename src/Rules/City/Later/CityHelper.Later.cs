using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.City;

// Nothing asks for these at present.
public static partial class CityHelper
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
        if (!IsRewardReady(uniqId) || BuildingFactory.GetDefinitionByUniqId<InComeBuildingDefinition>(uniqId) is not { } cycle)
            return null;
        TimeManager.Instance.CreateTimer(BuildingFactory.GetVO<IncomeBuildingVO>(uniqId)!.TimerUniqId, cycle._Time);
        return cycle;
    }
}
