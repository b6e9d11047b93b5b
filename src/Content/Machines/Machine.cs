using Velmarin.Rules.Balance;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>
/// All that makes one machine: grid, lines, prices, symbols and odds, its entry in the lobby, how it looks and sounds, and what
/// its stored outcomes have to offer. Its class bears the name of its folder.
/// </summary>
public abstract class Machine : IMachine
{
    private MachineLook? look;

    /// <summary>That of its folder.</summary>
    public string Name => GetType().Name[..^nameof(Machine).Length];

    /// <summary>Names the machine's data in the game: its outcomes, settings and prices.</summary>
    public abstract string DataId { get; }
    public abstract Vector2IntSer Size { get; }
    public abstract ELinesDefinitions Lines { get; }
    public virtual bool RemoveDuplicateWinLines => false;

    /// <summary>Wins to provide beside those of the brain tables.</summary>
    public virtual float[] ExtraWins => [];

    /// <summary>Symbols that end no run and pay nothing by themselves: they stand only where a bin asks for them.</summary>
    public virtual int[] SpecialSymbols => [];

    /// <summary>What a new player wins where machines with a feature game start it: a multiplier of the outcomes.</summary>
    public virtual float FirstFeatureWin => 0;

    /// <summary>The tiles of its entries. A machine without a place of its own in the lobby stands in the list of all machines only.</summary>
    public abstract IReadOnlyList<TileLook> Tiles { get; }
    public bool IsInLobby => Tiles.Any(tile => tile.At is not null);

    public MachineLook Look => look ??= CreateLook();

    public abstract List<SymbolPayTable> CreatePayTable();
    public abstract List<Symbol> CreateSymbols();

    /// <summary>The tables of its brains.</summary>
    public abstract List<WinExpectationVo> CreateOdds();

    /// <summary>Its entries in the catalogue of machines: more than one where the same machine is played for several bets.</summary>
    public abstract List<SlotsDefinition> CreateDefinitions();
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

    public SpinSimulator CreateSimulator(WinPrototypes.SlotData data, int brain) =>
        new(data, brain, CreateSimulatedFeature(data) is null ? null : () => CreateSimulatedFeature(data)!);

    /// <summary>Proves what the machine's plug-ins need.</summary>
    public virtual IEnumerable<string> Check(MachineOutcomes outcomes) => [];

    public SlotSettings CreateSettings() => new()
    {
        Size = Size,
        LineDefinition = Lines,
        RemoveDuplicateWinLines = RemoveDuplicateWinLines,
        WantedMulitpliers = Wins(),
        FeatureGameType = CreateFeatureGame().Type,
        FirstFeatureWin = FirstFeatureWin,
    };

    /// <summary>Makes the machine loadable: its data, which is made anew for each world, and its templates. One with further templates adds them.</summary>
    public virtual void Register(Catalogue catalogue)
    {
        catalogue.Add($"{DataId}/{WinPrototypes.SlotSettings}", CreateSettings);
        catalogue.Add($"{DataId}/{WinPrototypes.FeatureGame}", CreateFeatureGame);
        catalogue.Add($"{DataId}/{WinPrototypes.Collecting}", CreateCollecting);
        catalogue.Add($"{DataId}/{WinPrototypes.PayTable}", CreatePayTable);
        catalogue.Add($"{DataId}/{WinPrototypes.Brains}", CreateOdds);
        catalogue.Add($"{DataId}/{WinPrototypes.GraphicsData}", () => new SlotGraphicsSo { Symbols = new() { Data = CreateSymbols() } });

        var entries = CreateDefinitions();
        foreach (var path in entries.Select(entry => entry._LevelPrefabId).Distinct())
            catalogue.Template(path, () => MachineTemplate.Build(path, LookOf(path)));
        foreach (var path in entries.Select(entry => entry._PayTablePrefabId).Distinct())
            catalogue.Template(path, () => PayTableTemplate.Build(path, Look));
    }

    /// <summary>All positive wins, rising.</summary>
    public List<float> Wins()
    {
        var wins = new List<float>();
        foreach (var win in ExtraWins)
            Add(win);
        foreach (var brain in CreateOdds())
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

    protected abstract MachineLook CreateLook();

    /// <summary>For a machine whose entries differ in their looks, by their templates.</summary>
    protected virtual MachineLook LookOf(string levelPrefabId) => Look;

    protected static string Icon(string name) => SlotsFactory.URL_ICONS + name;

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
