namespace Velmarin.Rules.Foundation;

/// <summary>Records in files of their own, by save id. All of them are emptied when a profile starts anew.</summary>
public static class LocalStorage
{
    private const string PATH = "LocalStorage/";

    private static RecordFiles Files => World.Current.Storage.Files;

    public static void Save<T>(T obj, string saveId) => Files.Save(GetFilePathFromId(saveId), obj);

    /// <summary>None, or 0, when nothing is stored or the file is damaged; a damaged one is kept aside and reported.</summary>
    public static T? Load<T>(string saveId) => Files.Load<T>(GetFilePathFromId(saveId));

    public static void Clear(string saveId) => Files.Delete(GetFilePathFromId(saveId));

    public static void ClearAll()
    {
        foreach (var name in Files.Names.Where(name => name.StartsWith(PATH, StringComparison.Ordinal)))
            Files.Delete(name);
    }

    /// <summary>Deletes every record file of the game, also those of others; settings stay.</summary>
    public static void ClearAllREFACTORING() => Files.Clear();

    public static string GetFilePathFromId(string saveId) => $"{PATH}{saveId}.json";
}

/// <summary>Records among the key-value settings.</summary>
public static class SimpleLocalStorage
{
    private static Settings Settings => World.Current.Storage.Settings;

    /// <summary>Answers the stored text.</summary>
    public static string Set<T>(string key, T value)
    {
        var text = SavedJson.Write(value);
        Settings.Set(key, text);
        return text;
    }

    /// <summary>None when nothing was ever stored. What is damaged or lost comes from the copy of the last good start, and is reported.</summary>
    public static T? Get<T>(string key) => Settings.Load<T>(key);

    public static bool Exists(string key) => Settings.Has(key);

    /// <summary>Only until the next start, which takes a lost record from the copy of the last one.</summary>
    public static void Delete(string key) => Settings.Delete(key);
}

/// <summary>Logs of the developers' simulators.</summary>
public static class FileSaveHelper
{
    public static void Save(string fileName, IEnumerable<string> lines) => File.WriteAllLines(fileName, lines);

    public static void Save(string fileName, string data) => Save(fileName, [data]);

    public static void Append(string fileName, IEnumerable<string> lines) => File.AppendAllLines(fileName, lines);
}
