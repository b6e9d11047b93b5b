using Velmarin.Rules.Balance;

namespace Velmarin.Content;

/// <summary>The city's screen, its buildings and its popups.</summary>
public static class CityTemplates
{
    public static void Register(Catalogue catalogue)
    {
        CityShaders.Register(catalogue);
        BuildingTemplates.Register(catalogue);
        catalogue.Template(ScreenPaths.City, CityScreenTemplate.Build);
        catalogue.Template(ScreenPaths.CityShop, CityShopTemplate.Build);
        catalogue.Template("Prefabs/CityPrefabs/CityStatusInfoPopup", CityStatusTemplate.Build);
        catalogue.Template("Prefabs/CityPrefabs/UpgradeBuildingPopUp", BuildingPopups.BuildUpgrade);
        catalogue.Template("Prefabs/CityPrefabs/UpgradeVisualBuildingPopUp", BuildingPopups.BuildNewLook);
        catalogue.Template("Prefabs/CityPrefabs/MoreInfoBuildingPopUp", BuildingPopups.BuildMoreInfo);
        catalogue.Template("Prefabs/CityPrefabs/SellBuildingPopUp", BuildingPopups.BuildSell);
        catalogue.Template("Prefabs/CityPrefabs/NoExtraCurrencyPopUp", BuildingPopups.BuildNoGems);
        catalogue.Template(ScreenPaths.RepairCity, BuildingPopups.BuildRepairHint);
        CitySigns.Register(catalogue);
        CityTutorialTemplates.Register(catalogue);
        LaterCityTemplates.Register(catalogue);
        catalogue.Template("Prefabs/CityBuilder/ParticleBuilding", CityEffects.BuildDust);
        catalogue.Template("Prefabs/CityBuilder/UpgradeAnimation", CityEffects.BuildStars);
        catalogue.Template("Prefabs/CityBuilder/ParticlesBuildingAccept", CityEffects.BuildSparkles);
    }
}
