using Velmarin.Game.Player;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.Lobby;

/// <summary>A gift for young players who come back.</summary>
[ScreenViewPath(ScreenPaths.WelcomeBonus)]
public sealed class WelcomeBonusPopupView : PopupView
{
    private long m_WinCredits;
    private bool m_CanClose;

    public required Button _Collect { get; init; }
    public required Label _WinText { get; init; }

    public override string? OpeningSound => RewardSounds.Opens;

    public override void Init()
    {
        base.Init();
        m_CanClose = false;
        m_WinCredits = AllDefinitions.Onboarding.WELCOME_BONUS;
        AnalyticsWrapper.TrackImpression(nameof(WelcomeBonusPopupView));
        _WinText.Text = StringHelper.FormatCurrency(m_WinCredits, prefix: true);
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Tweens.Kill(Panel);
        Panel.LocalScale = Vector3.Zero;
        Panel.ScaleXTo(1, 1.35f).Ease(Ease.OutElastic);
        Panel.ScaleYTo(1, 1).Ease(Ease.OutElastic);
    }

    public override bool CanClose() => m_CanClose;

    public override void NavigationBackClicked() => CollectButtonClick();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        _Collect.Clicked.Add(CollectButtonClick);
    }

    private void CollectButtonClick()
    {
        if (m_CanClose)
            return;
        LuckySpin.SetBet();
        m_CanClose = true;
        var profile = UserModel.Instance.UserProfileVo;
        profile.WelcomeBonusCollected++;
        profile.Save();
        EffectHelper.AddSoftCurrencyAnimated(
            m_WinCredits, Vector3.Zero, ScreenHolder.Instance.GetListTop().GetCoinPosition(), CurrencyDispatcher.WELCOME_BONUS);
        ButtonClicks.Report(this, nameof(CollectButtonClick));
        BrainScript.Instance.TrackFreeAddCredit(m_WinCredits);
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
    }
}
