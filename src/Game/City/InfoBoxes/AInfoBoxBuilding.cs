using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.City;

namespace Velmarin.Game.City;

/// <summary>Stands beside the selected building: its title, the ways to read about it and to sell it, and what its kind adds.</summary>
public abstract class AInfoBoxBuilding : Component
{
    public const float Width = 210;

    /// <summary>What the box needs beside a building.</summary>
    public const float Room = Width + Gap + 12;
    private const float Gap = 14;
    private const float Edge = Screen.Width / 2 - Width / 2 - 12;
    private const float HighestY = 300;
    private const float LowestY = -360;

    private Building? m_Building;
    private float m_Height;

    /// <summary>It hangs from its place.</summary>
    public required SceneObject Box { get; init; }
    public required Label _TittleText { get; init; }
    public required Button _MoreInfoButton { get; init; }
    public required Button _SellButton { get; init; }

    /// <summary>The box's own: as high as its rows ask.</summary>
    public required Stack _FormaterVertical { get; init; }

    protected string m_SelectedUniqId { get; private set; } = "";

    /// <summary>What it says has changed since it was shown.</summary>
    protected virtual bool IsOld => false;

    /// <summary>Shows this building; none hides the box.</summary>
    /// <param name="building">The selected one.</param>
    /// <param name="isLeft">It stands in the left half, so the box has room on its right.</param>
    public void Follow(Building? building, bool isLeft = false)
    {
        var isNew = building != m_Building;
        if (isNew)
        {
            m_Building = building;
            Box.Active = building is not null;
            m_SelectedUniqId = building?.UniqId ?? "";
        }

        if (building is null)
            return;
        if (isNew)
            FirstSetOnChange();
        if (isNew || IsOld)
            RefreshView();
        Place(building, isLeft);
        if (isNew)
            Appear();
    }

    /// <summary>Shows the building as it is now.</summary>
    public void RefreshView()
    {
        if (BuildingFactory.GetDefinitionByUniqId<BuildingDefinition>(m_SelectedUniqId) is not { } definition
            || BuildingFactory.GetVO<BuildingVO>(m_SelectedUniqId) is not { } building)
            return;
        _TittleText.Text = definition._Tittle.Trim().ToUpperInvariant();
        RefreshView(definition, building);
        _SellButton.Object.Active = definition._CanSell && !building.IsDestoroyed;
        _FormaterVertical.Rebuild();
        m_Height = Box.Rect!.Height;
    }

    /// <summary>Another building was selected, or the box comes back.</summary>
    protected virtual void FirstSetOnChange()
    {
    }

    protected abstract void RefreshView(BuildingDefinition definition, BuildingVO building);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        _MoreInfoButton.OnClick(this, MoreInfoBuilding);
        _SellButton.OnClick(this, SellBuilding);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        m_Building = null; // a popup may have changed or sold it
        Box.Active = false;
    }

    // Grows a little: its buttons can be pressed from the first moment.
    private void Appear()
    {
        Tweens.Kill(Box);
        Box.LocalScale = new(0.8f, 0.8f, 1);
        Box.ScaleTo(1, 0.25f).Ease(Ease.OutBack);
    }

    // Beside the building, where there is more room; never beyond the screen.
    private void Place(Building building, bool isLeft)
    {
        var middle = building.Object.ToWorld(new(0, building.Size.Y / 2, 0));
        var half = building.Size.X / 2 * building.Object.WorldScale.X;
        var beside = half + Gap + Width / 2;
        var x = Math.Clamp(isLeft ? middle.X + beside : middle.X - beside, -Edge, Edge);
        var y = Math.Clamp(middle.Y + m_Height / 2, LowestY + m_Height, HighestY);
        Box.Position = new(x, y, Box.Position.Z);
    }

    private void MoreInfoBuilding()
    {
        var building = BuildingFactory.GetVO<BuildingVO>(m_SelectedUniqId)!;
        ScreenHolder.Instance.ShowScreen<MoreInfoBuildingPopUpView>(popup => popup.SetParams(building));
    }

    private void SellBuilding()
    {
        var id = m_SelectedUniqId;
        ScreenHolder.Instance.ShowScreen<SellBuildingPopUpView>(popup => popup.SetParams(id));
    }
}
