using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotEngine;

// What the running spin's outcome pays.
public partial class MasterEngine
{
    private readonly List<WinLineVo> comingWins = [];

    /// <summary>The money of the running spin.</summary>
    public SpinBook Book { get; } = new();

    /// <summary>Won and not collected yet.</summary>
    public long CurrentWin => Book.Current;

    /// <summary>The spin's win; windows of big wins read it.</summary>
    public long TotalWin => Book.Total;

    /// <summary>The same in bets.</summary>
    public float TotalWinMultiplier => Book.Multiplier;

    /// <summary>A win isn't over yet.</summary>
    public bool IsWin => Book.Total > 0;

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
    internal void ExpectWin()
    {
        collecting?.OnDrawn(LastPrototype);
        featureGame?.OnDrawn(LastPrototype);
        if (CanProccessWinState)
        {
            CountWins(comingWins);
            Book.Expect(SumWins(comingWins).Coins);
        }

        if (IsFeatureSpin || Book.Unpaid > 0)
            Book.Record(); // all is known now; a running feature outlives the game also without a win
    }
}
