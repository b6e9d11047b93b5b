using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>All machines with data, and their way into the catalogue.</summary>
public static class Machines
{
    private const ulong Seed = 2026;
    private const string FileEnding = ".bin";

    public static IReadOnlyList<Machine> All { get; } =
        [new BooksMachine(), new SizzlingMachine(), new MultiplayMachine(), new VampireMachine(), new TigersMachine()];

    /// <summary>By data id, in any case; none when there is no such machine.</summary>
    public static Machine? Find(string name) => All.FirstOrDefault(machine => machine.DataId.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>A machine's whole data outside a running game.</summary>
    /// <exception cref="InvalidDataException">A file is missing or damaged; the text names it.</exception>
    public static WinPrototypes.SlotData Open(Machine machine)
    {
        var outcomes = MachineFiles.Load(machine.DataId, new MachineFiles());
        return new()
        {
            SlotStettings = machine.CreateSettings(),
            FeatureGameData = machine.CreateFeatureGame(),
            CollectingData = machine.CreateCollecting(),
            SymbolPayTables = machine.CreatePayTable(),
            WinExpectations = MachineBrains.Create(machine.DataId),
            WinPrototypes = [.. outcomes.Wins],
            LosePrototypes = [.. outcomes.Losers],
        };
    }

    public static MachineOutcomes Generate(Machine machine) => new OutcomeGenerator(machine, Seed).Generate();

    /// <summary>Makes all outcomes anew and writes them below a folder.</summary>
    public static void WriteFiles(string folder) => Parallel.ForEach(All, machine =>
    {
        var outcomes = Generate(machine);
        var own = Directory.CreateDirectory(Path.Combine(folder, machine.DataId)).FullName;
        foreach (var (file, list) in outcomes.Files)
            File.WriteAllBytes(Path.Combine(own, file + FileEnding), OutcomeFile.Write(list));
    });

    /// <summary>Makes the data of all machines loadable. The records are made anew for each world.</summary>
    public static void Register(Catalogue catalogue)
    {
        catalogue.Files("", new MachineFiles());
        foreach (var machine in All)
        {
            var id = machine.DataId;
            catalogue.Add($"{id}/{WinPrototypes.SlotSettings}", machine.CreateSettings);
            catalogue.Add($"{id}/{WinPrototypes.FeatureGame}", machine.CreateFeatureGame);
            catalogue.Add($"{id}/{WinPrototypes.Collecting}", machine.CreateCollecting);
            catalogue.Add($"{id}/{WinPrototypes.PayTable}", machine.CreatePayTable);
            catalogue.Add($"{id}/{WinPrototypes.GraphicsData}", () => new SlotGraphicsSo { Symbols = new() { Data = machine.CreateSymbols() } });
        }
    }
}
