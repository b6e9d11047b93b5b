/*
 * Turns a grid of symbols and a pay table into priced wins. CalculateWin empties the caller's
 * list, CheckScatter and CheckLines append to it, and RemoveDuplicates may thin it out. For each
 * payline GetWinLine measures the run from reel 0 and gathers its wilds, then CountLineMultiplier
 * sets the price. The object holds just the grid size and the duplicate switch and changes
 * neither; results go to the list passed in, so threads must not share one.
 */
namespace Velmarin.Rules.Slots;

/// <summary>Counts the wins of a grid. Needs no world: generator and simulator use it on any thread.</summary>
/// <remarks>Expects sound machine data: the data check proves it.</remarks>
public sealed class GridCounter(Vector2IntSer size, bool removeDuplicateWinLines)
{
    /// <summary>Fills the list anew: scatter wins in the order of the pay table, then lines by number;
    /// without duplicates: by number of cells, the longest first.</summary>
    public void CalculateWin(
        WinPrototypeVo outcome, List<LineDefinitionVo> lines, List<SymbolPayTable> payTable, List<WinLineVo> wins)
    {
        wins.Clear();
        CheckScatter(outcome, payTable, wins);
        CheckLines(outcome, lines, payTable, wins);
        if (removeDuplicateWinLines)
            RemoveDuplicates(wins);
    }

    /// <summary>Prices a line whose symbol and cells are known.</summary>
    /// <param name="wildCounts">Wild symbols in the run with their cells, in order of appearance.</param>
    public void CountLineMultiplier(WinLineVo line, List<SymbolPayTable> payTable, List<(int Symbol, int Count)>? wildCounts)
    {
        var cells = line._winningPositions.Count;
        var table = payTable.Find(table => table.ItemType == line._symbolType);
        if (table is not null && BestRow(table.ClassicOccurances, cells) is { } row)
        {
            // Factors of different wilds add up and do not multiply: 2 for one and 3 for another
            // make 5. A wild with no row for exactly its count adds nothing.
            var sum = 0f;
            foreach (var (symbol, count) in wildCounts ?? [])
            {
                var wild = payTable.Find(table => table.ItemType == symbol && table.IsType(ESymbolType.Wild));
                var factor = wild?.WildMulitpliers.FindIndex(factor => factor.Count == count) ?? -1;
                if (factor >= 0)
                    sum += wild!.WildMulitpliers[factor].Win;
            }

            // The sum is 0 when no wild has a factor; the floor of 1 then keeps the plain price.
            line._jokerMultiplier = MathF.Max(sum, 1);
            line._betWinMultiplier = row.Win * line._jokerMultiplier;
        }
        else if (cells == size.x && table is not null && IsWild(payTable, line._symbolType))
        {
            // A whole line of wilds that have no price of their own pays like the best symbol.
            foreach (var classic in payTable)
            {
                // The last row counts as the symbol's top price, so this relies on the order of
                // the rows, which BestRow does not.
                if (classic.IsType(ESymbolType.Classic) && classic.ClassicOccurances is [.., var last])
                    line._betWinMultiplier = MathF.Max(line._betWinMultiplier, last.Win);
            }
        }
    }

    private void CheckScatter(WinPrototypeVo outcome, List<SymbolPayTable> payTable, List<WinLineVo> wins)
    {
        foreach (var table in payTable)
        {
            if (!table.IsType(ESymbolType.Scatter) || table.ScatterOccurances.Count == 0)
                continue;
            var count = 0;
            foreach (var symbol in outcome.SymbolTypes)
                count += symbol == table.ItemType ? 1 : 0;
            if (BestRow(table.ScatterOccurances, count) is not { } row)
                continue;

            var win = new WinLineVo
            {
                _lineNumber = WinLineVo.LINE_NUMBER_SCATTER,
                _symbolType = table.ItemType,
                _betWinMultiplier = row.Win,
            };
            for (var reel = 0; reel < size.x; reel++)
            {
                for (var y = 0; y < size.y; y++)
                {
                    if (outcome.SymbolTypes[reel * size.y + y] == table.ItemType)
                        win._winningPositions.Add(new(reel, y));
                }
            }

            wins.Add(win);
        }
    }

    private void CheckLines(
        WinPrototypeVo outcome, List<LineDefinitionVo> lines, List<SymbolPayTable> payTable, List<WinLineVo> wins)
    {
        for (var number = 0; number < lines.Count; number++)
        {
            var path = lines[number].Path;
            var first = SymbolAt(outcome, path, 0);
            // A line that opens with wilds can also be read as a run of the first other symbol,
            // which this loop looks for.
            var second = first;
            for (var reel = 1; reel < size.x && IsWild(payTable, second); reel++)
                second = SymbolAt(outcome, path, reel);

            // Most lines end after one cell that pays nothing: spare them the records.
            var win = GetWinLine(first, outcome, path, payTable);
            // For wild, wild, 3, 3, 5 the wild's run has 2 cells and the run of 3 has 4. The
            // dearer one stays; on a tie it is the wild's.
            if (second != first && !IsWild(payTable, second))
            {
                var other = GetWinLine(second, outcome, path, payTable);
                if (other is not null && other._betWinMultiplier > (win?._betWinMultiplier ?? 0))
                    win = other;
            }

            if (win is null || win._betWinMultiplier <= 0)
                continue;
            win._lineNumber = number;
            wins.Add(win);
        }
    }

    /// <summary>None when the run is too short to pay anything.</summary>
    private WinLineVo? GetWinLine(int symbol, WinPrototypeVo outcome, List<int> path, List<SymbolPayTable> payTable)
    {
        var length = 0;
        while (length < size.x && SymbolAt(outcome, path, length) is var cell && (cell == symbol || IsWild(payTable, cell)))
            length++;
        var table = payTable.Find(table => table.ItemType == symbol);
        // A full run goes on even without a paying row, since CountLineMultiplier may still price
        // a whole line of wilds.
        if (length < size.x && (table is null || BestRow(table.ClassicOccurances, length) is null))
            return null;

        var line = new WinLineVo { _symbolType = symbol };
        List<(int Symbol, int Count)>? wildCounts = null;
        for (var reel = 0; reel < length; reel++)
        {
            line._winningPositions.Add(new(reel, path[reel]));
            var cell = SymbolAt(outcome, path, reel);
            if (!IsWild(payTable, cell))
                continue;
            wildCounts ??= [];
            var known = wildCounts.FindIndex(wild => wild.Symbol == cell);
            if (known < 0)
                wildCounts.Add((cell, 1));
            else
                wildCounts[known] = (cell, wildCounts[known].Count + 1);
        }

        CountLineMultiplier(line, payTable, wildCounts);
        return line;
    }

    /// <summary>Drops each win whose cells begin a longer or an earlier one.</summary>
    private static void RemoveDuplicates(List<WinLineVo> wins)
    {
        // ToList has to run before Clear: the sort is deferred and would otherwise read an emptied
        // list. Longest first matters because a win is compared only with those already kept.
        var sorted = wins.OrderByDescending(win => win._winningPositions.Count).ToList(); // keeps the order of equals
        wins.Clear();
        foreach (var win in sorted)
        {
            if (!wins.Exists(kept => IsDuplicateLine(win, kept)))
                wins.Add(win);
        }
    }

    /// <summary>
    /// Compares cells alone, not symbol or price: a win on cells A, B, C duplicates one on A, B, C,
    /// D, but not one on B, C, D.
    /// </summary>
    private static bool IsDuplicateLine(WinLineVo newWinLine, WinLineVo existingWinLine)
    {
        var (cells, existing) = (newWinLine._winningPositions, existingWinLine._winningPositions);
        for (var i = 0; i < cells.Count; i++)
        {
            if (i >= existing.Count || cells[i] != existing[i])
                return false;
        }

        return true;
    }

    /// <summary>
    /// Finds the row with the highest count that the cells reach; the rows may stand in any order.
    /// Rows for 3 and 5 with a count of 4 give the row for 3; a count of 2 gives none.
    /// </summary>
    private static SymbolPayTable.Occurance? BestRow(List<SymbolPayTable.Occurance> rows, int count)
    {
        SymbolPayTable.Occurance? best = null;
        foreach (var row in rows)
        {
            // With no best yet the comparison with null is false, so its negation lets the first
            // fitting row in; a plain greater-than would never take one.
            if (row.Count <= count && !(row.Count <= best?.Count))
                best = row;
        }

        return best;
    }

    private static bool IsWild(List<SymbolPayTable> payTable, int symbol)
    {
        foreach (var table in payTable)
        {
            if (table.ItemType == symbol && table.IsType(ESymbolType.Wild))
                return true;
        }

        return false;
    }

    /// <summary>
    /// Cells lie reel after reel: with 3 rows, reel 2 and row 1 are at 2 * 3 + 1 = 7. The path
    /// needs a row for each reel asked for.
    /// </summary>
    private int SymbolAt(WinPrototypeVo outcome, List<int> path, int reel) => outcome.SymbolTypes[reel * size.y + path[reel]];
}
