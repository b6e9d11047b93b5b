/*
 * Adds a static readiness check to CashoutDataItem24h, which needs both the first status and an
 * account, and a method to RateUsMediator that pushes the rating only when the mediator allows it
 * and answers whether it did.
 */
using Velmarin.Game.Cashout;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Cashout;

namespace Velmarin.Later.Cashout;

/// <summary>Doors to the rewards that nothing opens yet.</summary>
public static class LaterCashout
{
    extension(CashoutDataItem24h)
    {
        /// <summary>It can be ordered now.</summary>
        public static bool IsReadyCashout(CashoutCurrency currency) => CashoutDataItem24h.Load(currency) is { Status: CashoutStatus.Step1 } && currency.HasAccount;
    }

    extension(RateUsMediator mediator)
    {
        public bool TryShowRateDialog()
        {
            if (!mediator.CanRateUse())
                return false;
            CashoutController.Instance.PushRating();
            return true;
        }
    }
}
