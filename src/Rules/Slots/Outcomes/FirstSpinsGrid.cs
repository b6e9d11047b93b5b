using Velmarin.Rules.Player;

namespace Velmarin.Rules.Slots;

/// <summary>Makes three of the first spins win.</summary>
public static class FirstSpinsGrid
{
    private const int Seven = 7;

    /// <summary>The outcome as this spin plays it. What is stored stays as it is: other spins draw it again.</summary>
    public static WinPrototypeVo Rewrite(this FirstSpins spins, WinPrototypeVo outcome, int reels, int rows)
    {
        if (spins.Count is not (1 or 3 or 5))
            return outcome;
        var changed = outcome.Clone();
        for (var reel = 0; reel < reels; reel++)
        {
            for (var row = 0; row < rows; row++)
            {
                var index = reel * rows + row;
                changed.SymbolTypes[index] = Symbol(spins.Count, changed.SymbolTypes[index], reel, row);
            }
        }

        return changed;
    }

    private static int Symbol(int count, int symbol, int reel, int row) => (count, row) switch
    {
        (1, 1) => 1,
        (5, 1) => 2,
        (3, 1) => reel < 4 ? Seven : reel + 1,
        (3, _) when symbol == Seven => reel + 1,
        _ => symbol,
    };
}
