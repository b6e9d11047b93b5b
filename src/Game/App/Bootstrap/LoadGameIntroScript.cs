using Velmarin.Game.Screens;
using Velmarin.Rules.Player;

namespace Velmarin.Game.App;

/// <summary>The opening: the logo, then the sign of loading, then the game.</summary>
[ScreenViewPath("LoadGame/LoadGameIntro")]
public sealed class LoadGameIntroScript : ScreenView
{
    private const float LogoTime = 0.2f;
    private const float LoadingTime = 3.3f;

    public required SceneObject IntroLogo { get; init; }
    public required SceneObject IntroLoading { get; init; }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        IntroLoading.Active = false;
        Tweens.Sequence().Target(Object)
            .CallAt(LogoTime, ShowLogo)
            .CallAt(LoadingTime, () => IntroLoading.Active = true)
            .OnEnd(() => MainContextBootstrap.Instance?.InitLoadingComplete());
    }

    private void ShowLogo()
    {
        IntroLogo.Active = true;
        // The sound model comes with the rest of the game; the lobby's music takes over from this.
        if (GameModel.Instance is { _GameState.IsAudioEnabled: true } && World.Current.Resources.Load<Sound>("Sound/intro") is { } music)
            World.Current.Audio.PlayMusic(music);
    }
}

/// <summary>Waits while the player's records are read anew.</summary>
[ScreenViewPath("LoadGame/LoadGameLoading")]
public sealed class LoadGameLoading : ScreenView;
