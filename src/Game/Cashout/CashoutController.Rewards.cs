using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Cashout;

// Game events that may pay play cash, one at a time.
public sealed partial class CashoutController
{
    private const float PauseBetween = 1;

    private readonly Queue<RewardEvent> pendingPaypalRewards = [];
    private readonly Queue<RewardEvent> pendingAmazonRewards = [];
    private CashoutCurrency nextCurrency = CashoutCurrency.PayPal;

    private bool IsNothingElseOpen =>
        pendingPaypalRewards.Count + pendingAmazonRewards.Count == 0 && !GetBlockTouch() && ScreenHolder.Instance.openedPopups.Count == 0;

    /// <summary>
    /// Offers the reward of a game event; queued while another one shows. The action runs as soon as the player has it.
    /// </summary>
    public void PaypalReward(string eventName, Action? paid = null) => Offer(new(CashoutCurrency.PayPal, eventName, paid));

    /// <summary>The same in the other currency.</summary>
    public void AmazonReward(string eventName, Action? paid = null) => Offer(new(CashoutCurrency.Amazon, eventName, paid));

    /// <summary>A great win counts for the mission of that day. Nothing while the layer is closed.</summary>
    public void AddMissionDayWin(int value)
    {
        if (IsOpen)
            MissionDays.SetMissionWinDay(value);
    }

    /// <summary>The same for a broken piggy bank.</summary>
    public void AddMissionDayPiggy()
    {
        if (IsOpen)
            MissionDays.SetMissionPiggyDay();
    }

    /// <summary>The same for a level that opens a machine.</summary>
    public void UnlockMissionLevel(int value)
    {
        if (IsOpen)
            MissionDays.SetMissionLevelDay(value);
    }

    /// <summary>The reward's popup is gone.</summary>
    internal void RewardLeft(RewardEvent reward)
    {
        nextCurrency = reward.Currency;
        if (IsOpen && reward.Currency == CashoutCurrency.PayPal && IsNothingElseOpen)
            ShowHelp();
        CallBackManager.Instance.AddCallBack(PauseBetween, ShowNextReward);
    }

    internal void Collect(RewardEvent reward, RewardDecision decision)
    {
        Client.Collect(decision);
        reward.Paid?.Invoke();
        CashChanged.Dispatch();
        Layer?.Refresh(); // a reward without a popup comes over an open panel
    }

    private void Offer(RewardEvent reward)
    {
        if (!IsOpen)
            return;

        if (IsAdvertOpen || Layer is { Current: RewardPopup })
        {
            (reward.Currency == CashoutCurrency.PayPal ? pendingPaypalRewards : pendingAmazonRewards).Enqueue(reward);
            return;
        }

        var decision = Client.Decide(reward.Currency.Name, reward.Name); // uses up a chance: once for each event
        if (!decision.Granted)
        {
            World.Current.Log.Info($"Failed to show {reward.Name}");
            ShowNextReward();
        }
        else if (decision.Pick > RewardPick.Direct)
        {
            Collect(reward, decision);
            QelSoundController.PlayWow();
            MakeLayer().ShowCashAnimation(reward.Currency);
            ShowNextReward();
        }
        else
        {
            MakeLayer().Show<RewardPopup>(reward.Currency == CashoutCurrency.PayPal ? RewardPopup.PaypalPath : RewardPopup.AmazonPath, popup => popup.Set(reward, decision));
        }
    }

    /// <summary>Those of the currency that was shown last come first.</summary>
    private void ShowNextReward()
    {
        if (IsAdvertOpen || Layer is { Current: RewardPopup })
            return;
        var (first, second) = nextCurrency == CashoutCurrency.PayPal ? (pendingPaypalRewards, pendingAmazonRewards) : (pendingAmazonRewards, pendingPaypalRewards);
        if (first.TryDequeue(out var reward) || second.TryDequeue(out reward))
            Offer(reward);
    }
}

/// <summary>A game event that may pay, and what follows when it does.</summary>
public sealed record RewardEvent(CashoutCurrency Currency, string Name, Action? Paid);
