/*
 * Keeps JSON texts under paths of two parts, in files when a data folder was given and otherwise
 * in a dictionary. Read and Write go through Ask, which checks the path and runs the work on the
 * job queue "backend". Ask and SignIn go through Reply, which waits for a later frame and then
 * lets the mood decide. In any mood but Succeed the work is not run at all, so a refused Write
 * changes nothing.
 */
using System.Buffers;
using System.Text;

namespace Velmarin.Platform;

/// <summary>A back end of local files.</summary>
public sealed class LocalBackend : IBackend
{
    private static readonly SearchValues<char> Refused = SearchValues.Create("/.#$[]");

    private readonly RecordFolder? folder;
    /// <summary>
    /// Touched only by work on the one queue, so a Read asked after a Write finds what was written,
    /// and no lock is needed.
    /// </summary>
    private readonly Dictionary<string, string> memory = []; // without a folder

    internal LocalBackend(string? data) => folder = data is null ? null : new RecordFolder(Path.Combine(data, "backend"));

    public Mood Mood { get; set; }

    /// <summary>None while nobody is signed in.</summary>
    public string? User { get; private set; }

    public void SignIn(string? token, Action<Answer> done) => Reply(done, () =>
    {
        // Both ids are stable: the same installation or the same token leads to the same user
        // again, and so to the same records.
        User = token is null ? $"local-{World.Current.Outside.Desktop.DeviceId}" : $"known-{Hash(token)}";
        return new Answer(true, User, null);
    });

    public void SignOut() => User = null;

    public void FetchConfig(Action<Answer> done) => Read("config/server_config", done);

    public void Read(string path, Action<Answer> done) => Ask(path, done, name =>
    {
        // A missing entry gives null, which is still a success: the answer has neither text nor
        // error.
        if (folder is null)
            return memory.GetValueOrDefault(name);
        return folder.Read(name) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;
    });

    public void Write(string path, string? json, Action<Answer> done) => Ask(path, done, name =>
    {
        if (folder is null && json is not null)
            memory[name] = json;
        else if (folder is null)
            memory.Remove(name);
        else if (json is not null)
            folder.Write(name, Encoding.UTF8.GetBytes(json));
        else
            folder.Delete(name);
        return null;
    });

    /// <summary>
    /// The first 16 hex digits, 64 bits of the hash, so the token itself does not show up in the
    /// user's id.
    /// </summary>
    private static string Hash(string token) =>
        Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(Encoding.UTF8.GetBytes(token)))[..16];

    // One after another in the background, as asked.
    private void Ask(string path, Action<Answer> done, Func<string, string?> work) => Reply(done, () =>
    {
        var parts = path.Split('/');
        // "users/abc" passes; "users", "users/a/b" and "users/" do not. A part may have up to 60
        // characters.
        if (parts.Length != 2 || parts.Any(part => part.Length is 0 or > 60 || part.AsSpan().ContainsAny(Refused)))
            return new Answer(false, null, "Not a path of the back end");

        // Escaping keeps other special characters out of file names: "users/a b" becomes
        // "users/a%20b.json".
        var name = $"{Uri.EscapeDataString(parts[0])}/{Uri.EscapeDataString(parts[1])}.json";
        World.Current.Jobs.Run(_ => work(name), job => done(new Answer(job.Error is null, job.Result, job.Error)), queue: "backend");
        // Null tells Reply to stay quiet, because the job answers by itself when it is done.
        // Returning an answer here would call done twice.
        return null;
    });

    private void Reply(Action<Answer> done, Func<Answer?> answer) => StandIns.Later(() =>
    {
        if (Mood == Mood.Silent)
            return;
        // The mood counts at the moment of answering, not of asking.
        var given = Mood switch
        {
            Mood.Refuse => new Answer(false, null, "Permission denied"),
            Mood.Fail => new Answer(false, null, "No connection"),
            _ => answer(),
        };
        if (given is not null)
            done(given);
    });
}
