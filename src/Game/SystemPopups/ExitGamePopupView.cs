using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SystemPopups;

/// <summary>Asks whether to leave the game: the back key in the lobby, or the options.</summary>
[ScreenViewPath(ScreenPaths.ExitGame)]
public sealed class ExitGamePopupView : LeavePopupView
{
    public required SceneObject SafeNote { get; init; }

    /// <summary>In its place while the disk refuses to store.</summary>
    public required SceneObject UnsafeNote { get; init; }

    public override void Init()
    {
        base.Init();
        ShowNote();
        AnalyticsWrapper.TrackSpinEnd("exit_game");
    }

    protected override void Step()
    {
        base.Step();
        ShowNote();
    }

    protected override void YesButtonClick()
    {
        AnalyticsWrapper.TrackSessionEnd();
        World.Current.Quit();
    }

    private void ShowNote()
    {
        UnsafeNote.Active = World.Current.Storage.IsRefused;
        SafeNote.Active = !UnsafeNote.Active;
    }
}
