namespace Velmarin.Rules.City;

/// <summary>Who stands where: the layers of the city, one behind the other, with their buildings and decorations.</summary>
/// <param name="layers">The stretch of each layer that can be built on.</param>
public sealed class CityLayers(IReadOnlyList<Line> layers)
{
    private static readonly LayerDimension[] Bands = [new(LayerDimension.LayerID.DECORATION, 0), new(LayerDimension.LayerID.BUILDING, 1)];

    private readonly List<BuildingObject> buildings = [];

    public BuildingPositionEngine _BuildingPositionEngine { get; } = new();
    public IReadOnlyList<BuildingObject> _Building => buildings;

    public static LayerDimension GetBand(LayerDimension.LayerID id) => Bands[(int)id];

    /// <summary>A building of a layer that doesn't exist comes to the first one.</summary>
    public void AddBuilding(BuildingObject building)
    {
        if (buildings.Contains(building))
            return;
        if (building.LayerIndex < 0 || building.LayerIndex >= layers.Count)
            building.LayerIndex = 0;
        buildings.Add(building);
    }

    public void RemoveBuilding(BuildingObject building) => buildings.Remove(building);

    public List<BuildingObject> GetBuildingsByLayerIndex(int index) => buildings.FindAll(building => building.LayerIndex == index);

    /// <summary>A free place for a new building: in front while there is room, and near the middle.</summary>
    public NewPositionToDeploy GetNewPositionToDeplDeploy(LayerDimension.LayerID layerDimensionId, float buildingWidth)
    {
        var fill = layers.Select((layer, i) => GetBuildingsByLayerIndex(i).Sum(building => building.Width()) / layer.GetLength()).ToArray();
        for (var step = 0f; step < 1; step += 0.1f)
        {
            if (FindPlace(step) is { _CanDeploy: true } place)
                return place;
        }

        return FindPlace(float.PositiveInfinity); // crowded everywhere: any gap will do

        NewPositionToDeploy FindPlace(float step)
        {
            for (var i = 0; i < layers.Count; i++)
            {
                if (fill[i] > step + 0.5f - 0.1f * i)
                    continue;
                var place = _BuildingPositionEngine.BestPositionToBuild(buildingWidth, layers[i]._LeftX, layers[i]._RightX, GetNeighbours(i, layerDimensionId));
                if (place._CanBuild)
                    return new(true, i, 0, place._PositionX);
            }

            return default;
        }
    }

    /// <summary>Brings a building before all others of its band.</summary>
    public void SetTopOrdering(BuildingObject building)
    {
        var nearest = GetNeighbours(building.LayerIndex, building._LayerDimenstion).Select(other => other.OrderInLayer).DefaultIfEmpty(0).Min();
        var order = nearest - LayerDimension.LAYER_ORDERING_STEP;
        if (order < GetBand(building._LayerDimenstion)._MinimumZ)
            order = RefreshOrdering(building._LayerDimenstion, building.LayerIndex) - LayerDimension.LAYER_ORDERING_STEP;
        building.OrderInLayer = order;
    }

    /// <summary>Moves the neighbours as the player drags a building, from now on on the layer where it is.</summary>
    /// <param name="building">The dragged one.</param>
    /// <param name="setToLastDefaults">It comes from another layer, whose buildings go back.</param>
    public void SetSmartMoving(BuildingObject building, bool setToLastDefaults)
    {
        if (setToLastDefaults)
            _BuildingPositionEngine.SetBuildingsPositionToDefault();
        var layer = layers[building.LayerIndex];
        _BuildingPositionEngine.StartSmartMove(layer._LeftX, layer._RightX, building, GetNeighbours(building.LayerIndex, building._LayerDimenstion));
    }

    public DeployState CanDeploy(BuildingObject building)
    {
        var layer = layers[building.LayerIndex];
        return building.LeftX() < layer._LeftX ? DeployState.REJECT_LEFT
            : building.RightX() > layer._RightX ? DeployState.REJECT_RIGHT
            : DeployState.ALLOWED;
    }

    /// <summary>The player lets go: what sticks out comes back onto the layer, and all keep their new places.</summary>
    public void StopMoving(BuildingObject building)
    {
        var layer = layers[building.LayerIndex];
        if (CanDeploy(building) is var state and not DeployState.ALLOWED)
            building.SetPositionX(state == DeployState.REJECT_LEFT ? layer._LeftX + building.Width() / 2 : layer._RightX - building.Width() / 2, tweening: false);
        _BuildingPositionEngine.StopSmartMove();
        UpdateView();
    }

    /// <summary>One frame.</summary>
    public void Step()
    {
        _BuildingPositionEngine.Step();
        foreach (var building in buildings)
            building.Step();
    }

    /// <summary>Copies all places into the city's records.</summary>
    public void UpdateView()
    {
        foreach (var building in buildings)
        {
            var record = building._BuildingVo;
            (record.LayerIndex, record.OrderInLayer, record.LocalPositionX) = (building.LayerIndex, building.OrderInLayer, building.RestX);
        }

        BuildingFactory.GetStorage().MarkChanged();
    }

    private List<BuildingObject> GetNeighbours(int layer, LayerDimension.LayerID band) =>
        buildings.FindAll(building => building.LayerIndex == layer && building._LayerDimenstion == band);

    /// <summary>Spreads a band's buildings anew from its back; answers the next free depth.</summary>
    private float RefreshOrdering(LayerDimension.LayerID layerId, int layerIndex)
    {
        var order = GetBand(layerId)._MaximumZ;
        foreach (var building in GetNeighbours(layerIndex, layerId).OrderByDescending(building => building.OrderInLayer))
        {
            building.OrderInLayer = order;
            order -= LayerDimension.LAYER_ORDERING_STEP;
        }

        return order;
    }
}

public enum DeployState
{
    REJECT_LEFT = 0,
    REJECT_RIGHT = 1,
    ALLOWED = 2,
}

/// <summary>Where a new building can stand.</summary>
public readonly record struct NewPositionToDeploy(bool _CanDeploy, int _LayerIndex, float _OrderInLayer, float _LocalPositionX);
