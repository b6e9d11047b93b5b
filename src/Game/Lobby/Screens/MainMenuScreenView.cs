using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>The lobby: the first screen, to which every other one returns.</summary>
[ScreenViewPath("MainMenuScreen")]
public sealed class MainMenuScreenView : ScreenView
{
    /// <summary>None before it is made.</summary>
    public static MainMenuScreenView? Instance => World.Current.Peek<MainMenuScreenView>();

    public override void Init()
    {
        base.Init();
        var topBar = ScreenHolder.Instance.GetListTop();
        topBar.Object.SetParent(Object);
        topBar.Object.ToFront();
    }

    public override void FadeIn()
    {
        base.FadeIn();
        SoundModelNew.Instance?.Play(SoundModelNew.LobbyMusic);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
