/*
 * Offers the next upgrade step of a building, or the repair of a ruin, and leads on to the popup
 * for a new look. SetParams fills it through RefreshView, which draws looks, income and price from
 * the stored building. UpgradeBuilding buys first and then starts the bar; when the bar completes,
 * RefreshView runs again and either draws the following step or hands over to
 * UpgradeVisualBuildingView. m_ShowPopupWithPromotion carries that choice from one refresh to the
 * next.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.City;

/// <summary>The next level of a building, or the repair of a ruin: how it looks now and then, what it brings and costs.</summary>
[ScreenViewPath("Prefabs/CityPrefabs/UpgradeBuildingPopUp")]
public sealed class UpgradeBuildingPopUpView : GrowingPopupView
{
    private string m_BuildingUniqId = "";
    private bool m_ShowPopupWithPromotion;
    private bool _unlockTutorialController;

    public required Label _TittleText { get; init; }
    public required Label SubTitleText { get; init; }
    public required Label _InComeRewardText { get; init; }
    public required Label _AddUpgradeCoins { get; init; }
    public required Label _CurrentCountText { get; init; }
    public required Label _UpgradeCountText { get; init; }
    public required Label _UpgradeText { get; init; }
    public required Label _ExtraCurrencyPriceText { get; init; }

    /// <summary>The price without a sale, struck through.</summary>
    public required SceneObject OldPrice { get; init; }
    public required Label _ExtraCurrencyOldPriceText { get; init; }
    public required BuildingStage _CurrentBuildingContainer { get; init; }
    public required BuildingStage _UpgradedBuildingContainer { get; init; }
    public required BuildingUpgradeProgress BuildingUpgradeProgress { get; init; }
    public required StarBuildingInfo StarBuildingInfoCurrent { get; init; }
    public required StarBuildingInfo StarBuildingInfoNext { get; init; }
    public required Button _UpgradeBuilding { get; init; }
    public required Button _CloseButton { get; init; }

    /// <summary>Marks a building that has been recommended, until the popup has shown it.</summary>
    public required SceneObject _UpgradeNotification { get; init; }

    /// <summary>Points at the upgrade button.</summary>
    public required SceneObject ArrowTutorial { get; init; }

    public static void Show(string buildingUniqId) => ScreenHolder.Instance.ShowScreen<UpgradeBuildingPopUpView>(popup => popup.SetParams(buildingUniqId));

    /// <summary>A building without a further level shows its last look instead.</summary>
    /// <param name="buildingUniqId">The placed building.</param>
    /// <param name="isTutorial">The player is led to the upgrade: before it there is no way out.</param>
    /// <param name="forceEnableCloseButton">Decides about the way out, whatever else is asked.</param>
    /// <param name="unlockTutorialController">The popup's end is the end of the step that is running.</param>
    public void SetParams(string buildingUniqId, bool isTutorial = false, bool? forceEnableCloseButton = null, bool unlockTutorialController = false)
    {
        m_BuildingUniqId = buildingUniqId;
        // A value left from an earlier building would send the first refresh straight to the
        // new-look popup.
        m_ShowPopupWithPromotion = false;
        _unlockTutorialController = unlockTutorialController;
        // Read before RefreshView, which calls RemoveRecomendUpgrade for this building; afterwards
        // the mark could already be gone.
        _UpgradeNotification.Active = BuildingFactory.GetStorage()._NewPointerShiftBuildingOnScene.Contains(buildingUniqId);
        RefreshView();
        ArrowTutorial.Active = isTutorial;
        // Must follow RefreshView, which turns the close button on. With isTutorial true and
        // nothing forced the button hides; a forced true shows it even then.
        _CloseButton.Object.Active = forceEnableCloseButton ?? !isTutorial;
    }

    /// <summary>Not while the bar fills.</summary>
    public override bool CanClose() => false;

    public override void NavigationBackClicked()
    {
        // Back counts as a click on the close button, so it does nothing while the bar runs or
        // while a tutorial hides the button.
        if (_CloseButton.Interactable && _CloseButton.Object.Active)
            _CloseButton.Click();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        BuildingUpgradeProgress.COMPLETED.Add(RefreshView);
        _UpgradeBuilding.OnClick(this, UpgradeBuilding);
        _CloseButton.OnClick(this, CloseButtonClick);
    }

    protected override void HandleDisabled()
    {
        // Releases the tutorial once: the chained assignment stops TutorialController and clears
        // the flag, so disabling the popup again leaves a later tutorial alone.
        if (_unlockTutorialController)
            _unlockTutorialController = TutorialController.IsRunning = false;
        base.HandleDisabled();
    }

    private static void CloseButtonClick()
    {
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
        CityBuilderGameLogic.Instance?.FollowStatus();
    }

    private void RefreshView()
    {
        if (BuildingFactory.GetVO<BuildingVO>(m_BuildingUniqId) is not { } building)
            return;
        var definition = BuildingFactory.GetDefinition<BuildingDefinition>(building.BuildingDefinitionId)!;
        CityBuilderGameLogic.Instance?.Notices.RemoveRecomendUpgrade(m_BuildingUniqId);
        SetControls(enabled: true);
        _CloseButton.Object.Active = true;
        // Two ways lead to the new-look popup: the step just finished reached a new look, or the
        // building has no further level. The level check also keeps GetProgress from being asked
        // at _MaxLevel, where its span could be zero.
        if (m_ShowPopupWithPromotion || building.CurrentBuildingLevel >= definition._MaxLevel)
        {
            m_ShowPopupWithPromotion = false;
            ScreenHolder.Instance.ClosePopup<UpgradeBuildingPopUpView>();
            ScreenHolder.Instance.ShowScreen<UpgradeVisualBuildingView>(popup => popup.SetParams(building));
            return;
        }

        ShowLooks(definition, building);
        ShowIncome(definition, building);
        ShowPrice(definition, building);
    }

    private void ShowLooks(BuildingDefinition definition, BuildingVO building)
    {
        var (level, isRuin, looks) = (building.CurrentBuildingLevel, building.IsDestoroyed, definition._PrefabsByBuildingLevel);
        var next = IntervalHelper.GetNextInterval(level, looks);
        _CurrentBuildingContainer.SetView(definition, level, isRuin);
        // Both stages get the scale returned for the upgraded look, at most 1, so the two can be
        // compared by size. A ruin is shown repaired at its present level, not at the next look.
        var scale = MathF.Min(1, _UpgradedBuildingContainer.SetView(definition, isRuin ? level : next, isDestroyed: false));
        _CurrentBuildingContainer.SetScale(scale);
        _UpgradedBuildingContainer.SetScale(scale);

        _TittleText.Text = _UpgradeText.Text = isRuin ? "REPAIR" : "UPGRADE";
        SubTitleText.Text = isRuin ? definition._Tittle.Trim() : $"{definition._Tittle.Trim()} to level {level + 1}";
        _CurrentCountText.Text = isRuin ? "RUIN" : $"LEVEL {level}";
        // The right side names the level of the next look, not of the next step: at level 3 with
        // the next look at 5, the subtitle says level 4 and this says LEVEL 5. When no later look
        // exists, _MaxLevel is used.
        _UpgradeCountText.Text = isRuin ? "LEVEL 1" : $"LEVEL {(level < next ? next : definition._MaxLevel)}";
        StarBuildingInfoCurrent.SetStar(isRuin ? 0 : IntervalHelper.GetBaseIndex(level, looks) + 1, looks.Count);
        StarBuildingInfoNext.SetStar(isRuin ? 1 : IntervalHelper.GetNextIndex(level, looks) + 1, looks.Count);

        var (from, to) = isRuin ? (0, 1) : GetProgress(level, definition);
        BuildingUpgradeProgress.InitProgressBar(from, to);
        // A repair goes from 0 to 1, so it too ends in the new-look popup. The limit just under 1
        // allows for float rounding.
        m_ShowPopupWithPromotion = to > 0.999f;
    }

    // From this level to the next, as parts of the way between two looks.
    private static (float From, float To) GetProgress(int level, BuildingDefinition definition)
    {
        var looks = definition._PrefabsByBuildingLevel;
        // The float cast keeps the divisions from cutting fractions off. With looks at 1 and 5,
        // level 3 gives (3 - 1) / 4 = 0.5 to 0.75, and level 4 gives 0.75 to 1, which sets
        // m_ShowPopupWithPromotion.
        var start = (float)IntervalHelper.GetBaseInterval(level, looks);
        var end = IntervalHelper.GetNextInterval(level, looks) is var next && next > level ? next : definition._MaxLevel;
        return ((level - start) / (end - start), (level + 1 - start) / (end - start));
    }

    private void ShowIncome(BuildingDefinition definition, BuildingVO building)
    {
        // A ruin earns nothing, so its gain is the whole income that the shop states; otherwise
        // the gain is only the increment.
        var now = building.IsDestoroyed ? 0 : CityHelper.GetIncomeBuilding(m_BuildingUniqId, daily: false).Income;
        var gain = building.IsDestoroyed
            ? CityHelper.GetIncomeInShop(definition, daily: false)
            : CityHelper.GetIncerementIncomeBuilding(building, recomendPointer: true, IncomeLevel.CURRENT, daily: false);
        _InComeRewardText.Text = StringHelper.FormatCurrency(now, prefix: false);
        _AddUpgradeCoins.Text = "+" + StringHelper.FormatCurrency(gain, prefix: false);
    }

    private void ShowPrice(BuildingDefinition definition, BuildingVO building)
    {
        var price = (building.IsDestoroyed ? definition.GetBuildingPrice() : definition.GetBuildingUpgradePrice(building.CurrentBuildingLevel, building.RecomendPointerOffset))[0];
        _ExtraCurrencyPriceText.Text = StringHelper.FormatCurrency(price._Value, prefix: false);
        OldPrice.Active = price.HaveSale;
        _ExtraCurrencyOldPriceText.Text = StringHelper.FormatCurrency(price.OldValue, prefix: false);
    }

    private void UpgradeBuilding()
    {
        // Taken before the purchase, which may clear IsDestoroyed.
        var wasRuin = BuildingFactory.GetVO<BuildingVO>(m_BuildingUniqId) is { IsDestoroyed: true };
        var city = CityBuilderGameLogic.Instance!;
        // The purchase is made here, before any animation; a refusal leaves the buttons alone and
        // replaces all popups with NoExtraCurrencyView.
        if (!city.TryToUpgradeBuilding(m_BuildingUniqId))
        {
            ScreenHolder.Instance.CloseAllPopups();
            NoExtraCurrencyView.Show();
            return;
        }

        SetControls(enabled: false);
        ArrowTutorial.Active = false;
        BuildingUpgradeProgress.AnimateUpgrade();
        if (wasRuin && city.m_BuildingOperations.GetBuilding(m_BuildingUniqId) is { } repaired)
            city._CityBuilderScene.SelectBuilding(repaired);
    }

    private void SetControls(bool enabled) => _UpgradeBuilding.Interactable = _CloseButton.Interactable = enabled;
}
