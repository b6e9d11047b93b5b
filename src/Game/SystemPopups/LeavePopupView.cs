using Velmarin.Game.Screens;
using Velmarin.Game.Services;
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
        YesButton.Clicked.Add(YesButtonClick);
        NoButton.Clicked.Add(CloseButtonClick);
    }

    protected abstract void YesButtonClick();
}
