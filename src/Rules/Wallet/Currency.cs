namespace Velmarin.Rules.Wallet;

/// <summary>One amount of a price; a price may ask for several currencies at once.</summary>
public sealed class Currency(int currencyId, long value, bool discount, long oldValue)
{
    public int _CurrencyId = currencyId;
    public long _Value = value;

    /// <summary>Reduced from <see cref="OldValue"/>.</summary>
    public bool HaveSale = discount;
    public long OldValue = oldValue;

    /// <summary>Whether the balances cover every amount.</summary>
    public static bool CanBuy(IReadOnlyList<Currency> price) => price.All(Covers);

    /// <summary>Takes the price from the balances without asking whether they cover it.</summary>
    public static void Buy(IReadOnlyList<Currency> price)
    {
        foreach (var part in price)
            ProfileHelper.AddCurrencyById(part._CurrencyId, -part._Value);
    }

    public static List<CanBuyInfo> InfoAboutPrice(IReadOnlyList<Currency> prices) =>
        [.. prices.Select(part => new CanBuyInfo(part._CurrencyId, Covers(part)))];

    private static bool Covers(Currency part) => ProfileHelper.GetCurrencyById(part._CurrencyId, spent: false) >= part._Value;

    public readonly record struct CanBuyInfo(int _CurrencyId, bool _Can);
}

/// <summary>Sums over price lists.</summary>
public static class CurrencyExtension
{
    /// <summary>0 when the price doesn't ask for that currency.</summary>
    public static long CurrencyGetValue(this IReadOnlyList<Currency> currencies, int currencyId) => currencies.GetCurrency(currencyId)?._Value ?? 0;

    public static Currency? GetCurrency(this IReadOnlyList<Currency> currencies, int currencyId) =>
        currencies.FirstOrDefault(part => part._CurrencyId == currencyId);

    /// <summary>Both prices in one, an amount for each currency.</summary>
    public static List<Currency> CurrencyAdd(this IReadOnlyList<Currency> list, IReadOnlyList<Currency> currencyToAdd) =>
        [.. list.Concat(currencyToAdd).GroupBy(part => part._CurrencyId)
            .Select(parts => new Currency(parts.Key, parts.Sum(part => part._Value), discount: false, oldValue: 0))];

    public static List<Currency> CurrencyMultiply(this IReadOnlyList<Currency> list, double multiply) =>
        [.. list.Select(part => new Currency(part._CurrencyId, (long)(part._Value * multiply), discount: false, oldValue: 0))];
}
