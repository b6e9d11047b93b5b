using System.Diagnostics;

namespace Velmarin.Bench;

/// <summary>Parts of a measurement that need a fresh process.</summary>
internal static class OwnProcess
{
    /// <summary>Plays what the arguments of this program name, and answers the lines that it prints.</summary>
    public static string[] Play(string arguments)
    {
        var start = new ProcessStartInfo("dotnet", $"\"{Path.Combine(AppContext.BaseDirectory, "Velmarin.Bench.dll")}\" {arguments}") { RedirectStandardOutput = true };
        using var process = Process.Start(start)!;
        var lines = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        process.WaitForExit();
        return process.ExitCode == 0 && lines.Length > 0 ? lines : throw new InvalidOperationException($"{arguments} came to no end.");
    }
}
