/*
 * Keeps the player at an OK button until InternetChecker says the connection is back. The back key
 * presses OK as well, so both ways run the same check.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.SystemPopups;

/// <summary>Comes back for as long as the device is offline.</summary>
[ScreenViewPath("NoInternetPopup")]
public sealed class NoInternetPopupView : PopupView
{
    public required Button OkButton { get; init; }

    public override string? OpeningSound => UiSounds.Refused;

    public override bool CanClose() => false;

    public override void NavigationBackClicked() => OkButton.Click();

    public override void FadeIn()
    {
        Panel.SlideIn(-800);
        base.FadeIn();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        OkButton.OnClick(this, OkButtonClick);
    }

    private void OkButtonClick()
    {
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
        // A missing checker counts as offline too: the pattern matches only an existing one that
        // reports a connection. The old popup is closed first, so they don't pile up.
        if (InternetChecker.Instance is not { IsInternetAvailable: true })
            ScreenHolder.Instance.ShowScreen<NoInternetPopupView>();
    }
}
