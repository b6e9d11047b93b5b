/*
 * Turns the city's building records into scene objects and takes them away again.
 * CreateBuildingFromVO is the common path: it loads the look, may look for a free place, links the
 * object to its record and adds it to the scene. Loading a city, placing a bought building and
 * upgrading go through it and differ in position and selection. The scene owns the list of
 * buildings; nothing is kept here.
 */
using Velmarin.Game.Foundation;
using Velmarin.Rules.City;

namespace Velmarin.Game.City;

/// <summary>Makes scene buildings of the city's records.</summary>
public sealed class BuildingOperations(CityBuilderScene scene)
{
    /// <summary>A building as it looks at a level, or its ruin.</summary>
    public static Building CreateBuilding(BuildingDefinition definition, int level, bool isDestroyed, SceneObject? parent = null)
    {
        var path = definition.GetLook(level, isDestroyed);
        // A look that can't be loaded ends in an exception naming the path, so callers get a
        // building or none of their following steps run.
        return LoadResourcesCache.Instance.LoadAndInit<Building>(path, parent) ?? throw new InvalidOperationException($"There is no building {path}.");
    }

    public Building? GetBuilding(string uniqId)
    {
        foreach (var building in scene._Building)
        {
            if (building.UniqId == uniqId)
                return building;
        }

        return null;
    }

    /// <summary>
    /// Several buildings can share a definition; the first in the scene's list is returned, or null
    /// if there is none.
    /// </summary>
    public Building? GetBuildingByDefinition(string definitionId) =>
        scene._Building.Find(building => building._BuildingVo.BuildingDefinitionId == definitionId);

    public void LoadView(List<BuildingVO> buildings)
    {
        foreach (var building in buildings)
            CreateBuildingFromVO(building, newBuildingPosition: false);
    }

    public Building CreateBuildingFromVO(BuildingVO buildingVo, bool newBuildingPosition)
    {
        var definition = BuildingFactory.GetDefinition<BuildingDefinition>(buildingVo.BuildingDefinitionId)!;
        // Made before the search for a place, which needs the width of the loaded building.
        var building = CreateBuilding(definition, buildingVo.CurrentBuildingLevel, buildingVo.IsDestoroyed, scene.Object);
        // The place found is written into the record itself, before Place is built on it. If
        // nothing can be deployed, the record keeps the position it had.
        if (newBuildingPosition && scene.Layers.GetNewPositionToDeplDeploy(definition._LayerDimensionId, building.Size.X) is { _CanDeploy: true } place)
            (buildingVo.LayerIndex, buildingVo.OrderInLayer, buildingVo.LocalPositionX) = (place._LayerIndex, place._OrderInLayer, place._LocalPositionX);
        building.Place = new(building.Size.X, building.Size.Y, definition._LayerDimensionId, buildingVo);
        scene.AddBuilding(building);
        return building;
    }

    /// <summary>Shows a bought building at a free place, selected.</summary>
    public Building CreateNewBuilding(BuildingVO buildingVo)
    {
        scene.UnSelectCurrentBuilding();
        var building = scene.SelectBuilding(CreateBuildingFromVO(buildingVo, newBuildingPosition: true));
        scene.AnimateBuilding(building);
        return scene.ShowBuilding(building);
    }

    /// <summary>Gives an upgraded or repaired building its new look.</summary>
    public Building UpgradeBuilding(string uniqId, bool wasDestroyed)
    {
        // Old and new building have the same id, and GetBuilding returns the first match, so the
        // old one has to go before the new one is added.
        if (GetBuilding(uniqId) is { } old)
            RemoveBuilding(old);
        // The record holds the position, so the new look stands where the old one stood.
        var building = CreateBuildingFromVO(BuildingFactory.GetVO<BuildingVO>(uniqId)!, newBuildingPosition: false);
        scene.AnimateUpgrade(building);
        // A repaired ruin is returned without being selected; after an upgrade the selection, lost
        // with the old building, is set again.
        return wasDestroyed ? building : scene.SelectBuilding(building);
    }

    public void RemoveBuilding(Building building)
    {
        // Ends the current selection whichever building it is on, not just when it is the removed
        // one.
        scene.UnSelectCurrentBuilding();
        scene.RemoveBuilding(building);
    }

    public void ClearView()
    {
        // Runs from the end, so that removing entries from the list on the way doesn't skip any.
        for (var i = scene._Building.Count - 1; i >= 0; i--)
            scene.RemoveBuilding(scene._Building[i]);
    }
}
