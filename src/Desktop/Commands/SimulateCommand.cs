using System.Diagnostics;
using System.Globalization;
using Velmarin.Content;
using Velmarin.Game.SlotEngine;

namespace Velmarin.Desktop;

/// <summary>"simulate MACHINE SPINS [--brain N] [--seed N]": plays spins and sets what came beside what the tables promise.</summary>
public static class SimulateCommand
{
    private const string Usage = "simulate MACHINE SPINS [--brain N] [--seed N]";

    public static int Run(string[] args)
    {
        if (!TryRead(args, out var name, out var spins, out var brain, out var seed))
            return Fail($"Usage: {Usage}");
        if (Machines.Find(name) is not { } machine)
            return Fail($"There is no machine {name}. There are: {string.Join(", ", Machines.All.Select(machine => machine.DataId))}.");

        WinPrototypes.SlotData data;
        try
        {
            data = Machines.Open(machine);
        }
        catch (InvalidDataException error)
        {
            return Fail(error.Message);
        }

        if (data.WinExpectations?.Find(table => table.BrainType == brain) is not { } table)
            return Fail($"{machine.DataId} has no brain {brain}. It has: {string.Join(", ", data.WinExpectations!.Select(table => table.BrainType))}.");

        Func<ISimulatedFeature>? feature = machine.CreateSimulatedFeature(data) is null ? null : () => machine.CreateSimulatedFeature(data)!;
        var simulator = new SpinSimulator(data, brain, feature);
        var watch = Stopwatch.StartNew();
        var result = simulator.Run(spins, seed, progress: Console.IsOutputRedirected ? null : new ProgressBar(spins).Show);
        SimulationReport.Write(Console.Out, $"{machine.DataId}, brain {brain}", result, table, watch.Elapsed);
        return 0;
    }

    private static int Fail(string text)
    {
        Console.Error.WriteLine(text);
        return 1;
    }

    private static bool TryRead(string[] args, out string name, out long spins, out int brain, out ulong seed)
    {
        (name, spins, brain, seed) = ("", 0, WinExpectationVo.WIN_EXPECTATION_BRAIN_NORMAL, 1);
        if (args.Length < 2 || args.Length % 2 != 0)
            return false;
        name = args[0];
        var read = long.TryParse(args[1], NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out spins) && spins > 0;
        for (var i = 2; i < args.Length; i += 2)
        {
            read &= args[i] switch
            {
                "--brain" => int.TryParse(args[i + 1], NumberStyles.None, CultureInfo.InvariantCulture, out brain),
                "--seed" => ulong.TryParse(args[i + 1], NumberStyles.None, CultureInfo.InvariantCulture, out seed),
                _ => false,
            };
        }

        return read;
    }

    /// <summary>One line on the terminal, drawn anew at each whole percent.</summary>
    private sealed class ProgressBar(long total)
    {
        private const int Width = 40;
        private readonly Lock sync = new();
        private long shown = -1;

        public void Show(long done)
        {
            lock (sync)
            {
                var percent = done * 100 / total;
                if (percent <= shown)
                    return;
                shown = percent;
                var filled = (int)(percent * Width / 100);
                Console.Write($"\r[{new string('#', filled)}{new string('.', Width - filled)}] {percent} %{(percent == 100 ? "\r" + new string(' ', Width + 10) + "\r" : "")}");
            }
        }
    }
}
