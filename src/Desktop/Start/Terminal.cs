using System.Runtime.InteropServices;

namespace Velmarin.Desktop.Start;

/// <summary>The terminal that the program was started from, if any.</summary>
internal static partial class Terminal
{
    private const int ErrorOutput = -12, Parent = -1;

    /// <summary>Whether nobody would read an error there: a menu or a folder started the program, not a person or a tool that looks at its output.</summary>
    public static bool IsMissing => OperatingSystem.IsWindows() ? GetStdHandle(ErrorOutput) is 0 or -1 : !IsThere() && IsLost();

    /// <summary>Windows gives a program with a window none: it prints to its parent's.</summary>
    public static void Join()
    {
        if (OperatingSystem.IsWindows())
            _ = AttachConsole(Parent);
    }

    private static bool IsThere()
    {
        try
        {
            using var terminal = File.OpenRead("/dev/tty");
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    // Desktops let it go nowhere, into the session's log or into the journal. Tools read from pipes and files.
    private static bool IsLost()
    {
        var target = new FileInfo("/proc/self/fd/2").LinkTarget;
        return target is null or "/dev/null" || Path.GetFileName(target).Contains("session", StringComparison.Ordinal)
            || (target.StartsWith("socket:", StringComparison.Ordinal) && Environment.GetEnvironmentVariable("JOURNAL_STREAM") is not null);
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(int process);

    [LibraryImport("kernel32")]
    private static partial nint GetStdHandle(int which);
}
