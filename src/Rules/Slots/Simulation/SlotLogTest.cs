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

    public IReadOnlyList<string> Log => log;

    /// <summary>Adds the lines of a test; the game stands still meanwhile.</summary>
    public void RunTest()
    {
        var machine = SlotsFactory.OpenMachine!;
        var settings = Settings with { TestRTP = IsTestRTP ? TestRTP : null };
        var test = new SlotLogTestNew(settings, World.Current.Resources.Catalogue);

        // Simulated players have worlds of their own, and a thread has one.
        var worker = new Thread(() => log.AddRange(test.RunTest(machine._SlotId, machine.SlotDataLevelPrefabId)));
        worker.Start();
        worker.Join();
    }

    public void SaveLog() => FileSaveHelper.Save("GameplayLog.txt", log);

    public void ClearLog()
    {
        log.Clear();
        SaveLog();
    }
}
