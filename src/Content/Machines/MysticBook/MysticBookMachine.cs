/*
 * Describes a ten-line book machine together with the stored outcomes that its free spins live on.
 * Bins asks for outcomes by kind, each with a Misses function that counts how far a grid is from
 * the wanted one. Annotate then stores with an outcome its number of books and what each symbol
 * would pay if it grew. Check works out the same values again and compares them, then counts
 * whether every growing symbol has enough outcomes. Reels, Growth and GrowthWin serve these steps,
 * so a change to them or to the pay table makes stored outcomes stale.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Ten lines, and free spins in which one symbol grows over its reels.</summary>
public sealed partial class MysticBookMachine : Machine
{
    private const int Pharaoh = 8;
    private const int Sphinx = 9;
    private const int Book = 10;
    private const int BooksToStart = 3;
    /// <summary>
    /// Symbols 1 to 9 can grow; the loops over growing symbols end here and so leave out the book,
    /// which is 10.
    /// </summary>
    private const int LargestSymbol = 9;

    private readonly List<LineDefinitionVo> lines = LineDefinitions.GetLineDefinition(ELinesDefinitions.Lines10, 5);
    /// <summary>
    /// Read by symbol - 1, so CreatePayTable must list the symbols in order and without gaps.
    /// </summary>
    private readonly List<SymbolPayTable> payTable;

    public MysticBookMachine() => payTable = CreatePayTable();

    public override string DataId => "Books";
    public override Vector2IntSer Size => new(5, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines10;

    // A scripted win on the way to the first levels.
    public override float[] ExtraWins => [30];

    public override float FirstFeatureWin => WinMultiplier.FeatureStart;

    /// <summary>
    /// The first price of a row also sets from how many reels a grown symbol pays: three for
    /// symbols 1 to 5, two for 6 to 9. Prices must therefore start with the lowest count.
    /// </summary>
    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (3, 0.5f), (4, 4), (5, 15)),
        Pays(2, (3, 0.5f), (4, 4), (5, 15)),
        Pays(3, (3, 0.5f), (4, 2.5f), (5, 10)),
        Pays(4, (3, 0.5f), (4, 2.5f), (5, 10)),
        Pays(5, (3, 0.5f), (4, 2.5f), (5, 10)),
        Pays(6, (2, 0.5f), (3, 3), (4, 10), (5, 75)),
        Pays(7, (2, 0.5f), (3, 3), (4, 10), (5, 75)),
        Pays(Pharaoh, (2, 1), (3, 10), (4, 100), (5, 500)),
        Pays(Sphinx, (2, 0.5f), (3, 4), (4, 40), (5, 200)),

        // Not classic: the book itself never becomes the growing symbol.
        Scatter(Book, ESymbolType.Scatter | ESymbolType.Wild, (3, 2), (4, 20), (5, 200)),
    ];

    public override List<Symbol> CreateSymbols() =>
        Named("A", "K", "Q", "J", "10", "Falcon", "Scarab", "Pharaoh", "Sphinx", "(Book)");

    /// <summary>
    /// The last row starts the feature in 400 of 100,000 samples, one spin in 250. Rich players
    /// never draw 75 or 100 bets, as their counts are 0.
    /// </summary>
    public override List<WinExpectationVo> CreateOdds() => Odds.ForSixBrains(
    [
        (0.5f, 4500, 5500), (1, 4500, 4500), (1.5f, 3000, 2500), (2, 3000, 2000), (2.5f, 2000, 1200), (3, 2200, 1200),
        (4, 2700, 800), (5, 1100, 350), (6, 600, 200), (8, 350, 120), (10, 350, 100), (15, 170, 50),
        (20, 90, 20), (40, 40, 10), (75, 15, 0), (100, 10, 0), (-1, 400, 400),
    ]);

    public override List<SlotsDefinition> CreateDefinitions() =>
    [
        new(SlotsFactory.SlotDefBooks, DataId, "PayTableBooksNew", Icon("MysticBookIcon"), Icon("MysticBookIcon"),
            "MYSTIC BOOK", levelNeed: 1, SlotsDefinition.SIZE_2x4, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Classic, canPromo: true),
    ];

    public override FeatureGameData CreateFeatureGame() => new BooksFeatureGameData
    {
        Type = EFeatureGameType.Books,
        FeatureSymbols = [new() { Type = Book, MinOccurance = BooksToStart }],
    };

    public override IEnumerable<OutcomeBin> Bins()
    {
        // Losers that no growing symbol turns into a win: the free spins are filled up with them.
        yield return Losers(240) with { Misses = grid => ManyBooks(grid) + Growth(grid) };

        // No symbol has the number 0, so pairs of both pharaohs and sphinxes count as misses here.
        // The two bins below bring such pairs in a set number instead.
        foreach (var win in Wins())
            yield return new($"{win} bets") { Win = win, Count = Variety(win), Misses = grid => ManyBooks(grid) + Pairs(grid, 0) };
        yield return new("pair of pharaohs") { Win = 1, Count = 6, Misses = grid => ManyBooks(grid) + MathF.Abs(Reels(grid, Pharaoh) - 2) };
        yield return new("pair of sphinxes") { Win = 0.5f, Count = 6, Misses = grid => ManyBooks(grid) + MathF.Abs(Reels(grid, Sphinx) - 2) };

        // What the free spins pay: nothing on a line, but the growing symbol on so many reels.
        for (var symbol = 1; symbol <= LargestSymbol; symbol++)
        {
            // Starts at the fewest reels that pay: symbol 1 gets bins for 3, 4 and 5 reels, symbol
            // 6 for 2 to 5.
            for (var reels = payTable[symbol - 1].ClassicOccurances[0].Count; reels <= Size.x; reels++)
            {
                // The lambda below may run after the loops have moved on. It would then see their
                // later values, so it captures copies.
                var (wanted, on) = (symbol, reels);
                yield return Losers(GrowthVariety(symbol, reels)) with
                {
                    Name = $"symbol {symbol} on {reels} reels",
                    Misses = grid => ManyBooks(grid) + MathF.Abs(Reels(grid, wanted) - on) + Pairs(grid, wanted),
                };
            }
        }

        // Outcomes that start the feature. Small ones fit the smallest feature, those without growth start it anew.
        foreach (var (win, count) in new[] { (2f, 40), (2.5f, 20), (3f, 16), (4f, 8), (5f, 8) })
            yield return Starter(win, count, BooksToStart);
        // Three books alone pay 2 bets, so this start has no line win, and Growth keeps it from
        // paying for any grown symbol.
        yield return Starter(2, 40, BooksToStart) with { Name = "quiet start", Misses = grid => MissingBooks(grid, BooksToStart) + Growth(grid) };
        // Four books pay 20 bets by themselves.
        yield return Starter(20, 8, 4);
    }

    public override void Annotate(WinPrototypeVo outcome, OutcomeBin bin)
    {
        // Check compares this number with the books on the grid, and it tells which outcomes start
        // the feature.
        outcome.SetParameter(Book, outcome.SymbolTypes.Count(symbol => symbol == Book));
        for (var symbol = 1; symbol <= LargestSymbol; symbol++)
        {
            // A growth that pays nothing is not stored; Check holds what GetParameter returns for
            // it against 0.
            if (GrowthWin(outcome, symbol) is > 0 and var win)
                outcome.SetParameter(symbol, win);
        }
    }

    public override ISimulatedFeature CreateSimulatedFeature(WinPrototypes.SlotData data) => new BooksSimulatedFeature(data);

    public override IEnumerable<string> Check(MachineOutcomes outcomes)
    {
        var all = outcomes.Wins.Concat(outcomes.Losers).ToList();
        foreach (var (file, list) in outcomes.Files)
        {
            for (var i = 0; i < list.Count; i++)
            {
                var outcome = list[i];
                if (outcome.Parameters is null)
                {
                    // Without parameters the comparisons below have nothing to read, so the
                    // outcome is left after this one fault.
                    yield return $"{file}, outcome {i}: has no parameters.";
                    continue;
                }

                var books = outcome.SymbolTypes.Count(symbol => symbol == Book);
                if (outcome.GetParameter(Book) != books)
                    yield return $"{file}, outcome {i}: shows {books} books, stored are {outcome.GetParameter(Book)}.";
                // Three books pay 2 bets on their own, so an outcome with that many can't be a
                // loser.
                if (books >= BooksToStart && !outcome.IsWin)
                    yield return $"{file}, outcome {i}: a loser starts the feature.";
                for (var symbol = 1; symbol <= LargestSymbol; symbol++)
                {
                    // The comparison is exact, as Annotate stored the result of the same
                    // calculation.
                    if (outcome.GetParameter(symbol) != GrowthWin(outcome, symbol))
                        yield return $"{file}, outcome {i}: symbol {symbol} grows to {GrowthWin(outcome, symbol)} bets, stored are {outcome.GetParameter(symbol)}.";
                }
            }
        }

        var starters = outcomes.WinData.Where(outcome => outcome.GetParameter(Book) >= BooksToStart).ToList();
        // The bins ask for 132 starters below 6 bets: 92 with growth left open and 40 quiet ones.
        if (starters.Count(outcome => outcome.BetWinMultiplier < 6) < 60)
            yield return "WinData: fewer than 60 small outcomes start the feature.";
        var quiet = outcomes.LoseData.Count(outcome => Growth(outcome.SymbolTypes) == 0);
        if (quiet < 100)
            yield return $"LoseData: only {quiet} outcomes lose with every growing symbol.";
        for (var symbol = 1; symbol <= LargestSymbol; symbol++)
        {
            // Asked for each symbol by itself, since one starter may be quiet for some symbols and
            // pay for others.
            if (!starters.Exists(outcome => outcome.GetParameter(symbol) == 0))
                yield return $"WinData: nothing starts the feature anew while symbol {symbol} grows.";
            for (var reels = payTable[symbol - 1].ClassicOccurances[0].Count; reels <= Size.x; reels++)
            {
                var found = all.Count(outcome => outcome.BetWinMultiplier == 0 && Reels(outcome.SymbolTypes, symbol) == reels);
                // The limits lie at or just below what GrowthVariety asks for: 5 of 6 on all
                // reels, 20 of 20 or 100 on fewer.
                if (found < (reels == Size.x ? 5 : 20))
                    yield return $"Only {found} losers show symbol {symbol} on {reels} reels.";
            }
        }
    }

    private static OutcomeBin Starter(float win, int count, int books) => new($"{books} books, {win} bets")
    {
        Win = win,
        Count = count,
        Misses = grid => MissingBooks(grid, books),
        BaseOnly = true,
    };

    /// <summary>Pharaoh and sphinx would make endless free spins if most of their growing wins were the smallest.</summary>
    private static int GrowthVariety(int symbol, int reels) => (symbol, reels) switch
    {
        (_, 5) => 6,
        (Pharaoh or Sphinx, 3) => 100,
        _ => 20,
    };

    /// <summary>
    /// Counts both ways: with three books wanted, five on the grid miss by 2, as does a single one.
    /// </summary>
    private static float MissingBooks(IReadOnlyList<int> grid, int wanted) => MathF.Abs(grid.Count(symbol => symbol == Book) - wanted);

    /// <summary>
    /// Two books are free, three miss by 1, so bins that use this don't start the feature.
    /// </summary>
    private static float ManyBooks(IReadOnlyList<int> grid) => Math.Max(0, grid.Count(symbol => symbol == Book) - (BooksToStart - 1));

    /// <summary>Pharaohs or sphinxes on exactly two reels, but for the symbol that is wanted there.</summary>
    private float Pairs(IReadOnlyList<int> grid, int wanted) =>
        (wanted != Pharaoh && Reels(grid, Pharaoh) == 2 ? 1 : 0) + (wanted != Sphinx && Reels(grid, Sphinx) == 2 ? 1 : 0);

    /// <summary>Reels too many for a grid on which no growing symbol pays.</summary>
    private float Growth(IReadOnlyList<int> grid)
    {
        var excess = 0;
        // Symbol 6 pays from two reels, so on one reel it adds 0, on two 1 and on three 2. The sum
        // is 0 only if no symbol reaches its first price.
        for (var symbol = 1; symbol <= LargestSymbol; symbol++)
            excess += Math.Max(0, Reels(grid, symbol) - payTable[symbol - 1].ClassicOccurances[0].Count + 1);
        return excess;
    }

    /// <summary>
    /// Counts reels, not cells, because a grown symbol fills its reel however often it stood there.
    /// </summary>
    private int Reels(IReadOnlyList<int> grid, int symbol)
    {
        var reels = 0;
        for (var reel = 0; reel < Size.x; reel++)
        {
            for (var row = 0; row < Size.y; row++)
            {
                // Cells are stored reel after reel, so with three rows reel 2, row 1 is cell 7.
                if (grid[reel * Size.y + row] != symbol)
                    continue;
                reels++;
                break;
            }
        }

        return reels;
    }

    /// <summary>What an outcome pays in the free spins when the symbol grows.</summary>
    private float GrowthWin(WinPrototypeVo outcome, int symbol)
    {
        // The growth is made on a fresh prototype and paid by the rules of the feature itself.
        // Annotate and Check both come through here, which keeps stored and expected wins
        // comparable.
        var grown = new WinPrototypeVo();
        BooksFeatureGameUtils.CreatePrototype(Size, outcome, symbol, grown);
        var wins = new List<WinLineVo>();
        BooksFeatureGameUtils.GetWinLines(Size, grown, symbol, lines, payTable, wins);
        return wins.Sum(win => win._betWinMultiplier);
    }
}
