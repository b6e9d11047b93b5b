/*
 * Confirms a logout: Yes passes the request to UserModel and closes the popup, No runs the
 * inherited close handler, and opening requests an advert from the exit zone.
 */
using Velmarin.Game.App;
using Velmarin.Game.Services;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Lobby;

/// <summary>Asks whether to log out.</summary>
[ScreenViewPath("LogOutPopup")]
public sealed class LogOutPopupView : PopupView
{
    public required Button YesButton { get; init; }
    public required Button NoButton { get; init; }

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
        UserModel.Instance.FacebookButtonClick();
        Clicked(nameof(YesButtonClick));
        // Names no popup, so it relies on this one still being the last opened.
        ScreenHolder.Instance.CloseLastPopup();
    }
}
