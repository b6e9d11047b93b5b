/*
 * Sells the first of the best-deal products; price, purchase and amount stay with OfferView.
 * ShowGoods hides the close button while the popup is filled, and FadeIn shows it again only when
 * the delayed pop-in has ended; CanClose just reads that button's state.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Store;

/// <summary>Brings a player back to the highest balance that he ever had.</summary>
[ScreenViewPath(ScreenPaths.BestDeal)]
public sealed class BestDealView : OfferView
{
    private const float Pause = 1;

    public required Label _CoinDescriptionInfoText { get; init; }

    /// <summary>Not before the way out is shown.</summary>
    public override bool CanClose() => Parts.CloseButton.Object.Active;

    public override void FadeIn()
    {
        base.FadeIn();
        // The base has already started to drop the panel in, so it is put in its place before it
        // pops in.
        Panel.LocalPosition = Vector3.Zero;
        Panel.PopIn().Delay(Pause).OnEnd(() => Parts.CloseButton.Object.Active = true);
    }

    protected override GameProductVo? FindProduct() => PurchaseHelper.GetActualOfferBestDealProducts().FirstOrDefault();

    protected override void ShowGoods(long coins)
    {
        base.ShowGoods(coins);
        var highest = StringHelper.FormatCurrency(PlayerProfile.Current.CreditBestDealMaxAchieved, prefix: false);
        _CoinDescriptionInfoText.Text = $"You achieved <#FFD84FFF><size=32>{highest}</color>!</size>\nWe have special deal\nONLY FOR YOU";
        Parts.CloseButton.Object.Active = false;
    }
}
