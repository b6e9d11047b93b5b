namespace Velmarin.Platform;

/// <summary>Where a run keeps its things.</summary>
public sealed record DataFolders(string Data, string Cache, string Logs)
{
    /// <summary>The user's folders, or all below one folder.</summary>
    public static DataFolders Find(string? below) => throw new NotImplementedException();
}

public sealed class Storage : IDisposable
{
    /// <summary>Without folders everything lives in memory alone.</summary>
    public Storage(DataFolders? folders, Log? log = null) => throw new NotImplementedException();

    /// <summary>Hands this frame's writes to the background writer.</summary>
    internal void EndFrame() => throw new NotImplementedException();
    public Settings Settings => throw new NotImplementedException();
    public SecretSettings Secret => throw new NotImplementedException();
    public RecordFiles Files => throw new NotImplementedException();

    /// <summary>Waits until all is on the disk; false when the disk refuses.</summary>
    public bool Flush() => throw new NotImplementedException();
    public void Dispose() => throw new NotImplementedException();
}

/// <summary>Key-value settings. Reads see the latest write at once; one frame's writes are one transaction.</summary>
public sealed class Settings
{
    public string? Text(string key) => throw new NotImplementedException();
    public long Int(string key, long otherwise = 0) => throw new NotImplementedException();
    public double Real(string key, double otherwise = 0) => throw new NotImplementedException();
    public void Set(string key, string value) => throw new NotImplementedException();
    public void Set(string key, long value) => throw new NotImplementedException();
    public void Set(string key, double value) => throw new NotImplementedException();
    public bool Has(string key) => throw new NotImplementedException();
    public void Delete(string key) => throw new NotImplementedException();
    public void DeleteAll() => throw new NotImplementedException();
}

/// <summary>Settings whose names and values can't be read in the file.</summary>
public sealed class SecretSettings
{
    public string? Text(string key) => throw new NotImplementedException();
    public long Int(string key, long otherwise = 0) => throw new NotImplementedException();
    public double Real(string key, double otherwise = 0) => throw new NotImplementedException();
    public void Set(string key, string value) => throw new NotImplementedException();
    public void Set(string key, long value) => throw new NotImplementedException();
    public void Set(string key, double value) => throw new NotImplementedException();
    public bool Has(string key) => throw new NotImplementedException();
    public void Delete(string key) => throw new NotImplementedException();
    public void DeleteAll() => throw new NotImplementedException();
}

/// <summary>Whole files of the data folder, by names like "LocalStorage/crs.json".</summary>
public sealed class RecordFiles
{
    public string? Read(string name) => throw new NotImplementedException();
    public void Write(string name, string text) => throw new NotImplementedException();
    public void Delete(string name) => throw new NotImplementedException();

    /// <summary>Empties the records folder; follows no link out of it.</summary>
    public void Clear() => throw new NotImplementedException();
    public byte[] ReadBytes(string name) => throw new NotImplementedException();
    public void Append(string name, ReadOnlySpan<byte> bytes, int replaceLast = 0) => throw new NotImplementedException();
}

/// <summary>Marks a non-public field as part of a saved record.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedAttribute : Attribute;

/// <summary>The one JSON form of saved records: fields under their exact names, base class first.</summary>
public static class SavedJson
{
    public static string Write<T>(T value) => throw new NotImplementedException();

    /// <summary>None for an empty or damaged text; the second is reported by the caller that knows its place.</summary>
    public static T? Read<T>(string? text) => throw new NotImplementedException();

    /// <summary>False for a damaged text; an empty one gives none and true.</summary>
    public static bool TryRead<T>(string? text, out T? value) => throw new NotImplementedException();
}
