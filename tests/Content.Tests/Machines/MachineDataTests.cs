/*
 * Holds the machines' stored outcomes against their odds tables. MachineCheck lists the faults of
 * a machine's data, the simulator plays it and compares hit rate and return with the tables, and
 * the generator must give the same bytes as the stored files. The remaining tests feed damaged,
 * missing or stingy data to the check and expect the exact fault texts, so rewording a message
 * breaks them.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Slots;

namespace Velmarin.Content.Tests.Machines;

public sealed class MachineDataTests
{
    /// <summary>
    /// Built from the catalogue, so a machine added there is tested without a change here.
    /// </summary>
    public static TheoryData<string> Ids => new(Content.Machines.All.Select(machine => machine.DataId));

    [Theory, MemberData(nameof(Ids))]
    public void The_data_is_sound(string id) => Assert.Empty(MachineCheck.Check(Find(id), new MachineFiles()));

    [Theory, MemberData(nameof(Ids))]
    public void A_million_spins_agree_with_the_tables(string id)
    {
        var machine = Find(id);
        var data = Content.Machines.Open(machine);
        foreach (var table in data.WinExpectations!.Take(2)) // the usual ones
        {
            // Only rows that pay count as hits; zero rows and the negative feature rows are left
            // out. Rows of 30 and 20 in 200 samples give 0.25, which allows 0.248 to 0.252.
            var hits = table.MultiplierChanceList.Where(row => row.Multiplier > 0).Sum(row => row.Count) / (double)table.SampleCount;
            var result = new SpinSimulator(data, table.BrainType).Run(1_000_000, seed: 1);
            Assert.InRange(result.HitRate, hits - 0.002, hits + 0.002);
            // This tolerance is relative, unlike the one above: an expected 0.95 allows 0.931 to
            // 0.969.
            Assert.InRange(result.BaseReturn, table.ExpectedReturn * 0.98, table.ExpectedReturn * 1.02);
        }
    }

    [Fact]
    public void The_result_is_the_same_on_any_number_of_cores()
    {
        var machine = Find("Books");
        var data = Content.Machines.Open(machine);
        var simulator = machine.CreateSimulator(data, 1);
        // Seven workers cannot share 170,000 spins evenly, so the result must not depend on how
        // the work is split.
        Assert.Equivalent(simulator.Run(170_000, 5, workers: 1), simulator.Run(170_000, 5, workers: 7), strict: true);
    }

    [Fact]
    public void The_files_are_what_the_generator_makes()
    {
        var machine = Find("Sizzling");
        var files = new MachineFiles();
        // The comparison is byte for byte, so a change to the generator, to this machine's rules
        // or to the file format also needs the stored files written anew.
        foreach (var (file, outcomes) in Content.Machines.Generate(machine).Files)
            Assert.Equal(files.Read($"Sizzling/{file}")!.Value.ToArray(), OutcomeFile.Write(outcomes));
    }

    [Fact]
    public void Each_fault_is_named_with_its_place()
    {
        var outcomes = MachineFiles.Load("Sizzling", new MachineFiles());
        // The spread copies the symbols into a new list, so the two outcomes do not share one.
        // This single change must yield two faults.
        outcomes.LoseData[3].SymbolTypes = [.. outcomes.WinData[0].SymbolTypes]; // a loser that wins, and a grid twice
        outcomes.WinDataToLoad[5].SymbolTypes[0] = 99;
        // The odds still have a row for 1000 bets, which now finds no outcome to show.
        outcomes.WinData.RemoveAll(outcome => outcome.BetWinMultiplier == 1000);
        var faults = MachineCheck.Check(Find("Sizzling"), outcomes);
        Assert.Contains("LoseData, outcome 3: a loser pays 1 bets.", faults);
        Assert.Contains("LoseData, outcome 3: the grid is there twice.", faults);
        Assert.Contains("WinDataToLoad, outcome 5: symbol 99 may not stand at reel 0, row 0.", faults);
        Assert.Contains("WinData: no outcome for 1000 bets.", faults);
    }

    [Fact]
    public void A_machine_that_keeps_too_much_is_no_sound_one() =>
        Assert.Equal(["It pays back 0.49 of the bets, not 0.9 to 1."], MachineCheck.Check(new MeanMachine(), MachineFiles.Load("Sizzling", new MachineFiles())));

    /// <summary>
    /// Reading fails for all files here, yet one fault is expected: the check stops at the first
    /// missing file.
    /// </summary>
    [Theory]
    [InlineData("Books", "Books/WinData is missing.")]
    public void A_missing_file_is_named(string id, string fault) => Assert.Equal([fault], MachineCheck.Check(Find(id), new NoFiles()));

    private static Machine Find(string id) => Content.Machines.Find(id)!;

    /// <summary>Half of the wins of another machine.</summary>
    private sealed class MeanMachine : Machine
    {
        private readonly Machine other = new SizzlingMachine();

        public override string DataId => other.DataId;
        public override Vector2IntSer Size => other.Size;
        public override ELinesDefinitions Lines => other.Lines;
        public override IReadOnlyList<TileLook> Tiles => other.Tiles;

        public override List<SymbolPayTable> CreatePayTable() => other.CreatePayTable();
        public override List<Symbol> CreateSymbols() => other.CreateSymbols();
        public override List<SlotsDefinition> CreateDefinitions() => other.CreateDefinitions();

        public override List<WinExpectationVo> CreateOdds()
        {
            var tables = other.CreateOdds();
            // The row counts stay as they are while the samples double, so each win is half as
            // likely: 100 in 20,000 becomes 100 in 40,000. The return halves with it, to the 0.49
            // expected above.
            tables.ForEach(table => table.SampleCount *= 2);
            return tables;
        }

        /// <summary>
        /// Uses the public Look because C# does not allow a protected method to be called on
        /// another machine through the base type.
        /// </summary>
        protected override MachineLook CreateLook() => other.Look;
    }

    private sealed class NoFiles : IAssetFiles
    {
        public IEnumerable<string> Paths => [];

        public ReadOnlyMemory<byte>? Read(string path) => null;
    }
}
