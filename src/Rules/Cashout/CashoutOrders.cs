namespace Velmarin.Rules.Cashout;

/// <summary>The orders of both currencies together.</summary>
public static class CashoutOrders
{
    /// <summary>A rewarded advert was watched: it counts for each order that needs some.</summary>
    public static void IncreaseAdCount()
    {
        foreach (var currency in (ReadOnlySpan<CashoutCurrency>)[CashoutCurrency.PayPal, CashoutCurrency.Amazon])
        {
            CashoutDataItem24h.Load(currency)?.IncreaseAdCount();
            foreach (var item in currency.Items)
                CashoutDataItem.Load(currency, item.Name).IncreaseAdCount();
        }
    }
}
