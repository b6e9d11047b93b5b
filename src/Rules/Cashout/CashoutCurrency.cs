using System.Globalization;

namespace Velmarin.Rules.Cashout;

/// <summary>One of the two kinds of play cash, with its balance, its gifts and the player's account for it.</summary>
public sealed record CashoutCurrency(string Name, string AccountKey, string OrderKey)
{
    public static readonly CashoutCurrency PayPal = new("PayPal", "paypal_account", "EventItem24h0");
    public static readonly CashoutCurrency Amazon = new("Amazon", "amazon_account", "EventAmazonItem24h0");

    public float Cash => World.Current.Outside.RewardCash.Cash(Name);

    public IReadOnlyList<RewardItem> Items => World.Current.Outside.RewardCash.Items(Name);

    /// <summary>The first gift's price: how much there must be to get anything.</summary>
    public float Threshold => Items is [var first, ..] ? first.Price : 0;

    /// <summary>Empty while there is none. It is kept encrypted and belongs in no log.</summary>
    public string Account
    {
        get => World.Current.Storage.Secret.Text(AccountKey)?.Trim() ?? "";
        set => World.Current.Storage.Secret.Set(AccountKey, value.Trim());
    }

    public bool HasAccount => Account.Length > 0;

    public static string FormatMoney(float cash) => string.Create(CultureInfo.CurrentCulture, $"${Math.Max(cash, 0):0.00}");
}
