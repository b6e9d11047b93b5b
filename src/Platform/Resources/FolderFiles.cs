namespace Velmarin.Platform;

/// <summary>The files of a folder on the disk, by name without ending. Their bytes are read anew at each call.</summary>
public sealed class FolderFiles : IAssetFiles
{
    private readonly Dictionary<string, string> files = new(StringComparer.Ordinal);

    public FolderFiles(string folder)
    {
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
            files.Add(Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'), file);
    }

    public IEnumerable<string> Paths => files.Keys;

    public ReadOnlyMemory<byte>? Read(string path) => files.TryGetValue(path, out var file) ? File.ReadAllBytes(file) : null;
}
