/*
 * Three popups that send the player to the city screen, each wiring its buttons in HandleCreated.
 * LevelUpUnlockBuildingView is filled from outside through SetParams, while
 * LevelUpTooMuchExtraCurrencyView picks its own suggestion in Init and keeps it until its button
 * is clicked. That second popup also goes on after the city opens: a delayed callback leads to the
 * shop or to the upgrade of one building. RepairBankCityPopupView only opens the city and tracks
 * the steps.
 */
using Velmarin.Game.City;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.Tutorial;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Later.City;

// Prompts that nothing opens at present.

/// <summary>Shows the buildings that a new level opens. Who has never bought one is led to the city.</summary>
[ScreenViewPath("Prefabs/CityPrefabs/LevelUpUnlockBuildingPopup")]
public sealed class LevelUpUnlockBuildingView : GrowingPopupView
{
    private const uint Tint = 0x763D00FF;

    private int m_NewUnlockedBuildings;

    /// <summary>One stage for each building that fits; the first ones are shown.</summary>
    public required BuildingStage[] Stages { get; init; }
    public required AlignFormater _AlignFormater { get; init; }
    public required Button CloseButton { get; init; }
    public required Button GoToCityButton { get; init; }

    /// <summary>Points at the way to the city.</summary>
    public required SceneObject ArrowTutorial { get; init; }

    /// <summary>
    /// Shows no more buildings than there are stages but remembers the full count for GoToCity:
    /// with five buildings and three stages, the first three appear and the count is 5.
    /// </summary>
    public void SetParams(List<BuildingDefinition> newUnlockedBuildings)
    {
        m_NewUnlockedBuildings = newUnlockedBuildings.Count;
        // The close button and the arrow exclude each other: while TutorialBuyBuilding is false,
        // the button to the city is the only one offered.
        var isFree = PlayerProfile.Current.TutorialBuyBuilding;
        (CloseButton.Object.Active, ArrowTutorial.Active) = (isFree, !isFree);
        for (var i = 0; i < Stages.Length; i++)
        {
            // The scale from SetView is capped at 1, so a large building shrinks to fit and a
            // small one is not blown up: 0.8 stays 0.8, 1.4 becomes 1.
            Stages[i].Object.Active = i < newUnlockedBuildings.Count;
            if (i < newUnlockedBuildings.Count)
                Stages[i].SetScale(MathF.Min(1, Stages[i].SetView(newUnlockedBuildings[i], 1, isDestroyed: false)));
        }

        // Comes last, once it is settled which stages are active and how large they are.
        _AlignFormater.RefreshPosition();
    }

    /// <summary>
    /// The caller's colour is dropped in favour of the fixed tint.
    /// </summary>
    public override void RenderBackground(bool normal, uint color) => base.RenderBackground(normal, Tint);

    public override bool CanClose() => false;

    /// <summary>
    /// Going back counts as a click on the close button, so it does nothing while that button is
    /// hidden.
    /// </summary>
    public override void NavigationBackClicked()
    {
        if (CloseButton.Object.Active)
            CloseButton.Click();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseButton.OnClick(this, CloseAll);
        GoToCityButton.OnClick(this, GoToCity);
    }

    private static void CloseAll() => ScreenHolder.Instance.CloseAllPopups();

    private void GoToCity()
    {
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
        // A single new building clears the remaining popups too; with two or more, only the last
        // popup is closed before the city shows.
        if (m_NewUnlockedBuildings == 1)
            CloseAll();
        ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
        AnalyticsWrapper.TrackSpinEnd("unlock_new_buildings");
    }
}

/// <summary>The player has more gems than he spends: it shows the dearest thing to spend them on, and leads there.</summary>
[ScreenViewPath("Prefabs/CityPrefabs/LevelUpTooMuchExtraCurrencyPopup")]
public sealed class LevelUpTooMuchExtraCurrencyView : GrowingPopupView
{
    private const float NextStep = 0.15f;

    /// <summary>
    /// Set in Init and read again in ClosePopUp; null when there is nothing to suggest.
    /// </summary>
    private CanSpendInfo? canSpendInfo;

    public required Label titleText { get; init; }
    public required Label earnedCrystalsText { get; init; }
    public required BuildingStage _PreviewBuilding { get; init; }
    public required Button ContinueButton { get; init; }

    public override string? OpeningSound => SoundIds.NewLook;

    public override void Init()
    {
        base.Init();
        canSpendInfo = CityHelper.GetMostExpensiveCanSpendInfo();
        earnedCrystalsText.Text = StringHelper.FormatCurrency(PlayerProfile.Current.ExtraCurrency1, prefix: false);
        // The gem balance is already written by now, so it shows even without a suggestion; title
        // and preview then stay as they were.
        if (canSpendInfo is not { } best)
            return;
        // _Id has two meanings: a definition's id when _IsIdDefinition is set, otherwise the id of
        // a building in the city. A building that is not found leaves null here, and the lines
        // below then treat _Id as a definition's id and show level 1.
        var building = best._IsIdDefinition ? null : BuildingFactory.GetVO<BuildingVO>(best._Id);
        titleText.Text = building is null ? "NEW BUILDING AVAILABLE!" : "UPGRADE AVAILABLE!";
        if (BuildingFactory.GetDefinition<BuildingDefinition>(building?.BuildingDefinitionId ?? best._Id) is { } definition)
            _PreviewBuilding.SetScale(_PreviewBuilding.SetView(definition, building?.CurrentBuildingLevel ?? 1, building is { IsDestoroyed: true }));
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        ContinueButton.OnClick(this, ClosePopUp);
    }

    private void ClosePopUp()
    {
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
        // Without a suggestion the popup just closes and the player stays where he was.
        if (canSpendInfo is not { } best)
            return;
        TutorialController.IsRunning = true; // no offer comes between
        ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
        // Waits 0.3 seconds, twice NextStep, so that the city screen has been asked for before
        // Lead looks for the city's logic. The suggestion is passed along as it was at the click.
        CallBackManager.Instance.AddCallBack(2 * NextStep, () => Lead(best));
    }

    private static void Lead(CanSpendInfo best)
    {
        if (best._IsIdDefinition)
        {
            ScreenHolder.Instance.ShowScreen<CityShopPopUpView>(shop => shop.SetParams(best._Id, showTutorialArrow: true, unlockTutorialController: true));
            return;
        }

        // Bringing the building into view is optional: if the city or the building is missing, the
        // upgrade popup opens all the same.
        if (CityBuilderGameLogic.Instance is { } city && city.m_BuildingOperations.GetBuilding(best._Id) is { } building)
            city._CityBuilderScene.ShowBuilding(building);
        ScreenHolder.Instance.ShowScreen<UpgradeBuildingPopUpView>(popup =>
            popup.SetParams(best._Id, isTutorial: true, forceEnableCloseButton: true, unlockTutorialController: true));
    }
}

/// <summary>Leads a new player to the bank's ruin.</summary>
[ScreenViewPath("RepairBankCityPopup")]
public sealed class RepairBankCityPopupView : PopupView
{
    public required Button CollectFreeButton { get; init; }
    public required Button CloseFreeButton { get; init; }

    public override void Init()
    {
        base.Init();
        AnalyticsWrapper.TrackTutorialStep("show_bank_repair");
    }

    public override void FadeIn()
    {
        Panel.DropIn();
        base.FadeIn();
    }

    public override bool CanClose() => false;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CollectFreeButton.OnClick(this, Repair);
        CloseFreeButton.OnClick(this, CloseButtonClick);
    }

    /// <summary>
    /// Clears every popup before the city opens, whereas the close button takes away only the last
    /// one.
    /// </summary>
    private static void Repair()
    {
        AnalyticsWrapper.TrackTutorialStep("click_bank_repair");
        ScreenHolder.Instance.CloseAllPopups();
        ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
    }

    private static void CloseButtonClick() => ScreenHolder.Instance.CloseLastPopup(forceClose: true);
}
