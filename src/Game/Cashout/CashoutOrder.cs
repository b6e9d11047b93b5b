/*
 * Drives the order panel of one currency. Refresh loads the order and sets every label and button
 * from it; Step runs it again once a sent payout is answered or given up, and ShowTime does so
 * when the countdown reaches zero. The cashout button asks for an account first if there is none,
 * and otherwise sends the whole balance through PayoutRequest.
 */
using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Cashout;

/// <summary>
/// Before the first order: shows when the balance can be ordered as a whole, and then orders it.
/// </summary>
public sealed class CashoutOrder : CashoutPopup
{
    public const string PaypalPath = "Prefabs/Cashout/PaypalCashout";
    public const string AmazonPath = "Prefabs/Cashout/AmazonCashout";

    private readonly PayoutRequest request = new();
    /// <summary>
    /// Starts at -1 so that a first countdown of 0 still counts as a change and is written.
    /// </summary>
    private int shownSeconds = -1;
    private CashoutDataItem24h? order;
    /// <summary>
    /// The waiting state as last drawn. Step compares it with the live one, because a request that
    /// merely runs out of time calls nothing back.
    /// </summary>
    private bool isWaiting;

    public required CashoutCurrency Currency { get; init; }
    public required Label Reward { get; init; }
    public required Label CardDescription { get; init; }

    /// <summary>Runs until the order opens.</summary>
    public required Label Countdown { get; init; }
    public required SceneObject Clock { get; init; }

    /// <summary>In its place once the order is open.</summary>
    public required SceneObject Ready { get; init; }
    public required Label Account { get; init; }

    /// <summary>Enters an account, or another one.</summary>
    public required Button BtnAccount { get; init; }
    public required Label AccountWord { get; init; }
    public required Button BtnCashout { get; init; }

    public override void Refresh()
    {
        CashoutDataItem24h.CanOpen(Currency);
        order = CashoutDataItem24h.Load(Currency);
        var cash = Currency.Cash;
        Reward.Text = CashoutCurrency.FormatMoney(cash);
        Account.Text = Currency.HasAccount ? Currency.Account : "No account yet";
        AccountWord.Text = Currency.HasAccount ? "CHANGE" : "ENTER";
        // A missing order fails this pattern too, so the clock stays and the button is off.
        var isOpen = order is { Status: > CashoutStatus.NotYet };
        (Clock.Active, Ready.Active) = (!isOpen, isOpen);
        CardDescription.Text = isOpen
            ? $"You have collected <color=#FFD54A>{CashoutCurrency.FormatMoney(cash)}</color>, please confirm your {Currency.Name} account"
            : $"Collect <color=#FFD54A>{CashoutCurrency.FormatMoney(order?.Value ?? 0)}</color> to redeem immediately without waiting";
        isWaiting = request.IsWaiting;
        // With an empty balance the button still works while a payout of the whole balance is
        // pending for this currency.
        BtnCashout.Interactable = isOpen && !isWaiting && (cash > 0 || PendingPayout.Has(Currency, null));
        ShowTime();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        BtnAccount.OnClick(this, RebindAccount);
        BtnCashout.OnClick(this, Cashout);
    }

    protected override void Step()
    {
        base.Step();
        if (isWaiting && !request.IsWaiting)
            Refresh();
        else if (Clock.Active)
            ShowTime();
    }

    // After a day it opens whatever the balance is.
    private void ShowTime()
    {
        // Rounded up: 0.4 seconds left shows as 1, and 0 comes only when the time is over.
        var left = (int)Math.Ceiling(order?.Countdown() ?? 0);
        if (left == shownSeconds)
            return;
        // Stored before Refresh, which calls ShowTime again: that inner call finds the same value
        // and returns, so the two don't call each other endlessly.
        shownSeconds = left;
        Countdown.Text = QelUtils.FormatTime(left);
        if (left == 0 && Clock.Active)
            Refresh();
    }

    private void RebindAccount() => Controller.ShowPayPalAccount(Currency, () => Controller.ShowOrder(Currency));

    private void Cashout()
    {
        if (!Currency.HasAccount)
        {
            RebindAccount();
            return;
        }

        request.Send(Currency, null, Accept, Refresh);
        // Draws the waiting state at once, which turns the button off until an answer or the time
        // limit.
        Refresh();
    }

    private void Accept()
    {
        QelSoundController.PlayWow();
        // The answer may come after the player has gone to another panel, which must not be
        // replaced then.
        if (Controller.Layer?.Current == this)
            Controller.ShowOrder(Currency);
    }
}
