using Microsoft.Data.Sqlite;

namespace Velmarin.Platform;

/// <summary>The settings on the disk: one table, read once and then only written, by one thread at a time.</summary>
internal sealed class SettingsTable : IDisposable
{
    /// <summary>The library's error code for a file that another program holds.</summary>
    public const int Locked = 5;
    private const int Damaged = 11, NoDatabase = 26, ShortRead = 522;

    private readonly SqliteConnection connection;
    private readonly SqliteCommand put;
    private readonly SqliteCommand delete;

    private SettingsTable(string path)
    {
        connection = Connect(path, SqliteOpenMode.ReadWriteCreate);
        try
        {
            connection.Open();
            // EXCLUSIVE: no shared-memory file. The column without a type keeps numbers and texts as they are.
            Run("PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;");
            Run("CREATE TABLE IF NOT EXISTS settings (key TEXT PRIMARY KEY, value NOT NULL) WITHOUT ROWID;");
            put = Command("INSERT OR REPLACE INTO settings VALUES ($key, $value)");
            put.Parameters.Add("$key", SqliteType.Text);
            put.Parameters.Add(new SqliteParameter { ParameterName = "$value" });
            delete = Command("DELETE FROM settings WHERE key = $key");
            delete.Parameters.Add("$key", SqliteType.Text);
            Values = ReadAll();
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>What the table held when it was opened.</summary>
    public Dictionary<string, object> Values { get; }

    /// <summary>Whether something else took the place of the settings.</summary>
    public Damage Damage { get; private init; }

    /// <summary>Opens the table. A damaged or lost one is set aside and replaced by the copy of the last good start, or by an empty one.</summary>
    public static SettingsTable Open(string path, Action<string> warn)
    {
        MakeOwn(path);
        MakeOwn(path + "-wal");
        foreach (var source in new[] { path, Copy(path) })
        {
            try
            {
                if (source != path)
                {
                    if (!File.Exists(source))
                        break;
                    File.Copy(source, path);
                }
                else if (IsLost(path))
                {
                    throw new SqliteException("the file is empty or gone", Damaged);
                }

                var table = Read(path, source == path ? Damage.None : Damage.Older);
                if (source != path || table.Values.Count > 0 || !HasCopy(path))
                    return table;
                table.Dispose(); // all stood in a journal that is gone
                throw new SqliteException("the file holds nothing", Damaged);
            }
            catch (SqliteException error) when (error.SqliteErrorCode is Damaged or NoDatabase || error.SqliteExtendedErrorCode == ShortRead)
            {
                warn($"The settings are damaged ({error.Message}); the file is kept as {Path.GetFileName(path)}.damaged");
                SetAside(path, source == path);
            }
        }

        return new SettingsTable(path) { Damage = Damage.Lost };
    }

    /// <summary>Whether a good start has left a copy.</summary>
    public static bool HasCopy(string path) => File.Exists(Copy(path));

    /// <summary>A text of the copy; none when there is none.</summary>
    public static string? ReadCopy(string path, string key)
    {
        if (!HasCopy(path))
            return null;
        try
        {
            using var connection = Connect(Copy(path), SqliteOpenMode.ReadOnly);
            connection.Open();
            using var command = connection.CreateCommand();
            command.CommandText = "SELECT value FROM settings WHERE key = $key";
            command.Parameters.AddWithValue("$key", key);
            return command.ExecuteScalar() as string;
        }
        catch (SqliteException)
        {
            return null;
        }
    }

    /// <summary>Moves into the table what the last runs left in its journal: a copied or cleaned folder may come without it.</summary>
    public void EmptyJournal() => Run("PRAGMA wal_checkpoint(TRUNCATE);");

    /// <summary>Keeps a copy of the table as it is now, for the day on which it turns out damaged.</summary>
    public void KeepCopy(string path)
    {
        var unfinished = Copy(path) + "~";
        File.Delete(unfinished);
        using (var copy = Command("VACUUM INTO $path"))
        {
            copy.Parameters.AddWithValue("$path", unfinished);
            copy.ExecuteNonQuery();
        }

        File.Move(unfinished, Copy(path), overwrite: true);
    }

    /// <summary>Stores all changes or none. Whoever deletes everything wants no copy of it back.</summary>
    public void Store(IEnumerable<Change> changes)
    {
        using var transaction = connection.BeginTransaction();
        foreach (var change in changes)
        {
            if (change.Kind == ChangeKind.AllSettings)
            {
                File.Delete(Copy(connection.DataSource));
                using var all = Command($"DELETE FROM settings WHERE substr(key, 1, {Settings.OutsidePrefix.Length}) <> '{Settings.OutsidePrefix}'");
                all.Transaction = transaction;
                all.ExecuteNonQuery();
                continue;
            }

            var command = change.Value is null ? delete : put;
            command.Transaction = transaction;
            command.Parameters[0].Value = change.Name;
            if (change.Value is not null)
                command.Parameters[1].Value = change.Value;
            command.ExecuteNonQuery();
        }

        transaction.Commit();
    }

    public void Dispose()
    {
        put.Dispose();
        delete.Dispose();
        connection.Dispose();
    }

    // Closing a file that was cut short moves its journal in and fills the gap. Then only the value in the gap is damaged.
    private static SettingsTable Read(string path, Damage damage)
    {
        try
        {
            return new SettingsTable(path) { Damage = damage };
        }
        catch (SqliteException error) when (error.SqliteExtendedErrorCode == ShortRead)
        {
            return new SettingsTable(path) { Damage = damage };
        }
    }

    // No pooling: it would hold the file open after Dispose.
    private static SqliteConnection Connect(string path, SqliteOpenMode mode) =>
        new(new SqliteConnectionStringBuilder { DataSource = path, Mode = mode, Pooling = false, DefaultTimeout = 1 }.ToString());

    private static string Copy(string path) => path + ".last";

    // A failing disk or a power cut, also while a copy was taking its place, may leave no file or an empty one.
    // The library would begin a new one and delete the journal.
    private static bool IsLost(string path) => HasCopy(path) && new FileInfo(path) is not { Exists: true, Length: > 0 };

    // A file that may only be read, such as one from a backup, gives way to a new one with the same content.
    private static void MakeOwn(string path)
    {
        if (!File.Exists(path))
            return;
        try
        {
            File.OpenHandle(path, FileMode.Open, FileAccess.ReadWrite).Dispose();
        }
        catch (UnauthorizedAccessException)
        {
            RecordFolder.WriteWhole(path, File.ReadAllBytes(path));
        }
    }

    // The journal goes with the database: a stranger's would damage the new one.
    private static void SetAside(string path, bool keep)
    {
        foreach (var end in new[] { "", "-wal", "-shm" })
        {
            if (!File.Exists(path + end))
                continue;
            if (keep)
                File.Move(path + end, path + ".damaged" + end, overwrite: true);
            else
                File.Delete(path + end);
        }
    }

    private Dictionary<string, object> ReadAll()
    {
        using (var check = Command("PRAGMA quick_check(1)"))
        {
            if (check.ExecuteScalar() is not "ok")
                throw new SqliteException("a page is damaged", Damaged);
        }

        var values = new Dictionary<string, object>();
        using var command = Command("SELECT key, value FROM settings");
        using var reader = command.ExecuteReader();
        while (reader.Read())
            values[reader.GetString(0)] = reader.GetValue(1);
        return values;
    }

    private void Run(string text)
    {
        using var command = Command(text);
        command.ExecuteNonQuery();
    }

    private SqliteCommand Command(string text)
    {
        var command = connection.CreateCommand();
        command.CommandText = text;
        return command;
    }
}
