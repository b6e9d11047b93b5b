/*
 * Asks for the payout account of one currency in two fields and stores it on that currency when
 * both agree. Set has to come before Open, which fills the form from the chosen currency. Confirm
 * checks, stores and closes; Gone then runs the handed-over action, but not when the form was left
 * unconfirmed.
 */
using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Cashout;

/// <summary>Takes the account for one of the currencies, written twice.</summary>
public sealed class PaypalAccount : CashoutPopup
{
    public const string Path = "Prefabs/Cashout/PaypalAccount";

    private CashoutCurrency currency = CashoutCurrency.PayPal;
    private Action? confirmed;
    private bool isConfirmed;

    public required Label Title { get; init; }
    public required InputField Account { get; init; }
    public required InputField AccountConfirm { get; init; }
    public required Label Error { get; init; }
    public required Button BtnConfirm { get; init; }

    /// <summary>The action runs once an account is bound and the form is gone.</summary>
    public void Set(CashoutCurrency wanted, Action? done) => (currency, confirmed, isConfirmed) = (wanted, done, false);

    public override void Refresh()
    {
    }

    internal override void Open()
    {
        base.Open();
        Title.Text = $"Your {currency.Name} account";
        (Account.Text, AccountConfirm.Text, Error.Text) = (currency.Account, "", "");
        Account.Focused = Account.Text.Length == 0;
    }

    internal override void Gone()
    {
        base.Gone();
        Account.Text = AccountConfirm.Text = "";
        // The field is emptied before the action runs, so an action that calls Set on this form
        // again doesn't lose its new values.
        var done = isConfirmed ? confirmed : null;
        confirmed = null;
        done?.Invoke();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        BtnConfirm.OnClick(this, Confirm);
        Account.Next = AccountConfirm;
        AccountConfirm.Submitted.Add(_ => BtnConfirm.Click());
    }

    private void Confirm()
    {
        var (account, again) = (Account.Text.Trim(), AccountConfirm.Text.Trim());
        // The first failing check wins, and its text doubles as the result: "ab" with an empty
        // second field asks to enter it again, "ab" with "aB" asks to verify, and an empty text
        // lets the account through.
        Error.Text = account.Length == 0 ? $"{currency.Name} account cannot be empty"
            : again.Length == 0 ? $"Please enter your {currency.Name} account again"
            : account != again ? $"Please verify your {currency.Name} account"
            : "";
        if (Error.Text.Length > 0)
        {
            (account.Length == 0 ? Account : AccountConfirm).Focused = true; // to mend it
            return;
        }

        currency.Account = account;
        isConfirmed = true;
        Close();
    }
}
