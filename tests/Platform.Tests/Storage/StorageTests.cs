/*
 * Holds Storage to what it keeps across restarts, damage, crashes and refusing disks. Tests
 * typically fill a Storage on a temporary folder, dispose it or copy the folder while it is open,
 * spoil some files and open another to see what survived. A folder serves one Storage at a time,
 * so the first must be disposed, or its folder copied, before the next opens. Flush tells whether
 * what was written has reached the disk, and Damage tells whether older data had to be used or
 * data was lost.
 */
using Microsoft.Data.Sqlite;

namespace Velmarin.Platform.Tests;

public sealed class StorageTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so no case sees another's files.
    /// </summary>
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Reads_see_the_latest_write(bool onDisk)
    {
        // Without folders everything stays in memory, and the same results are expected.
        using var storage = new Storage(onDisk ? folder.Folders : null);
        storage.Settings.Set("a", "one");
        storage.Settings.Set("a", 2);
        storage.Settings.Set("b", double.NaN);
        storage.Files.Write("Log/x.txt", "abc");
        // Takes one byte off the end before adding: "abc" becomes "ab" and then "abDE".
        storage.Files.Append("Log/x.txt", "DE"u8, replaceLast: 1);
        // The second Set replaces the value together with its type, so the text is gone, while a
        // whole number can also be read as a real one.
        Assert.Equal((null, 2, 2.0), (storage.Settings.Text("a"), storage.Settings.Int("a"), storage.Settings.Real("a")));
        // NaN comes back as 0 and not as the fallback 1, so the key does exist; the fallback is
        // for a missing key such as "none".
        Assert.Equal((0.0, 7), (storage.Settings.Real("b", 1), storage.Settings.Int("none", 7)));
        Assert.Equal("abDE", storage.Files.Read("Log/x.txt"));
        Assert.True(storage.Flush());
    }

    [Fact]
    public void Everything_is_there_after_a_restart()
    {
        using (var storage = new Storage(folder.Folders))
        {
            storage.Settings.Set("old", 1);
            storage.Settings.Save("list", new[] { 1 });
            storage.Secret.Set("cash", 1.25);
            storage.Files.Write("gone.json", "1");
            // The copy is taken while the old values exist. Deleting them later must reach the
            // copy too, or the next start could bring them back.
            storage.KeepCopy();
            storage.Flush();
            storage.Settings.DeleteAll();
            Assert.Null(storage.Settings.Load<int[]>("list"));
            storage.Files.Clear();
            storage.Settings.Set("text", "Dvořák");
            // A double would round this value, so it shows that whole numbers are stored as such.
            storage.Settings.Set("big", long.MaxValue);
            storage.Settings.Set("real", 1.0);
            storage.Secret.Set("account", "me@example.com");
            storage.Files.Write("LocalStorage/crs.json", "{}");
        }

        // Nothing was flushed since the deletion: disposing the first Storage has to write what
        // was still waiting.
        using var again = new Storage(folder.Folders);
        Assert.Equal(("Dvořák", long.MaxValue, 1.0), (again.Settings.Text("text"), again.Settings.Int("big"), again.Settings.Real("real")));
        Assert.Equal("me@example.com", again.Secret.Text("account"));
        Assert.False(again.Settings.Has("old") || again.Secret.Has("cash"));
        Assert.Null(again.Settings.Load<int[]>("list")); // not from the copy either
        // Records that were deleted on purpose are not to be taken for damage.
        Assert.Equal(Damage.None, again.Damage);
        Assert.Equal(["LocalStorage/crs.json"], again.Files.Names);
    }

    [Fact]
    public void Secrets_cannot_be_read_changed_or_moved()
    {
        using var storage = new Storage(null);
        storage.Secret.Set("mycash", 12L);
        storage.Secret.Set("other", 99L);
        // Secrets stand among the settings under keys that don't show their names.
        var keys = storage.Settings.Keys.ToArray();
        Assert.DoesNotContain(keys, key => key.Contains("mycash", StringComparison.Ordinal));
        // Puts one secret's stored value under the other's key. The value is tied to its key, so
        // the moved one gives the fallback -1. This needs keys[0] to be the one of "mycash", the
        // first that was set.
        storage.Settings.Set(keys[0], storage.Settings.Text(keys[1])!);
        Assert.Equal((-1, 99), (storage.Secret.Int("mycash", -1), storage.Secret.Int("other")));
        storage.Settings.Set("plain", 1);
        // Takes the secrets and leaves plain settings; Settings.DeleteAll, in the test above,
        // takes both.
        storage.Secret.DeleteAll();
        Assert.Equal(["plain"], storage.Settings.Keys);
    }

    [Fact]
    public void A_damaged_secret_comes_from_the_copy()
    {
        using (var storage = new Storage(folder.Folders))
        {
            storage.Secret.Set("cash", 12L);
            storage.KeepCopy();
        }

        using var next = new Storage(folder.Folders);
        // The cash is the one thing stored, so the single key must be its own. The text put there
        // can't be read as a secret, which sends the read to the copy.
        next.Settings.Set(next.Settings.Keys.Single(), "damaged");
        Assert.Equal((12, Damage.Older), (next.Secret.Int("cash"), next.Damage));
    }

    [Theory]
    [InlineData("garbage")]
    [InlineData("cut")]
    [InlineData("zeroed")]
    [InlineData("empty")]
    [InlineData("empty beside its journal")]
    [InlineData("gone")]
    [InlineData("all in a lost journal")]
    public void Damaged_files_never_stop_the_start(string damage)
    {
        using (var storage = new Storage(folder.Folders))
        {
            // Some 100,000 characters make the database long enough that cutting or zeroing half
            // of it hits records.
            for (var i = 0; i < 500; i++)
                storage.Settings.Set($"key{i}", new string('x', 200));
            storage.Files.Write("a.json", "[1,2,3]");
            storage.KeepCopy();
        }

        var path = folder.File("settings.db");
        var bytes = File.ReadAllBytes(path);
        // The cases without an arm of their own start from an empty file here; three of them are
        // changed further below.
        File.WriteAllBytes(path, damage switch
        {
            "garbage" => [.. bytes.Select((_, i) => (byte)(i * 31))],
            "cut" => bytes[..(bytes.Length / 2)],
            "zeroed" => [.. bytes[..(bytes.Length / 2)], .. new byte[bytes.Length / 2]],
            _ => [],
        });
        // A sound database without a single record: opening it succeeds, so the loss has to be
        // noticed by what is missing.
        if (damage == "all in a lost journal")
            File.WriteAllBytes(path, EmptyDatabase());
        if (damage == "gone")
            File.Delete(path);
        // The start of a database is no journal, so there is nothing in it to recover.
        if (damage == "empty beside its journal")
            File.WriteAllBytes(path + "-wal", bytes[..100]);
        // The key file and one record are spoiled in every case, so the start has to cope with
        // several kinds of damage at once.
        File.WriteAllBytes(folder.File("secret.key"), [1, 2, 3]);
        File.WriteAllText(folder.File("records/a.json"), "[1,2");

        using (var storage = new Storage(folder.Folders))
        {
            Assert.True(storage.Settings.Has("key499"));
            // Must be asked before a.json is loaded. The settings came from the copy, which is
            // Older; the record can't be recovered and raises the damage to Lost.
            Assert.Equal(Damage.Older, storage.Damage);
            Assert.Null(storage.Files.Load<int[]>("a.json"));
            Assert.Equal(Damage.Lost, storage.Damage);
            // The unreadable text is set aside under another name, just as it was.
            Assert.Equal("[1,2", storage.Files.Read("a.json.damaged"));
            storage.Settings.Set("new", 1);
        }

        using var again = new Storage(folder.Folders);
        // What was recovered must also take new values and keep them through another start.
        Assert.Equal(1, again.Settings.Int("new"));
    }

    /// <summary>Only the end of one record is gone; the last sitting stands in the journal.</summary>
    [Fact]
    public void A_file_cut_short_beside_its_journal_costs_one_record_at_most()
    {
        // As JSON this is 18,001 characters, far more than the 4,000 bytes cut off below, so the
        // cut can fall within this one record.
        string[] old = [.. Enumerable.Repeat("old", 3_000)];
        using (var storage = new Storage(folder.Folders))
        {
            storage.Settings.Set("coins", 1);
            storage.Settings.Save("city", old);
            storage.KeepCopy();
        }

        using (var storage = new Storage(folder.Folders))
        {
            storage.Settings.Set("coins", 2);
            storage.Flush();
            // Copied while the Storage is still open, which is how a crash leaves the files: coins
            // = 2 stands in the journal and not yet in the database.
            using var crashed = folder.Copy();
            // The file has to be closed again before the next Storage opens it.
            using (var file = File.OpenWrite(crashed.File("settings.db")))
                file.SetLength(file.Length - 4_000);
            using var next = new Storage(crashed.Folders);
            // Restoring the whole copy would give 1. The journal's 2 shows that just the damaged
            // record was taken from the copy.
            Assert.Equal(2, next.Settings.Int("coins"));
            Assert.Equal(old, next.Settings.Load<string[]>("city"));
            Assert.Equal(Damage.Older, next.Damage);
        }
    }

    [Fact]
    public void A_start_takes_in_what_a_crash_left_in_the_journal()
    {
        using (var storage = new Storage(folder.Folders))
        {
            storage.Settings.Set("coins", 5);
            storage.Flush();
            using var crashed = folder.Copy();
            using (var next = new Storage(crashed.Folders))
            {
                // Opening must bring the journal into the database. The folder is copied while
                // this Storage is still open, so it can't be the closing that did it, and the
                // journal is then deleted to prove that it is no longer needed.
                next.Open();
                next.Flush();
                using var cleaned = crashed.Copy();
                File.Delete(cleaned.File("settings.db-wal"));
                using var last = new Storage(cleaned.Folders);
                Assert.Equal(5, last.Settings.Int("coins"));
            }
        }
    }

    [Fact]
    public void A_database_that_another_program_holds_is_not_to_be_moved_away()
    {
        // Leaves a database and a copy. The start could fall back on the copy, but must refuse
        // instead, as the database is busy and not damaged.
        using (var storage = new Storage(folder.Folders))
            storage.KeepCopy();
        // Without pooling the connection really closes at the end of the test and lets go of the
        // file.
        using var other = new SqliteConnection($"Data Source={folder.File("settings.db")};Pooling=False");
        other.Open();
        using var hold = other.CreateCommand();
        hold.CommandText = "PRAGMA locking_mode = EXCLUSIVE; BEGIN EXCLUSIVE;";
        hold.ExecuteNonQuery();

        using var refused = new Storage(folder.Folders);
        // The constructor succeeds; the lock is found when the database is opened, and Open passes
        // the error on.
        var error = Assert.Throws<StartException>(refused.Open);
        Assert.Contains("Another program uses", error.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void A_second_process_is_told_so()
    {
        using var first = new Storage(folder.Folders);
        // Here the constructor itself throws, before any record is touched. The first Storage must
        // still be open for that.
        var error = Assert.Throws<StartException>(() => new Storage(folder.Folders));
        Assert.Contains("already running", error.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void A_folder_that_cannot_be_written_is_told_in_one_sentence()
    {
        File.WriteAllText(folder.File("data"), "a file in the folder's place");
        var error = Assert.Throws<StartException>(() => new Storage(DataFolders.Find(folder.File("data"))));
        Assert.Contains("can't write", error.Message, StringComparison.Ordinal);

        // A folder in the database's place lets the constructor pass; Open is what reports it,
        // with the path in the message.
        Directory.CreateDirectory(folder.File("other/settings.db/inner")); // found out in the background
        using var storage = new Storage(DataFolders.Find(folder.File("other")));
        error = Assert.Throws<StartException>(storage.Open);
        Assert.Contains(folder.File("other/settings.db"), error.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void Settings_that_may_only_be_read_lose_nothing() // root may write all the same
    {
        for (var start = 1; start <= 3; start++)
        {
            using (var storage = new Storage(folder.Folders))
            {
                // Each start must find the number of the one before: 0 for the missing key at
                // first, then 1 and 2, although the file was made read-only in between.
                Assert.Equal(start - 1, storage.Settings.Int("starts"));
                storage.Settings.Set("starts", start);
            }

            // Set after the Storage is disposed, so it is the next start that meets the read-only
            // file. On Windows the loop just checks plain restarts.
            if (!OperatingSystem.IsWindows())
                File.SetUnixFileMode(folder.File("settings.db"), UnixFileMode.UserRead);
        }
    }

    [Fact]
    public void Clearing_follows_no_link_out_of_the_folder()
    {
        Directory.CreateDirectory(folder.File("outside"));
        File.WriteAllText(folder.File("outside/precious.txt"), "1");
        Directory.CreateDirectory(folder.File("records/deep/er"));
        File.WriteAllText(folder.File("records/deep/er/.stray"), "1");
        Directory.CreateSymbolicLink(folder.File("records/link"), folder.File("outside"));
        using var storage = new Storage(folder.Folders);
        // Neither the hidden stray file nor what lies behind the link counts as a record.
        Assert.Empty(storage.Files.Names);
        storage.Files.Write("link/a.txt", "1"); // a link is no place for records
        Assert.True(storage.Flush());
        // Together with the next line this shows that a real folder has replaced the link: through
        // a link the file would be seen in both places.
        Assert.True(File.Exists(folder.File("records/link/a.txt")));
        Assert.False(File.Exists(folder.File("outside/a.txt")));

        // Made while the Storage runs, so Clear meets a link that the start could not have dealt
        // with.
        Directory.CreateSymbolicLink(folder.File("records/second"), folder.File("outside"));
        storage.Files.Clear();
        Assert.True(storage.Flush());
        // Clear also removes what was never among the names, such as the stray file and its
        // folders, and takes the link itself without what it points to.
        Assert.Empty(Directory.GetFileSystemEntries(folder.File("records")));
        Assert.True(File.Exists(folder.File("outside/precious.txt")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("/etc/x")]
    [InlineData("../x")]
    [InlineData("a//b")]
    [InlineData("a/.hidden")]
    [InlineData("a\\b")]
    [InlineData("näme")]
    public void Other_names_are_refused(string name)
    {
        using var storage = new Storage(null);
        // The name is checked at the call, even in memory, rather than later when the file would
        // be written.
        Assert.Throws<ArgumentException>(() => storage.Files.Write(name, ""));
    }

    [Fact]
    public void A_refusing_disk_is_told_and_caught_up_with()
    {
        using var storage = new Storage(folder.Folders);
        // Waits until the start is done, so that the folder removed next isn't made again by it.
        storage.Open();
        Directory.Delete(folder.File("records"));
        File.WriteAllText(folder.File("records"), ""); // no folder can be made here
        // The write itself doesn't throw; the refusal shows in Flush and IsRefused.
        storage.Files.Write("a.txt", "1");
        storage.Settings.Set("after", 1);
        storage.Files.Write("a.txt", "2");
        // DeleteAll has to delete the copy as well, so a copy that can't be removed also counts as
        // refused.
        Directory.CreateDirectory(folder.File("settings.db.last")); // a folder that can't be deleted as the copy
        storage.Settings.DeleteAll();
        Assert.False(storage.Flush());
        Assert.True(storage.IsRefused);
        File.Delete(folder.File("records"));
        Directory.Delete(folder.File("settings.db.last"));
        // Flush tries again what was refused, so removing the obstacles is enough. IsRefused then
        // falls back to false, while WasRefused stays true.
        Assert.True(storage.Flush());
        Assert.Equal((false, true), (storage.IsRefused, storage.WasRefused));
        // Of the two writes that waited, the later one must win.
        Assert.Equal("2", File.ReadAllText(folder.File("records/a.txt")));
    }

    [Fact]
    public void A_refused_file_holds_up_nothing_and_stays_deleted()
    {
        using var storage = new Storage(folder.Folders);
        storage.Open();
        // A record is first written under its name with "~" added; a folder there makes each try
        // fail.
        Directory.CreateDirectory(folder.File("records/a.txt~")); // in the way of each write
        storage.Files.Write("a.txt", "1");
        storage.EndFrame();
        storage.Settings.Set("coins", 5);
        storage.Files.Write("b.txt", "1");
        Assert.False(storage.Flush());
        // Trouble with a single file is told apart from a disk that takes nothing: the settings
        // and b.txt have arrived.
        Assert.Equal((false, true), (storage.IsRefused, storage.WasFileRefused));
        // Copied while the first Storage is open, as if the program had been killed at this point.
        using (var killed = folder.Copy())
        {
            using var next = new Storage(killed.Folders);
            Assert.Equal(5, next.Settings.Int("coins"));
            Assert.Equal(["b.txt"], next.Files.Names);
        }

        // Also drops the write of a.txt that is still waiting; otherwise Flush would fail again or
        // the record would come back.
        storage.Files.Clear();
        Assert.True(storage.Flush());
        Assert.Empty(Directory.GetFileSystemEntries(folder.File("records")));
    }

    [Fact]
    public void A_full_disk_is_told_as_such_by_the_first_file_that_finds_no_room()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only Linux has a disk that is always full");
        using var storage = new Storage(folder.Folders);
        storage.Open();
        // Writing to /dev/full always fails for want of room. The link has the name that the write
        // uses first, so the error is that of a full disk.
        File.CreateSymbolicLink(folder.File("records/a.txt~"), "/dev/full");
        storage.Files.Write("a.txt", "1");
        Assert.False(storage.Flush());
        // The reverse of the blocked file above: lack of room concerns the disk, even if one file
        // is what found it.
        Assert.Equal((true, false), (storage.WasRefused, storage.WasFileRefused));
    }

    [Fact]
    public void A_log_that_cannot_be_written_ends_nothing()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only Linux has a disk that is always full");
        Directory.CreateDirectory(folder.File("logs"));
        File.CreateSymbolicLink(folder.File("logs/game.log"), "/dev/full");
        using var world = new World(WorldSeams.Quiet() with { Data = folder.Folders });
        // There is nothing to assert: the test passes if neither logging nor disposing the world
        // throws.
        world.Log.Info("one line");
    }

    [Fact]
    public void Folders_follow_the_users_wishes()
    {
        // The function answers for the environment. An absolute path is taken, a relative one is
        // ignored in favour of the default, and so is a variable that isn't set.
        var folders = DataFolders.Find(null, name => name == "XDG_DATA_HOME" ? "/big" : name == "XDG_CACHE_HOME" ? "relative" : null);
        Assert.Equal("/big/velmarin-slots", folders.Data);
        Assert.EndsWith("/.cache/velmarin-slots", folders.Cache, StringComparison.Ordinal);
        Assert.EndsWith("/.local/state/velmarin-slots", folders.Logs, StringComparison.Ordinal);
    }

    /// <summary>What the settings' file is as long as all stands in its journal.</summary>
    private byte[] EmptyDatabase()
    {
        var path = folder.File("empty.db");
        using (var connection = new SqliteConnection($"Data Source={path};Pooling=False"))
        {
            connection.Open();
            using var command = connection.CreateCommand();
            // VACUUM writes out the database although it has no tables, so the file isn't empty.
            command.CommandText = "PRAGMA journal_mode = WAL; VACUUM;";
            command.ExecuteNonQuery();
        }

        // Read after the connection has closed, since the last one to close brings the journal
        // into the file.
        return File.ReadAllBytes(path);
    }
}
