/*
 * Shows the gifts of one currency as rows and, above them, either the running order of the whole
 * balance, a button that leads to it, or nothing. Refresh rebuilds it all from the stored orders
 * and the currency's balance; the rows and the order row call it again when a request or countdown
 * ends. Gone may pass the player on to the other currency's order.
 */
using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Cashout;

/// <summary>The gifts of a currency with their orders, and above them the order of the whole balance.</summary>
public sealed class RewardList : CashoutPopup
{
    public const string PaypalPath = "Prefabs/Cashout/PaypalList";
    public const string AmazonPath = "Prefabs/Cashout/AmazonList";

    private const string OfferedKey = "show_amazon_popup";

    private const float BelowBalance = 262;
    private const float BelowButton = 132;
    private const float BelowOrder = 80;
    private const float GiftsEnd = -344;

    private readonly List<RewardRow> rows = [];

    public required CashoutCurrency Currency { get; init; }
    public required Label Cash { get; init; }
    public required Label MyCash { get; init; }
    public required ScrollView ScrollRect { get; init; }

    /// <summary>All gifts; they take the room that is left below what stands above them.</summary>
    public required SceneObject Gifts { get; init; }

    /// <summary>Shown once the balance was ordered.</summary>
    public required RewardOrderRow DetailItem24h { get; init; }

    /// <summary>Leads to that order until then, once the first currency's was delivered.</summary>
    public required Button BtnOrder { get; init; }
    public required Template ItemTemplate { get; init; }

    private static bool IsPaypalDelivered => CashoutDataItem24h.Load(CashoutCurrency.PayPal) is { Status: CashoutStatus.Done };

    public override void Refresh()
    {
        Cash.Text = CashoutCurrency.FormatMoney(Currency.Cash);
        MyCash.Text = CashoutCurrency.FormatMoney(CashedOut.Instance.Total);
        var order = CashoutDataItem24h.Load(Currency);
        order?.Verify();
        // A missing order fails this pattern, which is why Show below takes the order without a
        // null check. The comparison relies on the statuses being declared in the order of their
        // progress, with NotYet before and Hidden after the visible ones.
        var isOrdered = order is { Status: > CashoutStatus.NotYet and < CashoutStatus.Hidden, CashoutTimestamp.IsNull: false };
        DetailItem24h.Object.Active = isOrdered;
        BtnOrder.Object.Active = order is { CashoutTimestamp.IsNull: true } && IsPaypalDelivered;
        if (isOrdered)
            DetailItem24h.Show(order!);
        // The gifts fill the space from here down to GiftsEnd, around its middle. With neither
        // order nor button that is 262 + 344 = 606 high at Y -41; below an order it is 424 high at
        // Y -132.
        var top = isOrdered ? BelowOrder : BtnOrder.Object.Active ? BelowButton : BelowBalance;
        Gifts.LocalPosition = new(Gifts.LocalPosition.X, (top + GiftsEnd) / 2, 0);
        Gifts.Rect!.SetSize(Gifts.Rect.Width, top - GiftsEnd);

        var items = Currency.Items;
        // Rows are added but not removed: when there are fewer items than rows, the surplus is
        // hidden and used again later.
        while (rows.Count < items.Count)
            rows.Add(ItemTemplate.Create<RewardRow>(ScrollRect.Content));
        for (var i = 0; i < rows.Count; i++)
        {
            rows[i].Object.Active = i < items.Count;
            if (i < items.Count)
                rows[i].Show(this, items[i]);
        }
    }

    internal override void Open()
    {
        base.Open();
        ScrollRect.Normalized = new(0, 1);
    }

    /// <summary>The first delivery leads on to the other currency, once.</summary>
    internal override void Gone()
    {
        base.Gone();
        var secret = World.Current.Storage.Secret;
        // A failed condition leaves the key unset, so a later closing of the PayPal list can still
        // make the offer. The key is written before the order opens, which keeps it to one time.
        if (!CashoutController.IsOpen || Currency != CashoutCurrency.PayPal || secret.Int(OfferedKey) != 0 || CashoutController.GetBlockTouch() || !IsPaypalDelivered)
            return;
        secret.Set(OfferedKey, 1);
        Controller.ShowOrder(CashoutCurrency.Amazon);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        BtnOrder.OnClick(this, () => Controller.ShowOrder(Currency), "ShowWinRealAmazon");
    }
}
