/*
 * Gives the game a browser, a clipboard, a network state and an id for this installation. The
 * isReal flag, fixed at construction, decides whether the system is touched: without it the
 * clipboard is a plain field, and OpenUrl only remembers the address. The device id is kept in the
 * settings, so it needs World.Current to be in place, and LocalBackend builds its anonymous user
 * from it.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Net.NetworkInformation;
using SDL;

namespace Velmarin.Platform;

/// <summary>The player's desktop: browser, clipboard, identity of this installation.</summary>
public sealed class LocalDesktop : IDesktop
{
    private const string DeviceKey = Settings.OutsidePrefix + "device";

    private readonly bool isReal;
    private string copied = "";

    internal LocalDesktop(bool isReal) => this.isReal = isReal;

    /// <summary>Anything but success opens no address and has no network.</summary>
    public Mood Mood { get; set; }

    /// <summary>The address opened last.</summary>
    public string? LastUrl { get; private set; }

    public string Clipboard
    {
        get => isReal ? SDL3.SDL_GetClipboardText() ?? "" : copied;
        set
        {
            // Kept in both cases, but the getter reads it only when the desktop is not real;
            // otherwise another program's copy counts.
            copied = value;
            if (isReal)
                SDL3.SDL_SetClipboardText(value);
        }
    }

    public string DeviceId
    {
        get
        {
            // Made at the first request and stored, so later requests and runs get the same id.
            // Removing the setting makes this a new device, with a new anonymous user.
            var settings = World.Current.Storage.Settings;
            if (settings.Text(DeviceKey) is { } known)
                return known;
            var made = Guid.NewGuid().ToString("N");
            settings.Set(DeviceKey, made);
            return made;
        }
    }

    public string AppVersion { get; } = typeof(LocalDesktop).Assembly.GetName().Version?.ToString(3) ?? "";

    public bool IsOnline => Mood == Mood.Succeed && (!isReal || NetworkInterface.GetIsNetworkAvailable());

    public bool OpenUrl(string url)
    {
        // Only absolute https addresses pass, and none with a user name before the host. A refused
        // one leaves LastUrl as it was.
        if (Mood != Mood.Succeed || !Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme != Uri.UriSchemeHttps || address.UserInfo.Length > 0)
            return false;
        // Set before the browser starts, so it also holds an address that no browser could open.
        LastUrl = address.AbsoluteUri;
        if (!isReal)
            return true;
        try
        {
            // The shell is needed to find the browser for an address; without it the address would
            // be taken for a program's file name. Start may give null when a running browser takes
            // over.
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            return true;
        }
        catch (Win32Exception)
        {
            World.Current.Log.Warning($"No browser was found to open {address.AbsoluteUri}");
            return false;
        }
    }
}
