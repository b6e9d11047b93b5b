namespace Velmarin.Tests;

/// <summary>A data folder that lives as long as its test.</summary>
internal sealed class TestFolder : IDisposable
{
    private readonly string path = Directory.CreateTempSubdirectory("velmarin-test-").FullName;

    public DataFolders Folders => DataFolders.Find(path);

    public string File(string name) => Path.Combine(path, name);

    public void Dispose() => Directory.Delete(path, recursive: true);
}
