using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Cashout;

/// <summary>The lobby's ways into the reward layer. They are made when it opens.</summary>
public sealed class RewardLobbyItems : Component
{
    public const string Path = "Prefabs/Cashout/LobbyItems";

    public required Button PaypalButton { get; init; }
    public required Button AmazonButton { get; init; }
    public required Button LoginButton { get; init; }
    public required Button MissionButton { get; init; }
    public required Label PaypalAmount { get; init; }
    public required Label AmazonAmount { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        var controller = CashoutController.Instance;
        PaypalButton.OnClick(this, controller.ShowPaypal);
        AmazonButton.OnClick(this, () => controller.ShowOrder(CashoutCurrency.Amazon), "ShowAmazonCashout");
        LoginButton.OnClick(this, controller.ShowDailyLogin);
        MissionButton.OnClick(this, controller.ShowDailyMission);
        controller.CashChanged.Add(UpdateCashes);
    }

    protected override void HandleDestroyed()
    {
        CashoutController.Instance.CashChanged.Remove(UpdateCashes);
        base.HandleDestroyed();
    }

    // Orders are made while a panel covers the lobby.
    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        UpdateCashes();
    }

    private void UpdateCashes()
    {
        PaypalAmount.Text = CashoutCurrency.FormatMoney(CashoutCurrency.PayPal.Cash);
        AmazonAmount.Text = CashoutCurrency.FormatMoney(CashoutCurrency.Amazon.Cash);
    }
}
