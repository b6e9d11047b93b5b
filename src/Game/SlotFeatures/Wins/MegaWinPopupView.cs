/*
 * Sets the values of a six-second celebration, which WinCelebrationView runs, and serves as the
 * base of HugeWinPopupView.
 */
using Velmarin.Game.Cashout;
using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Celebrates a win of 20 bets and more.</summary>
[ScreenViewPath(ScreenPaths.MegaWin)]
public class MegaWinPopupView : WinCelebrationView
{
    /// <summary>
    /// HugeWinPopupView derives its counting time and its end from this value, so a change here
    /// shifts both.
    /// </summary>
    protected override float m_TotalTime => 6;
    protected override float EndScale => 1;
    protected override uint Tint => 0x401A0CFF;
    protected override float DoubleFactor => AllDefinitions.Advertisements.MEGA_WIN_DOUBLE;

    protected override void OnReward()
    {
        CashoutController.Instance.PaypalReward("MegaWinAM");
        CashoutController.Instance.AddMissionDayWin(3);
    }
}
