using System.Globalization;

namespace Velmarin.Rules.Player;

/// <summary>What is fixed for a build or a deployment.</summary>
public static class SettingsConstats
{
    /// <summary>The version text without its dots: 1.2.3 is 123. 0 when it holds no number.</summary>
    public static int APP_VERSION => ParseVersion(World.Current.Outside.Desktop.AppVersion);

    // Pages on the web, from the settings; empty = there is none.
    public static string PrivacyUrl => Address("privacy");
    public static string StoreUrl => Address("store");

    /// <summary>The page of another program in the store.</summary>
    public static string StoreUrlOf(string packageName) =>
        Address("store-apps") is { Length: > 0 } store ? store + Uri.EscapeDataString(packageName) : "";

    internal static int ParseVersion(string text)
    {
        var digits = text.Replace(".", "", StringComparison.Ordinal).SkipWhile(letter => !char.IsAsciiDigit(letter)).TakeWhile(char.IsAsciiDigit);
        return int.TryParse(string.Concat(digits), NumberStyles.None, CultureInfo.InvariantCulture, out var version) ? version : 0;
    }

    private static string Address(string page) => World.Current.Storage.Settings.Text("url-" + page) ?? "";
}
