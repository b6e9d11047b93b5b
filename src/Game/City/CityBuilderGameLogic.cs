using Velmarin.Game.Sounds;
using Velmarin.Rules.City;

namespace Velmarin.Game.City;

/// <summary>What the player does with the city: the rules decide and pay, the scene shows it.</summary>
public sealed partial class CityBuilderGameLogic : Component
{
    private const string AcceptPath = "Prefabs/CityBuilder/ParticlesBuildingAccept";

    private bool m_IsLoaded;

    /// <summary>None before the city was first opened.</summary>
    public static CityBuilderGameLogic? Instance => World.Current.Peek<CityBuilderGameLogic>();

    public required CityBuilderScene _CityBuilderScene { get; init; }
    public required AcceptBuilding _AcceptBuilding { get; init; }
    public BuildingOperations m_BuildingOperations { get; private set; } = null!;

    public bool IsPreviewMode() => _CityBuilderScene.GetViewMode() == CityBuilderScene.ViewModeType.PREVIEW_BUILDING;

    /// <summary>Brings the player's city onto the screen, once, with a place of it in the middle.</summary>
    public void Load(float x)
    {
        if (m_IsLoaded)
            return;
        m_IsLoaded = true;
        var buildings = BuildingFactory.GetBuildingVo();
        m_BuildingOperations.LoadView(buildings);
        _CityBuilderScene.SetViewPort(x);
        foreach (var building in buildings)
            BuildingDefinitionManazer.Instance.Load(building.UniqId);
    }

    /// <summary>Lets the player place a new building, which is paid when he accepts it. False when the gems don't suffice.</summary>
    public bool TryToBuyBuilding(string definitionId)
    {
        if (!CityRules.CanBuy(definitionId))
            return false;
        SoundModelNew.Instance?.Play(CitySounds.Bought);
        BuyBuilding(definitionId);
        return true;
    }

    public string BuyBuilding(string definitionId)
    {
        CancelPreview();
        var building = CityRules.BuyBuilding(definitionId);
        _CityBuilderScene.ViewMode(CityBuilderScene.ViewModeType.PREVIEW_BUILDING);
        m_BuildingOperations.CreateNewBuilding(building);
        return building.UniqId;
    }

    public void BuildingAccepted()
    {
        if (CityRules.Preview is not { } bought || m_BuildingOperations.GetBuilding(bought.UniqId) is not { } building)
            return;
        _CityBuilderScene.ViewMode(CityBuilderScene.ViewModeType.NORMAL); // ends a drag: the place is final
        _CityBuilderScene.Layers.UpdateView();
        CityRules.BuildingAccepted();
        SoundModelNew.Instance?.Play(CitySounds.Placed);
        _CityBuilderScene.SelectBuilding(building);
        _CityBuilderScene.PlayAt(AcceptPath, building);
    }

    /// <summary>Nothing was paid, nothing comes back.</summary>
    public void CancelPreview()
    {
        if (CityRules.Preview is not { } bought)
            return;
        SoundModelNew.Instance?.Play(CitySounds.Cancelled);
        _CityBuilderScene.ViewMode(CityBuilderScene.ViewModeType.NORMAL);
        if (m_BuildingOperations.GetBuilding(bought.UniqId) is { } building)
            m_BuildingOperations.RemoveBuilding(building);
        CityRules.CancelPreview();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        m_BuildingOperations = new(_CityBuilderScene);
        _AcceptBuilding._AcceptNewBuilding.Clicked.Add(BuildingAccepted);
        _AcceptBuilding._CancelNewBuilding.Clicked.Add(CancelPreview);
    }

    protected override void Step()
    {
        base.Step();
        BuildingDefinitionManazer.Instance.Update();
        _AcceptBuilding.Follow(IsPreviewMode() ? _CityBuilderScene.CurrentSelected : null);
    }
}
