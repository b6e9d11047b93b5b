using Velmarin.Game.Foundation;
using Velmarin.Rules.City;

namespace Velmarin.Game.City;

/// <summary>
/// The city as it is seen: streets behind one another that the player pans and zooms, with the buildings on them. One may be
/// selected, and dragged.
/// </summary>
public sealed partial class CityBuilderScene : Component
{
    private const string StarsPath = "Prefabs/CityBuilder/UpgradeAnimation";
    private const string DustPath = "Prefabs/CityBuilder/ParticleBuilding";

    private ViewModeType m_ViewMode;

    public enum ViewModeType
    {
        /// <summary>The player's city.</summary>
        NORMAL = 0,

        /// <summary>A city to look at.</summary>
        VIEW = 1,

        /// <summary>A bought building waits for its place: no other one reacts.</summary>
        PREVIEW_BUILDING = 2,
    }

    public required ScrollView _ScrollRect { get; init; }
    public required CameraZoom _CameraZoom { get; init; }

    /// <summary>The streets, the nearest first.</summary>
    public required LayerBuilding[] _Layers { get; init; }
    public required LayerParallax[] _ParallaxLayers { get; init; }

    /// <summary>Texts and buttons over the buildings. In screen units, whatever the zoom is.</summary>
    public required SceneObject _GuiLayer { get; init; }
    public required SelectionLight Selection { get; init; }

    /// <summary>Lies behind all buildings.</summary>
    public required ClickArea _MouseDownPlace { get; init; }

    public CityLayers Layers { get; private set; } = null!;
    public List<Building> _Building { get; } = [];
    public Building? CurrentSelected { get; private set; }
    public bool IsMoving => m_Moving is not null;

    public ViewModeType GetViewMode() => m_ViewMode;

    public void ViewMode(ViewModeType viewMode)
    {
        UnSelectCurrentBuilding();
        m_ViewMode = viewMode;
        foreach (var building in _Building)
            building.SetCollidersEnabled(viewMode != ViewModeType.PREVIEW_BUILDING);
    }

    public Building SelectBuilding(Building building)
    {
        UnSelectCurrentBuilding();
        CurrentSelected = building;
        Layers.SetTopOrdering(building.Place!);
        Selection.Show(building);
        return building;
    }

    public void UnSelectCurrentBuilding()
    {
        EndDrag();
        CurrentSelected = null;
        Selection.Hide();
    }

    public void AddBuilding(Building building)
    {
        if (_Building.Contains(building))
            return;
        _Building.Add(building);
        building.CLICK_THIS.Add(ClickOnBuilding);
        building.HOLD_THIS.Add(HoldBuilding);
        building.DOWN_THIS.Add(DownBuilding);
        building.UP_THIS.Add(UpBuilding);
        Layers.AddBuilding(building.Place!);
        MoveToLayer(building);
        building.Follow();
    }

    public void RemoveBuilding(Building building)
    {
        if (CurrentSelected == building)
            UnSelectCurrentBuilding();
        _Building.Remove(building);
        Layers.RemoveBuilding(building.Place!);
        building.Object.Destroy();
    }

    /// <summary>Dust where it lands.</summary>
    public void AnimateBuilding(Building building) => PlayAt(DustPath, building);

    /// <summary>A new look: dust, stars, and its lamps light up.</summary>
    public void AnimateUpgrade(Building building)
    {
        PlayAt(DustPath, building);
        PlayAt(StarsPath, building);
        building.AnimateUpgrade();
    }

    /// <summary>A short effect on the building's place, which ends by itself.</summary>
    public void PlayAt(string path, Building building)
    {
        if (LoadResourcesCache.Instance.LoadAndInit(path, _GuiLayer) is not { } effect)
            return;
        effect.Position = effect.Position with { Z = 0 };
        effect.Add(new MovingWithObject { _Target = building.Object }).Refresh(); // the view may glide meanwhile
        effect.WorldScale = building.Object.WorldScale;
        effect.GetInChildren<Particles>(inactiveToo: true)?.ShapeSize = new(building.Size.X, 20);
    }

    /// <summary>Puts a text or button over the city.</summary>
    public void AddGraphicsGuiLayer(SceneObject thing) => thing.SetParent(_GuiLayer);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Layers = new([.. _Layers.Select(layer => layer.Dimension)]);
        _MouseDownPlace.Pressed.Add(ClickToEmptySpace);
        _ScrollRect.Moved.Add(ScrollChanged);
        RefreshGlobalZoom();
    }

    protected override void HandleDisabled()
    {
        EndDrag();
        base.HandleDisabled();
    }

    protected override void Step()
    {
        base.Step();
        FollowWheel();
        FollowFingers();
        FollowDrag();
        m_OwedSteps = Math.Min(m_OwedSteps + World.Current.Clock.Delta * StepsPerSecond, MostSteps);
        for (; m_OwedSteps >= 1; m_OwedSteps--)
        {
            Layers.Step();
            AutoMove();
        }

        FollowAnimation();
        for (var i = 0; i < _Building.Count; i++)
            _Building[i].Follow();
    }

    private void MoveToLayer(Building building)
    {
        var layer = _Layers[building.Place!.LayerIndex];
        building.Object.SetParent(layer.Object);
        building.Object.LocalScale = Vector3.One;
        building.SetLight(layer.Light);
    }
}
