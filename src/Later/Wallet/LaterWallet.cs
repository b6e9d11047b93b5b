/*
 * Adds static checks to Currency that judge a price list by its amounts.
 */
using Velmarin.Rules.Wallet;

namespace Velmarin.Later.Wallet;

/// <summary>Questions to prices that nobody asks yet.</summary>
public static class LaterWallet
{
    extension(Currency)
    {
        public static bool IsCurrencyRequired(int currencyId, IReadOnlyList<Currency> prices) => prices.CurrencyGetValue(currencyId) > 0;
        // An empty list counts as free, since All holds when there are no parts.
        public static bool IsPriceFree(IReadOnlyList<Currency> prices) => prices.All(part => part._Value == 0);
    }
}
