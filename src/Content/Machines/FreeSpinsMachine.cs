using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>The base of machines whose free spins start with so many symbols of one kind, wherever they stand.</summary>
public abstract class FreeSpinsMachine : Machine
{
    private const int FewestToStart = 3;

    /// <summary>Starts the free spins.</summary>
    protected abstract int Bonus { get; }

    /// <summary>How many of them a start may show.</summary>
    protected abstract IEnumerable<int> Starts { get; }

    public override IEnumerable<OutcomeBin> Bins()
    {
        yield return Losers(400) with { Misses = ManyBonuses };
        foreach (var win in Wins())
            yield return new($"{win} bets") { Win = win, Count = Variety(win), Misses = ManyBonuses };
        foreach (var count in Starts)
        {
            yield return new($"{count} bonus symbols")
            {
                Mark = WinMultiplier.FeatureStart,
                Count = 16,
                BaseOnly = true,
                Misses = grid => Math.Abs(Bonuses(grid) - count),
            };
        }
    }

    public override IEnumerable<string> Check(MachineOutcomes outcomes)
    {
        foreach (var count in Starts)
        {
            if (!outcomes.WinData.Exists(outcome => IsStart(outcome) && Bonuses(outcome.SymbolTypes) == count))
                yield return $"WinData: no outcome starts the free spins with {count} bonus symbols.";
        }

        foreach (var (file, list) in outcomes.Files)
        {
            for (var i = 0; i < list.Count; i++)
            {
                if (IsStart(list[i]) != Bonuses(list[i].SymbolTypes) >= FewestToStart)
                    yield return $"{file}, outcome {i}: shows {Bonuses(list[i].SymbolTypes)} bonus symbols.";
            }
        }
    }

    /// <summary>A fault when chances don't sum to 1.</summary>
    protected static IEnumerable<string> CheckSum(string name, IEnumerable<float> chances)
    {
        if (chances.Sum() is var sum && MathF.Abs(sum - 1) > 0.0001f)
            yield return $"{name}: the chances sum to {sum}.";
    }

    private static bool IsStart(WinPrototypeVo outcome) => WinMultiplier.Same(outcome.BetWinMultiplier, WinMultiplier.FeatureStart);

    private int Bonuses(IReadOnlyList<int> grid) => grid.Count(symbol => symbol == Bonus);

    private float ManyBonuses(IReadOnlyList<int> grid) => Math.Max(0, Bonuses(grid) - (FewestToStart - 1));
}
