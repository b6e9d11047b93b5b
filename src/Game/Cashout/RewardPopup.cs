/*
 * Presents a reward whose amount counts up, and pays it at once or after an advert, depending on
 * the decision. Set has to come before Open. Paying and finishing are separate: Pay books the
 * reward, Finish closes and plays the animation, and with an advert they arrive as two callbacks.
 * If no advert is ready, a search waits, tries once more, then shows a notice and closes. Gone
 * ends whatever still runs and reports to the controller.
 */
using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Cashout;

/// <summary>Offers the play cash of a game event: at once, or for an advert.</summary>
public sealed class RewardPopup : CashoutPopup
{
    public const string PaypalPath = "Prefabs/Cashout/PaypalReward";
    public const string AmazonPath = "Prefabs/Cashout/AmazonReward";
    private const float CountDelay = 0.4f;
    private const float CountSeconds = 1.2f;
    private const float AdvertWait = 3;
    private const float NoticeSeconds = 3.1f;
    private const float LongestGoodbye = 2;

    private RewardEvent? reward;
    private RewardDecision? decision;
    private float shown;
    private bool isPaid;
    private bool isLeaving;
    private Routine search;

    public required Label CardDescription { get; init; }
    public required Label Reward { get; init; }
    public required Label ProgressText { get; init; }
    public required ImageGraphic Progress { get; init; }

    /// <summary>Collects after an advert.</summary>
    public required Button BtnGet { get; init; }

    /// <summary>Collects at once.</summary>
    public required Button BtnDirectGet { get; init; }

    /// <summary>Shown while an advert is looked for, and the notice that there is none.</summary>
    public required SceneObject AdLoading { get; init; }
    public required SceneObject LoadingText { get; init; }

    private static bool IsAdvertReady => World.Current.Outside.Adverts.IsReady(AdvertKind.Rewarded) && World.Current.Outside.Desktop.IsOnline;

    public void Set(RewardEvent offered, RewardDecision decided) => (reward, decision, isPaid, isLeaving) = (offered, decided, false, false);

    public override void Refresh()
    {
        // Once paid, the card keeps the numbers it had, since the balance may by then include this
        // reward.
        if (reward is not { Currency: var currency } || isPaid)
            return;
        var (cash, target) = (currency.Cash, currency.Threshold);
        CardDescription.Text = $"Collect another <color=#FFD54A>{CashoutCurrency.FormatMoney(target - cash)}</color> to exchange for gift cards";
        ProgressText.Text = $"{CashoutCurrency.FormatMoney(cash)}/{CashoutCurrency.FormatMoney(target)}";
        // A target of zero counts as reached, which also avoids the division; 30 of 120 fills a
        // quarter.
        Progress.FillAmount = target > 0 ? Math.Clamp(cash / target, 0, 1) : 1;
    }

    internal override void Open()
    {
        base.Open();
        var isDirect = decision!.Pick == RewardPick.Direct;
        (BtnDirectGet.Object.Active, BtnGet.Object.Active) = (isDirect, !isDirect);
        BtnDirectGet.Interactable = BtnGet.Interactable = true;
        AdLoading.Active = false;
        QelSoundController.PlayMoney();
        Write(0);
        // Counts from 0 to the amount and ends 1.6 seconds after opening. The tween is bound to
        // this popup so that Gone can stop it.
        Tweens.To(() => shown, Write, decision.Amount, CountSeconds).Delay(CountDelay).Target(this).OnEnd(QelSoundController.PlayCompletedSound);
    }

    internal override void Gone()
    {
        base.Gone();
        Tweens.Kill(this);
        CancelInvoke(CloseWithoutAdvert);
        search.Stop();
        // The reward is kept locally and the field emptied first, so a next reward given through
        // Set during RewardLeft stays in place. With the field empty, a late Pay or Finish does
        // nothing.
        var ended = reward!;
        reward = null;
        Controller.RewardLeft(ended);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        BtnDirectGet.OnClick(this, GetReward);
        BtnGet.OnClick(this, GetRewardWithAd);
    }

    /// <summary>A refused advert is followed by one between two views, if there is one.</summary>
    protected override void ClosePopup()
    {
        // The order of the conditions matters, because the last one already starts an advert. It
        // is reached on the first attempt to leave an advert offer; a second press closes at once.
        if (isLeaving || decision?.Pick != RewardPick.Advert || !Controller.ShowInterAd(Close))
        {
            Close();
            return;
        }

        isLeaving = true;
        // If an advert is open after these two seconds, the timer does nothing and closing is left
        // to the Close passed to ShowInterAd.
        Invoke(CloseWithoutAdvert, LongestGoodbye); // it may never come
    }

    /// <summary>What is below goes on only when nothing covers it.</summary>
    private void CloseWithoutAdvert()
    {
        if (!Controller.IsAdvertOpen)
            Close();
    }

    private void GetReward()
    {
        Pay();
        Finish();
    }

    private void GetRewardWithAd()
    {
        // TryAdvert stands in the middle because it acts: a press during a running search can
        // still start an advert, but doesn't begin a second search.
        if (!isPaid && !TryAdvert() && !search.IsRunning)
            search = Run(LookForAdvert());
    }

    private bool TryAdvert()
    {
        if (!IsAdvertReady || !Controller.ShowRewardAd(Pay, Finish))
            return false;
        search.Stop(); // else its notice would close the popup below the advert
        AdLoading.Active = false;
        return true;
    }

    // The player has it as soon as the advert rewards; what is to be seen comes when the advert has gone.
    private void Pay()
    {
        if (isPaid || reward is null)
            return;
        // Set before Collect, so that a repeated call can't pay twice and a Refresh caused by the
        // payment leaves the card alone.
        isPaid = true;
        BtnDirectGet.Interactable = BtnGet.Interactable = false;
        Controller.Collect(reward, decision!);
    }

    private void Finish()
    {
        // An advert that ended without rewarding has not called Pay, so the popup stays open and
        // the player can choose again.
        if (!isPaid || reward is not { Currency: var currency })
            return;
        QelSoundController.PlayWow();
        Close();
        // Close may lead to Gone, which empties the reward; the currency was therefore taken out
        // above.
        Controller.Layer?.ShowCashAnimation(currency);
    }

    private IEnumerator<Wait> LookForAdvert()
    {
        AdLoading.Active = true;
        LoadingText.Active = false;
        yield return Wait.Seconds(AdvertWait);
        // The second and last try, after 3 seconds. Should it fail too, the notice stands for 3.1
        // seconds and the popup closes unpaid.
        if (TryAdvert())
            yield break;
        LoadingText.Active = true;
        yield return Wait.Seconds(NoticeSeconds);
        Close();
    }

    private void Write(float value)
    {
        shown = value;
        Reward.Text = CashoutCurrency.FormatMoney(value);
    }
}
