/*
 * Writes the balance of EXTRA_CURRENCY_1 into a label, read once on enabling and then taken from
 * the change signal until disabling.
 */
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.TopBar;

/// <summary>Shows the gems while enabled.</summary>
public sealed class ExtraCurrencyPanel : Component
{
    public required Label _VirtualCurrencyText { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        ProfileHelper.SIGNAL_EXTRA_CURRENCY_CHANGE.Add(OnChanged);
        // Changes made while disabled were not heard, so the balance is read afresh.
        Show(ProfileHelper.GetCurrencyById(CurrencyID.EXTRA_CURRENCY_1));
    }

    protected override void HandleDisabled()
    {
        ProfileHelper.SIGNAL_EXTRA_CURRENCY_CHANGE.Remove(OnChanged);
        base.HandleDisabled();
    }

    private void OnChanged(int currencyId, double changeValue, double actualCurrency)
    {
        // The signal names the currency that changed; another one's amount must not overwrite the
        // gems.
        if (currencyId == CurrencyID.EXTRA_CURRENCY_1)
            Show(actualCurrency);
    }

    private void Show(double gems) => _VirtualCurrencyText.Text = StringHelper.FormatCurrency(gems, prefix: false);
}
