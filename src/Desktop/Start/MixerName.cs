using System.Runtime.InteropServices;

namespace Velmarin.Desktop.Start;

/// <summary>What the desktop's volume mixer calls the game. On Windows it reads the program's title.</summary>
internal static partial class MixerName
{
    /// <summary>To call before any worker runs: the sound server's library asks the system's own environment, which is nothing for two threads.</summary>
    public static void Set(string name)
    {
        if (OperatingSystem.IsLinux())
            _ = setenv("PULSE_PROP_application.name", name, 1);
    }

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int setenv(string name, string value, int replace);
}
