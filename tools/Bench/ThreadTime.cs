/*
 * Reads a processor clock through libc; only the difference between two readings on the same
 * thread is a measurement.
 */
using System.Runtime.InteropServices;

namespace Velmarin.Bench;

/// <summary>Processor time of the calling thread: other busy processes don't count.</summary>
internal static partial class ThreadTime
{
    private const int ThreadClock = 3; // CLOCK_THREAD_CPUTIME_ID

    public static double Milliseconds
    {
        get
        {
            _ = GetTime(ThreadClock, out var time);
            // For example, 2 seconds and 500,000 nanoseconds give 2000.5.
            return time.Seconds * 1e3 + time.Nanoseconds / 1e6;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out TimeSpec time);

    /// <summary>
    /// Filled by native code, so the fields' order and size matter.
    /// </summary>
    private readonly record struct TimeSpec(long Seconds, long Nanoseconds);
}
