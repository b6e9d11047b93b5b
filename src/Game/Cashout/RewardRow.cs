/*
 * One gift in the list, drawn from its stored order: a redeem button, the advert progress, or the
 * mark that it is delivered. The list calls Show on every refresh and may hand the row another
 * gift. Redeem first makes sure there is an account, then sends the payout request; while that
 * waits the button is off, and Step refreshes the list when the waiting ends.
 */
using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Cashout;

/// <summary>A gift: to be redeemed, on its way, or delivered.</summary>
public sealed class RewardRow : Component
{
    private const float AboveBar = 11;
    private const float SentenceHeight = 24;

    private readonly PayoutRequest request = new();
    private RewardList? list;
    private RewardItem? item;
    private bool isWaiting;

    /// <summary>All but the sentence on what is missing, for which the row grows.</summary>
    public required SceneObject Upper { get; init; }
    public required Label Value { get; init; }

    /// <summary>Adverts watched and needed, while the order is on its way.</summary>
    public required SceneObject Info { get; init; }
    public required Label ProgressText { get; init; }
    public required ImageGraphic Progress { get; init; }
    public required Button BtnView { get; init; }
    public required Label Desc { get; init; }

    public required SceneObject Done { get; init; }

    /// <summary>The balance covers it.</summary>
    public required SceneObject Effect { get; init; }
    public required Button BtnRedeem { get; init; }

    public void Show(RewardList owner, RewardItem shown)
    {
        (list, item) = (owner, shown);
        var order = CashoutDataItem.Load(owner.Currency, shown.Name);
        order.Verify();
        // The list has switched the row on just before, so a hidden order has the last word here.
        Object.Active = order.Status != CashoutStatus.Hidden;
        Value.Text = CashoutCurrency.FormatMoney(shown.Price);
        var isOnItsWay = order.Status is CashoutStatus.Step1 or CashoutStatus.Step2;
        Info.Active = isOnItsWay;
        var room = isOnItsWay ? SentenceHeight : 0;
        // Measured from the upper part and not from the row's present height, so repeated calls
        // don't let it grow further. With an upper part of 100 the row becomes 124 high, and the
        // upper part moves up by 12 to leave the sentence its place below.
        Object.Rect!.SetSize(Object.Rect.Width, Upper.Rect!.Height + room);
        Upper.LocalPosition = new(0, room / 2, 0);
        Value.Object.LocalPosition = Value.Object.LocalPosition with { Y = isOnItsWay ? AboveBar : 0 };
        Done.Active = order.Status == CashoutStatus.Done;
        BtnRedeem.Object.Active = order.Status == CashoutStatus.NotYet;
        // Remembers the state that is drawn; Step compares it with the request to notice the end
        // of the waiting.
        isWaiting = request.IsWaiting;
        // A gift with a pending payout can be redeemed even when the balance no longer covers its
        // price.
        BtnRedeem.Interactable = !isWaiting && (owner.Currency.Cash >= shown.Price || PendingPayout.Has(owner.Currency, shown));
        Effect.Active = order.Status == CashoutStatus.NotYet && BtnRedeem.Interactable;
        if (!isOnItsWay)
            return;
        ProgressText.Text = $"{order.CurrentAdCount}/{order.TotalAdCount}";
        Progress.FillAmount = Math.Min(1, order.CurrentAdCount / (float)Math.Max(1, order.TotalAdCount));
        Desc.Text = TellMissing(order);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        BtnRedeem.OnClick(this, Redeem);
        BtnView.OnClick(this, ViewAd);
    }

    protected override void Step()
    {
        base.Step();
        // Refresh runs Show on this row, which clears the flag, so this happens once for each
        // wait.
        if (isWaiting && !request.IsWaiting)
            list!.Refresh();
    }

    /// <summary>Its reward counts for all orders.</summary>
    internal static void ViewAd()
    {
        if (!CashoutController.Instance.ShowRewardAd(null))
            SoundModelNew.Instance?.Play(UiSounds.Refused);
    }

    /// <summary>What the player has yet to do for an order.</summary>
    internal static string TellMissing(CashoutDataItem order) =>
        $"You must watch more <color=#FFD54A>{order.RemainAdCount()}</color> videos to active order";

    private void Redeem()
    {
        var (currency, gift) = (list!.Currency, item!);
        if (!currency.HasAccount)
        {
            // After the account is entered, the list is brought back and Redeem starts over, so
            // the checks below see the order as it is then.
            CashoutController.Instance.ShowPayPalAccount(currency, () =>
            {
                CashoutController.Instance.Layer?.Show<RewardList>(currency == CashoutCurrency.PayPal ? RewardList.PaypalPath : RewardList.AmazonPath);
                Redeem();
            });
            return;
        }

        // The status is loaded again instead of relying on the button, as it may have changed
        // since the row was drawn. A gift without adverts is not sent.
        if (gift.Adverts < 1 || CashoutDataItem.Load(currency, gift.Name).Status != CashoutStatus.NotYet)
            return;
        request.Send(currency, gift, Accept, list.Refresh);
        // Draws the list at once, so that the button is already off while the request waits.
        list.Refresh();
    }

    private void Accept()
    {
        QelSoundController.PlayWow();
        list!.Refresh();
    }
}
