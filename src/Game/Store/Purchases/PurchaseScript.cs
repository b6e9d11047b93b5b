namespace Velmarin.Game.Store;

/// <summary>Buys products and grants what was bought.</summary>
public sealed class PurchaseScript : Component
{
    /// <summary>None before it is made.</summary>
    public static PurchaseScript? Instance => World.Current.Peek<PurchaseScript>();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
