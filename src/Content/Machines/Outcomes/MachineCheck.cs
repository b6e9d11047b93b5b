/*
 * Gathers all faults of a machine's rules and stored outcomes as sentences, where an empty list
 * means that it passed. Rules, single grids, the supply of outcomes and the machine's own check
 * all run and add up their faults. Only if none is found does a long simulation measure the
 * return, because it plays on that very data. The checks are iterators, so they do their work
 * while the list is being filled.
 */
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Proves that a machine's data keeps what engine, reels and brains rely on. Each fault is a sentence with its place.</summary>
public static class MachineCheck
{
    private const int FewestLosers = 200;
    private const double LeastReturn = 0.9;
    /// <summary>
    /// Enough spins to steady the return; the check costs time in proportion.
    /// </summary>
    private const long SampleSpins = 500_000;

    /// <summary>Reads the machine's files and checks all; a file that can't be read is a fault too.</summary>
    public static List<string> Check(Machine machine, IAssetFiles files)
    {
        try
        {
            return Check(machine, MachineFiles.Load(machine.DataId, files));
        }
        catch (InvalidDataException error)
        {
            // Only bad data becomes a fault; other exceptions reach the caller.
            return [error.Message];
        }
    }

    public static List<string> Check(Machine machine, MachineOutcomes outcomes)
    {
        List<string> faults =
        [
            .. CheckRules(machine),
            .. CheckGrids(machine, outcomes),
            .. CheckSupply(machine, outcomes),
            .. machine.Check(outcomes),
        ];
        // The simulation opens and plays the outcomes, so its result would mean little on data
        // already known to be faulty.
        return faults.Count > 0 ? faults : [.. CheckReturn(machine, outcomes)];
    }

    /// <summary>Pay tables and symbols.</summary>
    private static IEnumerable<string> CheckRules(Machine machine)
    {
        var payTable = machine.CreatePayTable();
        var symbols = machine.CreateSymbols();
        foreach (var symbol in symbols.Where(symbol => !payTable.Exists(table => table.ItemType == symbol.Type)))
            yield return $"Symbol {symbol.Type} has no pay table.";
        foreach (var table in payTable.Where(table => table.IsType(ESymbolType.Classic)))
        {
            if (table.ClassicOccurances.Count < 2 && machine.CreateFeatureGame() is BooksFeatureGameData)
                yield return $"Symbol {table.ItemType} needs two prices or more.";
            // This compares the symbol counts, not the amounts: 3, 4, 5 passes, while 3, 5, 4 or a
            // repeated 3 is a fault.
            if (!table.ClassicOccurances.Select(row => row.Count).SequenceEqual(table.ClassicOccurances.Select(row => row.Count).Distinct().Order()))
                yield return $"The prices of symbol {table.ItemType} don't rise.";
        }

        // The player's first spins show these symbols, whatever the machine.
        foreach (var symbol in new[] { 1, 2, 3, 4, 5, 7 })
        {
            // Comparing with true makes a symbol that has no pay table a fault as well.
            if (payTable.Find(table => table.ItemType == symbol)?.IsType(ESymbolType.Classic) != true)
                yield return $"Symbol {symbol} must pay on lines.";
        }

        for (var reel = 0; reel < machine.Size.x; reel++)
        {
            // Asked reel by reel, as a symbol without a special rule may still be barred from some
            // reels.
            if (!symbols.Exists(symbol => symbol.Rule == ESymbolRule.None && symbol.IncludeInColumns[reel]))
                yield return $"Reel {reel} has no symbol to fill up with.";
        }
    }

    /// <summary>Each outcome by itself: its grid is legal and pays what it is stored for.</summary>
    private static IEnumerable<string> CheckGrids(Machine machine, MachineOutcomes outcomes)
    {
        var (size, payTable, symbols) = (machine.Size, machine.CreatePayTable(), machine.CreateSymbols());
        var lines = LineDefinitions.GetLineDefinition(machine.Lines, size.x);
        var counter = new GridCounter(size, machine.RemoveDuplicateWinLines);
        // One list serves all outcomes and is not emptied here, so the counts below rely on
        // CalculateWin to start it afresh.
        var wins = new List<WinLineVo>();
        // Shared by all files, so a grid that stands in two different files is found too.
        var known = new HashSet<string>();
        foreach (var (file, list) in outcomes.Files)
        {
            for (var i = 0; i < list.Count; i++)
            {
                var (outcome, place) = (list[i], $"{file}, outcome {i}");
                if (outcome.SymbolTypes.Count != size.x * size.y)
                {
                    yield return $"{place}: {outcome.SymbolTypes.Count} cells instead of {size.x * size.y}.";
                    // The steps below divide the cells into reels and rows, which makes no sense
                    // for a grid of the wrong size.
                    continue;
                }

                // The pattern also matches cell 0, since it tests for null only. With three rows,
                // cell 7 is reported as reel 2, row 1.
                if (FindMisplaced(outcome, size, symbols) is { } cell)
                    yield return $"{place}: symbol {outcome.SymbolTypes[cell]} may not stand at reel {cell / size.y}, row {cell % size.y}.";
                if (!known.Add(string.Join(',', outcome.SymbolTypes)))
                    yield return $"{place}: the grid is there twice.";

                counter.CalculateWin(outcome, lines, payTable, wins);
                var pays = wins.Sum(win => win._betWinMultiplier);
                var isLoser = file is WinPrototypes.LoseData or WinPrototypes.LoseDataToLoad;
                if (outcome.IsWin == isLoser)
                    yield return $"{place}: stands in the wrong list.";
                // A loser may not have even a win worth 0 bets. For winners a negative stored
                // value marks a feature start rather than an amount, so it isn't compared.
                if (isLoser && wins.Count > 0)
                    yield return $"{place}: a loser pays {pays} bets.";
                else if (outcome.BetWinMultiplier >= 0 && pays != outcome.BetWinMultiplier)
                    yield return $"{place}: pays {pays} bets, stored are {outcome.BetWinMultiplier}.";
                if (wins.Count > machine.MostWins(pays))
                    yield return $"{place}: {wins.Count} wins take too long to show.";
            }
        }
    }

    /// <summary>The lists as a whole: what brains and scripted wins ask for is there from the first spin.</summary>
    private static IEnumerable<string> CheckSupply(Machine machine, MachineOutcomes outcomes)
    {
        if (outcomes.LoseData.Count < FewestLosers)
            yield return $"{WinPrototypes.LoseData}: only {outcomes.LoseData.Count} losers, {FewestLosers} are needed.";
        var brains = machine.CreateOdds();
        if (brains.Count == 0)
            yield return "The machine has no brain tables.";
        // Rows with a count of 0 are never drawn and need no outcome, but one brain with a count
        // above 0 is enough to need it.
        var drawn = brains.SelectMany(brain => brain.MultiplierChanceList).Where(row => row.Count > 0).Select(row => row.Multiplier);
        foreach (var multiplier in drawn.Concat(machine.CreateSettings().WantedMulitpliers).Distinct())
        {
            // The books feature starts with outcomes that show their real win.
            var byParameter = multiplier < 0 && machine.CreateFeatureGame() is BooksFeatureGameData;
            // Only WinData counts here; a matching outcome in another file doesn't help.
            if (!byParameter && !outcomes.WinData.Exists(outcome => WinMultiplier.Same(outcome.BetWinMultiplier, multiplier)))
                yield return $"{WinPrototypes.WinData}: no outcome for {multiplier} bets.";
        }

        var wanted = machine.CreateSettings().WantedMulitpliers;
        // The comparison with the distinct, sorted list rejects a wrong order and repeated values
        // alike.
        if (wanted.Count < 2 || !wanted.SequenceEqual(wanted.Distinct().Order()))
            yield return "The wanted multipliers must be two or more, and rise.";
    }

    /// <summary>What the usual table pays back, with all that the machine does beside its spins.</summary>
    private static IEnumerable<string> CheckReturn(Machine machine, MachineOutcomes outcomes)
    {
        var data = Machines.Open(machine, outcomes);
        var table = data.WinExpectations![0];
        // The fixed seed gives the same result at each run, so a machine doesn't pass one time and
        // fail the next.
        var result = machine.CreateSimulator(data, table.BrainType).Run(SampleSpins, seed: 1);
        // Takes out the chance in the drawn base wins, weighted by the share of spins that the
        // brain decided. If these return 0.62 instead of 0.60 in 400,000 of 500,000 spins, luck is
        // 0.02 x 0.8 = 0.016 and is subtracted from the total.
        var luck = (result.BaseReturn - table.ExpectedReturn) * result.BrainSpins / result.Spins;
        var pays = result.TotalReturn - luck;
        // Exactly 0.9 and exactly 1 both pass.
        if (pays is < LeastReturn or > 1)
            yield return FormattableString.Invariant($"It pays back {pays:0.00} of the bets, not {LeastReturn:0.0} to 1.");
    }

    /// <summary>
    /// Returns the first cell that breaks a rule, or null. An unknown symbol counts as misplaced.
    /// </summary>
    private static int? FindMisplaced(WinPrototypeVo outcome, Vector2IntSer size, List<Symbol> symbols)
    {
        for (var cell = 0; cell < outcome.SymbolTypes.Count; cell++)
        {
            var reel = cell / size.y;
            var symbol = symbols.Find(symbol => symbol.Type == outcome.SymbolTypes[cell]);
            if (symbol is null || !symbol.IncludeInColumns[reel])
                return cell;
            // IndexOf searches this reel only. If it finds the symbol in an earlier cell, the
            // present one is a repeat, and that repeat is reported.
            if (symbol.Rule == ESymbolRule.OncePerColumn && outcome.SymbolTypes.IndexOf(symbol.Type, reel * size.y, size.y) != cell)
                return cell;
        }

        return null;
    }
}
