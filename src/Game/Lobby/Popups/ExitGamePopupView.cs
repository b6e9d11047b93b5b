/*
 * Asks for confirmation before the game ends. The handlers are joined to the buttons once, on
 * creation; yes reports the click and quits the whole world, while no and the close button share
 * one handler that just closes the popup.
 */
using Velmarin.Game.App;
using Velmarin.Game.Services;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Lobby;

/// <summary>Asks whether to leave the game: the back key in the lobby, and the options.</summary>
[ScreenViewPath("ExitGamePopup")]
public sealed class ExitGamePopupView : ScreenView
{
    public required SceneObject Panel { get; init; }
    public required Button YesButton { get; init; }
    public required Button NoButton { get; init; }
    public required Button CloseButton { get; init; }

    public override void Init()
    {
        base.Init();
        AnalyticsWrapper.TrackSpinEnd("exit_game");
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.DropIn();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        YesButton.Clicked.Add(Leave);
        NoButton.Clicked.Add(Stay);
        CloseButton.Clicked.Add(Stay);
    }

    private void Leave()
    {
        SoundModelNew.Instance?.Play(SoundModelNew.Click);
        AnalyticsWrapper.TrackButtonClick($"{nameof(ExitGamePopupView)}/{nameof(Leave)}");
        World.Current.Quit();
    }

    private void Stay()
    {
        // CloseLastPopup is given no view, so this relies on the question being the last popup
        // when a button is tapped.
        SoundModelNew.Instance?.Play(SoundModelNew.Click);
        ScreenHolder.Instance.CloseLastPopup();
    }
}
