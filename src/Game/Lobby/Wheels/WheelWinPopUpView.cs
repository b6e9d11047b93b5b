using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.Store;
using Velmarin.Game.TopBar;
using Velmarin.Game.Wheels;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Gifts;

namespace Velmarin.Game.Lobby;

/// <summary>Shows what a wheel has given, and pays it: once, however the popup goes.</summary>
[ScreenViewPath("WheelWinPopUp")]
public sealed class WheelWinPopUpView : PopupView
{
    private const float CountDelay = 0.35f;
    private const float CountSeconds = 0.8f;

    private long m_WinCredits;
    private int m_WheelType;
    private bool m_CanClose;

    public required TextHelper _WinText { get; init; }
    public required VipPopupIntegrationUI VipPopupIntegrationUI { get; init; }

    public override string? OpeningSound => null; // with the amount

    /// <summary>The wheel that has given it, as it stopped.</summary>
    public required WheelPictures Wheel { get; init; }
    public required Label[] FieldTexts { get; init; }

    /// <summary>The won field is counted as the wheel's ids are.</summary>
    public void ShowWheel(WheelPictures wheel, Label[] fields, int won)
    {
        Wheel.Take(wheel);
        Wheel.Disc.Object.LocalAngle = -360f / fields.Length * won;
        for (var i = 0; i < fields.Length; i++)
            FieldTexts[i].Text = fields[i].Text;
    }

    /// <param name="winCredits">Owed to the player, with the VIP bonus.</param>
    /// <param name="wheelType">As in <see cref="WheelPopUpView"/>.</param>
    /// <param name="vipModificator">The bonus that is in it.</param>
    public void SetParams(long winCredits, int wheelType, VipModificator? vipModificator)
    {
        m_WinCredits = winCredits;
        m_WheelType = wheelType;
        m_CanClose = false;
        _WinText.SetNumber(0);
        _WinText.SetNumberWithAnimation(m_WinCredits, CountSeconds, CountDelay);
        SoundModelNew.Instance?.Play(SoundIds.RewardOpens);
        VipPopupIntegrationUI.Init(m_WinCredits, CollectButtonClick, CountDelay + CountSeconds, overrideModificator: vipModificator);
    }

    public override void RenderBackground(bool normal, uint color) => base.RenderBackground(normal, WheelPopUpView.Tint);

    public override void FadeIn()
    {
        base.FadeIn();
        Tweens.Kill(Panel);
        Panel.LocalScale = Vector3.Zero;
        Panel.ScaleXTo(1, 0.5f).Ease(Ease.OutBack, 0.9f); // as large as the screen: more would cut it off
        Panel.ScaleYTo(1, 0.38f).Ease(Ease.OutBack, 1.2f);
    }

    public override void Close()
    {
        base.Close();
        if (!m_CanClose) // closed from outside
            TakeWin(coinsFly: false);
    }

    public override bool CanClose() => m_CanClose;

    public override void NavigationBackClicked() => CollectButtonClick();

    private void CollectButtonClick()
    {
        if (m_CanClose)
            return;
        ButtonClicks.Report(this, nameof(CollectButtonClick));
        var from = LuckyWheelButtonScript.Instance?.GetCoinPosition() ?? Vector3.One;
        EffectHelper.Instance?.FlyToBalance(TakeWin(), from);
        ScreenHolder.Instance.ClosePopup<LuckyWheelPopUpView>();
        ScreenHolder.Instance.ClosePopup<DealOfFunPopUpView>();
        ScreenHolder.Instance.ClosePopup<WheelWinPopUpView>();
        if (m_WheelType == WheelPopUpView.SPIN)
            JokerFriendScript.Instance?.ActionAfterSpin();
        else if (m_WheelType == WheelPopUpView.RESPIN)
            JokerFriendScript.Instance?.ActionAfterReSpin();
    }

    private long TakeWin(bool coinsFly = true)
    {
        m_CanClose = true;
        return GiftBook.TakeWheelWin(m_WinCredits, coinsFly);
    }
}
