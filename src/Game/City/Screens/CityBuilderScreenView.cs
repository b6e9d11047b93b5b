using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;

namespace Velmarin.Game.City;

/// <summary>The city's screen.</summary>
[ScreenViewPath(ScreenPaths.City)]
public sealed class CityBuilderScreenView : ScreenView
{
    public required CityBuilderGameLogic CityBuilderGameLogic { get; init; }

    /// <summary>Everything but the city itself; hidden while a building is placed.</summary>
    public required SceneObject _NormalContainer { get; init; }

    /// <summary>The place that is seen first.</summary>
    public float StartX { get; init; }
    public required Button _ShopButton { get; init; }
    public required Button _BackButton { get; init; }
    public required Button _SlotsButton { get; init; }
    public required Button MenuButton { get; init; }

    /// <summary>The coins of collections fly here.</summary>
    public required CurrencyPanelAnimator _CurrencyPanelAnimator { get; init; }

    /// <summary>None before the city was first opened.</summary>
    public static CityBuilderScreenView? Instance => World.Current.Peek<CityBuilderScreenView>();

    public override void Prepare()
    {
        base.Prepare();
        CityBuilderGameLogic.Load(StartX);
    }

    public override void Init()
    {
        base.Init();
        CityBuilderGameLogic.Load(StartX);
    }

    /// <summary>The back key, while no popup is open.</summary>
    public override void NavigationBackClicked()
    {
        if (CityBuilderGameLogic.IsPreviewMode())
            CityBuilderGameLogic.CancelPreview();
        else
            GoToMainMenu();
    }

    public override void FadeOut()
    {
        CityBuilderGameLogic.CancelPreview();
        base.FadeOut();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        _BackButton.Clicked.Add(GoToMainMenu);
        _SlotsButton.Clicked.Add(GoToMainMenu);
        MenuButton.Clicked.Add(MenuButtonClick);
    }

    protected override void Step()
    {
        base.Step();
        _NormalContainer.Active = !CityBuilderGameLogic.IsPreviewMode();
    }

    private void GoToMainMenu()
    {
        ButtonClicks.Report(this, nameof(GoToMainMenu));
        ScreenHolder.Instance.ShowScreen(ScreenPaths.Lobby);
    }

    private void MenuButtonClick()
    {
        ButtonClicks.Report(this, nameof(MenuButtonClick));
        ScreenHolder.Instance.ShowScreen(ScreenPaths.Options);
    }
}
