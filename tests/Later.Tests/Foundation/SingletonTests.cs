/*
 * Checks the life of a singleton component through LifecycleDispatcher: made on first access, not
 * made again once destroyed or while the game ends.
 */
using Velmarin.Later.Foundation;

namespace Velmarin.Later.Tests.Foundation;

public sealed class SingletonTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_singleton_is_made_once_and_stays_gone()
    {
        var frames = 0;
        LifecycleDispatcher.Instance!.OnFrame.Add(() => frames++);
        driver.Run(3);
        Assert.Equal(3, frames);
        LifecycleDispatcher.Instance.Destroy();
        // No frame has run since Destroy, so the instance must be gone at once, and asking for it
        // must not create another.
        Assert.Null(LifecycleDispatcher.Instance);
        Assert.False(LifecycleDispatcher.IsInstanceValid());
    }

    [Fact]
    public void A_singleton_isnt_made_anew_while_the_game_ends()
    {
        Assert.NotNull(LifecycleDispatcher.Instance);
        driver.World.Quit();
        // The quit gets a frame to run before the instance is asked for again.
        driver.Run();
        Assert.Null(LifecycleDispatcher.Instance);
    }
}
