using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SlotEngine;

/// <summary>Tells what a machine's owed free spins have won in all. The spins have paid it already.</summary>
[ScreenViewPath("SpecialOffer/FreeSpinsRewardPopup")]
public sealed class FreeSpinsRewardPopupView : PopupView
{
    private const float CountSeconds = 2;

    private SlotsStatsVO? m_Stats;

    public required TextHelper RewardCreditsText { get; init; }
    public required Button ClaimButton { get; init; }

    /// <summary>The machine's record, with the win still in it.</summary>
    public void SetParams(SlotsStatsVO slotsStatsVo)
    {
        m_Stats = slotsStatsVo;
        RewardCreditsText.SetNumber(0);
        ClaimButton.Interactable = false;
    }

    public override string? OpeningSound => RewardSounds.Opens;

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.LocalPosition = Vector3.Zero;
        Panel.PopIn().OnEnd(FadeInComplete);
    }

    public override void Close()
    {
        base.Close();
        Tweens.Kill(this);
    }

    /// <summary>Claiming closes it.</summary>
    public override bool CanClose() => false;

    public override void NavigationBackClicked() => ClaimButton.Click();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        RewardCreditsText.SetPrefix("$");
        ClaimButton.OnClick(this, ClaimButtonClick);
    }

    private void FadeInComplete()
    {
        RewardCreditsText.SetNumberWithAnimation(m_Stats!.FreeSpinsData.TotalWin, CountSeconds);
        EffectHelper.Instance?.ShowParticlesCoinsFall(Object);
        Tweens.Sequence().Target(this).CallAt(CountSeconds, AnimationComplete);
    }

    private void AnimationComplete() => ClaimButton.Interactable = true;

    private void ClaimButtonClick()
    {
        ProfileHelper.FreeSpinsCollectWin(m_Stats!.SlotId!);
        ScreenHolder.Instance.CloseAllPopups();
    }
}
