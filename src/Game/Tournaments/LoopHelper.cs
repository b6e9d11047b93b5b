namespace Velmarin.Game.Tournaments;

/// <summary>Repeats the steps of running tournaments.</summary>
public sealed class LoopHelper : Component
{
    /// <summary>None before it is made.</summary>
    public static LoopHelper? Instance => World.Current.Peek<LoopHelper>();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
