using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>The screen that hosts the one open machine.</summary>
[ScreenViewPath("LevelScreen")]
public sealed class LevelScreenView : ScreenView
{
    /// <summary>None before it is made.</summary>
    public static LevelScreenView? Instance => World.Current.Peek<LevelScreenView>();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
