/*
 * Turns a product into the picture, kind and text that describe it around a purchase. Of picks
 * kind and text by category and takes the picture from GetPicture, which looks at the product id
 * first and falls back to the category. Some answers depend on the present state as well as the
 * product: the devil's drawn multiplier, the size of the piggy bank and the popups that are open.
 * The same product can therefore give different goods at another moment.
 */
using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Store;

public enum GoodsKind { Coins, Gems, Other }

/// <summary>What a product brings, as the windows around its purchase show it: just as the window that sells it does.</summary>
/// <param name="Picture">Of the art kit.</param>
/// <param name="Kind">What the text counts.</param>
/// <param name="Text">An amount, or the name of what isn't counted.</param>
public sealed record Goods(string Picture, GoodsKind Kind, string Text)
{
    public static Goods Of(GameProductVo product, VipModificator? vip)
    {
        // A category without its own arm counts as coins, so a new product that brings something
        // else needs an arm here. The angel box shows question marks because its amount stays
        // hidden until it is opened.
        var (kind, text) = product.CategoryId switch
        {
            ProductCategoryIds.CATEGORY_OFFER_EXTRA_CURRENCY => (GoodsKind.Gems, Format(PurchaseHelper.GetGemsOfOffer())),
            ProductCategoryIds.CATEGORY_OFFER_BUILDING => (GoodsKind.Other, GetBuildingName(product.GameProductId)),
            ProductCategoryIds.CATEGORY_OFFER_JOCKER_FRIEND => (GoodsKind.Other, "JOKER FRIEND"),
            ProductCategoryIds.CATEGORY_RESPIN => (GoodsKind.Other, "LUCKY WHEEL"),
            ProductCategoryIds.CATEGORY_OFFER_DEAL_OF_FUN => (GoodsKind.Other, "DEAL OF FUN"),
            ProductCategoryIds.CATEGORY_OFFER_ANGEL_BOX => (GoodsKind.Coins, "?  ?  ?"),
            ProductCategoryIds.CATEGORY_OFFER_DEVIL => (GoodsKind.Coins, GetDevilsRange()),
            _ => (GoodsKind.Coins, Format(PurchaseHelper.GetCreditsValueByGameProductId(product))),
        };
        // Asked without isPaid, so a mystery box is pictured closed here.
        return new(GetPicture(product), kind, text);

        // Without a VIP modificator the plain amount is shown.
        string Format(long amount) => StringHelper.FormatCurrency(vip?.CalculateReturn(amount) ?? amount, prefix: false);

        string GetDevilsRange()
        {
            var coins = PurchaseHelper.GetCreditsValueByGameProductId(product); // first: it may draw the multiplier
            // GetRange divides by this multiplier, which a devil purchase resets to 0, hence the
            // order. With 3 million coins at multiplier 3, a default of 1 and a highest draw of 5,
            // the range is 1 to 5 million; Format then applies the VIP return to each end.
            var (least, most) = SpecialOfferDevilView.GetRange(coins, GameModel.Instance._GameState.SpecialOfferDevilCurrentRandomBonusMultiplier);
            return $"{Format(least)} TO {Format(most)}";
        }
    }

    /// <param name="product">What is sold.</param>
    /// <param name="isPaid">A mystery box is open then.</param>
    public static string GetPicture(GameProductVo product, bool isPaid = false) => product.GameProductId switch
    {
        GameProductIds.SHOP_ITEM_1 => "shop/coins-1",
        GameProductIds.SHOP_ITEM_2 or GameProductIds.OFFER_3OPTIONS_STARTER => "shop/coins-2",
        GameProductIds.SHOP_ITEM_3 or GameProductIds.OFFER_3OPTIONS_POPULAR => "shop/coins-3",
        GameProductIds.SHOP_ITEM_4 => "shop/coins-4",
        GameProductIds.SHOP_ITEM_5 or GameProductIds.OFFER_3OPTIONS_BEST => "shop/coins-5",
        _ => product.CategoryId switch
        {
            ProductCategoryIds.CATEGORY_PIGGY => GetPig(PiggyBankHelper.GetPiggyIndexDefinition()),
            ProductCategoryIds.CATEGORY_RESPIN or ProductCategoryIds.CATEGORY_OFFER_DEAL_OF_FUN => "icons/wheel",
            ProductCategoryIds.CATEGORY_OFFER_EXTRA_CURRENCY => "offers/gems",
            ProductCategoryIds.CATEGORY_OFFER_SPECIAL_BIG => "offers/big",
            ProductCategoryIds.CATEGORY_OFFER_BEST_DEAL => "offers/best-deal",
            ProductCategoryIds.CATEGORY_OFFER_ANGEL_BOX => isPaid ? "offers/mystery-open" : "offers/mystery-closed",
            ProductCategoryIds.CATEGORY_OFFER_DEVIL => "offers/devil",
            ProductCategoryIds.CATEGORY_OFFER_DEVIL_GOLD => "offers/devil-gold",
            ProductCategoryIds.CATEGORY_OFFER_SOCIAL => "offers/tournament",
            ProductCategoryIds.CATEGORY_OFFER_BUILDING => product.GameProductId == GameProductIds.OFFER_BUILDING_0 ? "offers/castle" : "offers/airport",
            ProductCategoryIds.CATEGORY_OFFER_JOCKER_FRIEND => "offers/joker-happy",
            _ => IsSoldWithBooks() ? "offers/book" : "offers/special", // both sell the same products
        },
    };

    /// <summary>A full piggy bank, by its size.</summary>
    public static string GetPig(int index) => $"piggy/{PiggyShow.Pigs[Math.Min(index, PiggyShow.Pigs.Length - 1)]}-full";

    /// <summary>
    /// Judged by the open popups, since the product can't tell; types derived from
    /// SpecialOfferBooksView count too. Without a ScreenHolder the comparison with true makes null
    /// a no, and the picture is the special offer's.
    /// </summary>
    private static bool IsSoldWithBooks() => ScreenHolder.Instance?.openedPopups.Any(popup => popup.Screen is SpecialOfferBooksView) == true;

    /// <summary>
    /// The product must map to a building that has a definition, for a missing one throws here. The
    /// invariant upper case gives the same name under every system language.
    /// </summary>
    private static string GetBuildingName(string gameProductId) =>
        BuildingFactory.GetDefinition<BuildingDefinition>(CityHelper.GetSoldBuilding(gameProductId))!._Tittle.Trim().ToUpperInvariant();
}
