/*
 * Fills the coin shop's cards from the current product list, marks the best and a popular pack,
 * and hands a tapped pack to PurchaseScript. HandleCreated connects the handlers, Init sets up the
 * cards and decides whether the bonus hint is due, and FadeInComplete then either starts the
 * cards' motion or tries to show the hint. isHintDue carries that decision from Init to the end of
 * the drop-in. Coins that land raise the shown balance through CountCoins.
 */
using System.Globalization;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.Store;
using Velmarin.Game.TopBar;
using Velmarin.Game.Tutorial;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Lobby;

/// <summary>The coin shop: five packs, and the free coins of the day.</summary>
[ScreenViewPath(ScreenPaths.Shop)]
public sealed class ShopPopupView : PopupView
{
    private ShopItemScript m_lastSelectedItem = null!;
    private bool isHintDue;

    public required Button CloseButton { get; init; }

    /// <summary>From the cheapest to the dearest.</summary>
    public required ShopItemScript[] ShopItemList { get; init; }
    public required Label LevelText { get; init; }
    public required CurrencyPanelAnimator Balance { get; init; }

    /// <summary>The player's VIP tier, and what it adds; a tap shows all tiers.</summary>
    public required Button VipButton { get; init; }
    public required ImageGraphic VipBadge { get; init; }
    public required Label VipName { get; init; }
    public required Label VipBonus { get; init; }

    /// <summary>Tells about the adverts, until the player has bought.</summary>
    public required SceneObject RemoveAdsInfo { get; init; }
    public required DailyShopBonusScript DailyShopBonusButton { get; init; }

    public override void Init()
    {
        base.Init();
        ProfileHelper.AddImpressionBuySomething();
        LevelText.Text = ProfileHelper.GetPlayerLevel().ToString(CultureInfo.InvariantCulture);
        Balance.SetVirtualCurrency(ProfileHelper.GetSoftCurrency(), add: false, 0);
        var products = PurchaseHelper.GetActualShopProductList();
        // Only products that get a card compete, so the best badge cannot fall to one that is not
        // shown. On a tie MaxBy keeps the earlier product.
        var best = products.Take(ShopItemList.Length).MaxBy(CoinsPerPrice);
        // The popular pack is the one just before the best: with the best at index 3 it is index
        // 2. If the best comes first, nothing precedes it and no card is popular.
        var popular = products.TakeWhile(product => product != best).LastOrDefault();
        // Cards and products are paired by index, so the list must hold at least as many products
        // as there are cards.
        for (var i = 0; i < ShopItemList.Length; i++)
            ShopItemList[i].InitProduct(products[i], i, products[i] == best, products[i] == popular);
        isHintDue = ShopBonus.NeedsHint();
        if (isHintDue)
        {
            foreach (var item in ShopItemList)
                item.Unfold(); // nothing moves beside what the hint tells of
        }

        // Must follow the loop: InitProduct sets the badges that SetIsSelected reads, and the best
        // pack keeps its own plate even when selected.
        SelectItem(m_lastSelectedItem);
        AnalyticsWrapper.TrackOfferConversion(nameof(ShopPopupView), products[0].GameProductId, "show");
        RefrehsInapInfo();
        ShowVip();
    }

    public override void FadeIn()
    {
        Panel.DropIn().OnEnd(FadeInComplete);
    }

    public override void Close()
    {
        base.Close();
        Tweens.Kill(Panel);
        TutorialController.Instance?.Leave(TutorialController.CollectShopBonus);
        foreach (var item in ShopItemList)
            item.Close();
    }

    /// <summary>Another pack is the one tapped last.</summary>
    public void SelectItem(ShopItemScript selected)
    {
        m_lastSelectedItem = selected;
        foreach (var item in ShopItemList)
            item.SetIsSelected(item == selected);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(CloseButton);
        VipButton.OnClick(this, ShowVipTable);
        // Gives Init a selection before any tap; the array therefore needs at least four cards.
        m_lastSelectedItem = ShopItemList[3];
        foreach (var item in ShopItemList)
            item.SignalButtonClick.Add(CurrencyPackButtonClick);
        // This signal and the next two belong to shared objects, so HandleDestroyed has to take
        // the same handlers off again.
        PurchaseHelper.SIGNAL_PURCHASE_SUCCESS.Add(RefrehsInapInfo);
        TutorialController.Instance?.Tapped.Add(OnStepDone);
        EffectHelper.Instance?.Landed.Add(CountCoins);
    }

    protected override void HandleDestroyed()
    {
        EffectHelper.Instance?.Landed.Remove(CountCoins);
        PurchaseHelper.SIGNAL_PURCHASE_SUCCESS.Remove(RefrehsInapInfo);
        TutorialController.Instance?.Tapped.Remove(OnStepDone);
        base.HandleDestroyed();
    }

    /// <summary>
    /// A bonus of 0.5 on a base value of 1000 at tier 5 gives 1.5 * 1000 / 5 = 300. The bonus is a
    /// fraction, and it makes the whole calculation floating point, so the division drops no
    /// remainder.
    /// </summary>
    private static float CoinsPerPrice(GameProductVo product) => (1 + product.PercBonus) * product.BaseValue / product.PurchaseTier;

    private void FadeInComplete()
    {
        // With a hint due the cards already stand unfolded, and StartAnimation would fold them
        // again.
        if (!isHintDue)
        {
            foreach (var item in ShopItemList)
                item.StartAnimation();
            return;
        }

        // The hint needs a shop that is the last of the open popups and no purchase under way; the
        // list pattern also fails on an empty list.
        var isFree = !StoreClient.Instance.IsBuying && ScreenHolder.Instance.openedPopups is [.., { Screen: var top }] && top == this;
        // Asked again because the drop-in took time and the answer may differ from the one in
        // Init.
        if (isFree && ShopBonus.NeedsHint())
            TutorialController.Instance?.ShowTutorialGameObject(TutorialController.CollectShopBonus);
    }

    // The tap on the lit bonus collects it.
    private void OnStepDone(string step)
    {
        // Goes through the button, so the bonus script's own handler collects, flies the coins and
        // reports. Other steps, and taps while the shop is not open, are ignored.
        if (step == TutorialController.CollectShopBonus && IsOpened)
            DailyShopBonusButton.CollectButton.Click();
    }

    private void CurrencyPackButtonClick(ShopItemScript item)
    {
        ButtonClicks.Report(this, $"{nameof(CurrencyPackButtonClick)}/{item.GameProductId}");
        SelectItem(item);
        AnalyticsWrapper.TrackOfferConversion(nameof(ShopPopupView), item.GameProductId, "click");
        // The selection and the click are recorded before the purchase starts; only a success that
        // comes back to ProcessPurchase counts as a buy.
        PurchaseScript.Instance?.BuyProductById(item.GameProductId, item.ShopModifier, ProcessPurchase);
    }

    private void CountCoins(long coins) => Balance.AddSoftVirutalCurrency(coins, 0.4f);

    private static void ProcessPurchase(string gameProductId, bool success)
    {
        if (success)
            AnalyticsWrapper.TrackOfferConversion(nameof(ShopPopupView), gameProductId, "buy");
    }

    /// <summary>
    /// Runs in Init and after each purchase signal, so the notice goes once the list of owned
    /// products is no longer empty.
    /// </summary>
    private void RefrehsInapInfo() => RemoveAdsInfo.Active = PlayerProfile.Current.ProductsOwnedList.Count == 0;

    private static void ShowVipTable() =>
        ScreenHolder.Instance.ShowScreen<VipTableScreenView>(view => view.SetParams(VipService.Instance!, nameof(ShopPopupView)));

    private void ShowVip()
    {
        var tier = VipService.Instance!.GetCurrentTier();
        VipBadge.Sprite = World.Current.Resources.Sprite(tier.Icon);
        VipName.Text = $"{tier.Name.ToUpperInvariant()} VIP";
        // The tier's value only chooses the line, and exactly 1 gives the VIP points text; the
        // figure itself comes from the modifier's own display text.
        VipBonus.Text = tier.GetValue(VipModuleType.Shop) > 1
            ? $"{ModificatorService.Instance!.Get<ShopVipModificator>()!.DisplayValueUI()} COINS IN EVERY PACK"
            : "EVERY PACK EARNS VIP POINTS";
    }
}
