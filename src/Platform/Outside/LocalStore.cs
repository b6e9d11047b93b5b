/*
 * Sells products after asking the player through the dialogs, and keeps each sale in the settings
 * until the game confirms it. Open fills the product list and must succeed before Buy can sell
 * anything. Buy asks for confirmation, Sell records the sale and Deliver offers it to Completed,
 * which finishes it by answering true. Sales left over from earlier are delivered again after the
 * first successful Open. Each step goes through StandIns.Later, so the mood is read when the step
 * runs, not when it was asked for.
 */
using System.Globalization;

namespace Velmarin.Platform;

/// <summary>A store without real money. What it sold and nobody finished outlives the run.</summary>
public sealed class LocalStore : IStore
{
    private const string Unfinished = Settings.OutsidePrefix + "purchases";

    private readonly StandIns standIns;
    private readonly Dictionary<string, StoreProduct> products = [];
    private bool deliveredAgain;

    internal LocalStore(StandIns standIns) => this.standIns = standIns;

    /// <summary>Of the next opening and purchase.</summary>
    public Mood Mood { get; set; }

    public Func<Purchase, bool>? Completed { get; set; }
    public Action<Purchase, StoreFailure>? Failed { get; set; }

    public void Open(IReadOnlyList<StoreItem> items, Action<StoreOpened> done)
    {
        // Copied, because the caller may change its list before the queued step runs.
        var offered = items.ToArray();
        StandIns.Later(() =>
        {
            if (Mood == Mood.Silent)
                return;
            if (Mood != Mood.Succeed)
            {
                done(new StoreOpened(false, nameof(StoreFailure.Unavailable)));
                return;
            }

            // The invariant culture keeps the point whatever the player's language: 4.5 becomes
            // "$4.50".
            foreach (var (id, price) in offered)
                products[id] = new StoreProduct(id, true, "$" + price.ToString("0.00", CultureInfo.InvariantCulture), "USD", price);
            // This only queues the deliveries, so the caller hears that the store is open before
            // the first old purchase arrives.
            DeliverAgain();
            done(new StoreOpened(true, ""));
        });
    }

    public StoreProduct? Find(string id) => products.GetValueOrDefault(id);

    public void Buy(string id, string payload) => StandIns.Later(() =>
    {
        // The order of the cases matters: silence comes before everything, and an unknown product
        // is Unavailable even when the mood is Refuse or Fail.
        switch (Find(id), Mood)
        {
            case (_, Mood.Silent):
                break;
            case (null or { Available: false }, _):
                Fail(StoreFailure.Unavailable);
                break;
            case (_, Mood.Refuse):
                Fail(StoreFailure.Declined);
                break;
            case (_, Mood.Fail):
                Fail(StoreFailure.Unknown);
                break;
            case ({ } product, _):
                // Belongs to this one purchase: a dialog that answers twice, say by a double
                // click, neither sells twice nor sells and cancels.
                var answered = false;
                standIns.Dialogs.ConfirmPurchase(product, payload, yes =>
                {
                    if (answered)
                        return;
                    answered = true;
                    StandIns.Later(() =>
                    {
                        if (yes)
                            Sell(id, payload);
                        else
                            Fail(StoreFailure.Cancelled);
                    });
                });
                break;
        }

        // Nothing was sold, so the transaction and the receipt stay empty.
        void Fail(StoreFailure reason) => Failed?.Invoke(new Purchase(id, payload, "", ""), reason);
    });

    private void Sell(string id, string payload)
    {
        var sold = new Sold { ProductId = id, Payload = payload, TransactionId = $"local-{Guid.NewGuid():N}" };
        // Stored before delivery: if the game ends or Completed does not answer true, the sale is
        // still there for the next run.
        Save([.. Load(), sold]);
        Deliver(sold);
    }

    // Grant and finishing are settings of the same frame and stored together. Only a buyer who flushes in between can, after
    // a crash in that very moment, be asked again: with the same transaction.
    private void Deliver(Sold sold)
    {
        // Without a handler the result is null, not true, and the sale stays unfinished. The list
        // is loaded afresh because Completed may have run for a while, and the transaction, not
        // the product, picks the entry, since one product can be sold several times.
        if (Completed?.Invoke(new Purchase(sold.ProductId, sold.Payload, sold.TransactionId, "local")) == true)
            Save(Load().Where(other => other.TransactionId != sold.TransactionId));
    }

    private void DeliverAgain()
    {
        // Once per store: opening again must not hand out the same unfinished purchases a second
        // time.
        if (deliveredAgain)
            return;
        deliveredAgain = true;
        foreach (var sold in Load())
            StandIns.Later(() => Deliver(sold));
    }

    private static List<Sold> Load() => World.Current.Storage.Settings.Load<List<Sold>>(Unfinished) ?? [];

    private static void Save(IEnumerable<Sold> all) => World.Current.Storage.Settings.Save(Unfinished, all.ToList());

    private sealed class Sold
    {
        public string ProductId = "";
        public string Payload = "";
        public string TransactionId = "";
    }
}
