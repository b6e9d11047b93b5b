namespace Velmarin.Game.Lobby;

/// <summary>Leads a new player through the first steps.</summary>
public sealed class TutorialController : Component
{
    /// <summary>None before it is made.</summary>
    public static TutorialController? Instance => World.Current.Peek<TutorialController>();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
