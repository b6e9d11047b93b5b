using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Velmarin.Game.Cashout;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Store;

/// <summary>What the piggy bank's popups are made of.</summary>
/// <param name="Panel">Slides in.</param>
/// <param name="CloseButton">The plain way out.</param>
/// <param name="BuyButton">Stays hidden: only the free way is offered.</param>
/// <param name="FreeGetButton">Shows the advert.</param>
/// <param name="CoinInfoText">The coins that breaking it brings.</param>
/// <param name="PriceText">On the buy button.</param>
/// <param name="VipPointsText">Beside the price.</param>
/// <param name="PiggyList">By the piggy's size.</param>
/// <param name="Tachometer">The hand that points at the size.</param>
/// <param name="EventBadge">Shown while a mini event helps the piggy, with one of the next two.</param>
/// <param name="FasterFillEvent">It fills faster.</param>
/// <param name="DoubleCollectEvent">It pays double.</param>
public sealed record PiggyPopupParts(
    SceneObject Panel,
    Button CloseButton,
    Button BuyButton,
    Button FreeGetButton,
    Label CoinInfoText,
    Label PriceText,
    Label VipPointsText,
    SceneObject[] PiggyList,
    SceneObject Tachometer,
    SceneObject EventBadge,
    SceneObject FasterFillEvent,
    SceneObject DoubleCollectEvent);

/// <summary>The player's piggy bank with the coins that breaking it brings. An advert breaks it for free.</summary>
public abstract class PiggyPopupView : PopupView
{
    // The hand's direction for each size of piggy.
    private static readonly float[] Angles = [80, 10, -57, -128];

    private readonly PiggyPopupParts parts;
    private string product = "";

    [SetsRequiredMembers]
    protected PiggyPopupView(PiggyPopupParts parts) => (this.parts, Panel) = (parts, parts.Panel);

    /// <summary>The coins that the player is promised: so many are paid, whatever ends meanwhile.</summary>
    public long Promised { get; private set; }

    /// <summary>Follows the kind of each report: tells a popup that opened by itself.</summary>
    protected string GetAutoInfo { get; set; } = "";

    private static ShopVipModificator? ShopModificator => ModificatorService.Instance?.Get<ShopVipModificator>();

    public override void Init()
    {
        base.Init();
        ShowPiggy(PiggyBankHelper.GetPiggyIndexDefinition());
        parts.FasterFillEvent.Active = parts.DoubleCollectEvent.Active = parts.EventBadge.Active = false;
        SetFasterFillModificator(ModificatorService.Instance?.Get<PiggyFasterFillModificator>());
        SetDoubleCollectModificator(ModificatorService.Instance?.Get<PiggyDoubleCollectModificator>());
        Promised = PiggyBankHelper.Promise();
        parts.CoinInfoText.Text = StringHelper.FormatCurrency(Promised, prefix: false);
        ShowPrice();
        ShowFreeWay();
        Report("show");
    }

    public override void Close()
    {
        base.Close();
        Tweens.Kill(Panel);
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.DropIn().OnEnd(FadeInComplete);
    }

    public void SetFasterFillModificator(PiggyFasterFillModificator? booster) => ShowEvent(booster, parts.FasterFillEvent);

    public void SetDoubleCollectModificator(PiggyDoubleCollectModificator? booster) => ShowEvent(booster, parts.DoubleCollectEvent);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        parts.CloseButton.OnClick(this, CloseClick);
        parts.BuyButton.OnClick(this, BuyClick);
        parts.FreeGetButton.OnClick(() => CashoutController.Instance.ShowRewardAd(AddCallBack));
        ShowFreeWay();
    }

    protected virtual void FadeInComplete() => ShowFreeWay();

    /// <summary>The free way was taken.</summary>
    protected virtual void ReportFreeBreak()
    {
    }

    protected void Report(string type) => AnalyticsWrapper.TrackOfferConversion(GetType().Name, product, type + GetAutoInfo);

    /// <summary>The advert was watched: the piggy breaks.</summary>
    private void AddCallBack()
    {
        AnalyticsWrapper.TrackButtonClick($"{GetType().Name}/{nameof(AddCallBack)}");
        ReportFreeBreak();
        PiggyBankHelper.BreakPiggyFree(); // whatever the reward layer adds
        if (!CashoutController.IsOpen)
            return;

        // It gives its two kinds in turn.
        var profile = PlayerProfile.Current;
        profile.CreditsInPiggyBankPaypal = !profile.CreditsInPiggyBankPaypal;
        PlayerProfile.MarkChanged();
        if (profile.CreditsInPiggyBankPaypal)
            CashoutController.Instance.AmazonReward("CatAM");
        else
            CashoutController.Instance.PaypalReward("CatPP");
    }

    private static void CloseClick() => ScreenHolder.Instance.CloseLastPopup();

    private void BuyClick()
    {
        Report("click");
        PurchaseScript.Instance?.BuyProductById(product, ShopModificator, (_, success) =>
        {
            if (success)
                Report("buy");
        });
    }

    private void ShowPiggy(int index)
    {
        var shown = Math.Min(index, parts.PiggyList.Length - 1);
        for (var i = 0; i < parts.PiggyList.Length; i++)
            parts.PiggyList[i].Active = i == shown;
        parts.Tachometer.LocalAngle = Angles[index];
    }

    private void ShowPrice()
    {
        product = PiggyBankHelper.GetCurrentPiggyDefinition().GameProductId!;
        parts.PriceText.Text = "Break now with " + PurchaseHelper.GetLocalizedPriceStringByGameProcutId(product).Price;
        parts.VipPointsText.Text = string.Create(CultureInfo.InvariantCulture, $"+{PurchaseHelper.GetVipPoints(product)}");
    }

    private void ShowFreeWay()
    {
        parts.BuyButton.Object.Active = false;
        parts.FreeGetButton.Object.Active = true;
    }

    private void ShowEvent(IModificator? booster, SceneObject badge)
    {
        if (booster is not null)
            badge.Active = parts.EventBadge.Active = true;
    }
}
