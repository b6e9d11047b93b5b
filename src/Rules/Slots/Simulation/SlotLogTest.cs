using System.Globalization;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Slots;

/// <summary>The developer's log of simulated players on the open machine. It can also hold all game sessions to one return.</summary>
public sealed class SlotLogTest
{
    private readonly List<string> log = [];

    /// <summary>None in a normal run.</summary>
    public static SlotLogTest? Instace => World.Current.Peek<SlotLogTest>();

    public SlotTestSettings Settings { get; set; } = new();

    /// <summary>Every session that begins aims at <see cref="TestRTP"/>, the player's own too.</summary>
    public bool IsTestRTP { get; set; }
    public double TestRTP { get; set; } = 0.9;

    /// <summary>The slot ids that <see cref="RunTargets"/> tests.</summary>
    public List<string> TargetSlots { get; init; } = [];

    /// <summary>Where the logs go; the working folder when none is named.</summary>
    public string Folder { get; init; } = "";

    public IReadOnlyList<string> Log => log;

    /// <summary>Adds the lines of a test on the open machine; the game stands still meanwhile.</summary>
    public void RunTest() => log.AddRange(Run(SlotsFactory.ChosenMachine!));

    /// <summary>Tests one machine after another; the lines of each go into a dated file of its own.</summary>
    /// <exception cref="KeyNotFoundException">The catalogue lacks one of them; then nothing is tested.</exception>
    public void RunTargets()
    {
        var machines = TargetSlots.ConvertAll(slotId =>
            SlotsFactory.GetDefinition(slotId) ?? throw new KeyNotFoundException($"There is no machine {slotId}."));
        foreach (var machine in machines)
        {
            var lines = Run(machine);
            var name = string.Create(CultureInfo.InvariantCulture, $"{World.Current.Clock.LocalNow:dd_MM_yyyy_HH_mm_ss}_{machine._SlotId}.txt");
            FileSaveHelper.Append(Path.Combine(Folder, name), lines);
        }
    }

    public void SaveLog() => FileSaveHelper.Save(Path.Combine(Folder, "GameplayLog.txt"), log);

    public void ClearLog()
    {
        log.Clear();
        SaveLog();
    }

    private List<string> Run(SlotsDefinition machine)
    {
        var settings = Settings with { TestRTP = IsTestRTP ? TestRTP : null };
        var test = new SlotLogTestNew(settings, World.Current.Resources.Catalogue);

        // Simulated players have worlds of their own, and a thread has one.
        List<string> lines = [];
        var worker = new Thread(() => lines = test.RunTest(machine._SlotId, machine.SlotDataLevelPrefabId));
        worker.Start();
        worker.Join();
        return lines;
    }
}
