namespace Velmarin.Rules.Cashout;

/// <summary>
/// The order of a whole balance, one for each currency. It opens as soon as the balance covers the first gift, and after
/// a day in any case.
/// </summary>
public sealed class CashoutDataItem24h : CashoutDataItem
{
    private const double DaySeconds = 86_400;

    protected override string Key => Currency.OrderKey;

    /// <summary>None before the client has opened.</summary>
    public static CashoutDataItem24h? Load(CashoutCurrency currency)
    {
        var stored = World.Current.Storage.Secret.Load<CashoutDataItem24h>(currency.OrderKey);
        stored?.Place(currency);
        stored?.BringBack();
        return stored;
    }

    /// <summary>The balance was ordered.</summary>
    public static bool IsReady(CashoutCurrency currency) =>
        Load(currency) is { Status: > CashoutStatus.NotYet, CashoutTimestamp.IsNull: false } && currency.HasAccount;

    /// <summary>Makes the currency's order when there is none, and opens it when that is due. True while it waits, or for an account.</summary>
    public static bool CanOpen(CashoutCurrency currency)
    {
        if (Load(currency) is not { } order)
        {
            if (currency.Items.Count == 0)
                return true;
            order = new() { RedeemTimestamp = JsonDateTime.Now, Value = currency.Threshold };
            order.Place(currency);
            order.Save();
        }

        if (order.Status == CashoutStatus.NotYet)
        {
            var cash = currency.Cash;
            if ((cash > 0 && cash >= order.Value) || IsOlder(order.RedeemTimestamp, days: 1))
            {
                (order.Status, order.Step1Timestamp) = (CashoutStatus.Step1, JsonDateTime.Now);
                order.Save();
                return false;
            }
        }

        return order.Status == CashoutStatus.NotYet || !currency.HasAccount;
    }

    /// <summary>Seconds until it opens in any case.</summary>
    public double Countdown() => RedeemTimestamp.Age is { } age ? Math.Clamp(DaySeconds - age.TotalSeconds, 0, DaySeconds) : 0;

    /// <summary>The client took the order of the whole balance.</summary>
    public void BeginCashout(float value)
    {
        (RedeemTimestamp, Step1Timestamp, Step2Timestamp, CashoutTimestamp) = (JsonDateTime.Now, new(), new(), JsonDateTime.Now);
        (Status, CurrentAdCount, Value, MoneyTransferred) = (CashoutStatus.Step1, 0, value, false);
        if (Currency.Items is [var first, ..])
            TotalAdCount = first.Adverts;
        Save();
    }
}
