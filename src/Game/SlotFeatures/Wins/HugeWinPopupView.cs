/*
 * Stretches the Mega celebration with a larger amount and a later end; time, tint and double
 * factor are inherited.
 */
using Velmarin.Game.Cashout;
using Velmarin.Game.Screens;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Celebrates a win of 40 bets and more: longer and larger.</summary>
[ScreenViewPath(ScreenPaths.HugeWin)]
public sealed class HugeWinPopupView : MegaWinPopupView
{
    protected override float EndScale => 1.7f;
    /// <summary>
    /// Counting takes 6 + 1 = 7 seconds and the show ends at 6 * 1.2 = 7.2, so the number is
    /// complete just before.
    /// </summary>
    protected override float CountTime => m_TotalTime + 1;
    protected override float End => 1.2f;

    protected override void OnReward()
    {
        CashoutController.Instance.PaypalReward("HugeWinPP");
        CashoutController.Instance.AddMissionDayWin(2);
    }
}
