/*
 * Shows one order of a whole balance: progress bar, check marks, a status sentence and the time
 * left. Show sets all but the timer, which Step writes whenever the number of seconds changes.
 * When a countdown that was seen running reaches zero, the list above is refreshed and calls Show
 * again.
 */
using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Cashout;

/// <summary>Follows the order of a whole balance over its three steps, and counts down to the next one.</summary>
public sealed class RewardOrderRow : Component
{
    private CashoutDataItem24h? order;
    private int shownSeconds = -1;

    /// <summary>The track's filled part; its full width stands for all three steps.</summary>
    public required ImageGraphic BackProgress { get; init; }
    public required SceneObject Check2 { get; init; }
    public required SceneObject Check3 { get; init; }
    public required Label Value { get; init; }
    public required Label MiddleStatus { get; init; }
    public required Label Timer { get; init; }
    public required Button BtnView { get; init; }

    public void Show(CashoutDataItem24h shown)
    {
        order = shown;
        // The time left is never negative, so -1 makes the next Step write the timer even if the
        // seconds are the same as before.
        shownSeconds = -1;
        Value.Text = CashoutCurrency.FormatMoney(shown.Value);
        var part = Math.Min(1, shown.CurrentAdCount / (float)Math.Max(1, shown.TotalAdCount));
        var isDone = shown.Status == CashoutStatus.Done;
        // Each of the two advert steps fills half of the bar: 3 of 10 videos give 0.15 in the
        // first and 0.65 in the second. The Math.Max above keeps a total of 0 from dividing by
        // zero.
        BackProgress.FillAmount = isDone ? 1 : shown.Status == CashoutStatus.Step2 ? 0.5f + part / 2 : part / 2;
        Check2.Active = shown.Status >= CashoutStatus.Step2;
        Check3.Active = isDone;
        BtnView.Object.Active = !isDone;
        MiddleStatus.Text = shown.Status switch
        {
            CashoutStatus.Done => "Your order is delivered!",
            CashoutStatus.Step2 => $"All orders are sent out today and will be reset in 24h. Watch {shown.RemainAdCount()} videos to apply directly without waiting",
            _ => RewardRow.TellMissing(shown),
        };
        Timer.Text = "";
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        BtnView.OnClick(this, RewardRow.ViewAd, "ViewAd");
    }

    protected override void Step()
    {
        base.Step();
        if (order is not { Status: CashoutStatus.Step1 or CashoutStatus.Step2 })
            return;
        var since = order.Status == CashoutStatus.Step1 ? order.CashoutTimestamp : order.Step1Timestamp;
        // A day less the age of the current step: after 3,600 seconds 82,800 are left. Without an
        // age it counts as run out.
        var left = since.Age is { } age ? Math.Max(0, 86_400 - (int)age.TotalSeconds) : 0;
        if (left == shownSeconds)
            return;
        // It must have been above zero before. Refresh leads back to Show, which sets -1, so an
        // order still at zero would otherwise refresh the list every frame.
        var hasEnded = left == 0 && shownSeconds > 0;
        shownSeconds = left;
        Timer.Text = left > 0 ? $"Order delivery time: <color=#FFD54A>{QelUtils.FormatTime(left)}</color>" : "";
        if (hasEnded)
            Object.GetInParents<RewardList>()?.Refresh();
    }
}
