using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Lobby;

/// <summary>Sends a player without coins from the machine to the free ones in the lobby.</summary>
[ScreenViewPath(ScreenPaths.FreeCoins)]
public sealed class CollectFreeCoinsView : PopupView
{
    public required Button CollectFreeButton { get; init; }
    public required Button CloseFreeButton { get; init; }

    public override string? OpeningSound => UiSounds.Refused;

    public override void Init()
    {
        base.Init();
        AnalyticsWrapper.TrackTutorialStep("show_free_coins");
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.DropIn();
    }

    public override bool CanClose() => false;

    public override void NavigationBackClicked() => CloseFreeButton.Click();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CollectFreeButton.OnClick(GoToLobby);
        CloseFreeButton.OnClick(Leave);
    }

    private static void Leave()
    {
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
    }

    private static void GoToLobby()
    {
        AnalyticsWrapper.TrackTutorialStep("click_free_coins");
        ScreenHolder.Instance.CloseAllPopups();
        ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
    }
}
