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
        catalogue.Template("Prefabs/CityBuilder/ParticleBuilding", CityEffects.BuildDust);
        catalogue.Template("Prefabs/CityBuilder/ParticlesBuildingAccept", CityEffects.BuildSparkles);
    }
}
