/*
 * Shows a building at its current level and income once it has gained a new look or has no further
 * level, then hands back to the city. SetParams must run before the continue button is used, since
 * ClosePopUp reads the building it stores. Both the button and the back key end in ClosePopUp.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.City;

/// <summary>Presents a building's new look.</summary>
[ScreenViewPath("Prefabs/CityPrefabs/UpgradeVisualBuildingPopUp")]
public sealed class UpgradeVisualBuildingView : GrowingPopupView
{
    private const uint Tint = 0x5C3700FF;

    private BuildingVO? m_BuildingVO;

    public required Label _TittleText { get; init; }
    public required Label InComeText { get; init; }
    public required BuildingStage _PreviewBuilding { get; init; }
    public required Button ContinueButton { get; init; }

    public override string? OpeningSound => SoundIds.NewLook;

    public void SetParams(BuildingVO buildingVO)
    {
        m_BuildingVO = buildingVO;
        var definition = BuildingFactory.GetDefinition<BuildingDefinition>(buildingVO.BuildingDefinitionId)!;
        _TittleText.Text = definition._Tittle.Trim().ToUpperInvariant();
        InComeText.Text = StringHelper.FormatCurrency(CityHelper.GetIncomeBuilding(buildingVO.UniqId, daily: false).Income, prefix: false);
        // SetView puts the look on the stage and returns the scale that SetScale then applies, so
        // it has to run first.
        _PreviewBuilding.SetScale(_PreviewBuilding.SetView(definition, buildingVO.CurrentBuildingLevel, isDestroyed: false));
    }

    public override void RenderBackground(bool normal, uint color) => base.RenderBackground(normal, Tint);

    public override bool CanClose() => false;

    public override void NavigationBackClicked() => ContinueButton.Click();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        ContinueButton.OnClick(this, ClosePopUp);
    }

    private void ClosePopUp()
    {
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
        if (CityBuilderGameLogic.Instance is not { } city)
            return;
        // A building that is no longer found only skips the camera move; FollowStatus is still
        // called, 0.15 seconds later.
        if (city.m_BuildingOperations.GetBuilding(m_BuildingVO!.UniqId) is { } building)
            city._CityBuilderScene.ShowBeside(building);
        CallBackManager.Instance.AddCallBack(0.15f, city.FollowStatus);
    }
}
