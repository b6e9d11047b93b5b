using System.ComponentModel;
using System.Diagnostics;

namespace Velmarin.Platform;

/// <summary>A notice of the desktop, where it has the usual tool for it.</summary>
internal static class DesktopNotice
{
    public static void Show(Notice notice)
    {
        try
        {
            var start = new ProcessStartInfo("notify-send") { ArgumentList = { "--app-name=VELMARIN Slots", "--", notice.Title, notice.Text } };
            Process.Start(start)?.Dispose();
        }
        catch (Win32Exception)
        {
            // no such tool: the window shows it
        }
    }
}
