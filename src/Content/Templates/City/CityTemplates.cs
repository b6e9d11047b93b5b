using Velmarin.Game.City;
using Velmarin.Game.Screens;

namespace Velmarin.Content;

/// <summary>The city's screen, its buildings and its popups.</summary>
public static class CityTemplates
{
    public static void Register(Catalogue catalogue)
    {
        CityShaders.Register(catalogue);
        BuildingTemplates.Register(catalogue);
        catalogue.Screen<CityBuilderScreenView>(CityScreenTemplate.Build);
        catalogue.Screen<CityShopPopUpView>(CityShopTemplate.Build);
        catalogue.Screen<CityStatusInfoPopup>(CityStatusTemplate.Build);
        catalogue.Screen<UpgradeBuildingPopUpView>(BuildingPopups.BuildUpgrade);
        catalogue.Screen<UpgradeVisualBuildingView>(BuildingPopups.BuildNewLook);
        catalogue.Screen<MoreInfoBuildingPopUpView>(BuildingPopups.BuildMoreInfo);
        catalogue.Screen<SellBuildingPopUpView>(BuildingPopups.BuildSell);
        catalogue.Screen<NoExtraCurrencyView>(BuildingPopups.BuildNoGems);
        catalogue.Screen<RepairBuildingCityPopup>(BuildingPopups.BuildRepairHint);
        CitySigns.Register(catalogue);
        CityTutorialTemplates.Register(catalogue);
        LaterCityTemplates.Register(catalogue);
        catalogue.Template("Prefabs/CityBuilder/ParticleBuilding", CityEffects.BuildDust);
        catalogue.Template("Prefabs/CityBuilder/UpgradeAnimation", CityEffects.BuildStars);
        catalogue.Template("Prefabs/CityBuilder/ParticlesBuildingAccept", CityEffects.BuildSparkles);
    }
}
