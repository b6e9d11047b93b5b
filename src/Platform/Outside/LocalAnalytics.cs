/*
 * Turns each event into one line of JSON, keeps the latest lines in memory and, when a folder was
 * given, also writes them to a log file. Log has the line built by Write, drops the oldest
 * remembered line when the queue is full, and opens the file with the first event that needs it.
 * Values with private names are masked while the line is built, so neither the queue nor the file
 * holds them.
 */
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Velmarin.Platform;

/// <summary>Events as lines of JSON in a local file, without purchase tokens and accounts.</summary>
public sealed class LocalAnalytics : IAnalytics, IDisposable
{
    private const int Remembered = 200;
    /// <summary>
    /// Parts of names, found anywhere and in any case: "PurchaseToken" and "tokens_left" are both
    /// hidden.
    /// </summary>
    private static readonly string[] Private = ["token", "account", "email", "receipt", "transaction"];

    private readonly string? folder;
    /// <summary>
    /// Recent hands out this very queue, not a copy, so going through it breaks off with an
    /// exception if Log runs meanwhile.
    /// </summary>
    private readonly Queue<string> recent = new();
    private LogFile? file;

    internal LocalAnalytics(string? folder) => this.folder = folder;

    /// <summary>The latest lines, the oldest first.</summary>
    public IReadOnlyCollection<string> Recent => recent;

    public void Log(string name, ReadOnlySpan<EventValue> values)
    {
        var line = Write(name, values);
        if (recent.Count == Remembered)
            recent.Dequeue();
        recent.Enqueue(line);
        if (folder is not null)
            (file ??= new LogFile(folder, "analytics")).Write(line);
    }

    public void Dispose()
    {
        file?.Dispose();
        file = null;
    }

    private static string Write(string name, ReadOnlySpan<EventValue> values)
    {
        using var text = new MemoryStream();
        // The inner block is needed: closing the writer flushes its last bytes into the stream,
        // which is read only afterwards.
        using (var json = new Utf8JsonWriter(text, new JsonWriterOptions { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true }))
        {
            json.WriteStartObject();
            json.WriteString("time", World.Current.Clock.UtcNow);
            json.WriteString("event", name);
            json.WriteStartObject("values");
            foreach (var value in values)
                Write(json, value);
            json.WriteEndObject();
            json.WriteEndObject();
        }

        // The buffer can be longer than what was written, hence the length.
        return Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
    }

    private static void Write(Utf8JsonWriter json, in EventValue value)
    {
        var name = value.Name;
        // The name is checked before the type. NaN and infinity become 0, as the writer throws on
        // them. A value without a number is written as text, and a missing text as a JSON null.
        if (Array.Exists(Private, part => name.Contains(part, StringComparison.OrdinalIgnoreCase)))
            json.WriteString(name, "(hidden)");
        else if (value.Int is { } whole)
            json.WriteNumber(name, whole);
        else if (value.Real is { } real)
            json.WriteNumber(name, double.IsFinite(real) ? real : 0);
        else
            json.WriteString(name, value.Text);
    }
}
