/*
 * Lays out the outcomes of a book feature's free spins before the first is played, so that their
 * wins use up a given total in bets without passing it. A caller asks GetBestSymbol for the
 * growing symbol, then hands it to ComputeWinPrototypes with the total. That sorts the stored
 * outcomes by what they pay with this symbol, draws from them in rounds of ten while each win is
 * taken off the total, and mixes the order at the end. The candidate lists are fields filled anew
 * by each call, so calls may follow one another but must not overlap.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>Decides a whole book feature in advance: the growing symbol, and free spins that use up a total win.</summary>
public sealed class BooksFeatureSequence
{
    public const int FreeSpins = 10;

    private readonly WinPrototypes.SlotData data;
    private readonly RandomSource random;
    private readonly FeatureSymbol book;
    private readonly float lines;
    private readonly List<WinPrototypeVo> starting;
    private readonly List<Candidate> affordable = [];
    private readonly List<Candidate> winsBig = [];
    private readonly List<Candidate> winsSmall = [];
    private readonly List<Candidate> classicWins = [];
    private readonly List<Candidate> losers = [];
    private int featureSymbol;

    public BooksFeatureSequence(WinPrototypes.SlotData data, RandomSource random)
    {
        this.data = data;
        this.random = random;
        book = ((BooksFeatureGameData)data.FeatureGameData).FeatureSymbols[0];
        lines = (float)data.SlotStettings.LineDefinition;
        // Which outcomes start the feature doesn't depend on the growing symbol, so they are
        // gathered once; Preprocess narrows them for each call.
        starting = [.. data.WinPrototypes.Concat(data.LosePrototypes).Where(IsStarting)];
    }

    /// <summary>The symbol whose large wins come closest to the total without passing it; for small totals one that pays little.</summary>
    public int GetBestSymbol(float desired)
    {
        var (lowest, highest) = (float.MaxValue, float.MinValue);
        var low = new List<int>();
        var best = new List<int>();
        foreach (var table in data.SymbolPayTables!)
        {
            if (!table.IsType(ESymbolType.Classic))
                continue;
            var rows = table.ClassicOccurances;
            Keep(low, table.ItemType, rows[0].Win * lines, ref lowest, smaller: true);
            // With 100 desired and large wins of 50, 80 and 120, the symbol with 80 is kept.
            // Symbols of equal value stay together, and one of them is drawn.
            if (rows[^2].Win * lines is var large && large <= desired)
                Keep(best, table.ItemType, large, ref highest, smaller: false);
        }

        return Any(best.Count > 0 ? best : low);
    }

    /// <summary>The free spins' outcomes in playing order; none when the total is too small for any feature win.</summary>
    /// <remarks>Ten spins at a time: some grow, some pay on lines, the last may start ten more.</remarks>
    public List<WinPrototypeVo> ComputeWinPrototypes(int symbol, float total)
    {
        featureSymbol = symbol;
        Preprocess(total);
        var sequence = new List<WinPrototypeVo?>(64);
        var moreSpins = new List<WinPrototypeVo>();
        var features = new List<WinPrototypeVo>();
        // Each round takes at least one feature win, so the total falls and the loop ends.
        while (CanWinMore(total))
        {
            // The upper bounds are exclusive: two to four feature wins and up to two line wins in
            // a round.
            var (featuresWanted, classicsWanted) = (random.Int(2, 5), random.Int(0, 3));
            for (var i = 0; i < FreeSpins; i++)
            {
                if (featuresWanted > 0 && CanWinMore(total))
                {
                    var win = Any(winsBig.Count > 0 ? winsBig : winsSmall);
                    features.Add(win.Outcome);
                    sequence.Add(null); // its place is settled after the shuffle
                    Spend(win.Growth + win.Outcome.BetWinMultiplier);
                    featuresWanted--;
                }
                else if (i == FreeSpins - 1)
                {
                    if (CanWinMore(total) && affordable.Count > 0)
                    {
                        // A start stays out of the sequence for now, since the shuffle could move
                        // it behind the spins it must stand within. Such a round adds nine entries
                        // here and one there.
                        var more = Any(affordable).Outcome;
                        moreSpins.Add(more);
                        Spend(more.BetWinMultiplier);
                    }
                    else
                    {
                        sequence.Add(Any(losers).Outcome);
                    }
                }
                else if ((classicsWanted > 0 || (total > 0 && !CanWinMore(total))) && classicWins.Count > 0)
                {
                    // Once no feature win fits, line wins are taken beyond the wanted number to
                    // use up the rest of the total.
                    var win = Any(classicWins).Outcome;
                    sequence.Add(win);
                    Spend(win.BetWinMultiplier);
                    classicsWanted--;
                }
                else
                {
                    sequence.Add(Any(losers).Outcome);
                }
            }
        }

        random.Shuffle(sequence);
        InsertMoreSpins(sequence, moreSpins);
        // Feature wins were drawn while the total fell, the large ones first; a shuffle of their
        // own removes that order.
        random.Shuffle(features);
        var next = 0;
        // Each null takes the next feature win, so the sequence may be walked only once.
        return [.. sequence.Select(outcome => outcome ?? features[next++])];

        void Spend(float win)
        {
            // Only outcomes that fit into the rest are drawn, so the total doesn't fall below
            // zero.
            total -= win;
            RemoveTooBigPrototypes(total);
        }
    }

    public bool IsStarting(WinPrototypeVo outcome) => BooksFeatureGameUtils.IsStartingPrototype(outcome, book.Type, book.MinOccurance);

    private bool CanWinMore(float total) => total > 0 && (winsSmall.Count > 0 || winsBig.Count > 0);

    private void Preprocess(float total)
    {
        winsBig.Clear();
        winsSmall.Clear();
        classicWins.Clear();
        losers.Clear();
        var rows = data.SymbolPayTables!.Find(table => table.ItemType == featureSymbol)!.ClassicOccurances;
        var bigWin = rows[^2].Win * lines;
        foreach (var outcome in data.WinPrototypes.Concat(data.LosePrototypes))
        {
            var candidate = new Candidate(outcome, outcome.GetParameter(featureSymbol));
            // Starts are left out because one among the ordinary spins would earn ten more that no
            // round has planned.
            if (candidate.Growth < 0 || candidate.Total > total || IsStarting(outcome))
                continue;
            // If the large win is 50, a growth of 50 is big and one of 20 small; without growth,
            // the line win alone parts classic wins from losers.
            var list = candidate.Growth > 0
                ? candidate.Growth >= bigWin ? winsBig : winsSmall
                : outcome.BetWinMultiplier > 0 ? classicWins : losers;
            list.Add(candidate);
        }

        affordable.Clear();
        foreach (var outcome in starting)
        {
            // A start in which the symbol would grow is refused, so it costs just its line win.
            if (outcome.GetParameter(featureSymbol) <= 0 && outcome.BetWinMultiplier <= total)
                affordable.Add(new(outcome, 0));
        }
    }

    private void RemoveTooBigPrototypes(float remaining)
    {
        // What is too big now stays so: the rest only falls.
        winsBig.RemoveAll(candidate => candidate.Total > remaining);
        // Losers need no such check, as they take nothing from the total.
        winsSmall.RemoveAll(candidate => candidate.Total > remaining);
        classicWins.RemoveAll(candidate => candidate.Total > remaining);
        affordable.RemoveAll(candidate => candidate.Total > remaining);
    }

    /// <summary>The k-th one stands within the spins that those before it have earned.</summary>
    private void InsertMoreSpins(List<WinPrototypeVo?> sequence, List<WinPrototypeVo> moreSpins)
    {
        var position = -1;
        for (var k = 0; k < moreSpins.Count; k++)
        {
            // The first start falls on index 0 to 9, the second after it and up to 19. Rising
            // positions keep later insertions from shifting earlier starts.
            position = random.Int(position + 1, FreeSpins * (k + 1));
            sequence.Insert(Math.Min(position, sequence.Count), moreSpins[k]);
        }
    }

    private static void Keep(List<int> symbols, int symbol, float value, ref float best, bool smaller)
    {
        if (value != best)
        {
            // Leaves when the value is worse in the wanted direction; a better one drops the
            // symbols kept so far, an equal one joins them.
            if (value < best != smaller)
                return;
            symbols.Clear();
            best = value;
        }

        symbols.Add(symbol);
    }

    private T Any<T>(List<T> list) => list[random.Int(0, list.Count)];

    private readonly record struct Candidate(WinPrototypeVo Outcome, float Growth)
    {
        public float Total => Growth + Outcome.BetWinMultiplier;
    }
}
