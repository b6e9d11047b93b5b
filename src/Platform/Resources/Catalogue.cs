using System.Collections.Concurrent;

namespace Velmarin.Platform;

/// <summary>Files that ship with the program, by path without a start folder.</summary>
public interface IAssetFiles
{
    IEnumerable<string> Paths { get; }

    /// <summary>From any thread; none when nothing is there.</summary>
    ReadOnlyMemory<byte>? Read(string path);
}

/// <summary>What can be loaded by path: filled at program start, then frozen and shared by all worlds. A path is taken once.</summary>
public sealed class Catalogue
{
    private readonly Dictionary<string, Entry> entries = new(StringComparer.Ordinal);
    private readonly Dictionary<string, (IAssetFiles Files, string Path)> files = new(StringComparer.Ordinal);
    private readonly ConcurrentDictionary<Type, object> parts = [];
    private readonly List<string> templates = [];
    private string[]? order; // sorted when first asked for: the first picture comes without it
    private bool frozen;

    /// <summary>The program's own catalogue.</summary>
    public static Catalogue Shared { get; } = new();

    /// <summary>A builder that returns a detached tree with all fields set.</summary>
    public void Template(string path, Func<SceneObject> build)
    {
        Add(path, () => new Template(path, build));
        templates.Add(path);
    }

    /// <summary>The asset is made once per world.</summary>
    public void Add<T>(string path, Func<T> make)
        where T : class
    {
        CheckNew(path);
        if (!entries.TryAdd(path, new Entry(typeof(T), make)))
            throw new ArgumentException($"{path} is in the catalogue already.", nameof(path));
        order = null;
    }

    /// <summary>Plain files, read as bytes; an empty folder puts them at the top.</summary>
    public void Files(string folder, IAssetFiles files)
    {
        foreach (var path in files.Paths)
        {
            var full = folder.Length == 0 ? path : $"{folder}/{path}";
            CheckNew(full);
            if (!this.files.TryAdd(full, (files, path)))
                throw new ArgumentException($"The file {full} is in the catalogue already.", nameof(folder));
        }
    }

    /// <summary>From now on nothing can be added, and any thread may read.</summary>
    public void Freeze() => frozen = true;

    /// <summary>All that can be loaded, in order.</summary>
    public IReadOnlyCollection<string> Paths => InOrder();
    public IReadOnlyCollection<string> TemplatePaths => templates;

    /// <summary>A file's bytes, from any thread.</summary>
    public ReadOnlyMemory<byte>? Bytes(string path) => files.TryGetValue(path, out var file) ? file.Files.Read(file.Path) : null;

    /// <summary>What all worlds of this catalogue share, made when first asked for; from any thread.</summary>
    internal T Get<T>()
        where T : class, new() => (T)parts.GetOrAdd(typeof(T), static _ => new T());

    internal string? FirstFile(string folder) => files.Keys.Where(path => path.StartsWith(folder + "/", StringComparison.Ordinal)).Min(StringComparer.Ordinal);

    internal Entry? Find(string path) => entries.GetValueOrDefault(path);

    /// <summary>The paths below a folder whose assets are of a kind, in path order.</summary>
    internal IEnumerable<string> Below(string folder, Type kind)
    {
        foreach (var path in InOrder())
        {
            if ((folder.Length == 0 || (path.Length > folder.Length && path[folder.Length] == '/' && path.StartsWith(folder, StringComparison.Ordinal))) && kind.IsAssignableFrom(entries[path].Kind))
                yield return path;
        }
    }

    // Two threads may both sort: they get the same.
    private string[] InOrder()
    {
        if (order is { } known)
            return known;
        string[] paths = [.. entries.Keys];
        Array.Sort(paths, StringComparer.Ordinal);
        return order = paths;
    }

    private void CheckNew(string path)
    {
        if (frozen)
            throw new InvalidOperationException($"The catalogue is complete; {path} comes too late.");
        if (path.Length == 0 || path[0] == '/' || path[^1] == '/')
            throw new ArgumentException($"Not a resource path: \"{path}\"", nameof(path));
    }

    internal sealed record Entry(Type Kind, Func<object> Make);
}
