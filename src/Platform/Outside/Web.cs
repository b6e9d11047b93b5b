/*
 * Fetches an https address in the background and always describes the outcome as a WebAnswer, with
 * a status of 0 when nothing usable came back. Get starts a job that runs Fetch, which checks the
 * address, follows redirects itself and leaves the body to Read with its limit on size. Failures
 * that Fetch foresees are returned as answers; exceptions such as a lost connection or the time
 * limit end the job, and Get turns the job's error into an answer. The returned WebRequest can
 * cancel the job.
 */
using System.Text;

namespace Velmarin.Platform;

/// <summary>What came back. Status 0: no server answered. Error is none only for a full answer with a status of success.</summary>
public sealed record WebAnswer(int Status, byte[] Bytes, string? Error)
{
    /// <summary>
    /// Decoded as UTF-8 whatever character set the server named.
    /// </summary>
    public string Text => Encoding.UTF8.GetString(Bytes);
}

/// <summary>
/// The handle of one running Get; it hides the job, so the caller can cancel but not read the
/// result past the callback.
/// </summary>
public sealed class WebRequest
{
    private readonly Job<WebAnswer> job;

    internal WebRequest(Job<WebAnswer> job) => this.job = job;

    /// <summary>No answer comes any more.</summary>
    public void Cancel() => job.Cancel();
}

/// <summary>Reads from the web without waiting.</summary>
public sealed class Web : IDisposable
{
    private const int MostBytes = 4 << 20;
    private const int MostRedirects = 5;
    private readonly Jobs jobs;
    private readonly HttpClient? client;

    internal Web(HttpMessageHandler? handler, Jobs jobs)
    {
        this.jobs = jobs;
        // The handler stays with whoever passed it in, so disposing the client leaves it usable.
        // Without a handler there is no client, and Fetch answers with an error.
        client = handler is null ? null : new HttpClient(handler, disposeHandler: false);
    }

    /// <summary>https only, 10 s, 4 MB; an empty address asks nothing and answers with an error.</summary>
    public WebRequest Get(string url, Action<WebAnswer> done) =>
        new(jobs.RunAsync(token => Fetch(url, token), job => done(job.Result ?? new WebAnswer(0, [], job.Error))));

    public void Dispose() => client?.Dispose();

    private async Task<WebAnswer> Fetch(string url, CancellationToken token)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address))
            return new WebAnswer(0, [], "Not an address");
        if (client is null)
            return new WebAnswer(0, [], "There is no web here");
        // One limit for the whole fetch: the 10 seconds cover all redirects and the reading of the
        // body together, and the caller's cancelling ends it too.
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(token);
        limit.CancelAfter(TimeSpan.FromSeconds(10));
        // Redirects are followed by hand: each address must be https.
        for (var redirects = 0; redirects <= MostRedirects; redirects++)
        {
            // Checked again for every hop, so a redirect to plain http ends here. This needs a
            // handler that hands redirects back instead of following them itself.
            if (address.Scheme != Uri.UriSchemeHttps)
                return new WebAnswer(0, [], "Only https addresses are read");
            // Returns once the headers are there. Otherwise the client would load the whole body
            // before Read could stop at the limit.
            using var answer = await client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, limit.Token).ConfigureAwait(false);
            var status = (int)answer.StatusCode;
            if (status is >= 300 and < 400 && answer.Headers.Location is { } next)
            {
                // Location may be relative: "/b" is resolved against the address just asked. A 3xx
                // status without Location is not followed but answered as "Status 304" or the
                // like.
                address = new Uri(address, next);
                continue;
            }

            var bytes = await Read(answer.Content, limit.Token).ConfigureAwait(false);
            // An answer such as 404 keeps its body next to the error, so the caller can still read
            // what the server said.
            return bytes is null
                ? new WebAnswer(status, [], "The answer is too large")
                : new WebAnswer(status, bytes, answer.IsSuccessStatusCode ? null : $"Status {status}");
        }

        // Reached when the sixth request is redirected too: the first one and five redirects are
        // allowed.
        return new WebAnswer(0, [], "Too many redirects");
    }

    private static async Task<byte[]?> Read(HttpContent content, CancellationToken token)
    {
        using var stream = await content.ReadAsStreamAsync(token).ConfigureAwait(false);
        using var bytes = new MemoryStream();
        var buffer = new byte[16 << 10];
        while (await stream.ReadAsync(buffer, token).ConfigureAwait(false) is var count and > 0)
        {
            // Counted while reading, since a server need not state a length. Exactly 4,194,304
            // bytes still pass; one more gives null, and the excess is never stored.
            if (bytes.Length + count > MostBytes)
                return null;
            bytes.Write(buffer, 0, count);
        }

        return bytes.ToArray();
    }
}
