using System.Security.Cryptography;

namespace Velmarin.Platform;

/// <summary>How much of what was saved turned out damaged.</summary>
public enum Damage
{
    None,

    /// <summary>Single fields or entries are gone.</summary>
    Part,

    /// <summary>The copy of the last good start took the place of something.</summary>
    Older,

    /// <summary>Something begins anew.</summary>
    Lost,
}

/// <summary>All that outlives a run. A background writer stores frame after frame; none waits for the disk.</summary>
public sealed class Storage : IDisposable
{
    private readonly StorageWriter? writer;
    private readonly Log? log;
    private readonly List<Change> frame = [];
    private Parts? parts;
    private int settingsInFrame;
    private bool disposed, isCopyGone;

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

    /// <summary>Whether the disk was full in this run, or refused the settings and with them all that came later. The writer keeps trying.</summary>
    public bool WasRefused => writer is { WasRefused: true };

    /// <summary>Whether they still wait because the disk refuses them.</summary>
    public bool IsRefused => writer is { IsRefused: true };

    /// <summary>Whether the disk, though it had room, refused a single file in this run. The writer keeps trying, and stores everything else.</summary>
    public bool WasFileRefused => writer is { WasFileRefused: true };

    /// <summary>What was found damaged in this run, the worst of it.</summary>
    public Damage Damage { get; private set; }

    /// <summary>This frame's writes so far: the settings first, which are one transaction then, whatever files came between them.</summary>
    internal IReadOnlyList<Change> Unwritten => frame;

    private Parts Loaded => parts ??= Load();

    /// <summary>Waits until everything is read. Call it before the game's first frame: it may throw a <see cref="StartException"/>.</summary>
    public void Open() => _ = Loaded;

    /// <summary>
    /// All that matters was read: a copy of the settings is kept, for the day on which they turn out damaged. After a start that
    /// found damage the former copy stays.
    /// </summary>
    public void KeepCopy()
    {
        if (Damage != Damage.None)
            return;
        HandOver(); // the copy holds this frame's writes too
        writer?.KeepCopy();
    }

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
        isCopyGone |= change.Kind == ChangeKind.AllSettings;
        if (writer is not null)
            frame.Insert(change.IsSetting ? settingsInFrame++ : frame.Count, change);
    }

    internal void Warn(string text) => log?.Warning(text);

    /// <summary>A setting's text in the copy of the last good start. It went with the settings when all were deleted.</summary>
    internal string? ReadCopy(string key) => isCopyGone ? null : writer?.ReadCopy(key);

    /// <summary>Reads what can be read of a damaged record, the rest from its copy, and reports it.</summary>
    internal bool TryMend<T>(string name, string text, string? copy, out T? value)
    {
        var (found, damage) = SavedJson.TryMend(text, copy, out value, out var isOlder)
                ? isOlder ? ("in part, and the rest from its copy", Damage.Older) : ("in part", Damage.Part)
            : SavedJson.TryMend(copy ?? "", copy: null, out value, out _) ? ("not at all, but its copy", Damage.Older)
            : ("not at all", Damage.Lost);
        Warn($"The {name} is damaged. It can be read {found}; the damaged text is kept beside it");
        Found(damage);
        return damage != Damage.Lost;
    }

    internal void Found(Damage damage) => Damage = damage > Damage ? damage : Damage;

    private Parts Load()
    {
        var stored = writer?.Stored ?? new Stored([], [], RandomNumberGenerator.GetBytes(32), Damage.None);
        Found(stored.Damage);
        var settings = new Settings(this, stored.Settings);
        return new Parts(settings, new SecretSettings(this, settings, stored.Secret), new RecordFiles(this, stored.Files));
    }

    private void HandOver()
    {
        if (frame.Count == 0)
            return;
        writer?.Add(frame);
        frame.Clear();
        settingsInFrame = 0;
    }

    private sealed record Parts(Settings Settings, SecretSettings Secret, RecordFiles Files);
}
