/*
 * Offers the welcome bonus and closes once it is collected. Init locks the popup and shows the
 * amount; the button and Back both lead to CollectButtonClick, which sends the coins to the
 * balance and closes the popup.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Gifts;

namespace Velmarin.Game.Lobby;

/// <summary>A gift for young players who come back.</summary>
[ScreenViewPath(ScreenPaths.WelcomeBonus)]
public sealed class WelcomeBonusPopupView : PopupView
{
    /// <summary>
    /// Has two meanings: the popup may close, and the gift has been collected. Init sets it back to
    /// false.
    /// </summary>
    private bool m_CanClose;

    public required Button _Collect { get; init; }
    public required Label _WinText { get; init; }

    public override string? OpeningSound => SoundIds.RewardOpens;

    public override void Init()
    {
        base.Init();
        m_CanClose = false;
        AnalyticsWrapper.TrackImpression(nameof(WelcomeBonusPopupView));
        _WinText.Text = StringHelper.FormatCurrency(AllDefinitions.Onboarding.WELCOME_BONUS, prefix: true);
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.SpringIn();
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
        // A second press, before the popup is gone, must not collect again.
        if (m_CanClose)
            return;
        // Raised before the gift is taken, so that a press arriving meanwhile already finds it.
        m_CanClose = true;
        EffectHelper.Instance?.FlyToBalance(GiftBook.TakeWelcome(), Vector3.Zero);
        ButtonClicks.Report(this, nameof(CollectButtonClick));
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
    }
}
