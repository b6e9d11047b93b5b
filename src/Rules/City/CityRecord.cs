using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.City;

/// <summary>Reads the player's city at the start, and stores it with every write of the profile.</summary>
public static class CityRecord
{
    private const string Key = "CityBuilderStorageVO";
    private const long MostIncome = 1_000_000_000_000_000;

    /// <summary>Once, when the profile and the services are there. What is damaged of the city comes from its copy; a new player never inherits one.</summary>
    public static void Start()
    {
        var isNewPlayer = PlayerProfile.Current.SessionCounter <= 1;
        var city = (isNewPlayer ? null : SimpleLocalStorage.Get<CityBuilderStorageVO>(Key)) ?? StartingCity.DEFAULT_CITY;
        BuildingFactory.Init(city);
        PlayerProfile.Writing.Add(() => Write(city));
        BuildingDefinitionManazer.Instance.SIGNAL_TIME_INFLUENCE.Add(CityHelper.CreateCityNotification);
    }

    // This player's city, whatever city is shown. What isn't paid yet stays out.
    private static void Write(CityBuilderStorageVO city)
    {
        if (!city.IsChanged)
            return;
        city.IsChanged = false;
        var preview = CityRules.Preview;
        var place = preview is null ? -1 : city._BuildingVOs.IndexOf(preview);
        if (place >= 0)
            city._BuildingVOs.RemoveAt(place);
        SimpleLocalStorage.Set(Key, city);
        if (place >= 0)
            city._BuildingVOs.Insert(place, preview!);
    }

    // What no play leads to, but a failing disk or a curious player might.
    internal static void Mend(CityBuilderStorageVO city)
    {
        var known = new HashSet<string>();
        city._BuildingVOs.RemoveAll(building => !known.Add(building.UniqId));
        foreach (var building in city._BuildingVOs)
        {
            var definition = BuildingFactory.GetDefinition<BuildingDefinition>(building.BuildingDefinitionId)!;
            building.CurrentBuildingLevel = Math.Clamp(building.CurrentBuildingLevel, 1, definition._MaxLevel);
            building.LocalPositionX = float.IsFinite(building.LocalPositionX) ? building.LocalPositionX : 0;
            building.OrderInLayer = float.IsFinite(building.OrderInLayer) ? building.OrderInLayer : 0;
        }

        var earning = new HashSet<string>();
        city._IncomeBuildingVOs.RemoveAll(income => !known.Contains(income.UniqId) || !earning.Add(income.UniqId));
        foreach (var income in city._IncomeBuildingVOs)
            income.CurrentIncome = Math.Clamp(income.CurrentIncome, 0, MostIncome);
    }
}
