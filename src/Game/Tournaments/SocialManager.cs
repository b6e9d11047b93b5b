namespace Velmarin.Game.Tournaments;

/// <summary>Runs the tournaments.</summary>
public sealed class SocialManager : Component
{
    /// <summary>None before it is made.</summary>
    public static SocialManager? Instance => World.Current.Peek<SocialManager>();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
