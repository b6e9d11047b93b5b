namespace Velmarin.Game.Lobby;

/// <summary>Decides when the player is asked for a rating.</summary>
public sealed class RateUsMediator : Component
{
    /// <summary>None before it is made.</summary>
    public static RateUsMediator? Instance => World.Current.Peek<RateUsMediator>();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    /// <summary>Whether the player may be asked now.</summary>
    public bool CanRateUse() => false;
}
