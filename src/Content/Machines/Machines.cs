using Velmarin.Rules.Balance;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>All machines that can be played, and their way into the catalogue. What is known of others waits in Later.</summary>
public static class Machines
{
    private const ulong Seed = 2026;

    /// <summary>In the order in which they open to the player.</summary>
    public static IReadOnlyList<Machine> All { get; } =
    [
        new MysticBookMachine(),
        new SizzlingMachine(),
        new MultiJokerMachine(),
        new VampireMachine(),
        new RunningTigerMachine(),
        new SocialMachine(),
        new LuckyMachine(),
        new DeepSeaMachine(),
        new JewelleryMachine(),
        new MegaJokerMachine(),
        new ChipRunnerMachine(),
        new SizzlingJackpotMachine(),
        new AztecJackpotMachine(),
        new AphroditeMachine(),
        new DevilMachine(),
        new AngelMachine(),
    ];

    /// <summary>By data id or folder, in any case; none when there is no such machine.</summary>
    public static Machine? Find(string name) => All.FirstOrDefault(machine =>
        machine.DataId.Equals(name, StringComparison.OrdinalIgnoreCase) || machine.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>A machine's whole data outside a running game.</summary>
    /// <exception cref="InvalidDataException">A file is missing or damaged; the text names it.</exception>
    public static WinPrototypes.SlotData Open(Machine machine) => Open(machine, MachineFiles.Load(machine.DataId, new MachineFiles()));

    public static WinPrototypes.SlotData Open(Machine machine, MachineOutcomes outcomes) => new()
    {
        SlotStettings = machine.CreateSettings(),
        FeatureGameData = machine.CreateFeatureGame(),
        CollectingData = machine.CreateCollecting(),
        SymbolPayTables = machine.CreatePayTable(),
        WinExpectations = machine.CreateOdds(),
        WinPrototypes = [.. outcomes.Wins],
        LosePrototypes = [.. outcomes.Losers],
    };

    public static MachineOutcomes Generate(Machine machine) => new OutcomeGenerator(machine, Seed).Generate();

    /// <summary>Makes all outcomes anew and writes them below the folder of the machines.</summary>
    public static void WriteFiles(string folder) => Parallel.ForEach(All, machine =>
    {
        foreach (var (file, list) in Generate(machine).Files)
        {
            var path = Path.Combine(folder, MachineFiles.PathOf(machine, file));
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, OutcomeFile.Write(list));
        }
    });

    /// <summary>Makes all machines loadable, and tells the rules about them.</summary>
    public static void Register(Catalogue catalogue)
    {
        catalogue.Files("", new MachineFiles());
        foreach (var machine in All)
            machine.Register(catalogue);
        catalogue.Add<IReadOnlyList<IMachine>>(IMachine.ListPath, () => All);
        catalogue.Add(MachineEntries.Path, () => new MachineEntries(
            Lobby: () => Define(All.Where(machine => machine.IsInLobby)),
            Others: () => Define(All.Where(machine => !machine.IsInLobby))));
    }

    private static List<SlotsDefinition> Define(IEnumerable<Machine> machines) => [.. machines.SelectMany(machine => machine.CreateDefinitions())];
}
