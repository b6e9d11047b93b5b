/*
 * Fills the box for one building: income, countdown, repair price and the button that fits its
 * level and state. The base's Follow asks IsOld whether the shown second has passed or coins are
 * ready, and if so calls RefreshView. That collects ready coins before it reads the records and
 * sets each row anew, so nothing is left over from the building shown before. Clicks on the two
 * buttons open popups for the id that the base holds.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.City;

/// <summary>Tells what a building pays, when, and what its next level costs.</summary>
public sealed class InfoBoxBuildingClassic : AInfoBoxBuilding
{
    /// <summary>
    /// The second last shown. IsOld compares it with Remaining, so the countdown causes a redraw
    /// only when the whole second changes. Without a timer both are 0 and it causes none.
    /// </summary>
    private int m_Seconds;

    public required SceneObject _InComeContainer { get; init; }
    public required InComeScript IncomeWidget { get; init; }
    public required SceneObject TimerContainer { get; init; }
    public required Label _TimerInfoText { get; init; }

    /// <summary>What the repair of a ruin costs.</summary>
    public required SceneObject PriceContainer { get; init; }
    public required Label _PriceExtraCurrencyText { get; init; }
    public required Label _UpgradeInfoText { get; init; }
    public required Label _FullUpgradedText { get; init; }
    public required Button _UpgradeButton { get; init; }
    public required Button _UpgradeNeedLevelButton { get; init; }

    /// <summary>Marks a building whose upgrade is recommended.</summary>
    public required SceneObject _UpgradeNotification { get; init; }

    // A cycle ends a moment after its last second has begun.
    protected override bool IsOld => m_Seconds != Remaining() || CityHelper.IsRewardReady(m_SelectedUniqId);

    /// <summary>Its ready coins, and those of the whole city, are collected with it.</summary>
    protected override void RefreshView(BuildingDefinition definition, BuildingVO building)
    {
        // Comes before the readings below, so that they show the state after the collection.
        if (IncomeControler.Instance!.TryToGetReward(m_SelectedUniqId))
            SoundModelNew.Instance?.Play(SoundIds.Click);

        m_Seconds = Remaining();
        var isRuin = building.IsDestoroyed;
        // A ruin never counts as full, even at its highest level: otherwise its repair button
        // would be hidden.
        var isFull = building.CurrentBuildingLevel >= definition._MaxLevel && !isRuin;
        // Repair has no level limit; only upgrades wait for the player's level.
        var mayUpgrade = isRuin || ProfileHelper.GetPlayerLevel() >= AllDefinitions.Onboarding.UPGRADE_BUILDING_FROM_LEVEL;
        // None for a building that pays nothing; the income and timer rows are then hidden.
        var income = BuildingFactory.GetVO<IncomeBuildingVO>(m_SelectedUniqId);
        _InComeContainer.Active = TimerContainer.Active = income is not null;
        IncomeWidget.SetupCurrency(CityHelper.GetIncomeBuilding(m_SelectedUniqId, daily: false));
        if (income is not null)
        {
            _TimerInfoText.Text = DateTimeHelper.FormatDigital(m_Seconds);
            _UpgradeInfoText.Text = $"+{CityHelper.GetPecentGrowUpgrade(income.CurrentIncome, building)}% REWARD";
        }

        PriceContainer.Active = isRuin;
        if (isRuin)
            _PriceExtraCurrencyText.Text = StringHelper.FormatCurrency(definition.GetBuildingPrice().CurrencyGetValue(CurrencyID.EXTRA_CURRENCY_1), prefix: false);
        _UpgradeInfoText.Object.Active = income is not null && !isFull;
        // With one level only there was nothing to upgrade, so neither this text nor a button
        // appears.
        _FullUpgradedText.Object.Active = isFull && definition._MaxLevel > 1;
        _FullUpgradedText.Text = $"FULLY UPGRADED {building.CurrentBuildingLevel}/{definition._MaxLevel}";
        // Until the building is full, exactly one of this and the need-level button is active;
        // once full, neither is.
        _UpgradeButton.Object.Active = mayUpgrade && !isFull;
        // The label is sought among inactive objects too, as the line above may just have hidden
        // the button.
        _UpgradeButton.Object.GetInChildren<Label>(inactiveToo: true)!.Text = isRuin ? "REPAIR" : $"UPGRADE ({building.CurrentBuildingLevel}/{definition._MaxLevel})";
        _UpgradeNotification.Active = BuildingFactory.GetStorage()._NewPointerShiftBuildingOnScene.Contains(m_SelectedUniqId);
        _UpgradeNeedLevelButton.Object.Active = !mayUpgrade && !isFull;
        _UpgradeNeedLevelButton.Object.GetInChildren<Label>(inactiveToo: true)!.Text = $"NEED LEVEL {AllDefinitions.Onboarding.UPGRADE_BUILDING_FROM_LEVEL}";
    }

    protected override void HandleCreated()
    {
        // The base wires the buttons for more info and for selling here.
        base.HandleCreated();
        _UpgradeButton.OnClick(this, UpgradeBuilding);
        _UpgradeNeedLevelButton.OnClick(this, NeedLevel);
    }

    /// <summary>
    /// Whole seconds left, with any fraction cut off: 59.9 gives 59. An overdue timer, a missing
    /// timer and a building without income all give 0.
    /// </summary>
    private int Remaining() => BuildingFactory.GetVO<IncomeBuildingVO>(m_SelectedUniqId) is { } income && TimeManager.Instance.GetTimerInfo(income.TimerUniqId) is { } timer
        ? Math.Max(0, (int)TimeManager.Instance.GetTimerInfoExpireteTime(timer))
        : 0;

    private void UpgradeBuilding() => UpgradeBuildingPopUpView.Show(m_SelectedUniqId);

    private static void NeedLevel() =>
        ScreenHolder.Instance.ShowScreen<NeedLevelPopupView>(popup => popup.SetParams(AllDefinitions.Onboarding.UPGRADE_BUILDING_FROM_LEVEL, "unlocks upgrades.\nKeep playing!"));
}
