namespace Velmarin.Rules.Cashout;

/// <summary>
/// A payout that was asked for and not answered yet. It is written down before the client hears of it: whether the answer got
/// lost or the game ended, it is asked for again under its id, and what the client took becomes an order once.
/// </summary>
public sealed class PendingPayout
{
    public string Id = "";
    public float Amount;

    public static bool Has(CashoutCurrency currency, RewardItem? item) => World.Current.Storage.Secret.Has(Key(currency, item));

    /// <summary>Asks for a gift, or for the whole balance when there is none. An open request goes out again as it was.</summary>
    public static void Send(CashoutCurrency currency, RewardItem? item, Action accepted, Action<long, string> refused)
    {
        var key = Key(currency, item);
        var pending = Load(key);
        if (pending is null)
        {
            pending = new() { Id = Guid.NewGuid().ToString("N"), Amount = item?.Price ?? currency.Cash };
            World.Current.Storage.Secret.Save(key, pending);
        }

        World.Current.Outside.RewardCash.RequestPayout(
            new(pending.Id, currency.Name, currency.Account, pending.Amount, item?.Id),
            (_, _) =>
            {
                if (!End(key, pending.Id))
                    return;
                if (item is null)
                    CashoutDataItem24h.Load(currency)?.BeginCashout(pending.Amount);
                else
                    CashoutDataItem.Load(currency, item.Name).Begin(pending.Amount, item.Adverts);
                accepted();
            },
            (code, message) =>
            {
                if (End(key, pending.Id))
                    refused(code, message);
            });
    }

    /// <summary>Asks again for all that the last run left without an answer.</summary>
    public static void Recover(Action changed)
    {
        foreach (var currency in (ReadOnlySpan<CashoutCurrency>)[CashoutCurrency.PayPal, CashoutCurrency.Amazon])
        {
            foreach (var item in (IEnumerable<RewardItem?>)[null, .. currency.Items])
            {
                if (Has(currency, item))
                    Send(currency, item, changed, (_, _) => changed());
            }
        }
    }

    private static string Key(CashoutCurrency currency, RewardItem? item) => $"payout-{currency.Name}-{item?.Id}";

    private static PendingPayout? Load(string key) => World.Current.Storage.Secret.Load<PendingPayout>(key);

    // Only the first answer counts.
    private static bool End(string key, string id)
    {
        if (Load(key)?.Id != id)
            return false;
        World.Current.Storage.Secret.Delete(key);
        return true;
    }
}
