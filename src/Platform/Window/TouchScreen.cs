using System.Globalization;

namespace Velmarin.Platform;

/// <summary>Whether this computer has a screen that is touched. Only Linux tells.</summary>
internal static class TouchScreen
{
    private const int Direct = 2; // the device is touched where the picture is

    public static bool IsConnected(string devices = "/sys/class/input")
    {
        try
        {
            return Directory.Exists(devices) && Directory.EnumerateDirectories(devices).Any(IsTouched);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false; // a device went meanwhile
        }
    }

    private static bool IsTouched(string device) =>
        Path.Combine(device, "properties") is var file && File.Exists(file)
        && ulong.TryParse(File.ReadAllText(file).Split()[0], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var properties) && (properties & Direct) != 0;
}
