namespace Velmarin.Tests;

/// <summary>Counts the memory that steady work takes on this thread.</summary>
internal static class Allocations
{
    /// <summary>
    /// The bytes of one run of the work, the least of several runs: now and then the runtime recompiles a method meanwhile or has
    /// emptied a pool. What the work itself takes comes every time.
    /// </summary>
    public static long In(Action work, int runs = 10)
    {
        var least = long.MaxValue;
        for (; runs > 0 && least > 0; runs--)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }

    /// <summary>The same for frames of a world. What is over soon has one run, and comes again as a whole.</summary>
    public static long InFrames(World world, int frames, int runs = 10) => In(
        () =>
        {
            for (var i = 0; i < frames; i++)
                world.Frame(1 / 60.0);
        },
        runs);
}
