namespace Velmarin.Platform;

/// <summary>Background work: gets plain values, answers plain values, touches no game state.</summary>
public sealed class Jobs
{
    internal Jobs(bool inline) => throw new NotImplementedException();

    /// <summary>Delivers on the game's thread at the start of a later frame, in order of arrival; callable from any thread.</summary>
    public void Deliver(Action answer) => throw new NotImplementedException();

    /// <summary>Start of a frame: answers that arrived are delivered.</summary>
    internal void BeginFrame() => throw new NotImplementedException();

    /// <summary>Jobs of one queue run one at a time in order. Done runs on the game's thread at the start of a frame.</summary>
    public Job<T> Run<T>(Func<CancellationToken, T> work, Action<Job<T>>? done = null, string? queue = null) => throw new NotImplementedException();
}

public sealed class Job<T>
{
    public bool IsDone => throw new NotImplementedException();
    public T? Result => throw new NotImplementedException();
    public string? Error => throw new NotImplementedException();
    public void Cancel() => throw new NotImplementedException();
}

public sealed record WebAnswer(int Status, byte[] Bytes, string? Error)
{
    public string Text => System.Text.Encoding.UTF8.GetString(Bytes);
}

public sealed class WebRequest
{
    public void Cancel() => throw new NotImplementedException();
}

public sealed class Web
{
    internal Web(HttpMessageHandler? handler, Jobs jobs) => throw new NotImplementedException();

    /// <summary>https only, 10 s, 4 MB; an empty address asks nothing and answers with an error.</summary>
    public WebRequest Get(string url, Action<WebAnswer> done) => throw new NotImplementedException();
}
