using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>The rules of one machine: grid, lines, prices, symbols, and what its stored outcomes have to offer.</summary>
public abstract class Machine
{
    public abstract string DataId { get; }
    public abstract Vector2IntSer Size { get; }
    public abstract ELinesDefinitions Lines { get; }
    public virtual bool RemoveDuplicateWinLines => false;

    /// <summary>Wins to provide beside those of the brain tables.</summary>
    public virtual float[] ExtraWins => [];

    /// <summary>Symbols that end no run and pay nothing by themselves: they stand only where a bin asks for them.</summary>
    public virtual int[] SpecialSymbols => [];

    public abstract List<SymbolPayTable> CreatePayTable();
    public abstract List<Symbol> CreateSymbols();
    public virtual FeatureGameData CreateFeatureGame() => new();
    public virtual CollectingData CreateCollecting() => new();

    /// <summary>Wins are shown one after the other: few are better.</summary>
    public virtual int MostWins(float win) => win <= 20 ? 6 : 10;

    public virtual IEnumerable<OutcomeBin> Bins()
    {
        yield return Losers(400);
        foreach (var win in Wins())
            yield return new($"{win} bets") { Win = win, Count = Variety(win) };
    }

    /// <summary>Adds what the machine's plug-ins read from an outcome.</summary>
    public virtual void Annotate(WinPrototypeVo outcome, OutcomeBin bin)
    {
    }

    /// <summary>The machine's plug-ins for the simulator; none when spins are all it has.</summary>
    public virtual ISimulatedFeature? CreateSimulatedFeature(WinPrototypes.SlotData data) => null;

    /// <summary>Proves what the machine's plug-ins need.</summary>
    public virtual IEnumerable<string> Check(MachineOutcomes outcomes) => [];

    public SlotSettings CreateSettings() => new()
    {
        Size = Size,
        LineDefinition = Lines,
        RemoveDuplicateWinLines = RemoveDuplicateWinLines,
        WantedMulitpliers = Wins(),
        FeatureGameType = CreateFeatureGame().Type,
    };

    /// <summary>All positive wins, rising.</summary>
    public List<float> Wins()
    {
        var wins = new List<float>();
        foreach (var win in ExtraWins)
            Add(win);
        foreach (var brain in MachineBrains.Create(DataId) ?? [])
        {
            foreach (var row in brain.MultiplierChanceList)
                Add(row.Multiplier);
        }

        return wins;

        // PERF: sorting and filtering by queries takes 15 ms to compile when the first machine opens.
        void Add(float win)
        {
            var place = 0;
            while (place < wins.Count && wins[place] < win)
                place++;
            if (win > 0 && (place == wins.Count || wins[place] != win))
                wins.Insert(place, win);
        }
    }

    protected static OutcomeBin Losers(int count) => new("losers") { Win = 0, Count = count };

    protected static int Variety(float win) => win switch
    {
        <= 10 => 40,
        <= 50 => 16,
        _ => 6,
    };

    protected static SymbolPayTable Pays(int symbol, params (int Count, float Win)[] rows) =>
        new(symbol, ESymbolType.Classic) { ClassicOccurances = Rows(rows) };

    protected static SymbolPayTable Scatter(int symbol, ESymbolType type, params (int Count, float Win)[] rows) =>
        new(symbol, type) { ScatterOccurances = Rows(rows) };

    protected static List<SymbolPayTable.Occurance> Rows((int Count, float Win)[] rows) =>
        [.. rows.Select(row => new SymbolPayTable.Occurance(row.Count, row.Win))];

    /// <summary>Symbols 1, 2, 3 ... by name; a name in brackets stands at most once on a reel.</summary>
    protected List<Symbol> Named(params string[] names) =>
    [
        .. names.Select((name, index) => new Symbol
        {
            Name = name.Trim('(', ')'),
            Type = index + 1,
            Rule = name.StartsWith('(') ? ESymbolRule.OncePerColumn : ESymbolRule.None,
            IncludeInColumns = [.. Enumerable.Repeat(true, Size.x)],
        }),
    ];
}
