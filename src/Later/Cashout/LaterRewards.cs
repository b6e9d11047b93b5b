using Velmarin.Game.Cashout;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Cashout;

/// <summary>Rewards that nothing in the game raises yet.</summary>
public static class LaterRewards
{
    extension(CashoutController controller)
    {
        /// <summary>For a tap on the balance.</summary>
        public void PayPalNumber() => CallBackManager.Instance.AddCallBack(0.1f, () => controller.PaypalReward("NumberPP"));
    }
}
