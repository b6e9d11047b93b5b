/*
 * Slides the question in and asks for an exit advert along with it. No closes the popup, while Yes
 * is left to the subclass: ExitGamePopupView quits the game, LogOutPopupView hands over to
 * UserModel.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.SystemPopups;

/// <summary>Asks before the player leaves; an advert may come with the question.</summary>
public abstract class LeavePopupView : PopupView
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
        YesButton.OnClick(this, YesButtonClick);
        CloseOn(NoButton);
    }

    protected abstract void YesButtonClick();
}
