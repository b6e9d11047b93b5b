namespace Velmarin.Game.Tournaments;

/// <summary>The invented opponents of the tournaments.</summary>
public sealed class OponentsHelper : Component
{
    /// <summary>None before it is made.</summary>
    public static OponentsHelper? Instance => World.Current.Peek<OponentsHelper>();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
