/*
 * A popup that loads the chosen machine's pay table into its panel and lets the table write its
 * own texts. Init removes the table of an earlier showing before it loads the next, and Exit
 * destroys the current one before it closes the popup.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Shows what the chosen machine pays.</summary>
[ScreenViewPath(ScreenPaths.PayTable)]
public sealed class PayTablePopupView : ScreenView
{
    private const float AboveScreen = 800;

    public required SceneObject Panel { get; init; }
    public override SceneObject Arriving => Panel;
    public required Button BackButton { get; init; }

    /// <summary>None before the first showing.</summary>
    public PayTable? PayTable { get; private set; }

    public override void Init()
    {
        base.Init();
        PayTable?.Object.Destroy();
        if (SlotsFactory.ChosenMachine is not { } machine)
            return;
        PayTable = LoadResourcesCache.Instance.LoadAndInit<PayTable>(machine._PayTablePrefabId, Panel);
        if (PayTable is null)
            return;
        // Behind what the panel already holds, so that the table does not cover it.
        PayTable.Object.ToBack();
        PayTable.Object.LocalPosition = Vector3.Zero;
        PayTable.Object.LocalScale = Vector3.One;
        PayTable.Init(machine._LevelPrefabId);
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.SlideIn(AboveScreen, 0.4f);
    }

    public void OnBackButtonClicked()
    {
        Exit();
    }

    /// <summary>
    /// Goes through the button, so that going back and a click take the same way out.
    /// </summary>
    public override void NavigationBackClicked() => BackButton.Click();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        BackButton.OnClick(this, OnBackButtonClicked);
    }

    private void Exit()
    {
        PayTable?.Object.Destroy();
        // Otherwise the next Init would destroy the same table a second time.
        PayTable = null;
        ScreenHolder.Instance.CloseLastPopup();
    }
}
