/*
 * Searches at random for grids that pay what each of a machine's bins asks for. Generate walks the
 * bins and calls Find once for each outcome; Find fills the one shared grid, changes it step by
 * step and lets Cost, which counts wins with GridCounter, judge the result. The grid, the win
 * list, the random source and the set of known grids are shared by the whole run, so calls must
 * not overlap. The order of random draws decides the outcome: one draw more or less changes all
 * that follows for the same seed.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Makes a machine's stored outcomes. The game's own win counting is the referee; the same seed makes the same outcomes.</summary>
public sealed class OutcomeGenerator
{
    /// <summary>
    /// With 1,500 steps in each attempt, an outcome gets at most 600,000 changes before Find gives
    /// up.
    /// </summary>
    private const int Restarts = 400;
    private const int StepsBeforeRestart = 1_500;

    private readonly Machine machine;
    private readonly RandomSource random;
    private readonly GridCounter counter;
    private readonly List<LineDefinitionVo> lines;
    private readonly List<SymbolPayTable> payTable;
    private readonly List<Symbol> symbols;
    private readonly List<WinLineVo> wins = [];
    /// <summary>
    /// Grids already handed out, as joined symbol numbers. It spans the bins, so no grid is stored
    /// twice, not even under another mark.
    /// </summary>
    private readonly HashSet<string> known = [];
    private readonly WinPrototypeVo grid = new();

    public OutcomeGenerator(Machine machine, ulong seed)
    {
        this.machine = machine;
        random = new(seed);
        counter = new(machine.Size, machine.RemoveDuplicateWinLines);
        lines = LineDefinitions.GetLineDefinition(machine.Lines, machine.Size.x);
        payTable = machine.CreatePayTable();
        symbols = machine.CreateSymbols();
    }

    /// <exception cref="InvalidOperationException">A bin asks for what the machine cannot pay.</exception>
    public MachineOutcomes Generate()
    {
        var outcomes = new MachineOutcomes([], [], [], []);
        foreach (var bin in machine.Bins())
        {
            for (var i = 0; i < bin.Count; i++)
            {
                var outcome = Find(bin);
                // A bin of five puts i = 0, 2, 4 into the opening list and 1, 3 into the later
                // one; a BaseOnly bin puts all five into the opening list.
                var later = !bin.BaseOnly && i % 2 == 1; // half of each bin, the smaller one, comes after the opening
                var list = (bin.IsLoser, later) switch
                {
                    (true, false) => outcomes.LoseData,
                    (true, true) => outcomes.LoseDataToLoad,
                    (false, false) => outcomes.WinData,
                    (false, true) => outcomes.WinDataToLoad,
                };
                list.Add(outcome);
            }
        }

        return outcomes;
    }

    private WinPrototypeVo Find(OutcomeBin bin)
    {
        // A special symbol is left out unless the bin names it, so a grid can't show one by
        // accident.
        var allowed = symbols
            .Where(symbol => !machine.SpecialSymbols.Contains(symbol.Type) || bin.Specials.Contains(symbol.Type))
            .ToArray();
        for (var restart = 0; restart < Restarts; restart++)
        {
            Fill(allowed);
            var cost = Cost(bin);
            for (var step = 0; step < StepsBeforeRestart && cost > 0; step++)
            {
                // Change edits the grid in place, so a copy is needed to undo a step that is
                // turned down.
                int[] before = [.. grid.SymbolTypes];
                Change(allowed);
                var changed = Cost(bin);
                // Equal cost is accepted, so that the search can drift over level ground, and
                // about one worse step in 50, so that it can leave a dead end.
                if (changed <= cost || random.Int(0, 50) == 0)
                    cost = changed;
                else
                    grid.SymbolTypes = [.. before];
            }

            // Only a cost of exactly 0 counts. A grid that is already known uses up a restart, so
            // a bin needs enough different grids for its count.
            if (cost > 0 || !known.Add(string.Join(',', grid.SymbolTypes)))
                continue;
            var outcome = grid.Clone();
            outcome.IsWin = !bin.IsLoser;
            // The mark goes before the win: a bin with Mark 0 is stored as a win that pays 0.
            outcome.BetWinMultiplier = bin.Mark ?? bin.Win;
            if (bin.FeatureWin is { } win)
                outcome.SetParameter(PrototypeConsts.FeatureMultiplier, win);
            machine.Annotate(outcome, bin);
            return outcome;
        }

        throw new InvalidOperationException($"{machine.DataId}: no grid found for \"{bin.Name}\".");
    }

    /// <summary>0 when the grid is what the bin asks for.</summary>
    private float Cost(OutcomeBin bin)
    {
        counter.CalculateWin(grid, lines, payTable, wins);
        var sum = 0f;
        foreach (var win in wins)
            sum += win._betWinMultiplier;
        // With six wins allowed and eight found, this adds 2, so a grid with too many small wins
        // is refused even when its sum is right.
        var tooMany = Math.Max(0, wins.Count - machine.MostWins(bin.Win));
        return MathF.Abs(sum - bin.Win) + tooMany + (bin.Misses?.Invoke(grid.SymbolTypes) ?? 0) + Crowding();
    }

    /// <summary>
    /// Counts the surplus of symbols that may stand only once in a column: three in one column add
    /// 2. The line runs laid by Change can cause this, as can single picks.
    /// </summary>
    private int Crowding()
    {
        var crowding = 0;
        foreach (var symbol in symbols)
        {
            if (symbol.Rule != ESymbolRule.OncePerColumn)
                continue;
            for (var reel = 0; reel < machine.Size.x; reel++)
            {
                var count = 0;
                for (var row = 0; row < machine.Size.y; row++)
                    count += grid.SymbolTypes[reel * machine.Size.y + row] == symbol.Type ? 1 : 0;
                crowding += Math.Max(0, count - 1);
            }
        }

        return crowding;
    }

    /// <summary>
    /// Cells are stored column by column, top index first: with four rows, cell 9 is reel 2, row 1.
    /// Cell / Size.y therefore gives the reel.
    /// </summary>
    private void Fill(Symbol[] allowed)
    {
        grid.SymbolTypes.Clear();
        for (var cell = 0; cell < machine.Size.x * machine.Size.y; cell++)
            grid.SymbolTypes.Add(Pick(allowed, cell / machine.Size.y));
    }

    /// <summary>Changes one cell, or lays a run of one symbol along a payline.</summary>
    private void Change(Symbol[] allowed)
    {
        // Three times in four one cell changes; otherwise a run from the first reel, two reels up
        // to full width, makes a line win likelier than single cells would.
        if (random.Int(0, 4) > 0)
        {
            var cell = random.Int(0, grid.SymbolTypes.Count);
            grid.SymbolTypes[cell] = Pick(allowed, cell / machine.Size.y);
            return;
        }

        var path = lines[random.Int(0, lines.Count)].Path;
        var length = random.Int(2, machine.Size.x + 1);
        var symbol = Pick(allowed, 0);
        for (var reel = 0; reel < length; reel++)
            grid.SymbolTypes[reel * machine.Size.y + path[reel]] = symbol;
    }

    private int Pick(Symbol[] allowed, int reel)
    {
        // Draws again until the symbol may stand in this column, so each column needs at least one
        // allowed symbol, or the loop doesn't end.
        while (true)
        {
            var symbol = allowed[random.Int(0, allowed.Length)];
            if (symbol.IncludeInColumns[reel])
                return symbol.Type;
        }
    }
}
