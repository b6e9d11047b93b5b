using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Rules.City;

/// <summary>
/// What a player may do with the city. A purchase is first placed, and paid when it is accepted. Who shows the city
/// changes its picture after each call.
/// </summary>
public static class CityRules
{
    /// <summary>Bought but neither paid nor accepted; never stored. None otherwise.</summary>
    public static BuildingVO? Preview => Run.Preview;

    private static BuildingDefinitionManazer Controllers => BuildingDefinitionManazer.Instance;
    private static CityBuilderStorageVO City => BuildingFactory.GetStorage();
    private static State Run => World.Current.Get<State>();

    public static bool CanBuy(string definitionId) =>
        BuildingFactory.GetDefinition<BuildingDefinition>(definitionId) is { } definition && Currency.CanBuy(definition.GetBuildingPrice());

    /// <summary>Begins a purchase; one that is still open is cancelled. Asks for no gems: see <see cref="CanBuy"/>.</summary>
    public static BuildingVO BuyBuilding(string definitionId)
    {
        CancelPreview();
        Controllers.ViewMode(true);
        var building = CreateNewBuildingVO(definitionId, NewUniqId(definitionId));
        City._BuildingVOs.Add(building);
        City.MarkChanged(); // its number is used up
        return Run.Preview = building;
    }

    /// <summary>Pays the open purchase, which begins to earn. False when there is none.</summary>
    public static bool BuildingAccepted()
    {
        if (Run.Preview is not { } building)
            return false;
        var definition = Definition(building);
        Run.Preview = null;
        Controllers.ViewMode(false); // first, or the income would take no notice
        Controllers.Create(building.UniqId);
        Pay(building, definition.GetBuildingPrice());
        Complete("buy", building, definition);
        return true;
    }

    /// <summary>The open purchase was paid in the store: its gems come first, so that it counts like any other.</summary>
    public static void GivePrice()
    {
        if (Run.Preview is not { } building)
            return;
        foreach (var price in Definition(building).GetBuildingPrice())
            ProfileHelper.AddCurrencyById(price._CurrencyId, price._Value);
    }

    /// <summary>Drops the open purchase. Nothing was paid. False when there is none.</summary>
    public static bool CancelPreview()
    {
        if (Run.Preview is not { } building)
            return false;
        Run.Preview = null;
        Controllers.ViewMode(false);
        City._BuildingVOs.Remove(building);
        return true;
    }

    /// <summary>Gives back all gems that were paid for a building, after its last coins; answers the gems.</summary>
    public static long SellBuilding(string uniqId)
    {
        if (BuildingFactory.GetVO<BuildingVO>(uniqId) is not { } building || building == Run.Preview)
            return 0;
        Controllers.Remove(uniqId);
        var gems = CityHelper.GetSellValue(uniqId);
        City._BuildingVOs.Remove(building);
        City.MarkChanged(); // first: when a listener of the gems fails, it can't be sold again
        ProfileHelper.GiveBackGems(gems);
        CityEvents.Operation.Dispatch("sell", building, Definition(building), gems);
        Controllers.SIGNAL_TIME_INFLUENCE.Dispatch();
        return gems;
    }

    /// <summary>Pays for the next level, or for the repair of a ruin. False when the gems don't suffice or there is no next level.</summary>
    public static bool TryToUpgradeBuilding(string uniqId)
    {
        if (BuildingFactory.GetVO<BuildingVO>(uniqId) is not { } building || building == Run.Preview)
            return false;
        var definition = Definition(building);
        var isRepair = building.IsDestoroyed;
        var price = isRepair ? definition.GetBuildingPrice() : definition.GetBuildingUpgradePrice(building.CurrentBuildingLevel, building.RecomendPointerOffset);
        if ((!isRepair && building.CurrentBuildingLevel >= definition._MaxLevel) || !Currency.CanBuy(price))
            return false;

        building.IsDestoroyed = false;
        if (!isRepair)
        {
            building.CurrentBuildingLevel++;
            building.CurrentPointerOffset = building.RecomendPointerOffset;
        }

        building.RecountCourse = true;
        Controllers.Upgrade(uniqId); // before the recount: these gems bring what their course promised
        Pay(building, price);
        Complete(isRepair ? "repair" : "upgrade", building, definition);
        return true;
    }

    private static BuildingVO CreateNewBuildingVO(string definitionId, string uniqId) => new()
    {
        UniqId = uniqId,
        BuildingDefinitionId = definitionId,
        CurrentBuildingLevel = 1,
        RecountCourse = true,
        IsDestoroyed = BuildingFactory.GetDefinition<BuildingDefinition>(definitionId)!._BuildingDestroyed is not null,
    };

    private static string NewUniqId(string definitionId)
    {
        string uniqId;
        do
            uniqId = $"{definitionId}-{City.UniqIdCounter++}";
        while (BuildingFactory.GetVO<BuildingVO>(uniqId) is not null);
        return uniqId;
    }

    private static BuildingDefinition Definition(BuildingVO building) => BuildingFactory.GetDefinition<BuildingDefinition>(building.BuildingDefinitionId)!;

    // To be called when the player has what he pays for: a listener of the gems may fail.
    private static void Pay(BuildingVO building, List<Currency> price)
    {
        var status = ProfileHelper.GetCityStatus()._Status;
        building.SpentExtraCurrency += price.CurrencyGetValue(CurrencyID.EXTRA_CURRENCY_1);
        City.MarkChanged();
        Currency.Buy(price);
        if (ProfileHelper.GetCityStatus()._Status > status)
            LuckySpin.SetReady(); // a free turn of the wheel is the present
    }

    private static void Complete(string operation, BuildingVO building, BuildingDefinition definition)
    {
        BuildingFactory.RecountCourcesBuilding();
        City.MarkChanged();
        CityEvents.Operation.Dispatch(operation, building, definition, 0);
        Controllers.SIGNAL_TIME_INFLUENCE.Dispatch();
    }

    private sealed class State
    {
        public BuildingVO? Preview { get; set; }
    }
}
