using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>The screen that hosts the one open machine.</summary>
[ScreenViewPath("LevelScreen")]
public sealed class LevelScreenView : ScreenView
{
    /// <summary>None before it is made.</summary>
    public static LevelScreenView? Instance => World.Current.Peek<LevelScreenView>();

    /// <summary>The open machine, else the last one; none before the first.</summary>
    public SlotsDefinition? _CurrentSlotsDefinition { get; set; }

    /// <summary>A machine is loaded here.</summary>
    public bool IsMachineOpen { get; private set; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
