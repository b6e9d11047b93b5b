using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.City;

/// <summary>Stands beside the selected building and tells what it pays, when, and what its next level costs.</summary>
public sealed class InfoBoxBuildingClassic : Component
{
    public const float Width = 210;

    /// <summary>What the box needs beside a building.</summary>
    public const float Room = Width + Gap + 12;
    private const float Gap = 14;
    private const float Edge = Screen.Width / 2 - Width / 2 - 12;
    private const float HighestY = 300;
    private const float LowestY = -360;

    private Building? m_Building;
    private string m_SelectedUniqId = "";
    private int m_Seconds;
    private float m_Height;

    /// <summary>It hangs from its place.</summary>
    public required SceneObject Box { get; init; }
    public required Label _TittleText { get; init; }
    public required Button _MoreInfoButton { get; init; }
    public required SceneObject _InComeContainer { get; init; }
    public required Label _InComeRewardText { get; init; }
    public required SceneObject TimerContainer { get; init; }
    public required Label _TimerInfoText { get; init; }

    /// <summary>What the repair of a ruin costs.</summary>
    public required SceneObject PriceContainer { get; init; }
    public required Label _PriceExtraCurrencyText { get; init; }
    public required Label _UpgradeInfoText { get; init; }
    public required Label _FullUpgradedText { get; init; }
    public required Button _UpgradeButton { get; init; }
    public required Button _UpgradeNeedLevelButton { get; init; }
    public required Button _SellButton { get; init; }

    /// <summary>The box's own: as high as its rows ask.</summary>
    public required Stack _FormaterVertical { get; init; }

    /// <summary>Shows this building; none hides the box.</summary>
    public void Follow(Building? building)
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
        if (isNew || m_Seconds != Remaining())
            RefreshView();
        Place(building);
    }

    /// <summary>Shows the building as it is now. Its ready coins, and those of the whole city, are collected with it.</summary>
    public void RefreshView()
    {
        var definition = BuildingFactory.GetDefinitionByUniqId<BuildingDefinition>(m_SelectedUniqId);
        if (definition is null || BuildingFactory.GetVO<BuildingVO>(m_SelectedUniqId) is not { } building)
            return;
        if (IncomeControler.Instance!.TryToGetReward(m_SelectedUniqId))
            SoundModelNew.Instance?.Play(SoundModelNew.Click);

        m_Seconds = Remaining();
        var isRuin = building.IsDestoroyed;
        var isFull = building.CurrentBuildingLevel >= definition._MaxLevel && !isRuin;
        var mayUpgrade = isRuin || ProfileHelper.GetPlayerLevel() >= AllDefinitions.Onboarding.UPGRADE_BUILDING_FROM_LEVEL;
        var income = BuildingFactory.GetVO<IncomeBuildingVO>(m_SelectedUniqId);
        _TittleText.Text = definition._Tittle.Trim().ToUpperInvariant();
        _InComeContainer.Active = TimerContainer.Active = income is not null && m_Seconds > 0;
        if (income is not null)
        {
            _InComeRewardText.Text = StringHelper.FormatCurrency(CityHelper.GetIncomeBuilding(m_SelectedUniqId, daily: false).Income, prefix: false);
            _TimerInfoText.Text = DateTimeHelper.FormatDigital(m_Seconds);
            _UpgradeInfoText.Text = $"+{CityHelper.GetPecentGrowUpgrade(income.CurrentIncome, building)}% REWARD";
        }

        PriceContainer.Active = isRuin;
        if (isRuin)
            _PriceExtraCurrencyText.Text = StringHelper.FormatCurrency(definition.GetBuildingPrice().CurrencyGetValue(CurrencyID.EXTRA_CURRENCY_1), prefix: false);
        _UpgradeInfoText.Object.Active = income is not null && !isFull && mayUpgrade;
        _FullUpgradedText.Object.Active = isFull && definition._MaxLevel > 1;
        _FullUpgradedText.Text = $"FULLY UPGRADED {building.CurrentBuildingLevel}/{definition._MaxLevel}";
        _UpgradeButton.Object.Active = mayUpgrade && !isFull;
        _UpgradeButton.Object.GetInChildren<Label>(inactiveToo: true)!.Text = isRuin ? "REPAIR" : $"UPGRADE ({building.CurrentBuildingLevel}/{definition._MaxLevel})";
        _UpgradeNeedLevelButton.Object.Active = !mayUpgrade && !isFull;
        _SellButton.Object.Active = definition._CanSell && !isRuin;
        _FormaterVertical.Rebuild();
        m_Height = Box.Rect!.Height;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        _MoreInfoButton.OnClick(this, MoreInfoBuilding);
        _UpgradeButton.OnClick(this, UpgradeBuilding);
        _SellButton.OnClick(this, SellBuilding);
        _UpgradeNeedLevelButton.OnClick(this, NeedLevel);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        m_Building = null; // a popup may have changed or sold it
        Box.Active = false;
    }

    private int Remaining() => BuildingFactory.GetVO<IncomeBuildingVO>(m_SelectedUniqId) is { } income && TimeManager.Instance.GetTimerInfo(income.TimerUniqId) is { } timer
        ? Math.Max(0, (int)TimeManager.Instance.GetTimerInfoExpireteTime(timer))
        : 0;

    // Beside the building, where there is more room; never beyond the screen.
    private void Place(Building building)
    {
        var middle = building.Object.ToWorld(new(0, building.Size.Y / 2, 0));
        var half = building.Size.X / 2 * building.Object.WorldScale.X;
        var beside = half + Gap + Width / 2;
        var x = Math.Clamp(middle.X <= 0 ? middle.X + beside : middle.X - beside, -Edge, Edge);
        var y = Math.Clamp(middle.Y + m_Height / 2, LowestY + m_Height, HighestY);
        Box.Position = new(x, y, Box.Position.Z);
    }

    private void MoreInfoBuilding()
    {
        var definition = BuildingFactory.GetDefinitionByUniqId<BuildingDefinition>(m_SelectedUniqId)!;
        ScreenHolder.Instance.ShowScreen<MoreInfoBuildingPopUpView>(popup => popup.SetParams(definition));
    }

    private void UpgradeBuilding() => UpgradeBuildingPopUpView.Show(m_SelectedUniqId);

    private void SellBuilding()
    {
        var id = m_SelectedUniqId;
        ScreenHolder.Instance.ShowScreen<SellBuildingPopUpView>(popup => popup.SetParams(id));
    }

    private static void NeedLevel() =>
        ScreenHolder.Instance.ShowScreen<NeedLevelPopupView>(popup => popup.SetParams(AllDefinitions.Onboarding.UPGRADE_BUILDING_FROM_LEVEL, "opens upgrades.\nKeep playing!"));
}
