using System.Globalization;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Wallet;

// What products cost.
public static partial class PurchaseHelper
{
    /// <summary>The store's text. Before the store is open it is made from the base price.</summary>
    public static string GetLocalizedPriceString(string purchaseProductId)
    {
        if (purchaseProductId.Length == 0)
            return "";
        if (PurchaseProductFactory.Instance.GetPurchaseProductById(purchaseProductId) is { } product)
            return product.StoreProduct?.PriceText ?? "$" + product.BasePriceDynamic.ToString("0.00", CultureInfo.InvariantCulture);
        ReportPrice(nameof(GetLocalizedPriceString), purchaseProductId + " - purchaseProduct je null ");
        return "";
    }

    public static PriceInfo GetLocalizedPriceStringByGameProcutId(GameProductVo? gameProduct)
    {
        if (gameProduct is not null)
        {
            return new(
                GetLocalizedPriceString(gameProduct.PurchaseProductId),
                GetLocalizedPriceString(gameProduct.SaleProductId),
                GetCreditsValueByGameProductId(gameProduct));
        }

        ReportPrice(nameof(GetLocalizedPriceStringByGameProcutId), " - gameProduct je null ");
        return new("", "", 0);
    }

    public static PriceInfo GetLocalizedPriceStringByGameProcutId(string gameProductId) =>
        GetLocalizedPriceStringByGameProcutId(GetGameProductById(gameProductId));

    /// <summary>In euros; 0 for what isn't sold.</summary>
    public static double GetBasePriceDynamicByGameProductId(string gameProductId) => GetPurchaseDefinition(gameProductId)?.BasePriceDynamic ?? 0;

    /// <summary>By how many percent a product is cheaper than the price that is crossed out beside its own; 0 without a sale.</summary>
    public static int GetDiscount(GameProductVo gameProduct) => PurchaseProductFactory.Instance.GetPurchaseProductById(gameProduct.SaleProductId) is { BasePriceDynamic: > 0 } before
        ? (int)(100 - 100 * GetBasePriceDynamicByGameProductId(gameProduct.GameProductId) / before.BasePriceDynamic)
        : 0;

    /// <summary>What a purchase counts towards the VIP tiers.</summary>
    public static long GetVipPoints(string gameProductId)
    {
        var points = GetBasePriceDynamicByGameProductId(gameProductId);
        ProfileHelper.GetBooster<VipPointsModificator>()?.Convert(ref points);
        return (long)points;
    }

    /// <summary>What the store charges for a product of the game.</summary>
    public static PurchaseProductVo? GetPurchaseDefinition(string gameProductId) =>
        GetGameProductById(gameProductId) is { } product ? PurchaseProductFactory.Instance.GetPurchaseProductById(product.PurchaseProductId) : null;

    private static void ReportPrice(string operation, string text) => Reports.Fail($"ProfileHelper/{operation}/ error: {text}");

    /// <param name="PriceSale">Crossed out beside the price; empty without a sale.</param>
    public readonly record struct PriceInfo(string Price, string PriceSale, long CoinsValue);
}
