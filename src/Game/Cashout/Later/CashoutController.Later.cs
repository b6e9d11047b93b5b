using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Cashout;

// Rewards that nothing in the game raises yet.
public sealed partial class CashoutController
{
    /// <summary>For a tap on the balance.</summary>
    public void PayPalNumber() => CallBackManager.Instance.AddCallBack(0.1f, () => PaypalReward("NumberPP"));
}
