using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>Free spins without wins of their own, in which wilds come and stay. The last spin brings all that are still missing.</summary>
/// <param name="bonus">A symbol that doesn't show in them; 0 when there is none.</param>
/// <param name="wilds">How many will come.</param>
public abstract class WildSpins(WinPrototypes.SlotData data, int wild, int bonus, int wilds, int spins)
{
    private const int Candidates = 20;

    private readonly List<int> free = [.. Enumerable.Range(0, data.SlotStettings.Size.x * data.SlotStettings.Size.y)]; // cells without a wild

    /// <summary>Free spins left.</summary>
    public int Spins { get; private set; } = spins;

    /// <summary>Where wilds stand: places of a grid, in the order in which they came.</summary>
    public List<int> Cells { get; } = [];

    /// <summary>Wilds still to come.</summary>
    protected int Coming { get; private set; } = wilds;

    /// <summary>The next free spin's outcome: a loser with all wilds on it. It doesn't look like a win, unless too many wilds stand.</summary>
    public WinPrototypeVo Next(RandomSource random)
    {
        var count = Spins < 2 ? Coming : DrawWilds(random);
        random.Shuffle(free);
        Cells.AddRange(free[..count]);
        free.RemoveRange(0, count);
        Coming -= count;
        Spins--;

        var losers = data.LosePrototypes.FindAll(outcome => outcome.Parameters is null);
        var outcomes = new List<WinPrototypeVo>();
        for (var i = 0; i < Candidates; i++)
            outcomes.Add(Fill(losers[random.Int(0, losers.Count)].Clone(), random));
        var wins = data.CountWins(outcomes);
        return outcomes[Array.IndexOf(wins, wins.Min())];
    }

    /// <summary>How many wilds a spin brings that isn't the last one.</summary>
    protected abstract int DrawWilds(RandomSource random);

    // Other symbols of the same outcome take the place of its own wilds.
    private WinPrototypeVo Fill(WinPrototypeVo outcome, RandomSource random)
    {
        var grid = outcome.SymbolTypes;
        var others = grid.FindAll(symbol => !IsOurs(symbol));
        for (var cell = 0; cell < grid.Count; cell++)
        {
            if (IsOurs(grid[cell]))
                grid[cell] = others[random.Int(0, others.Count)];
        }

        foreach (var cell in Cells)
            grid[cell] = wild;
        return outcome;
    }

    private bool IsOurs(int symbol) => symbol == bonus || symbol == wild;
}
