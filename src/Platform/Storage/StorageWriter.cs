/*
 * Lets one process own a data folder and moves its disk work to a single thread. The constructor
 * takes the lock file and starts the thread, which opens the settings table, reads the records and
 * the secret, and hands them over once through Stored. From then on callers only append to a queue
 * under the gate; the thread moves the queue into a batch of its own and stores that outside the
 * gate, so adding doesn't wait for the disk. Changes that the disk refuses stay in the batch, and
 * their count tells Flush whether all got through.
 */
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;

namespace Velmarin.Platform;

/// <summary>What the disk held at the start.</summary>
internal sealed record Stored(Dictionary<string, object> Settings, Dictionary<string, byte[]> Files, byte[] Secret, Damage Damage);

/// <summary>Reads everything once, then stores all changes in their order, on a thread of its own.</summary>
internal sealed class StorageWriter : IDisposable
{
    private readonly object gate = new();
    private readonly List<Change> queue = [];
    private readonly TaskCompletionSource<Stored> start = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly string folder;
    private readonly string path;
    private readonly Log? log;
    private readonly RecordFolder records;
    private readonly FileStream held;
    private readonly Thread thread;
    /// <summary>
    /// Guarded by the gate, as are the queue and left. A pass is due while called is set and under
    /// way while busy is set; a flush is over only when both are false.
    /// </summary>
    private bool called, busy, ending, copyWanted;
    /// <summary>
    /// Written by the writer's thread alone, so |= needs no lock; volatile lets other threads read
    /// them without the gate.
    /// </summary>
    private volatile bool wasRefused, isRefused, wasFileRefused;
    private int left;

    /// <summary>Takes the folder for this process alone, or throws a <see cref="StartException"/>.</summary>
    public StorageWriter(string folder, Log? log)
    {
        (this.folder, this.log) = (folder, log);
        path = Path.Combine(folder, "settings.db");
        records = new RecordFolder(Path.Combine(folder, "records"));
        // Must come before the thread starts: nothing may open the database until the folder is
        // held.
        held = Hold(folder);
        thread = new Thread(Work) { Name = "Storage", IsBackground = true };
        thread.Start();
    }

    /// <summary>Waits until everything is read; throws a <see cref="StartException"/> when that is impossible.</summary>
    public Stored Stored => start.Task.GetAwaiter().GetResult();

    public bool WasRefused => wasRefused;
    public bool IsRefused => isRefused;
    public bool WasFileRefused => wasFileRefused;

    public void Add(List<Change> changes)
    {
        lock (gate)
        {
            // Copies the entries, since the caller clears its list right after.
            queue.AddRange(changes);
            called = true;
            Monitor.PulseAll(gate);
        }
    }

    /// <summary>Copies the settings once what was added so far is stored.</summary>
    public void KeepCopy()
    {
        lock (gate)
        {
            called = copyWanted = true;
            Monitor.PulseAll(gate);
        }
    }

    /// <summary>
    /// Runs on the caller's thread with a connection of its own to the copy, so it neither waits
    /// for the writer nor touches its table.
    /// </summary>
    public string? ReadCopy(string key) => SettingsTable.ReadCopy(path, key);

    /// <summary>Waits until all is on the disk. False when the disk refuses; the writer then keeps trying.</summary>
    public bool Flush()
    {
        lock (gate)
        {
            // Asks for a pass even with nothing new, so leftovers are tried at once. If a pass is
            // already running, called is still set when busy falls, and the wait goes on through
            // the next pass, which takes in what was added before this call.
            called = true;
            Monitor.PulseAll(gate);
            while (called || busy)
                Monitor.Wait(gate);
            return left == 0;
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            // Leaves called as it is: the writer finishes a pass already asked for and then
            // returns, without trying leftovers again.
            ending = true;
            Monitor.PulseAll(gate);
        }

        thread.Join();
        // Only after the thread has ended, or another process could take the folder during the
        // last writes.
        held.Dispose();
    }

    // The system lets go of the file when the process ends, however it ends.
    private static FileStream Hold(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            // The open handle is the lock, not the file's existence: a file left by an earlier run
            // is simply opened again.
            return File.Open(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException error) when (error.HResult is 11 or unchecked((int)0x80070020)) // held by another process
        {
            throw new StartException($"The game is already running with the data in {folder}.", error);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw CannotWrite(folder, error);
        }
    }

    private static StartException CannotWrite(string folder, Exception error) =>
        new($"The game can't write to its data folder {folder}: {error.Message.TrimEnd('.')}.", error);

    private static StartException CannotUse(string path, Exception error)
    {
        if (error is SqliteException { SqliteErrorCode: SettingsTable.Locked })
            return new($"Another program uses {path}: close it, then start the game again.", error);
        // Moving the file away helps only where a copy exists: the next start then finds the file
        // gone and puts the copy in its place.
        var otherwise = SettingsTable.HasCopy(path) ? ", or move it away to go on from the copy of an earlier start" : "";
        return new($"The game can't use {path} ({error.Message.TrimEnd('.')}): make it yours to read and write{otherwise}.", error);
    }

    private void Work()
    {
        SettingsTable table;
        try
        {
            table = SettingsTable.Open(path, Warn);
        }
        catch (Exception error) when (IsRefusal(error))
        {
            Fail(CannotUse(path, error));
            return;
        }

        using (table)
        {
            try
            {
                // The settings dictionary is passed on as it is and changed by its new owner
                // without a lock, so this thread must not touch it from here on.
                start.SetResult(new Stored(table.Values, records.ReadAll(Warn), ReadSecret(), table.Damage));
            }
            catch (Exception error) when (IsRefusal(error))
            {
                Fail(CannotWrite(folder, error));
                return;
            }

            // Comes after the result, so the start doesn't wait for it.
            Try(table.EmptyJournal, "The journal of the settings stays");
            Write(table);
        }
    }

    /// <summary>
    /// Stays until Dispose to answer flushes in place of the write loop. The queue is not emptied
    /// here, so a flush gives false once something was added.
    /// </summary>
    private void Fail(StartException error)
    {
        start.SetException(error);
        lock (gate)
        {
            while (!ending) // a flush must not wait for a writer that is gone
            {
                (called, left) = (false, queue.Count);
                Monitor.PulseAll(gate);
                Monitor.Wait(gate);
            }
        }
    }

    private void Write(SettingsTable table)
    {
        // Carries leftovers from pass to pass; new changes go behind them, which keeps the order.
        var batch = new List<Change>();
        while (true)
        {
            bool isCopyWanted;
            lock (gate)
            {
                // With something left over, try again every second.
                while (!called && !ending && Monitor.Wait(gate, left > 0 ? 1000 : Timeout.Infinite)) { }
                // A wait that timed out also gets here, with neither flag set, and goes on to
                // retry the leftovers.
                if (ending && !called)
                    return;
                batch.AddRange(queue);
                queue.Clear();
                (isCopyWanted, copyWanted) = (copyWanted, false);
                (called, busy) = (false, true);
            }

            TryStore(table, batch);
            // Second, so that the copy holds the settings this batch has just stored.
            if (isCopyWanted)
                Try(() => table.KeepCopy(path), "No copy of the settings could be made");
            lock (gate)
            {
                (busy, left) = (false, batch.Count);
                Monitor.PulseAll(gate);
            }
        }
    }

    private void Try(Action work, string failure)
    {
        try
        {
            work();
        }
        catch (Exception error) when (IsRefusal(error))
        {
            Warn($"{failure}: {error.Message}");
        }
    }

    /// <summary>
    /// Logs only the turn from storing to refusing and back, not each retry. A refused single file
    /// doesn't arrive here as an exception, so isRefused can be false while something is left.
    /// </summary>
    private void TryStore(SettingsTable table, List<Change> batch)
    {
        try
        {
            Store(table, batch);
            if (isRefused)
                log?.Info("The disk stores again");
            isRefused = false;
        }
        catch (Exception error) when (IsRefusal(error))
        {
            if (!isRefused)
                log?.Error($"The disk refuses to store: {error.Message}");
            wasRefused = isRefused = true;
        }
    }

    // What is stored leaves the batch at once: a second try never writes old over new. A refused file stays and holds up nothing.
    private void Store(SettingsTable table, List<Change> batch)
    {
        var next = 0; // refused files stay before it
        // Say the batch is file a, settings s and t, file b, and only a is refused. Then next
        // becomes 1, s and t go in one transaction, and b, now at 1, goes too. The batch ends as a
        // alone, so left becomes 1.
        while (next < batch.Count)
        {
            if (batch[next].IsSetting)
            {
                var settings = batch.Skip(next).TakeWhile(change => change.IsSetting).ToList();
                table.Store(settings); // one transaction
                // Only after the commit: if storing throws, these settings and all behind them
                // remain for the next pass.
                batch.RemoveRange(next, settings.Count);
            }
            else if (TryStoreFile(batch[next]) || IsReplaced(batch, next))
            {
                batch.RemoveAt(next);
            }
            else
            {
                next++;
            }
        }
    }

    /// <summary>
    /// With a refused file at place 0 and a newer change to it at 2, the search gives 2 and the
    /// older one is dropped. For the last place it starts at the end of the list, which FindIndex
    /// allows, and gives -1.
    /// </summary>
    private static bool IsReplaced(List<Change> batch, int place) => batch.FindIndex(place + 1, later =>
        later.Kind == ChangeKind.AllFiles || (later.Kind == ChangeKind.File && later.Name == batch[place].Name)) >= 0;

    // Deleting all files does hold up the rest: later it would take newer ones along.
    private bool TryStoreFile(Change change)
    {
        try
        {
            StoreFile(change);
            return true;
        }
        catch (Exception error) when (change.Kind == ChangeKind.File && IsRefusal(error))
        {
            var isFull = IsDiskFull(error); // then the settings are next, if they aren't refused already
            if (!(isFull ? wasRefused : wasFileRefused))
                log?.Error($"The disk refuses to store {change.Name}: {error.Message}");
            wasRefused |= isFull;
            wasFileRefused |= !isFull;
            return false;
        }
    }

    private void StoreFile(Change change)
    {
        if (change.Kind == ChangeKind.AllFiles)
            records.Clear(Warn);
        else if (change.Value is byte[] bytes)
            records.Write(change.Name, bytes);
        else
            records.Delete(change.Name);
    }

    /// <summary>
    /// A key file that can't be read makes the start fail instead of giving way to a new key; only
    /// one whose length isn't 32 is replaced. A new key is written before it is returned, so one
    /// that the disk refused is never handed out.
    /// </summary>
    private byte[] ReadSecret()
    {
        var path = Path.Combine(folder, "secret.key");
        if (File.Exists(path))
        {
            var old = File.ReadAllBytes(path);
            if (old.Length == 32)
                return old;
            Warn("The key of the secret settings is damaged; they start anew");
        }

        var secret = RandomNumberGenerator.GetBytes(32);
        RecordFolder.WriteWhole(path, secret, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        return secret;
    }

    private static bool IsDiskFull(Exception error) =>
        error.HResult is 28 or 122 or unchecked((int)0x80070027) or unchecked((int)0x80070070); // no space or quota left; Windows' two

    /// <summary>
    /// The failures that are reported or tried again. Any other exception goes unhandled on the
    /// writer's thread, which ends the process.
    /// </summary>
    private static bool IsRefusal(Exception error) => error is IOException or UnauthorizedAccessException or SqliteException;

    private void Warn(string text) => log?.Warning(text);
}
