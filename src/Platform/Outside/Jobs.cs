using System.Collections.Concurrent;

namespace Velmarin.Platform;

/// <summary>Background work: gets plain values, answers plain values, touches no game state.</summary>
public sealed class Jobs : IDisposable
{
    private readonly ConcurrentQueue<Action> answers = new();
    private readonly Dictionary<string, Task> queues = [];
    private readonly CancellationTokenSource end = new();
    private readonly Log log;
    private readonly bool inline;

    internal Jobs(bool inline, Log log) => (this.inline, this.log) = (inline, log);

    /// <summary>Delivers on the game's thread at the start of a later frame, in order of arrival; callable from any thread.</summary>
    public void Deliver(Action answer) => answers.Enqueue(answer);

    /// <summary>Jobs of one queue run one at a time in order, the others in parallel. Done runs on the game's thread at the start of a frame, also after an error; never after a cancel.</summary>
    public Job<T> Run<T>(Func<CancellationToken, T> work, Action<Job<T>>? done = null, string? queue = null) =>
        RunAsync(token => Task.FromResult(work(token)), done, queue);

    internal Job<T> RunAsync<T>(Func<CancellationToken, Task<T>> work, Action<Job<T>>? done, string? queue = null)
    {
        var job = new Job<T>(end.Token);
        if (inline)
        {
            Deliver(() => Finish(job, job.IsDone ? default : World.Unbound(() => job.Work(work).GetAwaiter().GetResult()), done));
            return job;
        }

        if (queue is null)
            _ = Task.Run(Work);
        else
            queues[queue] = queues.GetValueOrDefault(queue, Task.CompletedTask).ContinueWith(_ => Work(), TaskScheduler.Default).Unwrap();
        return job;

        async Task Work()
        {
            var outcome = await job.Work(work).ConfigureAwait(false);
            Deliver(() => Finish(job, outcome, done));
        }
    }

    /// <summary>Start of a frame: answers that arrived are delivered.</summary>
    internal void BeginFrame()
    {
        if (answers.IsEmpty)
            return;
        // What is handed in on the way waits for the next frame.
        for (var left = answers.Count; left > 0 && answers.TryDequeue(out var answer); left--)
        {
            try
            {
                answer();
            }
            catch (Exception error)
            {
                log.Report(error, $"Answer for {answer.Method.DeclaringType?.Name}.{answer.Method.Name}");
            }
        }
    }

    /// <summary>Running work is told to stop; nothing is delivered any more.</summary>
    public void Dispose()
    {
        end.Cancel();
        answers.Clear();
    }

    private void Finish<T>(Job<T> job, (T? Result, string? Error) outcome, Action<Job<T>>? done)
    {
        job.Release();
        if (job.IsDone)
            return; // cancelled
        job.Finish(outcome);
        if (done is not null)
            done(job);
        else if (outcome.Error is not null)
            log.Warning($"A job failed: {outcome.Error}");
    }
}

/// <summary>One piece of background work. Its state changes on the game's thread only.</summary>
public sealed class Job<T>
{
    private readonly CancellationTokenSource cancel;

    internal Job(CancellationToken end) => cancel = CancellationTokenSource.CreateLinkedTokenSource(end);

    public bool IsDone { get; private set; }
    public T? Result { get; private set; }
    public string? Error { get; private set; }

    /// <summary>Over at once, with an error text; done is not called.</summary>
    public void Cancel()
    {
        if (IsDone)
            return;
        Finish((default, "Cancelled"));
        cancel.Cancel();
    }

    internal void Finish((T? Result, string? Error) outcome)
    {
        (Result, Error) = outcome;
        IsDone = true;
    }

    /// <summary>The work has ended. Until then the game's end would tell it to stop, and so holds on to it.</summary>
    internal void Release() => cancel.Dispose();

    // Whatever the work throws is its answer.
    internal async Task<(T? Result, string? Error)> Work(Func<CancellationToken, Task<T>> work)
    {
        try
        {
            cancel.Token.ThrowIfCancellationRequested();
            return (await work(cancel.Token).ConfigureAwait(false), null);
        }
        catch (Exception error)
        {
            return (default, error.Message);
        }
    }
}
