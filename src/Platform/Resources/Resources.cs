namespace Velmarin.Platform;

/// <summary>Assets of one world, made once: identity may be compared.</summary>
public sealed class Resources
{
    private readonly Dictionary<string, object?> made = new(StringComparer.Ordinal);
    private readonly Log log;

    internal Resources(Catalogue catalogue, Log log) => (Catalogue, this.log) = (catalogue, log);

    public Catalogue Catalogue { get; }

    /// <summary>None when nothing is there, reported once. Another kind than the path holds is an error.</summary>
    public T? Load<T>(string path)
        where T : class
    {
        if (!made.TryGetValue(path, out var asset))
        {
            var entry = Catalogue.Find(path);
            if (entry is null)
                log.Warning($"Nothing to load at {path}");
            asset = entry?.Make();
            made[path] = asset;
        }

        return asset switch
        {
            null => null,
            T fitting => fitting,
            _ => throw new InvalidCastException($"{path} is a {asset.GetType().Name}, not a {typeof(T).Name}."),
        };
    }

    /// <summary>All of a kind below a folder, in path order.</summary>
    public IReadOnlyList<T> LoadAll<T>(string folder)
        where T : class => [.. Catalogue.Below(folder, typeof(T)).Select(path => Load<T>(path)!)];
}
