/*
 * Asks before quitting: Init reports the end of spinning, FadeIn slides the panel in and requests
 * an advert, Yes quits the game, and No runs the inherited close handler.
 */
using Velmarin.Game.App;
using Velmarin.Game.Services;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Lobby;

/// <summary>Asks whether to leave the game: the back key in the lobby, or the options.</summary>
[ScreenViewPath("ExitGamePopup")]
public sealed class ExitGamePopupView : PopupView
{
    public required Button YesButton { get; init; }
    public required Button NoButton { get; init; }

    public override void Init()
    {
        base.Init();
        AnalyticsWrapper.TrackSpinEnd("exit_game");
    }

    public override void FadeIn()
    {
        Panel.SlideIn(-800);
        AdsController.ShowIntersticial(AdsController.ZONE_EXITGAME);
        base.FadeIn();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        YesButton.Clicked.Add(YesButtonClick);
        NoButton.Clicked.Add(CloseButtonClick);
    }

    private void YesButtonClick()
    {
        PlayClick();
        // The session's end and the click are reported before Quit, because code after it may not
        // get to run.
        AnalyticsWrapper.TrackSessionEnd();
        ReportClick(nameof(YesButtonClick));
        World.Current.Quit();
    }
}
