/*
 * Counts up the reward of a new level and pays it through GiftBook. Init shows the unpaid reward
 * and may start a timer that acts as the normal button. That button, the timer and the doubling
 * button after its advert all end in GetReward, which pays, lets the coins fly and leaves 1.5
 * seconds later. Close pays too when nothing has been claimed by then. The flag m_IsClaimed, which
 * TakeReward raises, keeps these ways from paying twice.
 */
using System.Globalization;
using Velmarin.Game.Cashout;
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Game.Store;
using Velmarin.Game.TopBar;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Gifts;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Lobby;

/// <summary>Celebrates a new level and pays its reward: once, however the popup goes.</summary>
[ScreenViewPath(ScreenPaths.LevelUp)]
public sealed class LevelUpPopupView : PopupView
{
    private const float TestSeconds = 2;
    private const float AutoSpinSeconds = 8;
    private const float CountDelay = 0.7f;
    private const float CountSeconds = 1;
    private const float Away = 800;
    private const float ButtonGoneAfter = 0.18f;

    private TimeoutElement? m_AutoClaim;
    private bool m_IsClaimed;

    public required Label LevelText { get; init; }
    public required TextHelper CreditsText { get; init; }
    public required Label MaxBetText { get; init; }

    /// <summary>Shown when the level has raised the highest bet.</summary>
    public required SceneObject NewBet { get; init; }

    /// <summary>From here the coins fly.</summary>
    public required SceneObject PositionNormalCoin { get; init; }
    public required AnimationBasic AnimationBasic { get; init; }

    /// <summary>Around the buttons, which go together.</summary>
    public required SceneObject Buttons { get; init; }

    /// <summary>What the VIP tier adds; binds the buttons.</summary>
    public required VipPopupIntegrationUI VipPopupIntegrationUI { get; init; }

    public override string? OpeningSound => SoundIds.RewardOpens;
    public override string? ClosingSound => null; // its panel leaves before

    public override void Init()
    {
        base.Init();
        AnalyticsWrapper.TrackLevelUp();
        // Sets back what an earlier claim leaves behind: the flag, and the buttons that GetReward
        // shrinks to nothing.
        m_IsClaimed = false;
        Buttons.LocalScale = Vector3.One;
        var level = ProfileHelper.GetPlayerLevel();
        LevelText.Text = level.ToString(CultureInfo.InvariantCulture);
        ShowBet(level);
        AnimationBasic.PlayOnIndex(0, forcePlay: true);
        ClaimLater();
        CreditsText.SetNumber(0);
        // This amount is for show; what is paid comes from GiftBook, and GetReward then puts that
        // number in the label.
        var reward = ProfileHelper.GetUnpaidLevelUpReward();
        CreditsText.SetNumberWithAnimation(reward, CountSeconds, CountDelay);
        // The third argument is the moment when the count above ends: 0.7 + 1 = 1.7 seconds.
        VipPopupIntegrationUI.Init(
            reward, NormalButtonClick, CountDelay + CountSeconds, AdsController.CanShowAd(EAdType.Rewarded), ModificatorService.Instance!.Get<LevelUpVipModificator>(), DoubleButtonClick);
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.LocalPosition = Vector3.Zero;
        Panel.PopIn().OnEnd(() => CashoutController.Instance.PaypalReward("LevelUpPP"));
    }

    public override void Close()
    {
        base.Close();
        m_AutoClaim?.Remove();
        // Ends the sequence that GetReward has targeted at this view, so that its delayed Leave
        // does not run after a closing from outside.
        Tweens.Kill(this);
        if (!m_IsClaimed) // closed from outside
            TakeReward(coinsFly: false);
    }

    /// <summary>Once claimed it goes by itself.</summary>
    public override bool CanClose() => false;

    public override void NavigationBackClicked() => NormalButtonClick();

    private void NormalButtonClick()
    {
        // The popup stays on screen for 1.5 seconds after a claim, and a press, Back or the timer
        // may still come in that time.
        if (m_IsClaimed)
            return;
        ButtonClicks.Report(this, nameof(NormalButtonClick));
        GetReward(doubleReward: false);
    }

    // An advert that pays nothing leaves the choice as it was.
    private void DoubleButtonClick()
    {
        if (m_IsClaimed)
            return;
        ButtonClicks.Report(this, nameof(DoubleButtonClick));
        // Stops the timer before the advert, else it could claim the single reward while the
        // player is watching.
        m_AutoClaim?.Remove();
        AdsController.ShowRewarded(() =>
        {
            // Asked again, as a closing during the advert has already paid the reward.
            if (m_IsClaimed)
                return;
            AnalyticsWrapper.VideoRewarded(GetType().Name, AllDefinitions.Advertisements.LEVEL_UP_DOUBLE);
            GetReward(doubleReward: true);
        });
    }

    private void GetReward(bool doubleReward)
    {
        m_AutoClaim?.Remove();
        MasterEngine.Instance?.SetMaxBet();
        var credits = TakeReward(doubleReward);
        // The count may still be running and would write over the final number.
        CreditsText.StopTweeen();
        CreditsText.SetNumber(credits);
        Buttons.ScaleTo(0, ButtonGoneAfter).Ease(Ease.InQuad).Target(this);
        EffectHelper.Instance?.FlyToBalance(credits, PositionNormalCoin.Position);
        // The panel slides away from second 1 to second 1.5, and Leave runs when it is gone.
        Tweens.Sequence().Target(this)
            .Insert(1, Panel.LocalYTo(Away, 0.5f).Ease(Ease.Linear))
            .CallAt(1, () => SoundModelNew.Instance?.Play(UiSounds.WindowCloses))
            .CallAt(1.5f, () => Leave(doubleReward));
    }

    /// <summary>
    /// The flag goes up before the payment, so a Close that follows, even during the payment, finds
    /// the reward claimed. Returns the amount that GiftBook gives, doubled or not.
    /// </summary>
    private long TakeReward(bool doubleReward = false, bool coinsFly = true)
    {
        m_IsClaimed = true;
        var credits = GiftBook.TakeLevelUp(doubleReward, coinsFly);
        AnalyticsWrapper.ReportLevelUpReward(credits);
        return credits;
    }

    private static void Leave(bool sawAdvert)
    {
        // Read before the popups close, and reported as the last step, after any advert has been
        // asked for.
        var levels = ProfileHelper.LastLevelUpInfo;
        ScreenHolder.Instance.CloseAllPopups();
        // Whoever has just watched the rewarded advert is spared a second one.
        if (!sawAdvert)
            AdsController.ShowIntersticial(AdsController.ZONE_DEFAULT);
        GameActionListenerManager.Instance.ActionLevelUpComplete(levels.FirstLevel, levels.LastLevel);
    }

    private void ShowBet(int level)
    {
        // With no machine chosen, the highest bet is looked up under "default".
        var machine = SlotsFactory.ChosenMachine?._SlotId ?? "default";
        MaxBetText.Text = StringHelper.FormatCurrency(ProfileHelper.GetMaxBetByPlayerLevel(level, machine), prefix: false);
        NewBet.Active = ProfileHelper.HasNewMaxBet(machine);
    }

    // Automatic spins go on by themselves.
    private void ClaimLater()
    {
        // An earlier timer goes first, so that no more than one can claim.
        m_AutoClaim?.Remove();
        // The test mode comes first: 2 seconds there, otherwise 8 during automatic spins. In other
        // cases the wait is null, no timer starts and the popup stays until a press.
        float? wait = LevelEngineBoss.Instance is { IS_AUTO_TEST_MODE: true } ? TestSeconds
            : MasterEngine.Instance is { IsAutoSpin: true } ? AutoSpinSeconds : null;
        m_AutoClaim = wait is { } seconds ? CallBackManager.Instance.AddCallBack(seconds, NormalButtonClick) : null;
    }
}
