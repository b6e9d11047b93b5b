/*
 * Sets the values of a four-second celebration without falling coins; WinCelebrationView runs the
 * show itself and asks for them.
 */
using Velmarin.Game.Cashout;
using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Celebrates a win of 10 bets and more.</summary>
[ScreenViewPath(ScreenPaths.BigWin)]
public sealed class BigWinPopupView : WinCelebrationView
{
    protected override float m_TotalTime => 4;
    protected override float EndScale => 1.3f;
    protected override uint Tint => 0x51005AFF;
    protected override float DoubleFactor => AllDefinitions.Advertisements.BIG_WIN_DOUBLE;
    protected override bool HasFallingCoins => false;

    /// <summary>
    /// Collect calls this last, after the popups were told to close, so it shouldn't rely on an
    /// open window.
    /// </summary>
    protected override void OnReward()
    {
        CashoutController.Instance.PaypalReward("BigWinPP");
        CashoutController.Instance.AddMissionDayWin(1);
    }
}
