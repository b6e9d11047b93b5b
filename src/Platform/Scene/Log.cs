using System.Globalization;

namespace Velmarin.Platform;

/// <summary>The run's log, for any thread. The same text is written at most once a second, with a count.</summary>
public sealed class Log : IDisposable
{
    private const double QuietSeconds = 1;
    private readonly Lock gate = new();
    private readonly List<string> errors = [];
    private readonly Dictionary<string, Repeated> recent = [];
    private readonly List<string> over = [];
    private readonly WorldSeams seams;
    private readonly GameClock clock;
    private readonly LogFile? file;

    internal Log(WorldSeams seams, GameClock clock)
    {
        (this.seams, this.clock) = (seams, clock);
        file = seams.Data is { } folders ? new LogFile(folders.Logs) : null;
    }

    public void Info(string text) => Write("info", text);
    public void Warning(string text) => Write("warning", text);
    public void Error(string text) => Write("error", text);

    /// <summary>An error that something guarded let through; where names the thing that failed.</summary>
    public void Report(Exception error, string where) => Error($"{where}: {error}");

    internal void Report(Exception error, Component component, string what) =>
        Report(error, $"{component.GetType().Name}.{what} on {component.Owner?.Path ?? "no object"}");

    /// <summary>Errors so far; a test fails when it holds one that it did not expect.</summary>
    public IReadOnlyList<string> Errors
    {
        get
        {
            lock (gate)
                return [.. errors];
        }
    }

    /// <summary>How many errors there are; costs nothing.</summary>
    public int ErrorCount => errors.Count;

    public void ClearErrors()
    {
        lock (gate)
            errors.Clear();
    }

    /// <summary>Once a frame: texts held back for a second come with their count.</summary>
    internal void Frame()
    {
        if (recent.Count == 0)
            return;
        lock (gate)
            Settle(clock.RealTime);
    }

    public void Dispose()
    {
        lock (gate)
            Settle(double.PositiveInfinity);
        file?.Dispose();
    }

    private void Write(string kind, string text)
    {
        lock (gate)
        {
            if (recent.TryGetValue(text, out var known))
            {
                known.More++;
                return;
            }

            recent.Add(text, new Repeated(kind, clock.RealTime));
            if (kind == "error")
                errors.Add(text);
            Put(kind, text);
        }
    }

    private void Settle(double now)
    {
        foreach (var (text, known) in recent)
        {
            if (now - known.Since < QuietSeconds)
                continue;
            if (known.More > 0)
                Put(known.Kind, $"{FirstLine(text)} ({known.More} more)");
            over.Add(text);
        }

        foreach (var text in over)
            recent.Remove(text);
        over.Clear();
    }

    private void Put(string kind, string text)
    {
        var line = string.Create(CultureInfo.InvariantCulture, $"{seams.Time.UtcNow:yyyy-MM-dd HH:mm:ss.fff} {kind} {text}");
        seams.LogSink?.Invoke(line);
        file?.Write(line);
    }

    internal static string FirstLine(string text) => text.AsSpan().IndexOf('\n') is > 0 and var end ? text[..end].TrimEnd() : text;

    private sealed class Repeated(string kind, double since)
    {
        public string Kind => kind;
        public double Since => since;
        public int More { get; set; }
    }
}
