using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SystemPopups;

/// <summary>Asks whether to leave the game: the back key in the lobby, or the options.</summary>
[ScreenViewPath(ScreenPaths.ExitGame)]
public sealed class ExitGamePopupView : LeavePopupView
{
    public override void Init()
    {
        base.Init();
        AnalyticsWrapper.TrackSpinEnd("exit_game");
    }

    protected override void YesButtonClick()
    {
        AnalyticsWrapper.TrackSessionEnd();
        World.Current.Quit();
    }
}
