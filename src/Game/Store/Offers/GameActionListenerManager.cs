namespace Velmarin.Game.Store;

/// <summary>Hears what happens in the game and lets the tutorial or the offers answer.</summary>
public sealed class GameActionListenerManager
{
    public static GameActionListenerManager Instance => World.Current.Get<GameActionListenerManager>();

    public void ActionStartApplication()
    {
    }

    /// <summary>The player comes back after a long while without having left the game.</summary>
    public void ActionStartApplicationVirtual()
    {
    }

    /// <summary>The window has the focus again.</summary>
    public void ActionFocusedApplication()
    {
    }

    /// <summary>The coins are too few for a spin.</summary>
    public void ActionNoCredits()
    {
    }

    /// <summary>The piggy bank is full; answers whether its offer has opened.</summary>
    public bool ActionPigyFull() => false;
}
