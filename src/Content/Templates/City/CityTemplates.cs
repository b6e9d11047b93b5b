/*
 * Gathers the registrations of the city in one place, so that one call of Register makes its
 * screens, signs, tutorial steps and effects known to the catalogue. Screens are tied to the type
 * of their view, effects to a prefab path. What is handed over are build methods, not finished
 * objects. BuildOffer is the one screen put together here, out of the general offer template.
 */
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
        catalogue.Screen<SpecialOfferBuildingView>(BuildOffer);
        CitySigns.Register(catalogue);
        CityTutorialTemplates.Register(catalogue);
        // The path is the key under which the effect is asked for, so a changed string must change
        // at the place of use too.
        catalogue.Template("Prefabs/CityBuilder/Fireworks2", CityEffects.BuildRocket);
        catalogue.Template("Prefabs/CityBuilder/ParticleBuilding", CityEffects.BuildDust);
        catalogue.Template("Prefabs/CityBuilder/UpgradeAnimation", CityEffects.BuildStars);
        catalogue.Template("Prefabs/CityBuilder/ParticlesBuildingAccept", CityEffects.BuildSparkles);
    }

    /// <summary>
    /// OfferTemplates.Build makes the general offer and passes its parts to this function, which
    /// adds the income row and returns the view.
    /// </summary>
    private static SceneObject BuildOffer() => OfferTemplates.Build(new("BUILDING OFFER", "castle", HasTime: false, HasOldPrice: false, Icon: "", Note: "Ready in your city right away"), parts =>
    {
        // The row goes beside the buy button, under the same parent. Coin, reward and time fill it
        // without overlapping: -109 to -71, -68 to 32 and 32 to 112.
        var window = parts.BuyButton.Object.Parent!;
        var row = window.AddBox("Income", new(0, -8), new(Panels.Inner, 100));
        row.FillWith("ui/row");
        row.AddImage("icons/coin", new(-90, -18), new(38));
        return new SpecialOfferBuildingView
        {
            Panel = parts.Panel,
            Parts = parts,
            NameText = row.AddText("", TextStyles.White, 28, new(0, 22), new(230, 38)),
            Income = row.Add(new InComeScript
            {
                _InComeRewardText = row.AddText("", TextStyles.Gold, 26, new(-18, -18), new(100, 36)),
                _InComeTimeText = row.AddText("", TextStyles.Caption, 16, new(72, -18), new(80, 24)),
            }),
        };
    });
}
