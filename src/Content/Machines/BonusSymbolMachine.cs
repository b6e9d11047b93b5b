/*
 * Plans which outcomes a machine with bonus symbols needs, and checks the finished ones. A
 * subclass names its bonus symbol and, if it wants, other counts that start the feature; Bins and
 * Check both work from these. The rule behind both is that three or more bonus symbols stand in an
 * outcome exactly when it is marked as a start.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>The base of machines whose feature game starts with so many symbols of one kind, wherever they stand.</summary>
public abstract class BonusSymbolMachine : Machine
{
    private const int FewestToStart = 3;

    /// <summary>Starts the feature game.</summary>
    protected abstract int Bonus { get; }

    /// <summary>How many of them a start may show.</summary>
    protected virtual IEnumerable<int> Starts => [FewestToStart];

    public override IEnumerable<OutcomeBin> Bins()
    {
        // Losers and ordinary wins may tease with up to two bonus symbols.
        yield return Losers(400) with { Misses = ManyBonuses };
        foreach (var win in Wins())
            yield return new($"{win} bets") { Win = win, Count = Variety(win), Misses = ManyBonuses };
        foreach (var start in StartBins())
            yield return start;
    }

    public override IEnumerable<string> Check(MachineOutcomes outcomes)
    {
        // A count below three in Starts can never pass: this loop asks for such a start, and the
        // next one reports it.
        foreach (var count in Starts)
        {
            if (!outcomes.WinData.Exists(outcome => IsStart(outcome) && Bonuses(outcome.SymbolTypes) == count))
                yield return $"WinData: no outcome starts the feature game with {count} bonus symbols.";
        }

        foreach (var (file, list) in outcomes.Files)
        {
            for (var i = 0; i < list.Count; i++)
            {
                // The comparison with >= binds first, so this tests whether mark and grid
                // disagree. Three bonus symbols without the mark are a fault, and so is the mark
                // with only two.
                if (IsStart(list[i]) != Bonuses(list[i].SymbolTypes) >= FewestToStart)
                    yield return $"{file}, outcome {i}: shows {Bonuses(list[i].SymbolTypes)} bonus symbols.";
            }
        }
    }

    protected virtual IEnumerable<OutcomeBin> StartBins() => Starts.Select(count => Start(count, 16));

    /// <summary>
    /// Misses is the distance from the wanted count: for three, a grid with one bonus symbol misses
    /// by 2, and one with four by 1.
    /// </summary>
    protected OutcomeBin Start(int bonuses, int outcomes) => new($"{bonuses} bonus symbols")
    {
        Mark = WinMultiplier.FeatureStart,
        Count = outcomes,
        BaseOnly = true,
        Misses = grid => Math.Abs(Bonuses(grid) - bonuses),
    };

    /// <summary>
    /// The mark is stored in the win multiplier itself, so test for it before reading that as a
    /// number of bets.
    /// </summary>
    protected static bool IsStart(WinPrototypeVo outcome) => WinMultiplier.Same(outcome.BetWinMultiplier, WinMultiplier.FeatureStart);

    private int Bonuses(IReadOnlyList<int> grid) => grid.Count(symbol => symbol == Bonus);

    /// <summary>
    /// Two bonus symbols give 0, three give 1 and four give 2.
    /// </summary>
    private float ManyBonuses(IReadOnlyList<int> grid) => Math.Max(0, Bonuses(grid) - (FewestToStart - 1));
}
