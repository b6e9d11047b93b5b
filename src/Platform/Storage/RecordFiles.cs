using System.Text;

namespace Velmarin.Platform;

/// <summary>
/// Whole files of the records folder, by names like "LocalStorage/score.json": parts of letters, digits, ".", "_" and "-"
/// without a leading ".", joined by "/". All are held in memory; reads see the latest write at once.
/// </summary>
public sealed class RecordFiles
{
    private readonly Storage storage;
    private readonly Dictionary<string, byte[]> files;

    internal RecordFiles(Storage storage, Dictionary<string, byte[]> files) => (this.storage, this.files) = (storage, files);

    /// <summary>The names of all files, in order.</summary>
    public IReadOnlyList<string> Names => [.. files.Keys.Order(StringComparer.Ordinal)];

    /// <summary>None when there is no such file.</summary>
    public string? Read(string name) => files.TryGetValue(Checked(name), out var bytes) ? Encoding.UTF8.GetString(bytes) : null;

    public void Write(string name, string text) => Put(name, Encoding.UTF8.GetBytes(text));

    public void Delete(string name)
    {
        if (files.Remove(Checked(name)))
            storage.Note(new Change(ChangeKind.File, name, null));
    }

    /// <summary>Empties the records folder; follows no link out of it.</summary>
    public void Clear()
    {
        files.Clear();
        storage.Note(new Change(ChangeKind.AllFiles, "", null));
    }

    /// <summary>Empty when there is no such file.</summary>
    public byte[] ReadBytes(string name) => files.TryGetValue(Checked(name), out var bytes) ? [.. bytes] : [];

    /// <summary>Adds bytes at the end, in place of the last ones if asked. The file is stored whole: for short files.</summary>
    public void Append(string name, ReadOnlySpan<byte> bytes, int replaceLast = 0)
    {
        var old = files.GetValueOrDefault(Checked(name)) ?? [];
        ArgumentOutOfRangeException.ThrowIfNegative(replaceLast);
        Put(name, [.. old.AsSpan(0, Math.Max(0, old.Length - replaceLast)), .. bytes]);
    }

    /// <summary>
    /// A record from its file. What can't be read is left out; the answer is none when that is all. The damaged file is kept under
    /// name + ".damaged" and reported.
    /// </summary>
    public T? Load<T>(string name)
    {
        var text = Read(name);
        if (SavedJson.TryRead<T>(text, out var value))
            return value;

        Write(name + ".damaged", text!);
        if (storage.TryMend($"file {name}", text!, copy: null, out value))
            Save(name, value);
        return value;
    }

    public void Save<T>(string name, T value) => Write(name, SavedJson.Write(value));

    internal static bool IsName(string name) =>
        name.Length <= 200 && name.Split('/').All(part => part.Length > 0 && part[0] != '.' && part.All(IsPlain));

    private static bool IsPlain(char letter) => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '_' or '-';

    private static string Checked(string name) =>
        IsName(name) ? name : throw new ArgumentException($"Not a record's name: {name}", nameof(name));

    private void Put(string name, byte[] bytes)
    {
        files[Checked(name)] = bytes;
        storage.Note(new Change(ChangeKind.File, name, bytes));
    }
}
