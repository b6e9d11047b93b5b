using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The base of windows that tell what a jackpot wheel has given. The player has it already: collecting lets the coins fly.</summary>
public abstract class JackpotPrizeView : PopupView
{
    private const float ShownAtOnce = 0.4f;

    private long m_WinCredits;
    private bool m_CanClose;

    /// <summary>Comes once the sum has counted up.</summary>
    public required Button _Collect { get; init; }
    public required TextHelper CoinsText { get; init; }

    public override string? OpeningSound => SoundIds.RewardOpens;

    protected void SetParams(long winCredits)
    {
        (m_WinCredits, m_CanClose) = (winCredits, false);
        _Collect.Interactable = false;
        CoinsText.StopTweeen();
        CoinsText.SetNumber(0);
    }

    public override void RenderBackground(bool normal, uint color) => base.RenderBackground(normal: false, AJackpotPopUpView.Tint);

    public override bool CanClose() => m_CanClose;

    /// <summary>The back key doesn't wait for the button.</summary>
    public override void NavigationBackClicked() => CollectButtonClick();

    public override void Close()
    {
        base.Close();
        if (!m_CanClose) // closed from outside
            ListaTopScript.Instace?.AddSoftVirutalCurrency(m_WinCredits, ShownAtOnce);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        _Collect.Clicked.Add(CollectButtonClick);
        CoinsText.SIGNAL_ANIMATION_TEXT_COMPLETED.Add(AnimationFinished);
    }

    /// <summary>The sum is told.</summary>
    protected virtual void AnimationFinished() => _Collect.Interactable = true;

    private void CollectButtonClick()
    {
        if (m_CanClose)
            return;
        m_CanClose = true;
        ButtonClicks.Report(this, nameof(CollectButtonClick));
        var from = CoinsText.Object.Position;
        if (m_WinCredits > 0)
            EffectHelper.Instance?.FlyToBalance(m_WinCredits, from);
        ScreenHolder.Instance.CloseLastPopup();
        ScreenHolder.Instance.CloseLastPopup(forceClose: true); // the wheel
    }
}
