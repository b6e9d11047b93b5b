/*
 * Passes a Yes to UserModel, by the same call OptionsPopupView makes for anonymous players, then
 * closes the last popup.
 */
using Velmarin.Game.Player;
using Velmarin.Game.Screens;

namespace Velmarin.Game.SystemPopups;

/// <summary>Asks whether to log out.</summary>
[ScreenViewPath("LogOutPopup")]
public sealed class LogOutPopupView : LeavePopupView
{
    protected override void YesButtonClick()
    {
        UserModel.Instance.FacebookButtonClick();
        ScreenHolder.Instance.CloseLastPopup();
    }
}
