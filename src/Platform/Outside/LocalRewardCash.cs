namespace Velmarin.Platform;

/// <summary>A demonstration of the reward-cash client: nothing is ever paid out. Closed unless <see cref="IsAllowed"/> is set.</summary>
public sealed class LocalRewardCash : IRewardCash
{
    private const string Prefix = Settings.OutsidePrefix + "cash.";
    private static readonly RewardItem[] AllItems =
    [
        new("paypal5", "PayPal", "$5", 5, 5),
        new("paypal10", "PayPal", "$10", 10, 8),
        new("paypal20", "PayPal", "$20", 20, 12),
        new("paypal30", "PayPal", "$30", 30, 15),
        new("paypal50", "PayPal", "$50", 50, 20),
        new("paypal75", "PayPal", "$75", 75, 25),
        new("paypal100", "PayPal", "$100", 100, 30),
        new("amazon10", "Amazon", "$10 card", 10, 8),
        new("amazon15", "Amazon", "$15 card", 15, 10),
        new("amazon25", "Amazon", "$25 card", 25, 12),
        new("amazon50", "Amazon", "$50 card", 50, 20),
        new("amazon75", "Amazon", "$75 card", 75, 25),
        new("amazon100", "Amazon", "$100 card", 100, 30),
        new("amazon200", "Amazon", "$200 card", 200, 40),
    ];

    private RandomSource? random;

    /// <summary>For this run; counts from the next opening.</summary>
    public bool IsAllowed { get; set; }

    /// <summary>Refuse: no reward, no payout. Fail: the client can't be opened, payouts and the time fail. Silent: a payout is taken, but the answer gets lost.</summary>
    public Mood Mood { get; set; }

    /// <summary>How the next rewards are collected; none leaves it to chance.</summary>
    public RewardPick? Pick { get; set; }

    public RewardStatus Status { get; private set; }

    /// <summary>Rewarded adverts watched, over all runs.</summary>
    public long Adverts => Settings.Int(Prefix + "adverts");

    private static Settings Settings => World.Current.Storage.Settings;

    public void Open(RewardInfo info, Action opened, Action<string> closed)
    {
        Status = RewardStatus.Opening;
        StandIns.Later(() =>
        {
            if (Mood == Mood.Silent)
                return;
            Status = IsAllowed && Mood != Mood.Fail ? RewardStatus.Open : RewardStatus.Closed;
            if (Status == RewardStatus.Open)
                opened();
            else
                closed("Not open here");
        });
    }

    public float Cash(string currency) => (float)Settings.Real(Prefix + currency);

    public IReadOnlyList<RewardItem> Items(string currency) => Array.FindAll(AllItems, item => item.Currency == currency);

    public RewardDecision Decide(string currency, string eventName)
    {
        random ??= World.Current.NewRandom("reward cash");
        var chance = random.Int(0, 100);
        var amount = random.Int(5, 61) / 100f;
        var often = eventName.StartsWith("Slot", StringComparison.Ordinal) ? 12 : 80; // those come with every other spin
        if (Status != RewardStatus.Open || Mood != Mood.Succeed || (Pick is null && random.Int(0, 100) >= often))
            return new RewardDecision(currency, eventName, false, RewardPick.Direct, 0, "No reward this time");
        var pick = Pick ?? chance switch
        {
            < 45 => RewardPick.Direct,
            < 80 => RewardPick.Advert,
            _ => RewardPick.NoPopup,
        };
        return new RewardDecision(currency, eventName, true, pick, amount, "");
    }

    public void Collect(RewardDecision decision)
    {
        if (decision.Granted)
            Settings.Set(Prefix + decision.Currency, Math.Round(Cash(decision.Currency) + decision.Amount, 2));
    }

    public void CountAdvert() => Settings.Set(Prefix + "adverts", Adverts + 1);

    // What is ordered leaves the balance, so that no two orders are about the same money.
    public void RequestPayout(Payout payout, Action<string, int> accepted, Action<long, string> refused) => StandIns.Later(() =>
    {
        if (Mood is Mood.Refuse or Mood.Fail)
        {
            refused(Mood == Mood.Refuse ? 403 : 503, Mood == Mood.Refuse ? "Refused" : "No connection");
            return;
        }

        var taken = $"{Prefix}payout.{payout.Id}";
        if (!Settings.Has(taken))
        {
            var rest = Math.Round(Cash(payout.Currency) - payout.Amount, 2);
            if (rest < 0)
            {
                if (Mood != Mood.Silent)
                    refused(402, "Not enough");
                return;
            }

            Settings.Set(Prefix + payout.Currency, rest);
            Settings.Set(taken, new DateTimeOffset(World.Current.Clock.UtcNow).ToUnixTimeSeconds());
        }

        if (Mood != Mood.Silent)
            accepted("Demonstration: no real payout", (int)Settings.Int(taken));
    });

    public void ServerTime(Action<long> milliseconds, Action failed) => StandIns.Later(() =>
    {
        if (Mood == Mood.Fail)
            failed();
        else if (Mood != Mood.Silent)
            milliseconds(new DateTimeOffset(World.Current.Clock.UtcNow).ToUnixTimeMilliseconds());
    });
}
