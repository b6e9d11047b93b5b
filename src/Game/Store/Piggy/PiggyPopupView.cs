using System.Globalization;
using Velmarin.Game.Cashout;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Store;

/// <summary>The player's piggy bank with the coins that breaking it brings. An advert breaks it for free.</summary>
public abstract class PiggyPopupView : PopupView
{
    private const float AboveScreen = 800;

    // The hand's direction for each size of piggy.
    private static readonly float[] Angles = [80, 10, -57, -128];

    private string product = "";

    public required Button CloseButton { get; init; }

    /// <summary>Stays hidden: only the free way is offered.</summary>
    public required Button BuyButton { get; init; }
    public required Button FreeGetButton { get; init; }

    /// <summary>Price and points of the purchase; they stand on its button.</summary>
    public required Label _PriceText { get; init; }
    public required Label VipPointsText { get; init; }

    /// <summary>By the piggy's size.</summary>
    public required SceneObject[] _PiggyList { get; init; }

    /// <summary>The hand that points at the size.</summary>
    public required SceneObject Tachometer { get; init; }

    // The mini events that help it.
    public required SceneObject EventBadge { get; init; }
    public required SceneObject FasterFillEvent { get; init; }
    public required SceneObject DoubleCollectEvent { get; init; }

    /// <summary>The coins that the player is promised: so many are paid, whatever ends meanwhile.</summary>
    public long Promised { get; private set; }

    protected abstract Label CoinText { get; }

    /// <summary>Follows the kind of each report: tells a popup that opened by itself.</summary>
    protected virtual string GetAutoInfo => "";

    private static ShopVipModificator? ShopModificator => ModificatorService.Instance?.Get<ShopVipModificator>();

    public override void Init()
    {
        base.Init();
        ShowPiggy(PiggyBankHelper.GetPiggyIndexDefinition());
        FasterFillEvent.Active = DoubleCollectEvent.Active = EventBadge.Active = false;
        SetFasterFillModificator(ModificatorService.Instance?.Get<PiggyFasterFillModificator>());
        SetDoubleCollectModificator(ModificatorService.Instance?.Get<PiggyDoubleCollectModificator>());
        Promised = PiggyBankHelper.GetCreditsInPiggy(isPurchase: true);
        CoinText.Text = StringHelper.FormatCurrency(Promised, prefix: false);
        ShowPrice();
        ShowFreeWay();
        Report("show");
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Tweens.Kill(Panel);
        Panel.LocalPosition = Vector3.Zero;
        Panel.SlideIn(AboveScreen, 0.4f).Delay(0.2f).OnEnd(FadeInComplete);
    }

    public void SetFasterFillModificator(PiggyFasterFillModificator? booster) => ShowEvent(booster, FasterFillEvent);

    public void SetDoubleCollectModificator(PiggyDoubleCollectModificator? booster) => ShowEvent(booster, DoubleCollectEvent);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseButton.OnClick(this, CloseClick);
        BuyButton.OnClick(this, BuyClick);
        FreeGetButton.OnClick(() => CashoutController.Instance.ShowRewardAd(AddCallBack));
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
        if (World.Current.Outside.RewardCash.Status != RewardStatus.Open)
        {
            Break();
            return;
        }

        // The reward layer gives its two kinds in turn.
        var profile = PlayerProfile.Current;
        profile.CreditsInPiggyBankPaypal = !profile.CreditsInPiggyBankPaypal;
        profile.Save();
        if (profile.CreditsInPiggyBankPaypal)
            CashoutController.Instance.AmazonReward("CatAM", Break);
        else
            CashoutController.Instance.PaypalReward("CatPP", Break);
    }

    private void Break() => PiggyBankHelper.BreakPiggyFree(Promised);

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
        var shown = Math.Min(index, _PiggyList.Length - 1);
        for (var i = 0; i < _PiggyList.Length; i++)
            _PiggyList[i].Active = i == shown;
        Tachometer.LocalAngle = Angles[index];
    }

    private void ShowPrice()
    {
        product = PiggyBankHelper.GetCurrentPiggyDefinition().GameProductId!;
        _PriceText.Text = "Break now with " + PurchaseHelper.GetLocalizedPriceStringByGameProcutId(product).Price;
        var points = PurchaseHelper.GetBasePriceDynamicByGameProductId(product);
        ModificatorService.Instance?.Get<VipPointsModificator>()?.Convert(ref points);
        VipPointsText.Text = string.Create(CultureInfo.InvariantCulture, $"+{points}");
    }

    private void ShowFreeWay()
    {
        BuyButton.Object.Active = false;
        FreeGetButton.Object.Active = true;
    }

    private void ShowEvent(IModificator? booster, SceneObject badge)
    {
        if (booster is not null)
            badge.Active = EventBadge.Active = true;
    }
}
