using Velmarin.Game.Screens;
using Velmarin.Game.Store;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SlotEngine;

/// <summary>Tells what a machine's owed free spins have won in all. The spins have paid it already.</summary>
[ScreenViewPath("SpecialOffer/FreeSpinsRewardPopup")]
public sealed class FreeSpinsRewardPopupView : RewardPopupView
{
    private SlotsStatsVO? m_Stats;

    /// <summary>The machine's record, with the win still in it.</summary>
    public void SetParams(SlotsStatsVO slotsStatsVo)
    {
        m_Stats = slotsStatsVo;
        Show(slotsStatsVo.FreeSpinsData.TotalWin);
    }

    protected override void ClaimButtonClick()
    {
        ProfileHelper.FreeSpinsCollectWin(m_Stats!.SlotId!);
        base.ClaimButtonClick();
    }
}
