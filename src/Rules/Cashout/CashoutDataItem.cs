namespace Velmarin.Rules.Cashout;

public enum CashoutStatus { NotYet = 0, Step1 = 1, Step2 = 2, Done = 3, Hidden = 4 }

/// <summary>
/// The order of a gift. Rewarded adverts carry it through two steps; a day after the first one it is delivered also
/// with a single advert more.
/// </summary>
public class CashoutDataItem
{
    private const int DaysSeen = 15;

    public JsonDateTime RedeemTimestamp = new();
    public JsonDateTime CashoutTimestamp = new();
    public JsonDateTime Step1Timestamp = new();
    public JsonDateTime Step2Timestamp = new();
    public bool MoneyTransferred;
    public CashoutStatus Status;
    public int CurrentAdCount;
    public int TotalAdCount;

    /// <summary>What it is about; so much counts as cashed out once it is delivered.</summary>
    public float Value;

    public CashoutCurrency Currency { get; private set; } = CashoutCurrency.PayPal;
    public string Name { get; private set; } = "";

    protected virtual string Key => $"CItem-{Currency.Name}-{Name}";

    /// <summary>A new one when none is stored.</summary>
    public static CashoutDataItem Load(CashoutCurrency currency, string name)
    {
        var place = new CashoutDataItem { Currency = currency, Name = name };
        var stored = World.Current.Storage.Secret.Load<CashoutDataItem>(place.Key) ?? place;
        (stored.Currency, stored.Name) = (currency, name);
        stored.BringBack();
        return stored;
    }

    public void Save() => World.Current.Storage.Secret.Save(Key, this);

    /// <summary>The client took the order.</summary>
    public void Begin(float value, int adverts)
    {
        (RedeemTimestamp, Status, CurrentAdCount, TotalAdCount, Value) = (JsonDateTime.Now, CashoutStatus.Step1, 0, adverts, value);
        Save();
    }

    public int RemainAdCount() => Math.Max(TotalAdCount - CurrentAdCount, 0);

    /// <summary>Counts a rewarded advert; false when this order needs none.</summary>
    public bool IncreaseAdCount()
    {
        if (CurrentAdCount >= TotalAdCount)
            return false;
        CurrentAdCount++;
        if (CurrentAdCount == TotalAdCount && Status < CashoutStatus.Done)
            NextStep();
        Save();
        return true;
    }

    /// <summary>Does what time alone brings. To be called before an order is shown.</summary>
    public void Verify()
    {
        if (Status == CashoutStatus.Step1)
        {
            if (CurrentAdCount > 0 && IsOlder(RedeemTimestamp, days: 1))
            {
                (RedeemTimestamp, CurrentAdCount) = (JsonDateTime.Now, 0);
                Save();
            }
        }
        else if (Status == CashoutStatus.Step2)
        {
            if (CurrentAdCount > 0 && !MoneyTransferred && IsOlder(Step1Timestamp, days: 1))
            {
                (Status, Step2Timestamp) = (CashoutStatus.Done, JsonDateTime.Now);
                TransferMoney();
            }
        }
        else if (Status == CashoutStatus.Done && !Step2Timestamp.IsNull)
        {
            if (!MoneyTransferred)
                TransferMoney();
            if (IsOlder(Step2Timestamp, DaysSeen))
            {
                Status = CashoutStatus.Hidden;
                Save();
            }
        }
    }

    protected static bool IsOlder(JsonDateTime moment, int days) => moment.Age is { } age && age >= TimeSpan.FromDays(days);

    protected void Place(CashoutCurrency currency) => Currency = currency;

    /// <summary>Moments that lie ahead come from a wrong clock and would stop the order until then: they are now.</summary>
    protected void BringBack()
    {
        var now = JsonDateTime.Now.value;
        var ahead = Array.FindAll([RedeemTimestamp, CashoutTimestamp, Step1Timestamp, Step2Timestamp], moment => moment.value > now);
        if (ahead.Length == 0)
            return;
        foreach (var moment in ahead)
            moment.value = now;
        Save();
    }

    private void NextStep()
    {
        if (Status == CashoutStatus.Step1)
            (Step1Timestamp, TotalAdCount) = (JsonDateTime.Now, CashedOut.Instance.SecondAdCount);
        else if (Status == CashoutStatus.Step2)
            Step2Timestamp = JsonDateTime.Now;
        Status++;
        CurrentAdCount = 0;
    }

    private void TransferMoney()
    {
        MoneyTransferred = true;
        CashedOut.Instance.Add(Value);
        Save();
    }
}
