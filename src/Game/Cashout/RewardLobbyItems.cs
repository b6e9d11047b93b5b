/*
 * Connects the lobby's reward buttons to the cashout controller and keeps balances, completed days
 * and a reminder text up to date. Balances and days follow their events and are also read again
 * whenever the component is enabled. Step changes the reminder on a timer that starts anew with
 * each enabling.
 */
using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Cashout;

/// <summary>The lobby's ways into the reward layer. They are made when it opens.</summary>
public sealed class RewardLobbyItems : Component
{
    public const string Path = "Prefabs/Cashout/LobbyItems";

    private const double NewsAfter = 1;
    private const double NewsEvery = 16;

    private double newsAt;

    public required Button PaypalButton { get; init; }
    public required Button AmazonButton { get; init; }
    public required Button MissionButton { get; init; }
    public required Label PaypalAmount { get; init; }
    public required Label AmazonAmount { get; init; }

    /// <summary>One for each day of missions; shown once the day's are completed.</summary>
    public required SceneObject[] DaysCompleted { get; init; }
    public required Label ReminderText { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        var controller = CashoutController.Instance;
        PaypalButton.OnClick(this, controller.ShowPaypal);
        AmazonButton.OnClick(this, controller.ShowAmazon);
        MissionButton.OnClick(this, controller.ShowDailyMission);
        // These two subscriptions reach beyond this component, so HandleDestroyed has to take back
        // both with the same methods; otherwise they would still call it after it is gone.
        controller.CashChanged.Add(UpdateCashes);
        Messages.Subscribe(ChannelID.DAILY_TASKS_CHANGED, RefreshDays);
    }

    protected override void HandleDestroyed()
    {
        CashoutController.Instance.CashChanged.Remove(UpdateCashes);
        Messages.Unsubscribe(ChannelID.DAILY_TASKS_CHANGED, RefreshDays);
        base.HandleDestroyed();
    }

    // Orders are made while a panel covers the lobby.
    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        UpdateCashes();
        RefreshDays();
        // Enabled at 100 seconds, the first reminder comes at 101.
        newsAt = World.Current.Clock.RealTime + NewsAfter;
    }

    protected override void Step()
    {
        base.Step();
        if (World.Current.Clock.RealTime < newsAt)
            return;
        // Counted from the frame that shows the text, not from the planned time, so a late frame
        // moves the following reminders as well, and a long pause yields one reminder instead of
        // several.
        newsAt = World.Current.Clock.RealTime + NewsEvery;
        ReminderText.Text = DailyMission.MakeReminder();
    }

    private void RefreshDays()
    {
        // Days count from 1 and the array from 0: the first object stands for day 1.
        for (var i = 0; i < DaysCompleted.Length; i++)
            DaysCompleted[i].Active = MissionDays.IsCompleted(i + 1);
    }

    private void UpdateCashes()
    {
        PaypalAmount.Text = CashoutCurrency.FormatMoney(CashoutCurrency.PayPal.Cash);
        AmazonAmount.Text = CashoutCurrency.FormatMoney(CashoutCurrency.Amazon.Cash);
    }
}
