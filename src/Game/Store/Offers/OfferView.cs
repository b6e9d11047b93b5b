/*
 * Carries an offer popup from its product to the sale. Init chooses the product, fills the labels
 * and remembers whether the offer's time is running; Step then keeps the countdown up to date and
 * closes the popup when that time is over. BuyClick either starts a purchase or, for a product
 * already paid, goes straight to OnBought. Derived classes change the product, the goods shown and
 * what happens after payment through the virtual members.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Store;

/// <summary>Sells one product that suits the player.</summary>
public abstract class OfferView : PopupView
{
    /// <summary>
    /// The number now on the timer label; -1 can't occur as a time left, so it forces the first
    /// writing.
    /// </summary>
    private int secondsShown = -1;
    /// <summary>
    /// Whether the offer's time was running when the popup was filled. An offer without a running
    /// time is thus never closed by Step.
    /// </summary>
    private bool isRunning;
    private SpecialOfferDefinition? offer;

    public required OfferParts Parts { get; init; }

    /// <summary>What is sold; none while nothing is.</summary>
    protected GameProductVo? Product { get; private set; }

    /// <summary>Raises what the product brings; the purchase takes it along.</summary>
    protected virtual VipModificator? Vip => ModificatorService.Instance!.Get<ShopVipModificator>();

    /// <summary>The name in reports.</summary>
    protected virtual string ReportId => GetType().Name;

    /// <summary>The row of the offers' table that names this popup.</summary>
    private SpecialOfferDefinition Offer => offer ??= SpecialOfferManager.Instance.FindOffer(ScreenHolder.GetPathId(GetType()))!;

    /// <summary>The product was paid, but its buyer hasn't had it yet.</summary>
    protected bool IsOwed => Product is not null && PurchaseHelper.IsPurchaseOwed(Product.GameProductId);

    public override void Init()
    {
        base.Init();
        ProfileHelper.AddImpressionBuySomething(); // first: it may lower the price
        // A paid but undelivered purchase of the same category goes before the product found, so
        // the player gets that one first. It is looked for only if FindProduct has found
        // something, as its category is needed.
        Product = FindProduct() is { } product ? PurchaseHelper.FindOwedPurchase(product.CategoryId) ?? product : null;
        if (Product is null)
        {
            // Everything below, and BuyClick too, relies on a product.
            ScreenHolder.Instance.CloseLastPopup(forceClose: true);
            return;
        }

        AnalyticsWrapper.TrackOfferConversion(ReportId, Product.GameProductId, "show");
        var price = PurchaseHelper.GetLocalizedPriceStringByGameProcutId(Product);
        Parts._PriceText.Text = price.Price;
        Parts.VipPointsText.Text = "VIP +" + StringHelper.FormatCurrency(PurchaseHelper.GetVipPoints(Product.GameProductId), prefix: false);
        if (Parts._PriceBeforeText is { } before)
        {
            (before.Text, before.Object.Parent!.Active) = (price.PriceSale, price.PriceSale.Length > 0);
            var points = Parts.VipPointsText.Object; // in the middle when it is alone
            // The points mirror the old price around the middle: with its parent at X = -90 they
            // stand at 90, and without a sale price at 0.
            points.LocalPosition = points.LocalPosition with { X = price.PriceSale.Length > 0 ? -before.Object.Parent.LocalPosition.X : 0 };
        }

        // Gets the coins before any modifier; ShowGoods applies it.
        ShowGoods(price.CoinsValue);
        secondsShown = -1;
        isRunning = SpecialOfferManager.Instance.IsRunning(Offer._SpecialOfferId);
        ShowTimeLeft();
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.DropIn();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(Parts.CloseButton);
        Parts.BuyButton.OnClick(BuyClick);
    }

    protected override void Step()
    {
        base.Step();
        ShowTimeLeft();
        // Closes only an offer that ran at the start and has really ended: the seconds are cut
        // down, so 0 is shown while up to a second is left, and IsRunning has the last word. A
        // purchase under way or another popup on top holds the closing back until a later step.
        // Without a timer label secondsShown stays at -1 and nothing closes here.
        if (isRunning && secondsShown == 0 && !SpecialOfferManager.Instance.IsRunning(Offer._SpecialOfferId)
            && !StoreClient.Instance.IsBuying && ScreenHolder.Instance.openedPopups is [.., var top] && top.Screen == this)
            ScreenHolder.Instance.CloseLastPopup();
    }

    /// <summary>
    /// Needs a row in the offers' table with Sells filled in; a class that finds its product
    /// elsewhere overrides this.
    /// </summary>
    protected virtual GameProductVo? FindProduct() => PurchaseHelper.GetActualSpecialOfferProducts(Offer.Sells!).FirstOrDefault();

    /// <summary>
    /// A class whose Vip is null has to override this, since the modifier is used without a check.
    /// </summary>
    protected virtual void ShowGoods(long coins) => ShowAmount(Vip!.CalculateReturn(coins));

    /// <summary>The player has paid. Coins and gems are granted already.</summary>
    protected virtual void OnBought()
    {
    }

    /// <summary>
    /// Needs the coin label, which OfferParts leaves optional.
    /// </summary>
    protected void ShowAmount(long amount) => Parts._CoinInfoText!.Text = StringHelper.FormatCurrency(amount, prefix: false);

    private void BuyClick()
    {
        ButtonClicks.Report(this, nameof(BuyClick));
        // Paid already, so the player is not charged again and OnBought hands over what is owed.
        if (IsOwed)
        {
            OnBought();
            return;
        }

        AnalyticsWrapper.TrackOfferConversion(ReportId, Product!.GameProductId, "click");
        SpecialOfferManager.Instance.BuySpecialOffer(Product.GameProductId, Offer._SpecialOfferId, Vip, (id, success) =>
        {
            if (!success)
                return;
            // Runs only after a successful purchase and before the report, so an exception in
            // OnBought would leave the sale unreported.
            OnBought();
            AnalyticsWrapper.TrackOfferConversion(ReportId, id, "buy");
        });
    }

    private void ShowTimeLeft()
    {
        if (Parts._TimerText is not { } timer)
            return;
        // Cut to whole seconds and never below zero: 59.9 becomes 59, and -0.5 becomes 0.
        var seconds = Math.Max(0, (int)SpecialOfferManager.Instance.GetTimeLeftTimeOfferFloat(Offer._SpecialOfferId));
        // Step calls this each time, but the label is written only when the number changes.
        if (seconds == secondsShown)
            return;
        secondsShown = seconds;
        timer.Text = DateTimeHelper.FormatDigital(seconds);
    }
}

/// <summary>The widgets that the offers share.</summary>
public sealed class OfferParts
{
    public required SceneObject Panel { get; init; }

    /// <summary>The picture of what it is.</summary>
    public required ImageGraphic Head { get; init; }
    public required Button CloseButton { get; init; }
    public required Button BuyButton { get; init; }
    public required Label _PriceText { get; init; }
    public required Label VipPointsText { get; init; }
    public Label? _CoinInfoText { get; init; }

    /// <summary>Struck out; its parent goes with it.</summary>
    public Label? _PriceBeforeText { get; init; }
    public Label? _TimerText { get; init; }
}
