namespace Velmarin.Game.Cashout;

/// <summary>The reward layer, closed unless a setting opens it.</summary>
public sealed class CashoutController
{
    public static CashoutController Instance => World.Current.Get<CashoutController>();

    /// <summary>Asks the reward service for its state, once a run.</summary>
    public void Startup()
    {
    }

    /// <summary>A panel of the layer lies under the pointer.</summary>
    public static bool GetBlockTouch() => false;

    /// <summary>Offers the reward of a game event; queued while another one shows. Nothing while the layer is closed.</summary>
    public void PaypalReward(string eventName, Action? callback = null)
    {
    }

    /// <summary>The same in the other currency.</summary>
    public void AmazonReward(string eventName, Action? callback = null)
    {
    }

    /// <summary>Asks for a rating, at the latest when the layer's panel closes.</summary>
    public void PushRating()
    {
    }
}
