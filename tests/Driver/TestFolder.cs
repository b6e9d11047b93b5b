namespace Velmarin.Tests;

/// <summary>A data folder that lives as long as its test.</summary>
internal sealed class TestFolder : IDisposable
{
    private readonly string path = Directory.CreateTempSubdirectory("velmarin-test-").FullName;

    public DataFolders Folders => DataFolders.Find(path);

    public string File(string name) => Path.Combine(path, name);

    /// <summary>The folder as it is now: what a killed game leaves. Flush the storage before.</summary>
    public TestFolder Copy()
    {
        var copy = new TestFolder();
        foreach (var file in Directory.GetFiles(path, "*", SearchOption.AllDirectories).Where(file => Path.GetFileName(file) != "lock"))
        {
            var target = copy.File(Path.GetRelativePath(path, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            System.IO.File.Copy(file, target);
        }

        return copy;
    }

    public void Dispose() => Directory.Delete(path, recursive: true);
}
