using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>The lines that each symbol has won, the symbols that are full, and the jackpot for all of them. It moves no coins of the player.</summary>
public sealed class AngelLines(AngelCollectingVo record, AngelSlot balance)
{
    public const int Symbols = 8;
    public const int Lines = 5;

    // In bets.
    private static readonly int[] Rewards = [5, 10, 15, 20, 25, 40, 60, 125];

    /// <summary>What a full symbol pays, in bets.</summary>
    public static int GetReward(int symbol) => symbol is >= 1 and <= Symbols ? Rewards[symbol - 1] : 0;

    public void AddSpin(long bet) => record.AngelJackpot += (long)MathF.Round(bet * balance.ANGEL_SLOT_KOEF_Z_BETU_DO_JACKPOTU);

    public IReadOnlyList<int> GetLines(int symbol) => Find(symbol)?.CollectedLines ?? [];

    /// <summary>Marks a line that a symbol has won; others than the five of the eight symbols have no place.</summary>
    public void Mark(int symbol, int line)
    {
        if (symbol is < 1 or > Symbols || line is < 0 or >= Lines)
            return;
        if (Find(symbol) is not { } entry)
            record.AngelCollectedLines.Add(entry = new(symbol, null));
        if (!entry.CollectedLines.Contains(line))
            entry.CollectedLines.Add(line);
    }

    /// <summary>Lights the full symbols and empties their lines; answers them.</summary>
    public List<int> TakeFull()
    {
        var full = new List<int>();
        foreach (var entry in record.AngelCollectedLines)
        {
            if (entry.CollectedLines.Count < Lines)
                continue;
            entry.CollectedLines = [];
            if (!record.AngelJackpotCollectedSymbols.Contains(entry.SymbolType))
                record.AngelJackpotCollectedSymbols.Add(entry.SymbolType);
            full.Add(entry.SymbolType);
        }

        return full;
    }

    /// <summary>All symbols are lit: begins anew and answers the jackpot in whole smallest bets; none when some are missing.</summary>
    public long? TakeJackpot(long minBet)
    {
        if (record.AngelJackpotCollectedSymbols.Count < balance.ANGEL_SYMBOLS_MAX)
            return null;
        var jackpot = minBet * (long)MathF.Round((float)record.AngelJackpot / minBet);
        (record.AngelJackpot, record.AngelJackpotCollectedSymbols) = (0, []);
        return jackpot;
    }

    private AngelCollectingVo.AngelLineVo? Find(int symbol) => record.AngelCollectedLines.Find(entry => entry.SymbolType == symbol);
}
