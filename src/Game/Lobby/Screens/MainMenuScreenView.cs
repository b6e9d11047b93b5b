using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>The lobby: the first screen, to which every other one returns.</summary>
[ScreenViewPath("MainMenuScreen")]
public sealed class MainMenuScreenView : ScreenView
{
    /// <summary>None before it is made.</summary>
    public static MainMenuScreenView? Instance => World.Current.Peek<MainMenuScreenView>();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
