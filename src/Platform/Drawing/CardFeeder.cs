using System.Collections.Concurrent;

namespace Velmarin.Platform;

/// <summary>A road to the graphics card for a second thread. The game's thread makes it and ends it.</summary>
internal interface ISecondContext : IDisposable
{
    /// <summary>Opens it for the calling thread; false when the system doesn't allow that.</summary>
    bool Enter();
    void Leave();
}

/// <summary>Hands pages to the card from a thread of its own: a driver may take several milliseconds for each, which would be felt in a frame.</summary>
internal sealed class CardFeeder : IDisposable
{
    private readonly Renderer renderer;
    private readonly ISecondContext context;
    private readonly BlockingCollection<(PagePixels Pixels, int Width, int Height, bool Repeat, TaskCompletionSource<uint> Name)> waiting = [];
    private readonly Thread thread;

    public CardFeeder(Renderer renderer, ISecondContext context)
    {
        (this.renderer, this.context) = (renderer, context);
        thread = new Thread(Run) { IsBackground = true, Name = "Pictures" };
        thread.Start();
    }

    /// <summary>Answers the page's name once the card has it; 0 when that was not possible. From any thread.</summary>
    public Task<uint> Hand(PagePixels pixels, int width, int height, bool repeat)
    {
        var name = new TaskCompletionSource<uint>(TaskCreationOptions.RunContinuationsAsynchronously);
        try
        {
            waiting.Add((pixels, width, height, repeat, name));
        }
        catch (InvalidOperationException)
        {
            return Task.FromResult(0u); // the game ends
        }

        return name.Task;
    }

    public void Dispose()
    {
        waiting.CompleteAdding();
        thread.Join();
        context.Dispose();
    }

    private void Run()
    {
        var isOpen = context.Enter();
        foreach (var (pixels, width, height, repeat, name) in waiting.GetConsumingEnumerable())
        {
            if (!isOpen)
            {
                name.SetResult(0);
                continue;
            }

            var made = renderer.Textures.Make(width, height, pixels.Span, repeat, SmallerLevels.Count);
            renderer.Gl.Finish(); // else the other context may see a part of it
            name.SetResult(made);
        }

        if (isOpen)
            context.Leave();
    }
}
