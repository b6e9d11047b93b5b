using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>Tells what a machine's owed free spins have won in all.</summary>
[ScreenViewPath("SpecialOffer/FreeSpinsRewardPopup")]
public sealed class FreeSpinsRewardPopupView : ScreenView
{
    /// <summary>The machine's record, with the win still in it.</summary>
    public SlotsStatsVO? Stats { get; private set; }

    public void SetParams(SlotsStatsVO slotStats) => Stats = slotStats;
}
