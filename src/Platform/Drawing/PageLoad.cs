namespace Velmarin.Platform;

/// <summary>The pixels, or the card's name once it has them.</summary>
internal readonly record struct LoadedPage(PagePixels? Pixels, uint Name);

/// <summary>A page on its way. It is loaded once, however many ask for it.</summary>
internal sealed class PageLoad(Func<Task<LoadedPage>> load)
{
    private readonly TaskCompletionSource<LoadedPage> end = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private int begun;

    public Task<LoadedPage> End => end.Task;

    /// <summary>For what is drawn in this frame.</summary>
    public Task<LoadedPage> RunNow()
    {
        Task.Run(Run);
        return End;
    }

    public async Task Run()
    {
        if (Interlocked.Exchange(ref begun, 1) != 0)
            return;
        try
        {
            end.SetResult(await load().ConfigureAwait(false));
        }
        catch (Exception error)
        {
            end.SetException(error);
        }
    }
}

/// <summary>Pages that are wanted some time: only a few are on their way at once, so that those wanted now find free workers.</summary>
internal sealed class PagesForLater
{
    private const int AtOnce = 2;
    private readonly SemaphoreSlim places = new(AtOnce);

    public async Task<LoadedPage> Run(PageLoad page)
    {
        await places.WaitAsync().ConfigureAwait(false);
        try
        {
            await Task.Run(page.Run).ConfigureAwait(false);
        }
        finally
        {
            places.Release();
        }

        return await page.End.ConfigureAwait(false);
    }
}
