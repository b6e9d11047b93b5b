using System.Diagnostics;

namespace Velmarin.Platform;

/// <summary>Runs a world in a window, at most 60 frames a second, until it has ended.</summary>
public static class MainLoop
{
    private const double FrameSeconds = 1 / 60.0;

    /// <summary>AfterFrame gets each finished frame, beforeFrame the end of the rest before it; for tools that take pictures or times.</summary>
    public static void Run(World world, GameWindow window, Action? afterFrame = null, Action? beforeFrame = null)
    {
        var clock = Stopwatch.StartNew();
        var (last, due) = (0.0, 0.0);
        while (!world.HasEnded)
        {
            beforeFrame?.Invoke();
            var now = clock.Elapsed.TotalSeconds;
            window.ReadEvents(world);
            var waited = world.Graphics.WaitedSeconds;
            world.Frame(now - last);
            last = now + world.Graphics.WaitedSeconds - waited; // what arrives on the screen begins there, however long its pictures took
            afterFrame?.Invoke();
            due = Math.Max(due + FrameSeconds, now - 2 * FrameSeconds); // after a long gap it starts anew
            var left = due - clock.Elapsed.TotalSeconds;
            if (left > 0)
                Sleep(left);
        }
    }

#pragma warning disable RS0030 // the one place that may
    private static void Sleep(double seconds) => Thread.Sleep(TimeSpan.FromSeconds(seconds));
#pragma warning restore RS0030
}
