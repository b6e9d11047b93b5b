namespace Velmarin.Platform;

/// <summary>Files that ship with the program, by path without a start folder.</summary>
public interface IAssetFiles
{
    IEnumerable<string> Paths { get; }
    ReadOnlyMemory<byte>? Read(string path);
}

/// <summary>What can be loaded by path: filled at program start, then frozen and shared by all worlds.</summary>
public sealed class Catalogue
{
    /// <summary>The program's own catalogue.</summary>
    public static Catalogue Shared { get; } = new();
    public void Template(string path, Func<SceneObject> build) => throw new NotImplementedException();

    /// <summary>The asset is made once per world.</summary>
    public void Add<T>(string path, Func<T> make)
        where T : class => throw new NotImplementedException();

    public void Files(string folder, IAssetFiles files) => throw new NotImplementedException();
    public void Freeze() => throw new NotImplementedException();
    public IReadOnlyCollection<string> Paths => throw new NotImplementedException();
    public IReadOnlyCollection<string> TemplatePaths => throw new NotImplementedException();
    public ReadOnlyMemory<byte>? Bytes(string path) => throw new NotImplementedException();
}

/// <summary>Assets of one world, made once: identity may be compared.</summary>
public sealed class Resources
{
    internal Resources(Catalogue catalogue, Log log) => throw new NotImplementedException();
    public Catalogue Catalogue => throw new NotImplementedException();

    /// <summary>None when nothing is there, reported once.</summary>
    public T? Load<T>(string path)
        where T : class => throw new NotImplementedException();

    /// <summary>All below a folder, in path order.</summary>
    public IReadOnlyList<T> LoadAll<T>(string folder)
        where T : class => throw new NotImplementedException();

    /// <summary>A baked picture that must exist: "ui/panel".</summary>
    public Sprite Sprite(string path) => Load<Sprite>(path) ?? throw new KeyNotFoundException($"No picture at {path}");
}

/// <summary>Builds a detached tree and joins it to the scene.</summary>
public sealed class Template
{
    public string Path => throw new NotImplementedException();
    public SceneObject Create(SceneObject? parent = null) => throw new NotImplementedException();

    public T Create<T>(SceneObject? parent = null)
        where T : Component => throw new NotImplementedException();

    /// <summary>The tree before it joins: fields can still be set.</summary>
    public SceneObject Build() => throw new NotImplementedException();
}
