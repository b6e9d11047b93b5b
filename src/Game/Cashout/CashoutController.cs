namespace Velmarin.Game.Cashout;

/// <summary>The reward layer, closed unless a setting opens it.</summary>
public sealed class CashoutController
{
    public static CashoutController Instance => World.Current.Get<CashoutController>();

    /// <summary>Asks the reward service for its state, once a run.</summary>
    public void Startup()
    {
    }
}
