using Velmarin.Game.App;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SlotEngine;

// What the running spin's outcome pays.
public partial class MasterEngine
{
    private readonly List<WinLineVo> comingWins = [];

    /// <summary>What the running spin will pay, until its win is counted.</summary>
    public long ComingWin { get; internal set; }

    /// <summary>What a feature game that is decided in advance will still bring. It counts from the next recorded win on.</summary>
    public long PromisedWin { get; set; }

    /// <summary>The current win is in the player's coins already.</summary>
    internal bool IsPaid { get; set; }

    /// <summary>Fills the list with the wins of the running spin's outcome.</summary>
    public void CountWins(List<WinLineVo> winLines)
    {
        WinCounter.Init(SlotData.SlotStettings.Size, SlotData.SlotStettings.RemoveDuplicateWinLines);
        WinCounter.CalculateWin(LastPrototype, Lines, SlotData.SymbolPayTables!, winLines);
    }

    /// <summary>The wins at the present bet, in whole coins and in bets.</summary>
    public (long Coins, float Multiplier) SumWins(List<WinLineVo> winLines)
    {
        var (coins, multiplier) = (0m, 0f);
        foreach (var line in winLines)
        {
            multiplier += line._betWinMultiplier;
            coins += BetShare.Exact(Bet, line._betWinMultiplier);
        }

        return ((long)coins, multiplier);
    }

    /// <summary>The spin is decided: should the game end before it is paid, the next start pays it.</summary>
    internal void RecordComingWin()
    {
        if (!CanProccessWinState)
            return;
        CountWins(comingWins);
        ComingWin = SumWins(comingWins).Coins;
        if (ComingWin > 0)
            RecordWin();
    }

    /// <summary>All that is won by now, for the case that the game ends before it is paid.</summary>
    internal void RecordWin() =>
        CrashProtection.SaveSpin(ProfileHelper.GetSoftCurrency(), CurrentWin + ComingWin + PromisedWin, FirstSpins.Instance.Count);

    /// <summary>Records the win anew beside the present balance.</summary>
    internal void RecordUnpaidWin()
    {
        if (!IsPaid)
            RecordWin();
    }

    /// <summary>The machine closes in the middle of a spin: what was won is paid without ceremony.</summary>
    private void PayRest()
    {
        var coins = ComingWin + PromisedWin + (IsPaid ? 0 : CurrentWin);
        ComingWin = PromisedWin = 0;
        if (coins <= 0)
            return;
        IsPaid = true;
        ProfileHelper.AddSoftCurrency(coins);
        UserModel.Instance.SaveUserProfile();
        CrashProtection.ClearSpin();
    }
}
