using System.Runtime.InteropServices;

namespace Velmarin.Platform;

/// <summary>The system's graphics driver: loading it is half of the time that a window takes to open.</summary>
public static partial class GraphicsDriver
{
    internal const string X11 = "libX11.so.6";
    private const string Drawing = "libGL.so.1";

    /// <summary>Makes the system load it on a worker, where that can be asked for. Call it first of all.</summary>
    public static Task LoadAhead()
    {
        if (Environment.GetEnvironmentVariable("DISPLAY") is null || Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is not null
            || !NativeLibrary.TryLoad(X11, out _))
        {
            return Task.CompletedTask;
        }

        _ = XInitThreads(); // before any other call
        return Task.Run(() =>
        {
            // The connection stays open as long as the program runs: the driver would go with it.
            var display = XOpenDisplay(0);
            if (display != 0)
                _ = glXGetFBConfigs(display, XDefaultScreen(display), out _);
        });
    }

    [LibraryImport(X11)]
    private static partial int XInitThreads();

    [LibraryImport(X11)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(X11)]
    private static partial int XDefaultScreen(nint display);

    [LibraryImport(Drawing)]
    private static partial nint glXGetFBConfigs(nint display, int screen, out int count);
}
