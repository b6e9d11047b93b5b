using System.Globalization;

namespace Velmarin.Platform;

/// <summary>
/// Key-value settings. Reads see the latest write at once; one frame's writes are one transaction.
/// An entry of another kind reads as absent, but a whole number can be read as a real one.
/// </summary>
public sealed class Settings
{
    /// <summary>Begins the keys of the outside services. Deleting all settings spares them: an unfinished purchase must not go with the profile.</summary>
    internal const string OutsidePrefix = "outside.";

    private readonly Storage storage;
    private readonly Dictionary<string, object> values;

    internal Settings(Storage storage, Dictionary<string, object> values) => (this.storage, this.values) = (storage, values);

    internal IReadOnlyCollection<string> Keys => values.Keys;

    public string? Text(string key) => values.GetValueOrDefault(key) as string;

    public long Int(string key, long otherwise = 0) => values.GetValueOrDefault(key) is long value ? value : otherwise;

    public double Real(string key, double otherwise = 0) => values.GetValueOrDefault(key) switch
    {
        double value => value,
        long value => value,
        _ => otherwise,
    };

    public void Set(string key, string value)
    {
        ArgumentNullException.ThrowIfNull(value);
        Put(key, value);
    }

    public void Set(string key, long value) => Put(key, value);

    /// <summary>A number that is not finite is stored as 0.</summary>
    public void Set(string key, double value) => Put(key, double.IsFinite(value) ? value : 0);

    public bool Has(string key) => values.ContainsKey(key);

    /// <summary>Not for records: a lost one is taken from the copy. Save an empty one instead.</summary>
    public void Delete(string key)
    {
        if (values.Remove(key))
            storage.Note(new Change(ChangeKind.Setting, key, null));
    }

    /// <summary>Removes the secret settings too.</summary>
    public void DeleteAll()
    {
        foreach (var key in values.Keys)
        {
            if (!key.StartsWith(OutsidePrefix, StringComparison.Ordinal))
                values.Remove(key);
        }

        storage.Note(new Change(ChangeKind.AllSettings, "", null));
    }

    /// <summary>
    /// A record from its saved form. Fields that are lost or can't be read come from the last good start's copy, as does all of a record
    /// that is damaged as a whole, empty or gone; what the copy doesn't hold is left out. The damaged text is kept under
    /// key + ".damaged" and reported.
    /// </summary>
    public T? Load<T>(string key)
    {
        var text = Convert.ToString(values.GetValueOrDefault(key), CultureInfo.InvariantCulture) ?? "";
        var (isSound, isEmpty) = (SavedJson.TryRead<T>(text, out var value), SavedJson.IsEmpty(text));
        if (isSound && !isEmpty && SavedJson.Write(value) == text)
            return value; // with all its fields
        var copy = storage.ReadCopy(key);
        if (isSound && (isEmpty ? SavedJson.IsEmpty(copy) : !SavedJson.HasLost<T>(text, copy)))
            return value; // there never was one, or another version has written it

        Set(key + ".damaged", text);
        if (storage.TryMend($"setting {key}", text, copy, out value))
            Save(key, value);
        return value;
    }

    public void Save<T>(string key, T value) => Set(key, SavedJson.Write(value));

    private void Put(string key, object value)
    {
        if (values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        values[key] = value;
        storage.Note(new Change(ChangeKind.Setting, key, value));
    }
}
