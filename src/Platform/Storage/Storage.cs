using System.Security.Cryptography;

namespace Velmarin.Platform;

/// <summary>All that outlives a run. A background writer stores everything in the order of the calls; no frame waits for the disk.</summary>
public sealed class Storage : IDisposable
{
    private readonly StorageWriter? writer;
    private readonly Log? log;
    private readonly List<Change> frame = [];
    private Parts? parts;
    private bool disposed;

    /// <summary>
    /// Without folders everything lives in memory alone. Reading goes on in the background: the first use waits for it.
    /// Throws a <see cref="StartException"/> when another process holds the data or the folder can't be written.
    /// </summary>
    public Storage(DataFolders? folders, Log? log = null)
    {
        this.log = log;
        if (folders is not null)
            writer = new StorageWriter(folders.Data, log);
    }

    public Settings Settings => Loaded.Settings;
    public SecretSettings Secret => Loaded.Secret;
    public RecordFiles Files => Loaded.Files;

    /// <summary>Whether the disk refused anything in this run. The writer keeps trying.</summary>
    public bool WasRefused => writer is { WasRefused: true };

    /// <summary>This frame's writes so far, in their order.</summary>
    internal IReadOnlyList<Change> Unwritten => frame;

    private Parts Loaded => parts ??= Load();

    /// <summary>Waits until everything is read. Call it before the game's first frame: it may throw a <see cref="StartException"/>.</summary>
    public void Open() => _ = Loaded;

    /// <summary>Waits until all is on the disk; false when the disk refuses. The writer then keeps trying.</summary>
    public bool Flush()
    {
        if (writer is null)
            return true;
        HandOver();
        return writer.Flush();
    }

    public void Dispose()
    {
        if (disposed)
            return;
        disposed = true;
        Flush();
        writer?.Dispose();
        parts?.Secret.Dispose();
    }

    /// <summary>Hands this frame's writes to the background writer.</summary>
    internal void EndFrame() => HandOver();

    internal void Note(Change change)
    {
        if (writer is not null)
            frame.Add(change);
    }

    internal void Warn(string text) => log?.Warning(text);

    private Parts Load()
    {
        var stored = writer?.Stored ?? new Stored([], [], RandomNumberGenerator.GetBytes(32));
        var settings = new Settings(this, stored.Settings);
        return new Parts(settings, new SecretSettings(this, settings, stored.Secret), new RecordFiles(this, stored.Files));
    }

    private void HandOver()
    {
        if (frame.Count == 0)
            return;
        writer?.Add(frame);
        frame.Clear();
    }

    private sealed record Parts(Settings Settings, SecretSettings Secret, RecordFiles Files);
}
