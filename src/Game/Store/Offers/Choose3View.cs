/*
 * Fills three cards from one product list and sells the one that is clicked. Init fetches the list
 * and writes the labels, while HandleCreated ties the buttons to positions in that list; card,
 * label and product belong together only by their index. Each step, from show over click to buy,
 * is reported under the name of this class.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Store;

/// <summary>Three packs to choose from.</summary>
[ScreenViewPath(ScreenPaths.Choose3)]
public sealed class Choose3View : PopupView
{
    private const uint Tint = 0x401A0CFF;

    /// <summary>
    /// In the same order as Choices. Init refills it, and Buy reads it only at the click, so the
    /// handlers may be attached before it has any content.
    /// </summary>
    private List<GameProductVo> _actualProductList = [];

    public required Button CloseButton { get; init; }

    /// <summary>Starter, popular, best.</summary>
    public required Choice[] Choices { get; init; }

    /// <summary>To the shop.</summary>
    public required Button MoreCoinButton { get; init; }

    /// <summary>
    /// Used for the coins on the labels and passed along with the purchase, so both rest on the
    /// same modifier.
    /// </summary>
    private static ShopVipModificator Vip => ModificatorService.Instance!.Get<ShopVipModificator>()!;

    public override void RenderBackground(bool normal, uint color) => base.RenderBackground(normal, Tint);

    public override void Init()
    {
        base.Init();
        ProfileHelper.AddImpressionBuySomething(); // first: it may lower the price
        _actualProductList = PurchaseHelper.GetActualOffer3OptionsProductList();
        // Each card needs a product of its own: with two products for three cards the popup
        // closes, as the loop below would run past the end of the list.
        if (_actualProductList.Count < Choices.Length)
        {
            ScreenHolder.Instance.CloseLastPopup(forceClose: true);
            return;
        }

        // Only the first product is reported as shown; clicks and purchases carry the id of the
        // chosen one.
        AnalyticsWrapper.TrackOfferConversion(nameof(Choose3View), _actualProductList[0].GameProductId, "show");
        for (var i = 0; i < Choices.Length; i++)
        {
            var product = _actualProductList[i];
            var price = PurchaseHelper.GetLocalizedPriceStringByGameProcutId(product);
            Choices[i].PriceText.Text = price.Price;
            Choices[i].CoinInfoText.Text = StringHelper.FormatCurrency(Vip.CalculateReturn(price.CoinsValue), prefix: false);
            Choices[i].VipPointsText.Text = "VIP +" + StringHelper.FormatCurrency(PurchaseHelper.GetVipPoints(product.GameProductId), prefix: false);
        }
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.DropIn();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(CloseButton);
        MoreCoinButton.OnClick(this, MoreCoinClick);
        // One name per card, in the order of Choices; a fourth card without a fourth name would
        // fail in the loop.
        string[] names = ["BuyStarterClick", "BuyPopularClick", "BuyBestOfferClick"];
        for (var i = 0; i < Choices.Length; i++)
        {
            // A for loop has a single i that its lambdas share. Without this copy every button
            // would call Buy(3) after the loop, which is outside a list of three.
            var index = i;
            Choices[i].BuyButton.OnClick(this, () => Buy(index), names[i]);
            Choices[i].Card.OnClick(this, () => Buy(index), names[i]);
        }
    }

    private static void MoreCoinClick()
    {
        ScreenHolder.Instance.CloseAllPopups();
        ScreenHolder.Instance.ShowScreen(ScreenPaths.Shop);
    }

    private void Buy(int index)
    {
        var product = _actualProductList[index].GameProductId;
        AnalyticsWrapper.TrackOfferConversion(nameof(Choose3View), product, "click");
        // The callback reports a purchase only on success; an attempt that fails leaves just its
        // click in the reports.
        PurchaseScript.Instance?.BuyProductById(product, Vip, (id, success) =>
        {
            if (success)
                AnalyticsWrapper.TrackOfferConversion(nameof(Choose3View), id, "buy");
        });
    }

    /// <summary>One pack. Its whole card buys too.</summary>
    public sealed class Choice
    {
        public required Button Card { get; init; }
        public required Button BuyButton { get; init; }
        public required Label PriceText { get; init; }
        public required Label CoinInfoText { get; init; }
        public required Label VipPointsText { get; init; }
    }
}
