/*
 * Shows level-ups in two independent ways. RefreshLevelUp follows the profile signal and opens or
 * closes a header, with _LevelUpHeaderActive telling which of the two is due. AnimateLevelUpReward
 * slides in a strip with the unpaid reward, and PayLevelUpReward takes that reward from GiftBook
 * once the strip is in place, then slides it out.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Gifts;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.TopBar;

// Level-ups: a header over the level bar, and a strip that pays the quiet ones.
public partial class ListaTopScript
{
    private const float StripAway = 50;
    private const float StripSeen = 0;
    private const float SlideSeconds = 0.6f;
    private const float StripSeconds = 3.2f;

    private bool _LevelUpHeaderActive;

    /// <summary>
    /// A strip slides in with the reward of a quiet level-up, which is paid from there. When the next one comes before, the
    /// strip begins anew with both rewards. Without a reward there is none.
    /// </summary>
    public void AnimateLevelUpReward()
    {
        var total = ProfileHelper.GetUnpaidLevelUpReward();
        if (total <= 0)
            return;
        // Ends a slide still under way, so two tweens don't pull at the mask. A reward whose
        // slide-in had not finished is still unpaid and so already part of total.
        Tweens.Kill(LevelUpMask);
        var vip = ModificatorService.Instance!.Get<LevelUpVipModificator>()!;
        var reward = vip.GetBaseCreditsFromTotal(total);
        LevelUpCoinReward.Text = StringHelper.FormatCurrency(reward, prefix: false);
        // The part the VIP tier adds: a total of 1200 with a base of 1000 leaves 200. At 0 the
        // label reads LEVEL UP instead.
        var bonus = total - reward;
        LevelUpCoinRewardBonus.Text = bonus > 0 ? "+" + StringHelper.FormatCurrency(bonus, prefix: false) : "LEVEL UP";
        VipSmallBadgeIcon.Sprite = World.Current.Resources.Sprite(vip.CurrentTier.Icon);
        LevelUpMask.LocalPosition = new(0, StripAway, 0);
        LevelRow.Active = LevelUpInfo.Active = true;
        LevelUpMask.LocalYTo(StripSeen, SlideSeconds).OnEnd(PayLevelUpReward);
    }

    private void PayLevelUpReward()
    {
        EffectHelper.Instance?.FlyToBalance(GiftBook.TakeLevelUp(), LevelBarScrip.LevelStar.Position);
        LevelUpMask.LocalYTo(StripAway, SlideSeconds).Delay(StripSeconds).OnEnd(() =>
        {
            LevelUpInfo.Active = false;
            // HideLower may have switched the row off with Lower; the strip only borrowed it.
            LevelRow.Active = Lower.Active;
        });
    }

    private void RefreshLevelUp()
    {
        LevelBarScrip.ShowLevel(ProfileHelper.GetPlayerLevel());
        var isLevelUp = ProfileHelper.LastLevelUpInfo.IsLevelUp;
        // While the header is up the bar's fill is left alone; it is refreshed after the header
        // has closed.
        if (_LevelUpHeaderActive)
        {
            if (!isLevelUp)
                HideLevelUpHeader();
            return;
        }

        LevelBarScrip.Refresh(animateFromZero: false);
        if (isLevelUp)
            ShowLevelUpHeader();
    }

    private void ShowLevelUpHeader()
    {
        _LevelUpHeaderActive = true;
        // A closing tween left running would switch the header off again at its end.
        Tweens.Kill(LevelUpHeader);
        LevelUpHeader.Active = true;
        LevelUpHeader.LocalScale = new(0, 1, 1);
        LevelUpHeader.ScaleXTo(1, 0.5f).Ease(Ease.InOutBack).Delay(0.8f);
    }

    private void HideLevelUpHeader()
    {
        _LevelUpHeaderActive = false;
        Tweens.Kill(LevelUpHeader);
        // Emptied now, so that the bar fills from zero for the new level when the header is gone.
        LevelBarScrip.ProgressBar.FillAmount = 0;
        LevelUpHeader.ScaleXTo(0, 0.5f).Ease(Ease.InExpo).OnEnd(() =>
        {
            LevelUpHeader.Active = false;
            LevelBarScrip.Refresh(animateFromZero: true);
        });
    }
}
