using Velmarin.Rules.City;

namespace Velmarin.Game.City;

/// <summary>Shows a building in a popup, on the middle of the lower edge of its rectangle. Looks that were shown are kept for later.</summary>
public sealed class BuildingStage : Component
{
    private readonly Dictionary<string, Building> m_BuildingsPool = [];
    private Building? m_CurrentBuilding;

    /// <summary>Answers the scale at which it fills the rectangle.</summary>
    public float SetView(BuildingDefinition definition, int level, bool isDestroyed)
    {
        m_CurrentBuilding?.Object.Active = false;
        var path = definition.GetLook(level, isDestroyed);
        if (!m_BuildingsPool.TryGetValue(path, out var building))
        {
            building = BuildingOperations.CreateBuilding(definition, level, isDestroyed, Object);
            building.SetCollidersEnabled(false);
            building.Object.LocalPosition = new(0, Object.Rect!.Area.Y, 0);
            m_BuildingsPool[path] = building;
        }

        building.Object.Active = true;
        m_CurrentBuilding = building;
        var room = Object.Rect!.Size / building.Size;
        return MathF.Min(room.X, room.Y);
    }

    public void SetScale(float scale) => m_CurrentBuilding?.Object.LocalScale = new(scale, scale, 1);
}

/// <summary>The tiers of a building's looks: as many stars as it has looks, the reached ones lit.</summary>
public sealed class StarBuildingInfo : Component
{
    public required SceneObject[] Stars { get; init; }
    public required SceneObject[] Places { get; init; }

    public void SetStar(int stars, int all)
    {
        for (var i = 0; i < Stars.Length; i++)
        {
            Stars[i].Active = i < stars;
            Places[i].Active = i < all;
        }
    }
}
