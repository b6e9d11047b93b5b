using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Cashout;

// The ways to the layer's panels. While it is closed they lead nowhere.
public sealed partial class CashoutController
{
    private const string HelpKey = "PP_HELP";

    /// <summary>The gifts, once the balance was ordered as a whole; until then that order.</summary>
    public void ShowPaypal() => ShowOrder(CashoutCurrency.PayPal);

    /// <summary>The gift cards.</summary>
    public void ShowAmazon() => Show<RewardList>(RewardList.AmazonPath);

    public void ShowOrder(CashoutCurrency currency)
    {
        var isPaypal = currency == CashoutCurrency.PayPal;
        if (CashoutDataItem24h.IsReady(currency))
            Show<RewardList>(isPaypal ? RewardList.PaypalPath : RewardList.AmazonPath);
        else
            Show<CashoutOrder>(isPaypal ? CashoutOrder.PaypalPath : CashoutOrder.AmazonPath);
    }

    /// <summary>The action runs once an account is bound.</summary>
    public void ShowPayPalAccount(CashoutCurrency currency, Action? confirmed) =>
        Show<PaypalAccount>(PaypalAccount.Path, form => form.Set(currency, confirmed));

    public void ShowDailyLogin() => Show<DailyLogin>(DailyLogin.Path);

    public void ShowDailyMission() => Show<DailyMission>(DailyMission.Path);

    /// <summary>Tells once what the play cash is.</summary>
    private void ShowHelp()
    {
        var secret = World.Current.Storage.Secret;
        if (secret.Int(HelpKey) != 0)
            return;
        secret.Set(HelpKey, 1);
        Show<CashoutHelp>(CashoutHelp.Path);
    }

    private void Show<T>(string path, Action<T>? setUp = null)
        where T : CashoutPopup
    {
        if (IsOpen)
            MakeLayer().Show(path, setUp);
    }
}
