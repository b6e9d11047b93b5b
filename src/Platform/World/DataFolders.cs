/*
 * Works out three paths without creating any folder: a given folder, or on Windows the local
 * application data, holds all three, while elsewhere each follows its own XDG variable or a
 * default under the home folder.
 */
namespace Velmarin.Platform;

/// <summary>Where a run keeps its things.</summary>
public sealed record DataFolders(string Data, string Cache, string Logs)
{
    private const string Name = "velmarin-slots";

    /// <summary>The user's folders, or all below one folder.</summary>
    public static DataFolders Find(string? below)
    {
        if (OperatingSystem.IsWindows())
            below ??= Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), Name);
        return Find(below, Environment.GetEnvironmentVariable);
    }

    internal static DataFolders Find(string? below, Func<string, string?> variable)
    {
        if (below is not null)
        {
            // Made absolute here, so a later change of the working directory does not move it.
            var folder = Path.GetFullPath(below);
            return new DataFolders(folder, Path.Combine(folder, "cache"), Path.Combine(folder, "logs"));
        }

        // Without DoNotVerify a missing home folder would come back as an empty string and make
        // the defaults relative.
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile, Environment.SpecialFolderOption.DoNotVerify);
        return new DataFolders(
            User("XDG_DATA_HOME", ".local/share"),
            User("XDG_CACHE_HOME", ".cache"),
            User("XDG_STATE_HOME", ".local/state"));

        string User(string name, string otherwise)
        {
            var folder = variable(name);
            // Unset and empty count as relative too: with home /home/a and no XDG_CACHE_HOME, the
            // cache is /home/a/.cache/velmarin-slots.
            if (!Path.IsPathFullyQualified(folder ?? "")) // a relative one is to be ignored
                folder = Path.Combine(home, otherwise);
            return Path.Combine(folder!, Name);
        }
    }
}
